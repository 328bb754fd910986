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
        var empty = names.AsParallel().Where(name => !IsSeen(name)).Order();
        Assert.Empty(empty);
    }

    static bool IsSeen(string name)
    {
        const float Scale = .4f;
        var painting = ArtBook.Find(name)!;
        using var bitmap = new SKBitmap(Math.Max(8, (int)(painting.Width * Scale)), Math.Max(8, (int)(painting.Height * Scale)));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(bitmap.Width / painting.Width, bitmap.Height / painting.Height);
        painting.Paint(canvas);
        canvas.Flush();
        return bitmap.Pixels.Count(pixel => pixel.Alpha > 10) > bitmap.Pixels.Length * .03f;
    }
}
