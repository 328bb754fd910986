using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

// A window that is wider than the game: the game keeps to its portrait.
public sealed partial class Renderer
{
    /// <summary>Pixels of the backdrop to a unit. Few, drawn large, are a blur that costs nothing.</summary>
    const float Blurred = 0.05f;

    const int Rough = 8;

    SKImage? sides;
    (SKImage?, Vector2) sidesOf;

    bool HasSides => world.Screen.WindowSize.X > world.Screen.Size.X + 0.5f;

    /// <summary>The window between the sides. Whole pixels: what is drawn on both sides of an edge between them would leave a line there.</summary>
    SKRect Game
    {
        get
        {
            var (pixels, half) = (world.Screen.Pixels, world.Screen.Size.X * world.Screen.Scale / 2);
            return new(MathF.Round(pixels.X / 2 - half), 0, MathF.Round(pixels.X / 2 + half), pixels.Y);
        }
    }

    /// <summary>The sides have the backdrop, as wide as the window, and what covers the whole window.</summary>
    void DrawSides(SKCanvas canvas, IReadOnlyList<Layer> layers, int first)
    {
        var game = Game;
        canvas.ResetMatrix();
        var saved = canvas.Save();
        canvas.ClipRect(game, SKClipOperation.Difference);
        if (first == 0 && Backdrop != null && PixelsAt(Backdrop, Blurred) is { } image)
        {
            canvas.DrawImage(Sides(canvas, image), 0, 0, SKSamplingOptions.Default);
        }
        DrawLayers(canvas, layers, first, sidesOnly: true);
        canvas.RestoreToCount(saved);
        canvas.ResetMatrix();
        canvas.ClipRect(game);
    }

    /// <summary>The backdrop at the window's own size: without a graphics card, enlarging it for each picture would take longer than all the rest.</summary>
    SKImage Sides(SKCanvas canvas, SKImage image)
    {
        if (sides != null && sidesOf == (image, world.Screen.Pixels)) return sides;
        using var sheet = Sheet(canvas, null);
        var full = SKRect.Create(sheet.Canvas.DeviceClipBounds.Width, sheet.Canvas.DeviceClipBounds.Height);
        var rough = new SKRect(0, 0, MathF.Ceiling(full.Width / Rough), MathF.Ceiling(full.Height / Rough));
        // Soft curves on a small picture first, then straight lines between its pixels.
        sheet.Canvas.DrawImage(image, rough, new SKSamplingOptions(SKCubicResampler.Mitchell));
        using (var small = sheet.Snapshot(SKRectI.Round(rough))) sheet.Canvas.DrawImage(small, full, new SKSamplingOptions(SKFilterMode.Linear));
        sides?.Dispose();
        sidesOf = (image, world.Screen.Pixels);
        return sides = sheet.Snapshot();
    }
}
