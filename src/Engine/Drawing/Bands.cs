using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Drawing with the processor: what was written down is drawn by all of its cores, each of which takes the next band of the picture.</summary>
public static class Bands
{
    /// <summary>Pixels. So low that no core waits long for the last one.</summary>
    const int Height = 64;

    /// <param name="isEntwined">It can't be drawn in parts.</param>
    public static void Draw(SKPicture drawing, SKImageInfo kind, nint pixels, int rowBytes, bool isEntwined)
    {
        var height = isEntwined ? kind.Height : Height;
        Parallel.For(0, (kind.Height + height - 1) / height, band =>
        {
            var top = band * height;
            using var surface = SKSurface.Create(kind.WithSize(kind.Width, Math.Min(height, kind.Height - top)), pixels + (nint)top * rowBytes, rowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(drawing);
        });
    }
}
