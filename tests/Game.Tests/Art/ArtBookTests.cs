/*
 * Renders the pictures of ArtBook off screen and judges them by the alpha of their pixels. Both
 * tests go through Paint, the first without a bleed and the second with the painting's own. Names
 * are checked in parallel, so painting has to work on several threads at once, and the failing
 * names are sorted to keep the report stable.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Tests.Art;

public class ArtBookTests
{
    [Fact]
    public void Every_picture_shows_something_within_its_bounds()
    {
        var names = ArtBook.Names.ToArray();
        Assert.Equal(names.Length, names.Distinct().Count());
        Assert.Empty(names.AsParallel().Where(name => !IsSeen(name)).Order());

        static bool IsSeen(string name)
        {
            using var picture = Paint(ArtBook.Find(name)!, .4f, default);
            // At 40 by 40 pixels, more than 48 of the 1600 must be visible.
            return picture.Pixels.Count(pixel => pixel.Alpha > 10) > picture.Pixels.Length * .03f;
        }
    }

    [Fact]
    public void No_picture_is_cut_off_at_an_edge()
    {
        Assert.Empty(IconArt.Names.Concat(CardArt.Names).AsParallel().Where(IsCut).Order());

        static bool IsCut(string name)
        {
            var painting = ArtBook.Find(name)!;
            using var picture = Paint(painting, 1, painting.Bleed);
            var (right, bottom) = (picture.Width - 1, picture.Height - 1);
            var edge = Enumerable.Range(0, picture.Width).SelectMany(x => new[] { picture.GetPixel(x, 0), picture.GetPixel(x, bottom) })
                .Concat(Enumerable.Range(0, picture.Height).SelectMany(y => new[] { picture.GetPixel(0, y), picture.GetPixel(right, y) })).ToArray();
            // What fills its frame has an edge of one piece; what stands free has none.
            var solid = edge.Count(pixel => pixel.Alpha > 200);
            return solid > 0 && solid < edge.Length * .5f;
        }
    }

    static SKBitmap Paint(Painting painting, float scale, SKRect bleed)
    {
        var (width, height) = (painting.Width + bleed.Left + bleed.Right, painting.Height + bleed.Top + bleed.Bottom);
        // Sizes are rounded up, so the scale is derived again from the bitmap: a width of 33 at .4
        // gives 14 pixels and a scale of about .424.
        var bitmap = new SKBitmap(Math.Max(8, (int)MathF.Ceiling(width * scale)), Math.Max(8, (int)MathF.Ceiling(height * scale)));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(bitmap.Width / width, bitmap.Height / height);
        canvas.Translate(bleed.Left, bleed.Top);
        painting.Paint(canvas);
        return bitmap;
    }
}
