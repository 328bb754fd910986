using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>A fish at rest, seen from the side, as large as the picture allows.</summary>
static class FishIcon
{
    public const float Width = 220, Height = 180;

    public static Painting CreatePainting(FishDesign design) =>
        new(Width, Height, canvas => PaintToFit(canvas, design, new(4, 4, Width - 4, Height - 4)));

    /// <summary>The grey shape of a fish with a question mark on it, for a fish that the player can still win.</summary>
    public static Painting CreateSilhouettePainting(FishDesign design) => new(Width, Height, canvas =>
    {
        using var shape = SKImageFilter.CreateColorFilter(
            SKColorFilter.CreateBlendMode(ColourExtensions.ParseHexColour("7F9FB4"), SKBlendMode.SrcIn));
        using var wider = SKImageFilter.CreateDilate(3, 3, SKImageFilter.CreateColorFilter(SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn)));
        using var both = SKImageFilter.CreateMerge(wider, shape);
        using var layer = new SKPaint { ImageFilter = both };
        canvas.SaveLayer(layer);
        PaintToFit(canvas, design, new(9, 9, Width - 9, Height - 9));
        canvas.Restore();
        Ink.PaintText(canvas, "?", Width * .56f, Height * .56f, 82, SKColors.White, outline: ColourExtensions.ParseHexColour("5A7A92"));
    });

    /// <summary>Paints a fish in the middle of an area, as large as the area allows.</summary>
    /// <param name="maxScale">The largest scale. 1 = a body of about 200 units.</param>
    public static void PaintToFit(SKCanvas canvas, FishDesign design, SKRect target, float maxScale = 1.1f, float lineScale = 1)
    {
        var fish = new Fish(design, lineScale);
        var box = fish.GetBounds(new(.1f));
        box.Inflate(3, 3);
        var scale = Math.Min(maxScale, Math.Min(target.Width / box.Width, target.Height / box.Height));
        canvas.Save();
        canvas.Translate(target.MidX, target.MidY);
        canvas.Scale(scale);
        canvas.Translate(-box.MidX, -box.MidY);
        fish.Draw(canvas, new(.1f));
        canvas.Restore();
    }
}
