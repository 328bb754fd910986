using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// The handle of a painted picture. Its size is known at once; its pixels come when it is first used or preloaded,
/// at the window's real size. All worlds share it.
/// </summary>
public sealed class Picture
{
    readonly Painting? painting;
    readonly List<PaintedPicture> paintings = [];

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
    public SKRect? Slices => painting?.Slices;

    /// <summary>How far the pixels reach beyond the size: left, top, right, bottom.</summary>
    internal SKRect Bleed => painting?.Bleed ?? default;

    /// <summary>Whether nobody knows how to paint it. An image that gets such a picture keeps its old one.</summary>
    public bool IsMissing => painting == null;

    /// <summary>Why it could not be painted.</summary>
    internal Exception? Error { get; set; }

    /// <summary>Whether it can be drawn without waiting.</summary>
    public bool IsReady
    {
        get
        {
            lock (paintings)
                foreach (var painted in paintings)
                    if (painted.Image != null) return true;
            return false;
        }
    }

    /// <summary>Paints it anew, for painters that put it into other pictures.</summary>
    public void Paint(SKCanvas canvas) => painting?.Paint(canvas);

    /// <summary>
    /// The picture's pixels. Without waiting it may be an older size of it, or nothing yet.
    /// </summary>
    /// <param name="scale">Pixels to a unit.</param>
    internal SKImage? ImageAt(float scale, bool wait, out bool isNew)
    {
        isNew = false;
        if (painting == null) return null;
        var painted = PaintedAt(scale);
        painted.LastUse = Environment.TickCount64;
        if (painted.IsDone) return painted.Image;
        if (wait) return painted.PaintNow();
        isNew = PaintShop.Ask(painted, isVisible: true);
        return Nearest(scale);
    }

    /// <summary>Paints it ahead of its use, on a worker thread.</summary>
    internal PaintedPicture? Ask(float scale, bool isVisible = false)
    {
        if (painting == null) return null;
        var painted = PaintedAt(scale);
        painted.LastUse = Environment.TickCount64;
        if (!painted.IsDone) PaintShop.Ask(painted, isVisible);
        return painted;
    }

    PaintedPicture PaintedAt(float scale)
    {
        lock (paintings)
        {
            foreach (var painted in paintings)
                if (painted.Scale == scale) return painted;
            var made = new PaintedPicture(this, painting!, scale);
            paintings.Add(made);
            return made;
        }
    }

    /// <summary>The smallest pixels that are ready and fine enough.</summary>
    internal SKImage? AtLeast(float scale)
    {
        PaintedPicture? best = null;
        lock (paintings)
            foreach (var painted in paintings)
                if (painted.Image != null && painted.Scale >= scale * 0.98f && (best == null || painted.Scale < best.Scale)) best = painted;
        if (best == null) return null;
        best.LastUse = Environment.TickCount64;
        return best.Image;
    }

    SKImage? Nearest(float scale)
    {
        PaintedPicture? best = null;
        lock (paintings)
            foreach (var painted in paintings)
                if (painted.Image != null && (best == null || MathF.Abs(painted.Scale - scale) < MathF.Abs(best.Scale - scale))) best = painted;
        if (best == null) return null;
        best.LastUse = Environment.TickCount64;
        return best.Image;
    }

    /// <summary>Whether another size was drawn in place of this one, for two seconds or lastly.</summary>
    internal bool HasOutgrown(PaintedPicture painted)
    {
        var patience = Environment.TickCount64 - painted.LastUse > 10_000 ? 0 : 2000;
        lock (paintings)
            foreach (var other in paintings)
                if (other.Image != null && other.LastUse > painted.LastUse + patience) return true;
        return false;
    }

    internal void Forget(PaintedPicture painted)
    {
        lock (paintings) paintings.Remove(painted);
    }

    public override string ToString() => Name;
}
