using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

// Adds buttons, and everything else that can be tapped.
public static partial class UiKit
{
    /// <summary>Minimum distance between two buttons side by side, so that players don't hit the wrong one.</summary>
    public const float ButtonGap = 28;

    /// <summary>Adds a button with a text, an icon or both. <c>Init</c> sets its callback, <c>clickButton.Enabled = false</c> greys it out.</summary>
    public static NormalButtonTextController Button(this Node parent, string text, ColourRole role = ColourRole.Main, float width = 280,
        float height = 92, float x = 0, float y = 0, string? icon = null) =>
        parent.Button<NormalButtonTextController>(text, role, width, height, x, y, icon);

    /// <summary>Adds a button of the given class.</summary>
    public static T Button<T>(this Node parent, string text, ColourRole role = ColourRole.Main, float width = 280, float height = 92, float x = 0,
        float y = 0, string? icon = null) where T : NormalButtonController, new()
    {
        var look = AddButtonFace(parent.Add("Button").Place(x, y, width, height), role, (colour, state) =>
            PictureLibrary.GetOrAdd($"button {height} {colour} {state}", WidgetArt.Button(MathF.Max(height, 110), height, colour, state)));
        var caption = look.Content.Add("Caption").Fill().Attach<Caption>();
        caption.Icon = icon == null ? null : caption.Node.Icon(icon, height * .62f, colourBehind: role);
        caption.Text = caption.Node.Add("Text").Place(0, 0, width, height).Attach<Text>();
        (caption.Text.Weight, caption.MaxTextSize) = (FontWeight.Black, MathF.Round(height * .42f));
        SetTextOrKey(caption.Text, text);
        look.Label = caption.Text;
        look.Icon = caption.Icon;
        look.IconName = icon;
        var button = look.Node.Attach<T>();
        button.buttonInfoLabel = caption.Text;
        return button;
    }

    /// <summary>Adds a round button with an icon.</summary>
    public static EventButtonController Round(this Node parent, string icon, ColourRole role = ColourRole.Secondary, float size = 84, float x = 0,
        float y = 0) =>
        parent.Round<EventButtonController>(icon, role, size, x, y);

    /// <summary>Adds a small round icon to a button. Touches pass through to the button.</summary>
    public static Image RoundIcon(this Node button, string icon, ColourRole role, float size, float x, float y) =>
        button.Picture(PictureLibrary.GetOrAdd($"round sign {icon} {size} {role}", WidgetArt.Round(size, role.GetColour(), icon)), x: x, y: y);

    /// <inheritdoc cref="Button{T}"/>
    public static T Round<T>(this Node parent, string icon, ColourRole role = ColourRole.Secondary, float size = 84, float x = 0, float y = 0) where T
        : BaseButtonColtroller, new()
    {
        var look = AddButtonFace(parent.Add("Button").Place(x, y, size, size), role, (colour, state) =>
            PictureLibrary.GetOrAdd($"round {size} {colour} {state}", WidgetArt.Round(size, colour, state: state)));
        var press = look.Node.Get<BaseButtonAnimPlayer>()!;
        (press.animTypeIn, press.animTypeOut) = (UIAnimConfigEnum.RoundButton_Down, UIAnimConfigEnum.RoundButton_Up);
        look.Icon = look.Content.Icon(icon, size * (Icons.IsWhiteSymbol(icon) ? .58f : .72f), colourBehind: role);
        look.IconName = icon;
        return look.Node.Attach<T>();
    }

    /// <summary>Adds a label below a round button. The label can be tapped like the button.</summary>
    public static T WithLabelBelow<T>(this T button, string text) where T : Component
    {
        var label = button.Node.Title(text, 170, size: 22, colourBehind: Palette.Sea).Node.Place((0.5f, 0), (0, -23), (170, 30));
        label.Name = "Label";
        label.Attach<TouchArea>();
        return button;
    }

    /// <summary>Adds the round coral close button.</summary>
    public static EventButtonController Close(this Node parent, float x = 0, float y = 0, float size = 76)
    {
        var close = parent.Round(Game.Icon.Close, ColourRole.Refuse, size, x, y);
        close.Node.Name = "Close";
        return close;
    }

