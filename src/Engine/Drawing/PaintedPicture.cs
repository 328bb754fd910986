using System.Diagnostics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>One picture, painted at one size.</summary>
sealed class PaintedPicture(Picture picture, Painting painting, float scale)
{
    const int LargestSide = 8192;

    /// <summary>Milliseconds. Pictures that take longer to paint are saved to the file.</summary>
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

    /// <summary>In milliseconds. When memory is short, pictures that have been unused for long are dropped.</summary>
    public long LastUse { get; set; }

    public long Bytes { get; private set; }

    /// <summary>How urgently it is queued for painting: 0 = not at all, 1 = for later, 2 = now, because it is visible.</summary>
    public int Urgency { get; set; }

    /// <summary>Returns the pixels, if there are any, and marks them as used. For a graphics card, they are first replaced by a texture.</summary>
    public SKImage? UseImage(GRContext? card)
    {
        LastUse = Environment.TickCount64;
        if (card != null && image is { IsTextureBacked: false }) PaintShop.Move(this, card);
        return image;
    }

    /// <summary>Whether <see cref="Save"/> has something to do.</summary>
    public bool IsUnsaved => unsaved != null;

    /// <param name="saves">Whether to keep the pixels for <see cref="Save"/> if they take long to paint.</param>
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
                PaintShop.Add(this);
            }
            catch (Exception error)
            {
                picture.Error = error;
            }
            IsDone = true;
        }
    }

    /// <summary>Writes the pixels to the file, so that they are read the next time, not painted.</summary>
    public void Save()
    {
        // Two workers may be saving the same picture.
        using var surface = Interlocked.Exchange(ref unsaved, null);
        using var pixels = surface?.PeekPixels();
        if (pixels != null && PictureFile.Write(pixels) is { } place) picture.RememberSaved(scale, place);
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
        var wanted = Math.Min(scale * painting.Detail, painting.MostPixelsPerUnit);
        var bleed = painting.Bleed;
        var fullWidth = painting.Width + bleed.Left + bleed.Right;
        var fullHeight = painting.Height + bleed.Top + bleed.Bottom;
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
