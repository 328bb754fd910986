using SkiaSharp;

namespace Coralby.Engine;

// Brushes that all visuals share, so that drawing makes no garbage.
public sealed partial class Renderer
{
    readonly SKPaint brush = new() { IsAntialias = true }, shapeBrush = new() { IsAntialias = true },
        pen = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
    readonly SKPaint lightBandBrush = new() { BlendMode = SKBlendMode.SrcATop }, overlayBrush = new() { BlendMode = SKBlendMode.SrcATop };
    readonly Dictionary<SKColor, SKColorFilter> tintFilters = [];
    readonly Dictionary<(Visual?, SKImage, SKRect, SKMatrix), SoftwareImageTransform.PlacedImage> rotatedImages = [];
    SKColor brushTint = SKColors.White;
    SKShader? lightBandShader;
    double nextRedrawTime = double.PositiveInfinity;

    public void Dispose()
    {
        brush.Dispose();
        shapeBrush.Dispose();
        pen.Dispose();
        lightBandShader?.Dispose();
        lightBandBrush.Dispose();
        overlayBrush.Dispose();
        windowBackdrop?.Dispose();
        ClearVisualCaches();
        recorder.Dispose();
        foreach (var filter in tintFilters.Values) filter.Dispose();
    }

    /// <summary>Returns the brush for pictures, which multiplies them by the tint.</summary>
    internal SKPaint GetBrush(SKColor tint, float alpha)
    {
        var full = tint.WithAlpha(255);
        if (full != brushTint)
        {
            brushTint = full;
            brush.ColorFilter = GetTintFilter(full);
        }
        brush.Color = SKColors.White.WithAlpha((byte)MathF.Round(tint.Alpha * alpha));
        return brush;
    }

    internal SKPaint GetShapeBrush(SKColor value, float alpha)
    {
        shapeBrush.Color = value.WithAlpha((byte)MathF.Round(value.Alpha * alpha));
        return shapeBrush;
    }

    internal SKPaint GetPen(SKColor value, float alpha, float width)
    {
        pen.Color = value.WithAlpha((byte)MathF.Round(value.Alpha * alpha));
        pen.StrokeWidth = width;
        return pen;
    }

    internal SKSamplingOptions GetSampling(float imageWidthInPixels, float targetWidthInUnits) =>
        imageWidthInPixels > targetWidthInUnits * world.Screen.Scale * 1.7f ? DownscaleSampling
        : new(SKFilterMode.Linear);

    /// <summary>
    /// For pictures that are drawn much smaller than they were painted: without mipmaps, they would flicker.
    /// On the CPU, only the nearest mipmap is used, since blending two of them takes fifty times as long.
    /// </summary>
    internal SKSamplingOptions DownscaleSampling => new(SKFilterMode.Linear, graphicsContext != null ? SKMipmapMode.Linear : SKMipmapMode.Nearest);

    /// <summary>
    /// Returns an off-screen surface of the program window's size, of the same kind as the canvas. Reuses the existing one if it still fits.
    /// </summary>
    internal SKSurface GetOffscreenSurface(SKCanvas canvas, SKSurface? existingSurface)
    {
        var (width, height) = ((int)world.Screen.SizeInPixels.X, (int)world.Screen.SizeInPixels.Y);
        if (existingSurface != null && existingSurface.Canvas.DeviceClipBounds is var box && box.Width == width && box.Height == height)
            return existingSurface;
        existingSurface?.Dispose();
        var imageInfo = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        var made = canvas.Context is { } card ? SKSurface.Create(card, true, imageInfo) : SKSurface.Create(imageInfo);
        return made ?? throw new InvalidOperationException($"No memory for a surface of {width} x {height} pixels.");
    }

    /// <summary>Returns the brush for a soft band of light from x = 0 to 1. It only shows where something is already drawn.</summary>
    internal SKPaint GetLightBandBrush(float alpha)
    {
        var clear = SKColors.White.WithAlpha(0);
        lightBandBrush.Shader = lightBandShader ??= SKShader.CreateLinearGradient(new(0, 0), new(1, 0), [clear, SKColors.White, clear],
            SKShaderTileMode.Clamp);
        lightBandBrush.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * alpha));
        return lightBandBrush;
    }

    /// <summary>Returns the brush for pictures that only show where something is already drawn.</summary>
    internal SKPaint GetOverlayBrush(float alpha)
    {
        overlayBrush.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * alpha));
        return overlayBrush;
    }

    /// <summary>
    /// Returns the result of <see cref="SoftwareImageTransform.Rotate"/>, cached for this frame: a
    /// wide program window is drawn in two parts, and some drawings are repeated.
    /// </summary>
    internal SoftwareImageTransform.PlacedImage? GetRotatedImage(SKImage image, SKRect sourceArea, SKMatrix transform)
    {
        var key = (currentVisual, image, sourceArea, transform);
        if (rotatedImages.TryGetValue(key, out var known)) return known;
        if (SoftwareImageTransform.Rotate(image, sourceArea, transform, Window, MustRedrawTile,
            dirtyRegion is { IsOneCoreEnough: true }) is not { } made) return null;
        return rotatedImages[key] = made;
    }

    void DisposeRotatedImages()
    {
        foreach (var upright in rotatedImages.Values) upright.Image.Dispose();
        rotatedImages.Clear();
    }

    /// <summary>Requests a redraw at the given game time.</summary>
    internal void RequestRedrawAt(double time)
    {
        nextRedrawTime = Math.Min(nextRedrawTime, time);
        if (currentVisual != null) currentVisual.LastDrawnState.NextChangeTime = Math.Min(currentVisual.LastDrawnState.NextChangeTime, time);
    }

    internal void Step()
    {
        // Unused pictures are only dropped during a drawing, so there are a few more drawings after everything has come to rest.
        if (world.FrameNumber % CleanupIntervalFrames == 0 && world.RealTime - lastVisibleChangeTime < IdleCleanupSeconds) world.MarkChanged();
        if (world.Time < nextRedrawTime) return;
        nextRedrawTime = double.PositiveInfinity;
        world.MarkChanged();
    }

    SKColorFilter? GetTintFilter(SKColor tint)
    {
        if (tint == SKColors.White) return null;
        if (tintFilters.TryGetValue(tint, out var known)) return known;
        // An animated colour adds a filter for each of its tints.
        if (tintFilters.Count >= 256)
        {
            foreach (var old in tintFilters.Values) old.Dispose();
            tintFilters.Clear();
        }
        return tintFilters[tint] = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
    }
}
