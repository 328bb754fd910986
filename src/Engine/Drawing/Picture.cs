using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// The handle of a painted picture, shared by all worlds. Its size is known at once. Its pixels
/// are painted when it is first used or preloaded, at the program window's real resolution.
/// </summary>
public sealed class Picture
{
    readonly Painting? painting;
    readonly List<ScaledPicture> scaledPictures = [];
    readonly Dictionary<float, PictureFile.ByteRange> fileByteRanges = [];

    internal Picture(string name, Painting? painting)
    {
        Name = name;
        this.painting = painting;
        if (painting != null) Size = new(painting.Width, painting.Height);
    }

    public string Name { get; }

    /// <summary>In design units.</summary>
    public Vector2 Size { get; }

    /// <summary>Margins that keep their size when the picture is stretched: left, top, right, bottom.</summary>
    public SKRect? SliceMargins => painting?.SliceMargins;

    /// <summary>How far the pixels reach beyond the size: left, top, right, bottom.</summary>
    internal SKRect OuterMargins => painting?.OuterMargins ?? default;

    /// <summary>Whether the picture is so blurred that it looks the same at any resolution.</summary>
    internal bool IsBlurred => painting is { ResolutionScale: <= 0.5f };

    /// <summary>Whether no painting exists for the picture's name. An image that is given a missing picture keeps its old one.</summary>
    public bool IsMissing => painting == null;

    /// <summary>Whether the picture is a background. Windows wait for theirs, so backgrounds are painted before all other pictures.</summary>
    internal bool IsBackground { get; set; }

    /// <summary>The exception that painting has thrown, or null.</summary>
    internal Exception? Error { get; set; }

    /// <summary>Whether the picture can be drawn without waiting.</summary>
    public bool IsReady
    {
        get
        {
            lock (scaledPictures)
                foreach (var scaledPicture in scaledPictures)
                    if (scaledPicture.Image != null) return true;
            return false;
        }
    }

    /// <summary>Whether the picture has been painted or queued at any size.</summary>
    internal bool IsRequested
    {
        get
        {
            lock (scaledPictures)
                foreach (var scaledPicture in scaledPictures)
                    if (scaledPicture.PaintingPriority > 0 || scaledPicture.Image != null) return true;
            return false;
        }
    }

    /// <summary>Paints the picture onto a canvas, for pictures that contain other pictures.</summary>
    public void Paint(SKCanvas canvas) => painting?.Paint(canvas);

    /// <summary>Returns the picture's pixels. Without waiting, they may be those of another size, or null.</summary>
    /// <param name="scale">Pixels per unit.</param>
    /// <param name="graphicsContext">The graphics card that draws it, if there is one.</param>
    /// <param name="isNew">Whether its painting begins with this call.</param>
    /// <param name="isPaintingDone">False if the picture is still being painted, and will look different afterwards.</param>
    internal SKImage? GetImageAtScale(float scale, bool wait, GRContext? graphicsContext, out bool isNew, out bool isPaintingDone)
    {
        (isNew, isPaintingDone) = (false, true);
        if (painting == null) return null;
        var scaledPicture = GetScaledPicture(scale);
        if (wait) scaledPicture.PaintNow();
        if (scaledPicture.IsPaintingDone) return scaledPicture.GetImageForDrawing(graphicsContext);
        isPaintingDone = false;
        scaledPicture.LastUseTime = Environment.TickCount64;
        isNew = PicturePainter.Enqueue(scaledPicture, isVisible: true);
        return FindNearestScaledPicture(scale)?.GetImageForDrawing(graphicsContext);
    }

    /// <summary>Queues the picture to be painted ahead of its use. Returns null if it is missing.</summary>
    internal ScaledPicture? QueuePainting(float scale, bool isVisible = false)
    {
        if (painting == null) return null;
        var scaledPicture = GetScaledPicture(scale);
        scaledPicture.LastUseTime = Environment.TickCount64;
        if (!scaledPicture.IsPaintingDone) PicturePainter.Enqueue(scaledPicture, isVisible);
        return scaledPicture;
    }

    ScaledPicture GetScaledPicture(float scale)
    {
        lock (scaledPictures)
        {
            foreach (var scaledPicture in scaledPictures)
                if (scaledPicture.Scale == scale) return scaledPicture;
            var made = new ScaledPicture(this, painting!, scale);
            scaledPictures.Add(made);
            return made;
        }
    }

    /// <summary>
    /// Returns the smallest painted image with <paramref name="scale"/> to <paramref name="maxScale"/> pixels per unit, or null.
    /// </summary>
    internal SKImage? GetImageBetweenScales(float scale, float maxScale, GRContext? graphicsContext)
    {
        ScaledPicture? best = null;
        lock (scaledPictures)
            foreach (var scaledPicture in scaledPictures)
            {
                var fits = scaledPicture.Image != null && scaledPicture.Scale >= scale * 0.98f && scaledPicture.Scale <= maxScale;
                if (fits && (best == null || scaledPicture.Scale < best.Scale)) best = scaledPicture;
            }
        return best?.GetImageForDrawing(graphicsContext);
    }

    ScaledPicture? FindNearestScaledPicture(float scale)
    {
        ScaledPicture? best = null;
        lock (scaledPictures)
            foreach (var scaledPicture in scaledPictures)
                if (scaledPicture.Image != null && (best == null || MathF.Abs(scaledPicture.Scale - scale) < MathF.Abs(best.Scale - scale)))
                    best = scaledPicture;
        return best;
    }

    /// <summary>Marks the most recently drawn size as used, so that it stays in memory.</summary>
    internal void MarkUsed()
    {
        lock (scaledPictures)
            if (scaledPictures.MaxBy(static scaledPicture => scaledPicture.LastUseTime) is { Image: not null } last)
                last.LastUseTime = Environment.TickCount64;
    }

    /// <summary>
    /// Whether another size was drawn more than two seconds after this one. If
    /// this one was last drawn over ten seconds ago, any later drawing counts.
    /// </summary>
    internal bool IsOutdated(ScaledPicture scaledPicture)
    {
        var patience = Environment.TickCount64 - scaledPicture.LastUseTime > 10_000 ? 0 : 2000;
        lock (scaledPictures)
            foreach (var other in scaledPictures)
                if (other.Image != null && other.LastUseTime > scaledPicture.LastUseTime + patience) return true;
        return false;
    }

    /// <summary>Returns the position of the pixels for this scale in the <see cref="PictureFile"/>, or null if they weren't saved.</summary>
    internal PictureFile.ByteRange? FindFileByteRange(float scale)
    {
        lock (fileByteRanges) return fileByteRanges.TryGetValue(scale, out var byteRange) ? byteRange : null;
    }

    internal void AddFileByteRange(float scale, PictureFile.ByteRange byteRange)
    {
        lock (fileByteRanges) fileByteRanges[scale] = byteRange;
    }

    internal void RemoveScaledPicture(ScaledPicture scaledPicture)
    {
        lock (scaledPictures) scaledPictures.Remove(scaledPicture);
    }

    public override string ToString() => Name;
}
