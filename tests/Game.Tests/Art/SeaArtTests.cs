using Coralby.Engine;
using Coralby.Game.Art.Sea;
using SkiaSharp;

namespace Coralby.Game.Tests.Art;

public class SeaArtTests
{
    [Fact]
    public void Every_picture_paints_something_and_nothing_is_cut_off()
    {
        var faults = new List<string>();
        Parallel.ForEach(SeaArt.Names, name =>
        {
            var isFramed = name.StartsWith("fish_icon") || name.StartsWith("deco_icon");
            using var pixels = Pixels(SeaArt.Find(name)!, isFramed ? 1 : .1f);
            var (painted, atEdge) = Count(pixels);
            if (painted < pixels.Width * pixels.Height / 50) lock (faults) faults.Add($"{name}: {painted} pixels");
            if (isFramed && atEdge > 0) lock (faults) faults.Add($"{name} is cut off");
        });
        Assert.Empty(faults);
    }

    static (int Painted, int AtEdge) Count(SKBitmap pixels)
    {
        int painted = 0, atEdge = 0;
        for (var y = 0; y < pixels.Height; y++)
            for (var x = 0; x < pixels.Width; x++)
            {
                if (pixels.GetPixel(x, y).Alpha < 8) continue;
                painted++;
                if (x == 0 || y == 0 || x == pixels.Width - 1 || y == pixels.Height - 1) atEdge++;
            }
        return (painted, atEdge);
    }

    static SKBitmap Pixels(Painting painting, float scale)
    {
        var pixels = new SKBitmap((int)(painting.Width * scale), (int)(painting.Height * scale));
        using var canvas = new SKCanvas(pixels);
        canvas.Scale(scale);
        painting.Paint(canvas);
        return pixels;
    }
}
