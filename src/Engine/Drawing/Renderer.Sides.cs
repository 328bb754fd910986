using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine;

// Fills the sides of a program window that is wider than the portrait game.
public sealed partial class Renderer
{
    /// <summary>Pixels per unit at which the backdrop is painted. Enlarging such a small picture blurs it at no cost.</summary>
    const float BackdropPixelsPerUnit = 0.05f;

    /// <summary>The backdrop is enlarged in two steps. After the first one, it is this many times smaller than the program window.</summary>
    const int BackdropDownscaleFactor = 8;

    SKImage? windowBackdrop;
    (SKImage?, Vector2) windowBackdropKey;

    bool HasSideAreas => world.Screen.WindowSize.X > world.Screen.Size.X + 0.5f;

    /// <summary>The part of the program window that shows the game, in whole pixels: an edge within a pixel would be visible as a line.</summary>
    SKRect GameArea
    {
        get
        {
            var pixels = world.Screen.SizeInPixels;
            var half = world.Screen.Size.X * world.Screen.Scale / 2;
            return new(MathF.Round(pixels.X / 2 - half), 0, MathF.Round(pixels.X / 2 + half), pixels.Y);
        }
    }

    /// <summary>Draws the areas beside the game: the backdrop, and the visuals that cover the whole program window.</summary>
    void DrawSideAreas(SKCanvas canvas, IReadOnlyList<Layer> layers, int first)
    {
        var game = GameArea;
        canvas.ResetMatrix();
        var saved = canvas.Save();
        canvas.ClipRect(game, SKClipOperation.Difference);
        if (first == 0 && Backdrop != null && GetImageAtScale(Backdrop, BackdropPixelsPerUnit) is { } image)
        {
            canvas.DrawImage(GetWindowBackdrop(canvas, image), 0, 0, SKSamplingOptions.Default);
        }
        DrawLayers(canvas, layers, first, sideAreasOnly: true);
        canvas.RestoreToCount(saved);
        canvas.ResetMatrix();
        canvas.ClipRect(game);
    }

    /// <summary>
    /// Returns the backdrop at the program window's size, cached. Without a graphics
    /// card, enlarging it in each frame would take longer than everything else.
    /// </summary>
    SKImage GetWindowBackdrop(SKCanvas canvas, SKImage image)
    {
        if (windowBackdrop != null && windowBackdropKey == (image, world.Screen.SizeInPixels)) return windowBackdrop;
        using var sheet = GetOffscreenSurface(canvas, null);
        var full = SKRect.Create(sheet.Canvas.DeviceClipBounds.Width, sheet.Canvas.DeviceClipBounds.Height);
        var downscaled = new SKRect(0, 0, MathF.Ceiling(full.Width / BackdropDownscaleFactor), MathF.Ceiling(full.Height / BackdropDownscaleFactor));
        // Bicubic filtering to a small picture first, then bilinear filtering from there.
        sheet.Canvas.DrawImage(image, downscaled, new SKSamplingOptions(SKCubicResampler.Mitchell));
        using (var small = sheet.Snapshot(SKRectI.Round(downscaled))) sheet.Canvas.DrawImage(small, full, new SKSamplingOptions(SKFilterMode.Linear));
        windowBackdrop?.Dispose();
        windowBackdropKey = (image, world.Screen.SizeInPixels);
        return windowBackdrop = sheet.Snapshot();
    }
}
