using SkiaSharp;

namespace Coralby.Engine;

// Brushes that all visuals share, so that drawing makes no garbage.
public sealed partial class Renderer
{
    readonly SKPaint brush = new() { IsAntialias = true }, shapeBrush = new() { IsAntialias = true },
        pen = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
    readonly SKPaint band = new() { BlendMode = SKBlendMode.SrcATop }, overlay = new() { BlendMode = SKBlendMode.SrcATop };
    readonly Dictionary<SKColor, SKColorFilter> tints = [];
    readonly Dictionary<(Visual?, SKImage, SKRect, SKMatrix), SoftwareTransform.Upright> turned = [];
    SKColor brushTint = SKColors.White;
    SKShader? light;
    double redrawAt = double.PositiveInfinity;

    public void Dispose()
    {
        brush.Dispose();
        shapeBrush.Dispose();
        pen.Dispose();
        light?.Dispose();
        band.Dispose();
        overlay.Dispose();
        sides?.Dispose();
        ForgetSheets();
        recorder.Dispose();
        foreach (var filter in tints.Values) filter.Dispose();
    }

    /// <summary>The brush for pictures, which are multiplied by the tint.</summary>
    internal SKPaint Brush(SKColor tint, float alpha)
    {
        var full = tint.WithAlpha(255);
        if (full != brushTint)
        {
            brushTint = full;
            brush.ColorFilter = FilterFor(full);
        }
        brush.Color = SKColors.White.WithAlpha((byte)MathF.Round(tint.Alpha * alpha));
        return brush;
    }

    /// <summary>The brush for shapes.</summary>
    internal SKPaint ShapeBrush(SKColor value, float alpha)
    {
        shapeBrush.Color = value.WithAlpha((byte)MathF.Round(value.Alpha * alpha));
        return shapeBrush;
    }

    internal SKPaint Pen(SKColor value, float alpha, float width)
    {
        pen.Color = value.WithAlpha((byte)MathF.Round(value.Alpha * alpha));
        pen.StrokeWidth = width;
        return pen;
    }

    internal SKSamplingOptions Sampling(float pixels, float units) => pixels > units * world.Screen.Scale * 1.7f ? DownscaleSampling : new(SKFilterMode.Linear);

    /// <summary>
    /// For pictures that are drawn much smaller than they were painted. Without mipmaps they would
    /// flicker. The processor only uses the nearest one, since blending two takes it fifty times as long.
    /// </summary>
    internal SKSamplingOptions DownscaleSampling => new(SKFilterMode.Linear, card != null ? SKMipmapMode.Linear : SKMipmapMode.Nearest);

    /// <summary>
    /// Returns an off-screen surface as large as the program window, of the same kind as the canvas. The given one is returned if it still fits.
    /// </summary>
    internal SKSurface OffscreenSurface(SKCanvas canvas, SKSurface? present)
    {
        var (width, height) = ((int)world.Screen.Pixels.X, (int)world.Screen.Pixels.Y);
        if (present != null && present.Canvas.DeviceClipBounds is var box && box.Width == width && box.Height == height) return present;
        present?.Dispose();
        var kind = new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        var made = canvas.Context is { } card ? SKSurface.Create(card, true, kind) : SKSurface.Create(kind);
        return made ?? throw new InvalidOperationException($"No memory for a surface of {width} x {height} pixels.");
    }

    /// <summary>The brush for a soft band of light between x = 0 and 1, which only shows on what is already drawn.</summary>
    internal SKPaint LightBand(float alpha)
    {
        var clear = SKColors.White.WithAlpha(0);
        band.Shader = light ??= SKShader.CreateLinearGradient(new(0, 0), new(1, 0), [clear, SKColors.White, clear], SKShaderTileMode.Clamp);
        band.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * alpha));
        return band;
    }

    /// <summary>The brush for pictures that only show on what is already drawn.</summary>
    internal SKPaint Overlay(float alpha)
    {
        overlay.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * alpha));
        return overlay;
    }

    /// <summary>
    /// Calls <see cref="SoftwareTransform.Turn"/>, but only once per frame for the same picture and
    /// place: a wide program window is drawn in two parts, and some drawings are begun again.
    /// </summary>
    internal SoftwareTransform.Upright? Turned(SKImage image, SKRect part, SKMatrix place)
    {
        var key = (beingDrawn, image, part, place);
        if (turned.TryGetValue(key, out var known)) return known;
        if (SoftwareTransform.Turn(image, part, place, Window, NeedsSquare, damage is { CanUseOneCore: true }) is not { } made) return null;
        return turned[key] = made;
    }

    void ForgetTurned()
    {
        foreach (var upright in turned.Values) upright.Image.Dispose();
        turned.Clear();
    }

    /// <summary>Asks for a drawing at a moment of game time.</summary>
    internal void RedrawAt(double time)
    {
        redrawAt = Math.Min(redrawAt, time);
        if (beingDrawn != null) beingDrawn.LastDrawn.ChangesAt = Math.Min(beingDrawn.LastDrawn.ChangesAt, time);
    }

    internal void Step()
    {
        // Unused pictures are only dropped during a drawing, so there are a few more drawings after everything has come to rest.
        if (world.FrameNumber % TidyEvery == 0 && world.RealTime - changedAt < Tidying) world.MarkChanged();
        if (world.Time < redrawAt) return;
        redrawAt = double.PositiveInfinity;
        world.MarkChanged();
    }

    SKColorFilter? FilterFor(SKColor tint)
    {
        if (tint == SKColors.White) return null;
        if (tints.TryGetValue(tint, out var known)) return known;
        // A colour that changes passes through many tints.
        if (tints.Count >= 256)
        {
            foreach (var old in tints.Values) old.Dispose();
            tints.Clear();
        }
        return tints[tint] = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate);
    }
}