    /// <summary>Adds an event button for the home screen: a picture on a buoy, with a red dot, and a name or the time left below it.</summary>
    public static EventButtonWithRedPointController Event(this Node parent, string icon, ColourRole role, string name = "", float x = 0, float y = 0)
    {
        const float size = 106, pill = 34, wide = 114;
        var node = parent.Box(size, size + 14, x, y, "Event");
        node.Picture(PictureLibrary.GetOrAdd($"buoy {role}", HomeArt.Buoy(size, role.GetColour())), y: 7);
        node.Icon(icon, size * .78f, 0, 16).Node.Name = "Icon";
        var button = node.MakeTappable<EventButtonWithRedPointController>();
        var chip = node.Box(wide, pill, 0, -size / 2 + 1, "Name");
        Show(chip, PictureLibrary.GetOrAdd($"chip {pill}", WidgetArt.Chip(pill * 3, pill)));
        var text = chip.Heading(name, wide - 18, size: 22);
        text.Tint = SkiaSharp.SKColors.White;
        if (name.Length > 0) button.btnName = text;
        else
        {
            button.countDownItem = chip.Attach<SimpleCountDown>();
            button.countDownItem.text = text;
        }
        button.redPointItem = node.Badge(-10, -14, 38);
        return button;
    }

    /// <summary>Adds a golden ring to the button of an event, to show the player's progress. The ring fills from its lowest point.</summary>
    public static Image AddProgressRing(this EventButtonWithRedPointController button)
    {
        const float size = 106;
        var ring = button.Node.Picture(PictureLibrary.GetOrAdd("event ring", HomeArt.Ring(size)), y: 7);
        ring.FillDirection = FillDirection.Clockwise;
        ring.Node.Rotation = 180;
        ring.Node.Name = "Ring";
        ring.Node.Index = 1;
        return ring;
    }

    /// <summary>Turns a node with a picture of its own into a button with a press animation and a click sound.</summary>
    public static EventButtonController MakeTappable(this Node node) => node.MakeTappable<EventButtonController>();

    /// <inheritdoc cref="MakeTappable(Node)"/>
    public static T MakeTappable<T>(this Node node) where T : BaseButtonColtroller, new()
    {
        node.Attach<Button>().ShrinksWhenPressed = false;
        var press = node.Attach<BaseButtonAnimPlayer>();
        press.animTypeIn = UIAnimConfigEnum.ItemTouch_Down;
        press.animTypeOut = UIAnimConfigEnum.ItemTouch_Up;
        press.scalePoint = node;
        return node.Attach<T>();
    }

    /// <summary>
    /// Makes a button ignore accidental taps: a click that only brings the program window to the front, and hasty clicks that began in another window.
    /// For buttons that cost the player something.
    /// </summary>
    public static T IgnoreAccidentalTaps<T>(this T button) where T : BaseButtonColtroller
    {
        button.clickButton.Area.IgnoresAccidentalTaps = true;
        return button;
    }

    /// <summary>Enlarges a node for a moment, to show that something has arrived there.</summary>
    public static void Swell(this Node node) => node.Sequence().Add(node.ScaleTo(1.3f, .08f)).Add(node.ScaleTo(1, .28f).Ease(Ease.OutBack));

    /// <summary>Moves the text of a button up, and returns a row below it for a price or a count.</summary>
    public static Node AddSecondLine(this NormalButtonTextController button)
    {
        var (face, height) = (button.Node.Find("Face/Content")!, button.Node.Height);
        face.Find("Caption")!.Fill(14, height * .4f, 14, height * .07f);
        var row = face.Row(8, y: height * -.21f);
        row.Name = "SecondLine";
        return row;
    }

    static ButtonFace AddButtonFace(Node node, ColourRole role, Func<SkiaSharp.SKColor, WidgetState, Picture> picture)
    {
        var face = node.Add("Face").Fill();
        var button = node.Attach<Button>();
        button.Face = face;
        button.ShrinksWhenPressed = false;
        button.Area.MarginBelow = node.Height * .1f;
        node.Attach<BaseButtonAnimPlayer>().scalePoint = face;
        return node.Attach(new ButtonFace { Face = Show(face, null), Content = face.Add("Content").Fill(), GetPicture = picture, Role = role });
    }
}
