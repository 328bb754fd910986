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
    readonly List<PaintedPicture> paintedPictures = [];
    readonly Dictionary<float, PictureFile.Place> savedPlaces = [];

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
    internal SKRect Bleed => painting?.Bleed ?? default;

    /// <summary>Whether it is so blurred that it looks the same at any resolution.</summary>
    internal bool IsBlurred => painting is { ResolutionScale: <= 0.5f };

    /// <summary>Whether there is no painting for its name. An image that is given a missing picture keeps its old one.</summary>
    public bool IsMissing => painting == null;

    /// <summary>Whether it is a background, for which its window waits. Backgrounds are painted before all other pictures.</summary>
    internal bool IsBackground { get; set; }

    /// <summary>Why it could not be painted.</summary>
    internal Exception? Error { get; set; }

    /// <summary>Whether it can be drawn without waiting.</summary>
    public bool IsReady
    {
        get
        {
            lock (paintedPictures)
                foreach (var painted in paintedPictures)
                    if (painted.Image != null) return true;
            return false;
        }
    }

    /// <summary>Whether it has been painted or queued at any size.</summary>
    internal bool IsRequested
    {
        get
        {
            lock (paintedPictures)
                foreach (var painted in paintedPictures)
                    if (painted.Urgency > 0 || painted.Image != null) return true;
            return false;
        }
    }

    /// <summary>Paints it onto a canvas, for pictures that contain other pictures.</summary>
    public void Paint(SKCanvas canvas) => painting?.Paint(canvas);

    /// <summary>Returns the picture's pixels. Without waiting, they may be those of another size, or null.</summary>
    /// <param name="scale">Pixels per unit.</param>
    /// <param name="graphicsContext">The graphics card that draws it, if there is one.</param>
    /// <param name="isNew">Whether its painting begins with this call.</param>
    /// <param name="isDone">False if the picture is still being painted, and will look different afterwards.</param>
    internal SKImage? GetImageAtScale(float scale, bool wait, GRContext? graphicsContext, out bool isNew, out bool isDone)
    {
        (isNew, isDone) = (false, true);
        if (painting == null) return null;
        var painted = GetPaintedAtScale(scale);
        if (wait) painted.PaintNow();
        if (painted.IsDone) return painted.UseImage(graphicsContext);
        isDone = false;
        painted.LastUseTime = Environment.TickCount64;
        isNew = PicturePainter.Enqueue(painted, isVisible: true);
        return FindNearestPainted(scale)?.UseImage(graphicsContext);
    }

    /// <summary>Queues it to be painted ahead of its use. Returns null if it is missing.</summary>
    internal PaintedPicture? QueuePainting(float scale, bool isVisible = false)
    {
        if (painting == null) return null;
        var painted = GetPaintedAtScale(scale);
        painted.LastUseTime = Environment.TickCount64;
        if (!painted.IsDone) PicturePainter.Enqueue(painted, isVisible);
        return painted;
    }

    PaintedPicture GetPaintedAtScale(float scale)
    {
        lock (paintedPictures)
        {
            foreach (var painted in paintedPictures)
                if (painted.Scale == scale) return painted;
            var made = new PaintedPicture(this, painting!, scale);
            paintedPictures.Add(made);
            return made;
        }
    }

    /// <summary>
    /// Returns the smallest pixels that are ready and have between <paramref name="scale"/> and <paramref name="maxScale"/> pixels per unit, or null.
    /// </summary>
    internal SKImage? GetImageBetweenScales(float scale, float maxScale, GRContext? graphicsContext)
    {
        PaintedPicture? best = null;
        lock (paintedPictures)
            foreach (var painted in paintedPictures)
            {
                var fits = painted.Image != null && painted.Scale >= scale * 0.98f && painted.Scale <= maxScale;
                if (fits && (best == null || painted.Scale < best.Scale)) best = painted;
            }
        return best?.UseImage(graphicsContext);
    }

    PaintedPicture? FindNearestPainted(float scale)
    {
        PaintedPicture? best = null;
        lock (paintedPictures)
            foreach (var painted in paintedPictures)
                if (painted.Image != null && (best == null || MathF.Abs(painted.Scale - scale) < MathF.Abs(best.Scale - scale))) best = painted;
        return best;
    }

    /// <summary>Marks the pixels that were drawn last as used, so that they stay in memory.</summary>
    internal void MarkUsed()
    {
        lock (paintedPictures)
            if (paintedPictures.MaxBy(static painted => painted.LastUseTime) is { Image: not null } last) last.LastUseTime = Environment.TickCount64;
    }

    /// <summary>
    /// Whether another size was drawn more than two seconds after this one. If
    /// this one was last drawn over ten seconds ago, any later drawing counts.
    /// </summary>
    internal bool IsOldSize(PaintedPicture painted)
    {
        var patience = Environment.TickCount64 - painted.LastUseTime > 10_000 ? 0 : 2000;
        lock (paintedPictures)
            foreach (var other in paintedPictures)
                if (other.Image != null && other.LastUseTime > painted.LastUseTime + patience) return true;
        return false;
    }

    /// <summary>Returns where the file contains the picture's pixels at this scale; null if it doesn't.</summary>
    internal PictureFile.Place? FindSavedPlace(float scale)
    {
        lock (savedPlaces) return savedPlaces.TryGetValue(scale, out var place) ? place : null;
    }

    internal void AddSavedPlace(float scale, PictureFile.Place place)
    {
        lock (savedPlaces) savedPlaces[scale] = place;
    }

    internal void RemovePaintedPicture(PaintedPicture painted)
    {
        lock (paintedPictures) paintedPictures.Remove(painted);
    }

    public override string ToString() => Name;
}
