using System.Diagnostics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>One picture, painted at one size.</summary>
sealed class ScaledPicture(Picture picture, Painting painting, float scale)
{
    const int MaxSideLength = 8192;

    /// <summary>Milliseconds. Pictures that take longer to paint are saved to the <see cref="PictureFile"/>.</summary>
    const int SlowPaintingMilliseconds = 10;

    readonly Lock paintLock = new();
    volatile SKImage? image;
    SKSurface? surfaceForFile;

    public Picture Picture => picture;

    public float Scale => scale;

    /// <summary>In pixels.</summary>
    public float Area => picture.Size.X * picture.Size.Y * scale * scale;

    public SKImage? Image => image;

    public bool IsPaintingDone { get; private set; }

    /// <summary>Tick count in milliseconds. When memory is short, pictures that have been unused for long are dropped.</summary>
    public long LastUseTime { get; set; }

    public long ByteCount { get; private set; }

    /// <summary>Priority in the painting queue: 0 = not queued, 1 = for later, 2 = now, because the picture is visible.</summary>
    public int PaintingPriority { get; set; }

    /// <summary>Returns the painted image, or null, and marks it as used. With a graphics card, the image is first replaced by a texture.</summary>
    public SKImage? GetImageForDrawing(GRContext? graphicsContext)
    {
        LastUseTime = Environment.TickCount64;
        if (graphicsContext != null && image is { IsTextureBacked: false }) PicturePainter.MoveToGraphicsCard(this, graphicsContext);
        return image;
    }

    /// <summary>Whether <see cref="Save"/> has something to do.</summary>
    public bool NeedsSaving => surfaceForFile != null;

    /// <param name="canSaveToFile">Whether to keep the pixels for <see cref="Save"/> if they take long to paint.</param>
    public void PaintNow(bool canSaveToFile = false)
    {
        lock (paintLock)
        {
            if (IsPaintingDone) return;
            try
            {
                var pixels = (picture.FindFileByteRange(scale) is { } byteRange ? PictureFile.Read(byteRange) : null) ?? Paint(canSaveToFile);
                ByteCount = 4L * pixels.Width * pixels.Height;
                image = pixels;
                PicturePainter.Add(this);
            }
            catch (Exception error)
            {
                picture.Error = error;
            }
            IsPaintingDone = true;
        }
    }

    /// <summary>Writes the pixels to the <see cref="PictureFile"/>, so that they needn't be painted again the next time.</summary>
    public void Save()
    {
        // Two workers may be saving the same picture.
        using var surface = Interlocked.Exchange(ref surfaceForFile, null);
        using var pixels = surface?.PeekPixels();
        if (pixels != null && PictureFile.AppendPixels(pixels) is { } byteRange) picture.AddFileByteRange(scale, byteRange);
    }

    /// <summary>Replaces the raster image by its copy on the graphics card.</summary>
    public void ReplaceImage(SKImage newImage) => image = newImage;

    public SKImage? RemoveImage()
    {
        var before = image;
        image = null;
        return before;
    }

    SKImage Paint(bool canSaveToFile)
    {
        var start = Stopwatch.GetTimestamp();
        var wanted = Math.Min(scale * painting.ResolutionScale, painting.MaxPixelsPerUnit);
        var outerMargins = painting.OuterMargins;
        var fullWidth = painting.Width + outerMargins.Left + outerMargins.Right;
        var fullHeight = painting.Height + outerMargins.Top + outerMargins.Bottom;
        var width = Math.Clamp((int)MathF.Ceiling(fullWidth * wanted - 0.01f), 1, MaxSideLength);
        var height = Math.Clamp((int)MathF.Ceiling(fullHeight * wanted - 0.01f), 1, MaxSideLength);
        var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul))
            ?? throw new InvalidOperationException($"No memory for {width} x {height} pixels.");
        try
        {
            surface.Canvas.Scale(width / fullWidth, height / fullHeight);
            surface.Canvas.Translate(outerMargins.Left, outerMargins.Top);
            painting.Paint(surface.Canvas);
            if (canSaveToFile && Stopwatch.GetElapsedTime(start).TotalMilliseconds > SlowPaintingMilliseconds) surfaceForFile = surface;
            return surface.Snapshot();
        }
        finally
        {
            if (surfaceForFile == null) surface.Dispose();
        }
    }
}
