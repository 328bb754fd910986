/*
 * Checks the pictures of ArtCatalogue by rendering them into bitmaps: names are unique, something
 * is visible, edges are whole, and families have the expected size without duplicates. Paint does
 * the rendering for these tests and for SeaArtTests as well, so a change to its scaling or margins
 * affects both classes. The checks run in parallel and collect the names that fail, instead of
 * stopping at the first.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using SkiaSharp;

namespace Coralby.Game.Tests.Art;

public class ArtCatalogueTests
{
    [Fact]
    public void Every_picture_shows_something_within_its_bounds()
    {
        var names = ArtCatalogue.Names.ToArray();
        Assert.Equal(names.Length, names.Distinct().Count());
        Assert.Empty(names.AsParallel().Where(name => !IsVisible(name)).Order());

        static bool IsVisible(string name)
        {
            using var picture = Paint(ArtCatalogue.Find(name)!, .4f);
            return picture.Pixels.Count(pixel => pixel.Alpha > 10) > picture.Pixels.Length * .03f;
        }
    }

    /// <summary>Where a picture is missing, cards are shown in its place, so nobody would notice.</summary>
    [Theory]
    [InlineData("Windeal")]
    [InlineData("BingoBall")]
    [InlineData("ui_course_8")]
    public void The_instructions_for_bingo_have_their_pictures(string name) => Assert.NotNull(ArtCatalogue.Find(name));

    [Fact]
    public void No_picture_is_cut_off_at_an_edge()
    {
        Assert.Empty(IconArt.Names.Concat(CardArt.Names).AsParallel().Where(IsCutOff).Order());

        static bool IsCutOff(string name)
        {
            var painting = ArtCatalogue.Find(name)!;
            // Painted with its outer margins, so that parts which reach beyond the nominal size on
            // purpose don't count as cut off.
            using var picture = Paint(painting, 1, painting.OuterMargins);
            var (right, bottom) = (picture.Width - 1, picture.Height - 1);
            var edge = Enumerable.Range(0, picture.Width).SelectMany(x => new[] { picture.GetPixel(x, 0), picture.GetPixel(x, bottom) })
                .Concat(Enumerable.Range(0, picture.Height).SelectMany(y => new[] { picture.GetPixel(0, y), picture.GetPixel(right, y) })).ToArray();
            // A picture that fills its frame has a solid edge, and one that stands free has none. If only a part of the edge
            // is solid, something is cut off.
            var solid = edge.Count(pixel => pixel.Alpha > 200);
            // A picture of 100 by 100 gives 400 edge samples, with corners counted twice. It fails
            // with 1 to 199 solid ones and passes with 0 or with 200 and more.
            return solid > 0 && solid < edge.Length * .5f;
        }
    }

    [Theory]
    [InlineData("fish_icon_", 91)]
    [InlineData("headportrait_", 29)]
    [InlineData("deco_icon_", 16)]
    [InlineData("card_1_", 104)]
    [InlineData("ui_card_back_", 10)]
    [InlineData("ui_win_ani_picture_", 7)]
    [InlineData("BigEatSmall_", 24)]
    public void No_two_pictures_of_a_family_look_the_same(string namePrefix, int count)
    {
        var names = ArtCatalogue.Names.Where(name => name.StartsWith(namePrefix)).ToArray();
        // The exact count keeps a misspelt prefix from passing with no pictures at all, and has to
        // be adapted when a family grows.
        Assert.Equal(count, names.Length);
        Assert.Empty(names.AsParallel().GroupBy(HashPicture).Where(group => group.Count() > 1).Select(group => string.Join(" = ", group)));

        static string HashPicture(string name)
        {
            using var picture = Paint(ArtCatalogue.Find(name)!, .5f);
            // Only the pixel bytes are hashed, so pictures count as the same only if they match
            // exactly at half size. One differing pixel is enough to tell them apart.
            return Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(picture.GetPixelSpan()));
        }
    }

    /// <summary>
    /// The caller owns the bitmap and has to dispose of it.
    /// </summary>
    internal static SKBitmap Paint(Painting painting, float scale = 1, SKRect outerMargins = default)
    {
        var (width, height) = (painting.Width + outerMargins.Left + outerMargins.Right, painting.Height + outerMargins.Top + outerMargins.Bottom);
        var bitmap = new SKBitmap(Math.Max(8, (int)MathF.Ceiling(width * scale)), Math.Max(8, (int)MathF.Ceiling(height * scale)));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(bitmap.Width / width, bitmap.Height / height);
        canvas.Translate(outerMargins.Left, outerMargins.Top);
        painting.Paint(canvas);
        return bitmap;
    }
}
