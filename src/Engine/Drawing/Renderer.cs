using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Draws the world's stack onto a canvas.</summary>
public sealed class Renderer : IDisposable
{
    // New pictures may hold up the frame in which they are first seen for so long; what takes longer appears later.
    const int Patience = 10;

    // Seconds that a new window size must rest before pictures are painted for it.
    const double Rest = 0.5;

    readonly World world;
    readonly SKPaint brush = new() { IsAntialias = true }, colour = new() { IsAntialias = true },
        pen = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
    SKColor brushTint = SKColors.White;
    double resizedAt = double.NegativeInfinity;
    float pictureScale;
    int missing, asked;

    internal Renderer(World world)
    {
        this.world = world;
        world.Screen.Resized += () => resizedAt = world.RealTime;
    }

    /// <summary>
    /// True: pictures are painted on worker threads, ahead of their use or while the game goes on, as a player wants it.
    /// False: each is painted inside the drawing that first shows it, so that a drawing is always complete.
    /// </summary>
    public bool PaintsAhead { get; set; }

    /// <summary>What lies under everything; a transparent one leaves what was on the canvas.</summary>
    public SKColor Background { get; set; } = SKColors.Black;

    /// <summary>Pixels a unit for which pictures are painted. Follows the window once its size has rested.</summary>
    public float PictureScale
    {
        get
        {
            var scale = world.Screen.Scale;
            if (pictureScale == scale) return scale;
            if (pictureScale == 0 || !PaintsAhead || world.RealTime - resizedAt >= Rest) pictureScale = scale;
            return pictureScale;
        }
    }

    public void Dispose()
    {
        brush.Dispose();
        colour.Dispose();
        pen.Dispose();
    }

    internal void Draw(SKCanvas canvas)
    {
        asked = 0;
        DrawAll(canvas);
        if (asked > 0 && Background.Alpha > 0 && WaitForPictures()) DrawAll(canvas);
        if (missing > 0 || PictureScale != world.Screen.Scale) world.MarkChanged();
        while (PaintShop.Failures.TryDequeue(out var failure))
            world.Log.Error($"Picture \"{failure.Name}\" could not be painted; its place stays empty.", failure.Error);
        if (world.FrameNumber % 60 == 0) Pictures.Tidy();
    }

    void DrawAll(SKCanvas canvas)
    {
        missing = 0;
        if (Background.Alpha > 0) canvas.Clear(Background);
        var screen = world.Screen;
        var window = SKMatrix.CreateScaleTranslation(screen.Scale, screen.Scale, screen.Pixels.X / 2, screen.Pixels.Y / 2);
        var layers = world.Stack.Build();
        canvas.Save();
        for (var i = 0; i < layers.Count; i++)
        {
            var (visual, alpha, mask, _) = layers[i];
            if (alpha <= 0) continue;
            canvas.Save();
            mask?.Clip(canvas, window);
            canvas.SetMatrix(SKMatrix.Concat(window, ToPaint(visual.Node.ToWorld)));
            try { visual.Draw(new(canvas, alpha, screen.Scale) { Renderer = this }); }
            catch (Exception error) { world.Log.Error($"{visual}.Draw", error); }
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>True when something came in time.</summary>
    static bool WaitForPictures()
    {
        var start = Stopwatch.GetTimestamp();
        while (PaintShop.IsBusy && Stopwatch.GetElapsedTime(start).TotalMilliseconds < Patience) Thread.Sleep(1);
        return true;
    }

    internal SKImage? Pixels(Picture picture, float enlarged)
    {
        // Steps, so that a picture that grows is not painted again for each frame.
        var scale = PictureScale * (enlarged > 1.1f ? MathF.Min(4, MathF.Ceiling(enlarged * 2) / 2) : 1);
        var image = picture.ImageAt(scale, !PaintsAhead, out var isNew);
        if (isNew) asked++;
        if (image == null && !picture.IsMissing) missing++;
        return image;
    }

    /// <summary>For pictures: they are multiplied by the tint.</summary>
    internal SKPaint Brush(SKColor tint, float alpha)
    {
        if (tint.WithAlpha(255) is var full && full != brushTint)
        {
            brushTint = full;
            brush.ColorFilter = full == SKColors.White ? null : SKColorFilter.CreateBlendMode(full, SKBlendMode.Modulate);
        }
        brush.Color = SKColors.White.WithAlpha((byte)MathF.Round(tint.Alpha * alpha));
        return brush;
    }

    /// <summary>For shapes.</summary>
    internal SKPaint Colour(SKColor value, float alpha)
    {
        colour.Color = value.WithAlpha((byte)MathF.Round(value.Alpha * alpha));
        return colour;
    }

    internal SKPaint Pen(SKColor value, float alpha, float width)
    {
        pen.Color = value.WithAlpha((byte)MathF.Round(value.Alpha * alpha));
        pen.StrokeWidth = width;
        return pen;
    }

    /// <summary>Strongly reduced pictures need their smaller copies, or they flicker.</summary>
    internal SKSamplingOptions Sampling(float pixels, float units) =>
        pixels > units * world.Screen.Scale * 1.7f ? new(SKFilterMode.Linear, SKMipmapMode.Linear) : new(SKFilterMode.Linear);

    /// <summary>The same placement for painters, whose y runs down.</summary>
    internal static SKMatrix ToPaint(in Matrix3x2 m) => new(m.M11, -m.M21, m.M31, -m.M12, m.M22, -m.M32, 0, 0, 1);
}
