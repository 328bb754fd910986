using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Letters. Without a width a text is as wide as it wishes; with one it shrinks rather than leave its lines.
public static partial class Kit
{
    /// <summary>What one reads: dark on a light panel.</summary>
    public static Text Text(this Node parent, string text, float width = 0, int lines = 1, float x = 0, float y = 0, float size = 27, Align align = Align.Middle) =>
        Write(parent, text, size, Weight.Bold, width, lines, x, y, align);

    /// <summary>The name of a row, or a heading in a panel.</summary>
    public static Text Heading(this Node parent, string text, float width = 0, int lines = 1, float x = 0, float y = 0, float size = 34, Align align = Align.Middle) =>
        Write(parent, text, size, Weight.Black, width, lines, x, y, align);

    /// <summary>Said in passing, below something.</summary>
    public static Text Note(this Node parent, string text, float width = 0, int lines = 1, float x = 0, float y = 0, float size = 24, Align align = Align.Middle)
    {
        var note = Write(parent, text, size, Weight.Bold, width, lines, x, y, align);
        note.Tint = Ink.Tone(Palette.Sea, .08f);
        return note;
    }

    /// <summary>White letters with the outline that fits the colour they stand on.</summary>
    public static Text Title(this Node parent, string text, float width = 0, int lines = 1, float x = 0, float y = 0, float size = 46, SKColor? on = null, Align align = Align.Middle)
    {
        var title = Write(parent, text, size, Weight.Black, width, lines, x, y, align);
        (title.Tint, title.Look) = (SKColors.White, TextLook.Outlined(Ui.Outline(on ?? Palette.Sky)));
        return title;
    }

    /// <summary>How much one gets: "+120".</summary>
    public static Text Amount(this Node parent, string text, float width = 0, float x = 0, float y = 0, float size = 46, Role role = Role.Price, Align align = Align.Middle)
    {
        var amount = Write(parent, text, size, Weight.Black, width, 1, x, y, align);
        (amount.Tint, amount.Look) = (SKColors.White, TextLook.Outlined(role == Role.Price ? Ink.Tone(Palette.Amber, -.36f) : Ui.Outline(role.Colour())));
        return amount;
    }

    static Text Write(Node parent, string words, float size, Weight weight, float width, int lines, float x, float y, Align align)
    {
        var text = parent.Add("Text").Place(x, y, width, MathF.Ceiling(lines * size * 1.25f)).Attach<Text>();
        (text.Weight, text.Tint, text.Align) = (weight, Palette.Text, align);
        if (width > 0) text.Fit(size, size * .5f);
        else
        {
            text.Size = size;
            text.Node.Attach<FitText>();
        }
        Say(text, words);
        return text;
    }
}
