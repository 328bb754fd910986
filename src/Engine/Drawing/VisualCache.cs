using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Neighbouring visuals that have stood still for a while, cached as one picture, which is faster to draw.</summary>
sealed class VisualCache : IDisposable
{
    readonly SKImage image;
    readonly bool[] solidSquares;
    readonly int columns;

    /// <summary>The parts that contain anything. Most of a cache may be empty.</summary>
    readonly List<SKRectI> parts = [];

    /// <param name="visuals">In drawing order.</param>
    /// <param name="box">In pixels of the program window, aligned to the squares of the dirty region.</param>
    public VisualCache(Visual[] visuals, SKPicture drawing, SKRectI box)
    {
        const int squareSize = DirtyRegion.SquareSize;
        (Visuals, Box) = (visuals, box);
        var kind = new SKImageInfo(box.Width, box.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(kind)
            ?? throw new InvalidOperationException($"No memory for a surface of {box.Width} x {box.Height} pixels.");
        surface.Canvas.Translate(-box.Left, -box.Top);
        surface.Canvas.DrawPicture(drawing);
        using var pixels = surface.PeekPixels();
        columns = (box.Width + squareSize - 1) / squareSize;
        solidSquares = new bool[columns * ((box.Height + squareSize - 1) / squareSize)];
        var seen = new bool[solidSquares.Length];
        for (var i = 0; i < solidSquares.Length; i++) (solidSquares[i], seen[i]) = InspectSquare(pixels, i % columns * squareSize,
            i / columns * squareSize);
        DirtyRegion.ToRectangles(seen, columns, kind.Width, kind.Height, parts);
        // An opaque picture is marked as such: copying its pixels is faster than blending them.
        image = Array.TrueForAll(solidSquares, static one => one)
            ? SKImage.FromPixelCopy(kind.WithAlphaType(SKAlphaType.Opaque), pixels.GetPixels(), pixels.RowBytes) : surface.Snapshot();
    }

    public Visual[] Visuals { get; }

    public SKRectI Box { get; }

    public long ByteCount => 4L * Box.Width * Box.Height;

    /// <summary>False as soon as one of the visuals has changed.</summary>
    public bool IsValid { get; set; } = true;

    public void Draw(SKCanvas canvas)
    {
        canvas.ResetMatrix();
        foreach (var part in parts)
            canvas.DrawImage(image, part, SKRect.Create(Box.Left + part.Left, Box.Top + part.Top, part.Width, part.Height), new SKSamplingOptions(SKFilterMode.Nearest));
    }

    /// <summary>Marks the squares in which the cache hides everything below it.</summary>
    public void Hide(DirtyRegion dirtyRegion)
    {
        for (var i = 0; i < solidSquares.Length; i++)
            if (solidSquares[i]) dirtyRegion.Hide(Box.Left / DirtyRegion.SquareSize + i % columns, Box.Top / DirtyRegion.SquareSize + i / columns,
                Visuals[0].LastDrawnState.Place);
    }

    public void Dispose()
    {
        image.Dispose();
        foreach (var visual in Visuals)
            if (visual.LastDrawnState.Cache == this) visual.LastDrawnState.Cache = null;
    }

    /// <summary>Whether a square is opaque everywhere, and whether it contains anything at all.</summary>
    static (bool IsSolid, bool IsSeen) InspectSquare(SKPixmap pixels, int left, int top)
    {
        var (right, bottom) = (Math.Min(left + DirtyRegion.SquareSize, pixels.Width), Math.Min(top + DirtyRegion.SquareSize, pixels.Height));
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
