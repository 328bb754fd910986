using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Neighbours that have stood still for a while, kept as one picture: drawing it costs a part of drawing them.</summary>
sealed class Sheet : IDisposable
{
    readonly SKImage image;
    readonly bool[] solid;
    readonly int columns;

    /// <param name="visuals">In their order.</param>
    /// <param name="box">Pixels of the window; its corners lie on those of the damage's squares.</param>
    public Sheet(Visual[] visuals, SKPicture drawing, SKRectI box)
    {
        const int side = Damage.Side;
        (Visuals, Box) = (visuals, box);
        var kind = new SKImageInfo(box.Width, box.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(kind) ?? throw new InvalidOperationException($"No memory for a sheet of {box.Width} x {box.Height} pixels.");
        surface.Canvas.Translate(-box.Left, -box.Top);
        surface.Canvas.DrawPicture(drawing);
        using var pixels = surface.PeekPixels();
        columns = (box.Width + side - 1) / side;
        solid = new bool[columns * ((box.Height + side - 1) / side)];
        for (var i = 0; i < solid.Length; i++) solid[i] = IsSolid(pixels, i % columns * side, i / columns * side);
        // What has no gaps is copied, which is quicker than laying it over something.
        image = Array.TrueForAll(solid, static one => one)
            ? SKImage.FromPixelCopy(kind.WithAlphaType(SKAlphaType.Opaque), pixels.GetPixels(), pixels.RowBytes) : surface.Snapshot();
    }

    public Visual[] Visuals { get; }

    public SKRectI Box { get; }

    public long Bytes => 4L * Box.Width * Box.Height;

    /// <summary>False as soon as one of them looks different or has gone.</summary>
    public bool IsValid { get; set; } = true;

    public void Draw(SKCanvas canvas)
    {
        canvas.ResetMatrix();
        canvas.DrawImage(image, Box.Left, Box.Top, new SKSamplingOptions(SKFilterMode.Nearest));
    }

    /// <summary>Tells the damage which squares it hides.</summary>
    public void Hide(Damage damage)
    {
        for (var i = 0; i < solid.Length; i++)
            if (solid[i]) damage.Hide(Box.Left / Damage.Side + i % columns, Box.Top / Damage.Side + i / columns, Visuals[0].Sight.Place);
    }

    public void Dispose()
    {
        image.Dispose();
        foreach (var visual in Visuals)
            if (visual.Sight.Sheet == this) visual.Sight.Sheet = null;
    }

    static bool IsSolid(SKPixmap pixels, int left, int top)
    {
        var (right, bottom) = (Math.Min(left + Damage.Side, pixels.Width), Math.Min(top + Damage.Side, pixels.Height));
        var all = pixels.GetPixelSpan<uint>();
        for (var y = top; y < bottom; y++)
            foreach (var pixel in all.Slice(y * pixels.RowBytes / 4 + left, right - left))
                if (pixel >> 24 != 255) return false;
        return true;
    }
}
