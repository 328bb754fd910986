using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Drawing with the processor: what was written down is drawn by all of its cores, each of which takes the next band of the picture.</summary>
public static class Bands
{
    /// <summary>Pixels. So low that no core waits long for the last one.</summary>
    const int Height = 64;

    /// <summary>Pixels. Fewer are drawn sooner than other cores could help.</summary>
    const long Few = 200_000;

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

    /// <summary>Draws only what has changed, over the last picture.</summary>
    public static void Draw(SKPicture drawing, SKImageInfo kind, nint pixels, int rowBytes, Damage damage)
    {
        if (damage.Area > Few && !damage.HasTime) Parallel.For(0, (kind.Height + Height - 1) / Height, band => DrawParts(band * Height, Math.Min((band + 1) * Height, kind.Height)));
        else DrawParts(0, kind.Height);

        void DrawParts(int top, int bottom)
        {
            using var region = new SKRegion();
            region.SetRects([.. damage.Parts]);
            if (bottom - top < kind.Height && !region.Op(new SKRectI(0, top, kind.Width, bottom), SKRegionOperation.Intersect)) return;
            using var surface = SKSurface.Create(kind, pixels, rowBytes);
            // As one: each thing that is drawn costs something in each part, also where it isn't seen.
            surface.Canvas.ClipRegion(region);
            surface.Canvas.DrawPicture(drawing);
        }
    }
}
