using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Adds texts. Without a width, a text is as wide as necessary. With a width, the font shrinks if the text doesn't fit.
public static partial class UiKit
{
    /// <summary>Adds ordinary dark text, for light panels.</summary>
    public static Text Text(this Node parent, string text, float width = 0, int maxLines = 1, float x = 0, float y = 0, float size = 27,
        Alignment align = Alignment.Middle) =>
        AddText(parent, text, size, FontWeight.Bold, width, maxLines, x, y, align);

    /// <summary>Adds the name of a row, or a heading in a panel.</summary>
    public static Text Heading(this Node parent, string text, float width = 0, int maxLines = 1, float x = 0, float y = 0, float size = 34,
        Alignment align = Alignment.Middle) =>
        AddText(parent, text, size, FontWeight.Black, width, maxLines, x, y, align);

    /// <summary>Adds a small text, for notes.</summary>
    public static Text SmallText(this Node parent, string text, float width = 0, int maxLines = 1, float x = 0, float y = 0, float size = 24,
        Alignment align = Alignment.Middle)
    {
        var smallText = AddText(parent, text, size, FontWeight.Bold, width, maxLines, x, y, align);
        smallText.Tint = Ink.Tone(Palette.Sea, .08f);
        return smallText;
    }

    /// <summary>Adds white text with an outline that suits the colour behind it.</summary>
    public static Text Title(this Node parent, string text, float width = 0, int maxLines = 1, float x = 0, float y = 0, float size = 46,
        SKColor? colourBehind = null, Alignment align = Alignment.Middle)
    {
        var title = AddText(parent, text, size, FontWeight.Black, width, maxLines, x, y, align);
        (title.Tint, title.Style) = (SKColors.White, TextStyle.Outlined(WidgetArt.GetOutlineColour(colourBehind ?? Palette.Sky)));
        return title;
    }

    /// <summary>Adds an amount that the player gets or pays, such as "+120".</summary>
    public static Text Amount(this Node parent, string text, float width = 0, float x = 0, float y = 0, float size = 46,
        ColourRole role = ColourRole.Price, Alignment align = Alignment.Middle)
    {
        var amount = AddText(parent, text, size, FontWeight.Black, width, 1, x, y, align);
        amount.Tint = SKColors.White;
        amount.Style = TextStyle.Outlined(role == ColourRole.Price ? Ink.Tone(Palette.Amber, -.36f) : WidgetArt.GetOutlineColour(role.GetColour()));
        return amount;
    }

    static Text AddText(Node parent, string textOrKey, float size, FontWeight weight, float width, int maxLines, float x, float y, Alignment align)
    {
        var text = parent.Add("Text").Place(x, y, width, MathF.Ceiling(maxLines * size * 1.25f)).Attach<Text>();
        text.Weight = weight;
        text.Tint = Palette.Text;
        text.Alignment = align;
        if (width > 0) text.FitFontSize(size, size * .5f);
        else
        {
            text.FontSize = size;
            text.Node.Attach<TextSizeFitter>();
        }
        SetTextOrKey(text, textOrKey);
        return text;
    }

    /// <summary>Adds a text near the lower edge of a window, saying that a tap skips the wait. The returned group is invisible at first.</summary>
    public static AlphaGroup TapToSkip(this Node window, float y)
    {
        var group = window.Title("Game_TapToSkip", 600, size: 30, colourBehind: Palette.Sea).Node.Place((.5f, 0), (0, y),
            (600, 50)).Attach<AlphaGroup>();
        group.Alpha = 0;
        return group;
    }

    /// <summary>Adds a short text on a dark pill of the same width, for use on water.</summary>
    public static Text TextChip(this Node parent, string text, float height = 40, float x = 0, float y = 0, SKColor? textColour = null)
    {
        var chip = parent.Box(height, height, x, y, "Plate");
        Show(chip, PictureLibrary.GetOrAdd($"chip {height}", WidgetArt.Chip(height * 3, height)));
        var words = chip.Text(text, size: MathF.Round(height * .56f));
        words.Tint = textColour ?? SKColors.White;
        chip.Attach(new TextWidthFitter { Text = words, Margin = height * .5f });
        return words;
    }
}
