using System.Diagnostics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>One picture, painted at one size.</summary>
sealed class PaintedPicture(Picture picture, Painting painting, float scale)
{
    const int LargestSide = 8192;

    /// <summary>Milliseconds. What took longer to paint is worth a place in the file.</summary>
    const int Slow = 10;

    readonly Lock painter = new();
    volatile SKImage? image;
    SKSurface? unsaved;

    public Picture Picture => picture;

    public float Scale => scale;

    /// <summary>In pixels.</summary>
    public float Area => picture.Size.X * picture.Size.Y * scale * scale;

    public SKImage? Image => image;

    public bool IsDone { get; private set; }

    /// <summary>In milliseconds; the longest unused goes first when memory is short.</summary>
    public long LastUse { get; set; }

    public long Bytes { get; private set; }

    /// <summary>Whether a worker has it in hand: 1 for later, 2 because it is seen.</summary>
    public int Urgency { get; set; }

    /// <summary>The pixels for a drawing. A graphics card draws its own copy, which takes the place of the painted one.</summary>
    public SKImage? Use(GRContext? card)
    {
        LastUse = Environment.TickCount64;
        if (card != null && image is { IsTextureBacked: false }) PaintShop.Move(this, card);
        return image;
    }

    /// <summary>Whether <see cref="Save"/> has something to do.</summary>
    public bool IsUnsaved => unsaved != null;

    /// <param name="saves">Keeps the pixels of a slow one for <see cref="Save"/>.</param>
    public void PaintNow(bool saves = false)
    {
        lock (painter)
        {
            if (IsDone) return;
            try
            {
                var pixels = (picture.SavedAt(scale) is { } place ? PictureFile.Read(place) : null) ?? Paint(saves);
                Bytes = 4L * pixels.Width * pixels.Height;
                image = pixels;
                PaintShop.Keep(this);
            }
            catch (Exception error)
            {
                picture.Error = error;
            }
            IsDone = true;
        }
    }

    /// <summary>Has it read and not painted the next time.</summary>
    public void Save()
    {
        // Two workers may have it in hand.
        using var surface = Interlocked.Exchange(ref unsaved, null);
        using var pixels = surface?.PeekPixels();
        if (pixels != null && PictureFile.Write(pixels) is { } place) picture.Saved(scale, place);
    }

    /// <summary>Puts the graphics card's copy in place of the raster one.</summary>
    public void Replace(SKImage texture) => image = texture;

    public SKImage? TakeImage()
    {
        var before = image;
        image = null;
        return before;
    }

    SKImage Paint(bool saves)
    {
        var start = Stopwatch.GetTimestamp();
        var wanted = Math.Min(scale * painting.Detail, painting.Finest);
        var bleed = painting.Bleed;
        var (fullWidth, fullHeight) = (painting.Width + bleed.Left + bleed.Right, painting.Height + bleed.Top + bleed.Bottom);
        var width = Math.Clamp((int)MathF.Ceiling(fullWidth * wanted - 0.01f), 1, LargestSide);
        var height = Math.Clamp((int)MathF.Ceiling(fullHeight * wanted - 0.01f), 1, LargestSide);
        var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul))
            ?? throw new InvalidOperationException($"No memory for {width} x {height} pixels.");
        try
        {
            surface.Canvas.Scale(width / fullWidth, height / fullHeight);
            surface.Canvas.Translate(bleed.Left, bleed.Top);
            painting.Paint(surface.Canvas);
            if (saves && Stopwatch.GetElapsedTime(start).TotalMilliseconds > Slow) unsaved = surface;
            return surface.Snapshot();
        }
        finally
        {
            if (unsaved == null) surface.Dispose();
        }
    }
}
