using SkiaSharp;

namespace Coralby.Engine;

/// <summary>Draws a recorded picture on the CPU. The picture is divided into bands, which all cores draw in parallel.</summary>
public static class ParallelDrawing
{
    /// <summary>Pixels. Low enough that no core waits long for the last band.</summary>
    const int BandHeight = 64;

    /// <summary>Pixels. Below this, one core draws alone: sharing the work would take longer.</summary>
    const long ParallelPixelThreshold = 200_000;

    /// <param name="needsSinglePass">True if the picture can't be drawn in parts.</param>
    public static void Draw(SKPicture drawing, SKImageInfo imageInfo, nint pixelAddress, int rowBytes, bool needsSinglePass)
    {
        var height = needsSinglePass ? imageInfo.Height : BandHeight;
        Parallel.For(0, (imageInfo.Height + height - 1) / height, band =>
        {
            var top = band * height;
            using var surface = SKSurface.Create(imageInfo.WithSize(imageInfo.Width, Math.Min(height, imageInfo.Height - top)),
                pixelAddress + (nint)top * rowBytes, rowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.DrawPicture(drawing);
        });
    }

    /// <summary>Draws only the parts that have changed, on top of the previous frame.</summary>
    public static void Draw(SKPicture drawing, SKImageInfo imageInfo, nint pixelAddress, int rowBytes, DirtyRegion dirtyRegion)
    {
        if (dirtyRegion.Area > ParallelPixelThreshold && !dirtyRegion.IsOneCoreEnough)
            Parallel.For(0, (imageInfo.Height + BandHeight - 1) / BandHeight, band =>
                DrawParts(band * BandHeight, Math.Min((band + 1) * BandHeight, imageInfo.Height)));
        else DrawParts(0, imageInfo.Height);

        void DrawParts(int top, int bottom)
        {
            using var region = new SKRegion();
            region.SetRects([.. dirtyRegion.Rectangles]);
            if (bottom - top < imageInfo.Height && !region.Op(new SKRectI(0, top, imageInfo.Width, bottom), SKRegionOperation.Intersect)) return;
            using var surface = SKSurface.Create(imageInfo, pixelAddress, rowBytes);
            // All parts form a single clip region, so that the recorded picture is only played back once.
            surface.Canvas.ClipRegion(region);
            surface.Canvas.DrawPicture(drawing);
        }
    }
}
