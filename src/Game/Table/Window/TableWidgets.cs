/*
 * Builds the repeated pieces of the table's bars: the slide clips, the chips that show a value and
 * the round buttons. Each builder adds child nodes to the parent it is given and returns the part
 * the caller goes on to use, such as the texts to fill or the attached component. The builders
 * share AddPicture and AddText, and no state is kept here.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;
using SkiaSharp;

namespace Coralby.Game.Table;

/// <summary>What the bars of the table are made of.</summary>
static class TableWidgets
{
    public const float RoundSize = 94, LabelSize = 22;

    /// <summary>Gives a bar its ways in and out: it slides over the edge of the window.</summary>
    public static Clips AddSlide(Node bar, float way)
    {
        // Hidden has no length and equals the start of Appear and the end of Disappear, so the bar
        // doesn't jump between clips. The sign of way decides over which edge it leaves.
        const float time = 0.26f;
        bar.Attach<Group>();
        return bar.Clips.Add(
            new Clip("Hidden", 0).Move((0, 0, way)).Alpha((0, 0)),
            new Clip("Appear", time).Move((0, 0, way), (time, 0, 0, Ease.OutCubic)).Alpha((0, 0), (time, 1)),
            new Clip("Disappear", time).Move((0, 0, 0), (time, 0, way, Ease.InQuad)).Alpha((0, 1), (time, 0)));
    }

    /// <summary>A dark pill with an icon over its end, a caption and a value.</summary>
    public static (Text Caption, Text Value) AddChip(Node parent, string icon, string key, float width)
    {
        const float height = 66;
        var chip = parent.Add(key).Place(0, 0, width, height);
        // The painting is 160 wide whatever the chip's width, so one name is enough for it.
        AddPicture(chip.Add("Ground").Fill(left: 6), Pictures.Of("table chip", Ui.Chip(160, height)));
        AddPicture(chip.Add("Icon").Place((0, 0.5f), (30, 0), (62, 62)), Pictures.Of($"table icon {icon}", Icon(icon)));
        // Caption and value start where the icon ends and stop 5 before the chip's end: at width
        // 200 they are 134 wide and span 61 to 195. The width must therefore exceed 66.
        var caption = AddText(chip.Add("Caption").Place((0.5f, 1), (28, -19), (width - 66, 24)), 17, new(0xFFA9E4F5), 12);
        caption.Say(key);
        var value = AddText(chip.Add("Value").Place((0.5f, 0), (28, 24), (width - 66, 36)), 32, SKColors.White, 18);
        value.Weight = Weight.Black;
        return (caption, value);
    }

    /// <summary>A round button with its name below.</summary>
    public static T AddRound<T>(Node parent, string name, SKColor colour, string icon, float size = RoundSize, string? key = null) where T : Component, new()
    {
        var root = parent.Add(name).Place(0, 0, size, size);
        AddPicture(root.Add("Face").Fill(), RoundPicture(colour, icon, size), takesTouch: true);
        if (key != null)
        {
            var label = AddText(root.Add("Label").Place((0.5f, 0), (0, -23), (170, 30)), LabelSize, SKColors.White, 14);
            (label.Weight, label.Look) = (Weight.Black, TextLook.Outlined(Ink.Tone(Palette.Sea, -.5f)));
            label.Say(key);
        }
        // Attached last, when face and label already exist below the node.
        return root.Attach<T>();
    }

    /// <summary>
    /// The name contains every value that changes the painting, and is formatted alike in every
    /// culture.
    /// </summary>
    public static Picture RoundPicture(SKColor colour, string icon, float size, WidgetState state = WidgetState.Normal) =>
        Pictures.Of(FormattableString.Invariant($"table button {icon} {colour} {size} {state}"), Ui.Round(size, colour, icon, state));

    public static Image AddPicture(Node node, Picture picture, bool takesTouch = false)
    {
        var image = node.Attach<Image>();
        (image.Picture, image.Touch) = (picture, takesTouch);
        return image;
    }

    public static Text AddText(Node node, float size, SKColor colour, float smallest)
    {
        var text = node.Attach<Text>();
        text.Fit(size, smallest);
        (text.Tint, text.Wrap) = (colour, false);
        return text;
    }

    static Painting Icon(string name) => new(62, 62, c => Icons.Draw(c, name, 31, 31, 62)) { Bleed = Ink.Around(6) };
}
