using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Neighbouring visuals that have stood still for a while, cached as one picture, which is faster to draw.</summary>
sealed class Sheet : IDisposable
{
    readonly SKImage image;
    readonly bool[] solid;
    readonly int columns;

    /// <summary>The parts that contain anything. Most of a sheet may be empty.</summary>
    readonly List<SKRectI> parts = [];

    /// <param name="visuals">In drawing order.</param>
    /// <param name="box">In pixels of the program window, aligned to the squares of the damage.</param>
    public Sheet(Visual[] visuals, SKPicture drawing, SKRectI box)
    {
        const int squareSize = Damage.SquareSize;
        (Visuals, Box) = (visuals, box);
        var kind = new SKImageInfo(box.Width, box.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(kind)
            ?? throw new InvalidOperationException($"No memory for a surface of {box.Width} x {box.Height} pixels.");
        surface.Canvas.Translate(-box.Left, -box.Top);
        surface.Canvas.DrawPicture(drawing);
        using var pixels = surface.PeekPixels();
        columns = (box.Width + squareSize - 1) / squareSize;
        solid = new bool[columns * ((box.Height + squareSize - 1) / squareSize)];
        var seen = new bool[solid.Length];
        for (var i = 0; i < solid.Length; i++) (solid[i], seen[i]) = InspectSquare(pixels, i % columns * squareSize, i / columns * squareSize);
        Damage.ToRectangles(seen, columns, kind.Width, kind.Height, parts);
        // An opaque picture is marked as such: copying its pixels is faster than blending them.
        image = Array.TrueForAll(solid, static one => one)
            ? SKImage.FromPixelCopy(kind.WithAlphaType(SKAlphaType.Opaque), pixels.GetPixels(), pixels.RowBytes) : surface.Snapshot();
    }

    public Visual[] Visuals { get; }

    public SKRectI Box { get; }

    public long Bytes => 4L * Box.Width * Box.Height;

    /// <summary>False as soon as one of the visuals has changed.</summary>
    public bool IsValid { get; set; } = true;

    public void Draw(SKCanvas canvas)
    {
        canvas.ResetMatrix();
        foreach (var part in parts)
            canvas.DrawImage(image, part, SKRect.Create(Box.Left + part.Left, Box.Top + part.Top, part.Width, part.Height), new SKSamplingOptions(SKFilterMode.Nearest));
    }

    /// <summary>Marks the squares in which the sheet hides everything below it.</summary>
    public void Hide(Damage damage)
    {
        for (var i = 0; i < solid.Length; i++)
            if (solid[i]) damage.Hide(Box.Left / Damage.SquareSize + i % columns, Box.Top / Damage.SquareSize + i / columns, Visuals[0].LastDrawn.Place);
    }

    public void Dispose()
    {
        image.Dispose();
        foreach (var visual in Visuals)
            if (visual.LastDrawn.Sheet == this) visual.LastDrawn.Sheet = null;
    }

    /// <summary>Whether a square is opaque everywhere, and whether it contains anything at all.</summary>
    static (bool IsSolid, bool IsSeen) InspectSquare(SKPixmap pixels, int left, int top)
    {
        var (right, bottom) = (Math.Min(left + Damage.SquareSize, pixels.Width), Math.Min(top + Damage.SquareSize, pixels.Height));
        var all = pixels.GetPixelSpan<uint>();
        var (isSolid, isSeen) = (true, false);
        for (var y = top; y < bottom; y++)
            foreach (var pixel in all.Slice(y * pixels.RowBytes / 4 + left, right - left))
            {
                isSolid &= pixel >> 24 == 255;
                isSeen |= pixel != 0;
                if (isSeen && !isSolid) return (false, true);
            }
        return (isSolid, isSeen);
    }
}
