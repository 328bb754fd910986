using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Neighbouring visuals that have stood still for a while, cached as one picture, which is faster to draw.</summary>
sealed class VisualCache : IDisposable
{
    readonly SKImage image;
    readonly bool[] opaqueTiles;
    readonly int columns;

    /// <summary>The parts that contain anything. Most of a cache may be empty.</summary>
    readonly List<SKRectI> rectangles = [];

    /// <param name="visuals">In drawing order.</param>
    /// <param name="box">In pixels of the program window, aligned to the tiles of the dirty region.</param>
    public VisualCache(Visual[] visuals, SKPicture drawing, SKRectI box)
    {
        const int tileSize = DirtyRegion.TileSize;
        (Visuals, Bounds) = (visuals, box);
        var imageInfo = new SKImageInfo(box.Width, box.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = SKSurface.Create(imageInfo)
            ?? throw new InvalidOperationException($"No memory for a surface of {box.Width} x {box.Height} pixels.");
        surface.Canvas.Translate(-box.Left, -box.Top);
        surface.Canvas.DrawPicture(drawing);
        using var pixels = surface.PeekPixels();
        columns = (box.Width + tileSize - 1) / tileSize;
        opaqueTiles = new bool[columns * ((box.Height + tileSize - 1) / tileSize)];
        var seen = new bool[opaqueTiles.Length];
        for (var i = 0; i < opaqueTiles.Length; i++) (opaqueTiles[i], seen[i]) = InspectTile(pixels, i % columns * tileSize,
            i / columns * tileSize);
        DirtyRegion.MergeIntoRectangles(seen, columns, imageInfo.Width, imageInfo.Height, rectangles);
        // An opaque picture is marked as such: copying its pixels is faster than blending them.
        image = Array.TrueForAll(opaqueTiles, static isOpaque => isOpaque)
            ? SKImage.FromPixelCopy(imageInfo.WithAlphaType(SKAlphaType.Opaque), pixels.GetPixels(), pixels.RowBytes) : surface.Snapshot();
    }

    public Visual[] Visuals { get; }

    public SKRectI Bounds { get; }

    public long ByteCount => 4L * Bounds.Width * Bounds.Height;

    /// <summary>False as soon as one of the visuals has changed.</summary>
    public bool IsValid { get; set; } = true;

    public void Draw(SKCanvas canvas)
    {
        canvas.ResetMatrix();
        foreach (var rectangle in rectangles)
            canvas.DrawImage(image, rectangle,
                SKRect.Create(Bounds.Left + rectangle.Left, Bounds.Top + rectangle.Top, rectangle.Width, rectangle.Height),
                new SKSamplingOptions(SKFilterMode.Nearest));
    }

    /// <summary>Marks the tiles in which the cache hides everything below it.</summary>
    public void Hide(DirtyRegion dirtyRegion)
    {
        for (var i = 0; i < opaqueTiles.Length; i++)
            if (opaqueTiles[i]) dirtyRegion.Hide(Bounds.Left / DirtyRegion.TileSize + i % columns,
                Bounds.Top / DirtyRegion.TileSize + i / columns, Visuals[0].LastDrawnState.ZIndex);
    }

    public void Dispose()
    {
        image.Dispose();
        foreach (var visual in Visuals)
            if (visual.LastDrawnState.Cache == this) visual.LastDrawnState.Cache = null;
    }

    /// <summary>Whether a tile is opaque everywhere, and whether it contains anything at all.</summary>
    static (bool IsOpaque, bool IsSeen) InspectTile(SKPixmap pixels, int left, int top)
    {
        var (right, bottom) = (Math.Min(left + DirtyRegion.TileSize, pixels.Width), Math.Min(top + DirtyRegion.TileSize, pixels.Height));
        var all = pixels.GetPixelSpan<uint>();
        var (isOpaque, isSeen) = (true, false);
        for (var y = top; y < bottom; y++)
            foreach (var pixel in all.Slice(y * pixels.RowBytes / 4 + left, right - left))
            {
                isOpaque &= pixel >> 24 == 255;
                isSeen |= pixel != 0;
                if (isSeen && !isOpaque) return (false, true);
            }
        return (isOpaque, isSeen);
    }
}
