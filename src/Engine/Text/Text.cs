using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

public enum Align { UpperLeft, Upper, UpperRight, Left, Middle, Right, LowerLeft, Lower, LowerRight }

/// <summary>Shows text in its node's rectangle. The tint is its colour.</summary>
public sealed class Text : Visual
{
    string value = "";

    /// <summary>Text with tags.</summary>
    public string Value { get => value; set => Set(ref this.value, value ?? ""); }

    /// <summary>Text that is shown as it stands, tags too: what players typed.</summary>
    public string PlainText { get => value; set => Set(ref this.value, value ?? ""); }

    /// <summary>Height of the letters' line in units.</summary>
    public float Size { get; set => Set(ref field, value); } = 30;

    public Weight Weight { get; set => Set(ref field, value); } = Weight.Bold;

    public Align Align { get; set => Set(ref field, value); } = Align.Middle;

    public bool Wrap { get; set => Set(ref field, value); } = true;

    public float LineSpacing { get; set => Set(ref field, value); } = 1;

    /// <summary>The size that the text would like to have.</summary>
    public Vector2 Wish
    {
        get
        {
            using var font = new SKFont(Fonts.Of(Weight), Size);
            var lines = value.Split('\n');
            return new(lines.Max(line => font.MeasureText(line)), lines.Length * Size * 1.2f * LineSpacing);
        }
    }

    public override void Draw(in Surface surface)
    {
        using var font = new SKFont(Fonts.Of(Weight), Size) { Subpixel = true };
        var box = Node.PaintBounds;
        var lines = value.Split('\n');
        var step = Size * 1.2f * LineSpacing;
        var y = box.Top + (box.Height - lines.Length * step) * ((int)Align / 3) / 2 + step / 2 + Size * 0.355f;
        foreach (var line in lines)
        {
            var x = box.Left + (box.Width - font.MeasureText(line)) * ((int)Align % 3) / 2;
            surface.Canvas.DrawText(line, x, y, SKTextAlign.Left, font, surface.Renderer.Colour(Tint, surface.Alpha));
            y += step;
        }
    }
}
