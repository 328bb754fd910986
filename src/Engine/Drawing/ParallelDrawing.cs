using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Draws a recorded picture with the processor. The picture is divided into bands, and each core takes the next one.</summary>
public static class ParallelDrawing
{
    /// <summary>Pixels. Low enough that no core waits long for the last band.</summary>
    const int BandHeight = 64;

    /// <summary>Pixels. Below this, one core draws alone: sharing the work would take longer.</summary>
    const long OneCorePixelLimit = 200_000;

    /// <param name="inOnePiece">True if the picture can't be drawn in parts.</param>
    public static void Draw(SKPicture drawing, SKImageInfo kind, nint pixels, int rowBytes, bool inOnePiece)
    {
        var height = inOnePiece ? kind.Height : BandHeight;
        Parallel.For(0, (kind.Height + height - 1) / height, band =>
        {
            var top = band * height;
            using var surface = SKSurface.Create(kind.WithSize(kind.Width, Math.Min(height, kind.Height - top)), pixels + (nint)top * rowBytes, rowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(drawing);
        });
    }

    /// <summary>Draws only the parts that have changed, over the last frame.</summary>
    public static void Draw(SKPicture drawing, SKImageInfo kind, nint pixels, int rowBytes, DirtyRegion dirtyRegion)
    {
        if (dirtyRegion.Area > OneCorePixelLimit && !dirtyRegion.CanUseOneCore)
            Parallel.For(0, (kind.Height + BandHeight - 1) / BandHeight, band =>
                DrawParts(band * BandHeight, Math.Min((band + 1) * BandHeight, kind.Height)));
        else DrawParts(0, kind.Height);

        void DrawParts(int top, int bottom)
        {
            using var region = new SKRegion();
            region.SetRects([.. dirtyRegion.Rectangles]);
            if (bottom - top < kind.Height && !region.Op(new SKRectI(0, top, kind.Width, bottom), SKRegionOperation.Intersect)) return;
            using var surface = SKSurface.Create(kind, pixels, rowBytes);
            // All parts as one clip: drawing them one by one would cost time for every visual in every part, even where it isn't visible.
            surface.Canvas.ClipRegion(region);
            surface.Canvas.DrawPicture(drawing);
        }
    }
}
