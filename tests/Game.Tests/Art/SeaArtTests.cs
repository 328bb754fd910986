/*
 * Tests the sea pictures at pixel level: icons, fish animation frames, grass, jigsaw pieces and
 * the snowy shore. Most tests render with Paint from ArtCatalogueTests at full scale, and those
 * that look for cut edges pass the bitmap to Count, which reports the painted pixels and those on
 * the border. The jigsaw and the shore are instead composed on a canvas and compared by area or
 * colour.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Framework;
using Coralby.Game.Tests.Start;
using SkiaSharp;
using static Coralby.Game.Tests.Art.ArtCatalogueTests;

namespace Coralby.Game.Tests.Art;

public class SeaArtTests
{
    static readonly string[] PicturePrefixes =
        ["fish_", "fishtank_", "deco_icon_", "aquariums_", "AlbumBowlUI_", "SelectAquariumItem_", "puzzle_", "ui_puzzle_simple_"];

    [Fact]
    public void Every_picture_in_the_catalogue_exists_and_no_icon_is_cut_off()
    {
        // "&&" binds more tightly than "||", so the ending "_Bg" is required of the "scene_" names
        // only.
        var wanted = AAConst.Names.Where(name => PicturePrefixes.Any(name.StartsWith) || name.StartsWith("scene_") && name.EndsWith("_Bg"));
        Assert.Empty(wanted.Except(SeaArt.Names));

        var icons = SeaArt.Names.Where(name => name.StartsWith("fish_icon_") || name.StartsWith("deco_icon_"));
        Assert.Empty(icons.AsParallel().Where(name =>
        {
            using var bitmap = Paint(SeaArt.Find(name)!);
            return Count(bitmap).AtEdge > 0;
        }));
    }

    [Fact]
    public void No_fin_is_cut_off_in_any_frame_of_any_fish()
    {
        var faults = new List<string>();
        Parallel.ForEach(FishCatalogue.All, fish =>
        {
            var frames = FishAnimationFrames.FindById(fish.Id)!;
            // The sheet is painted once per fish and its frames are cut from it. A subset shares
            // the pixels of its sheet, which therefore has to outlive the frames.
            using var sheet = Paint(frames.SpriteSheet);
            foreach (var (clip, name) in new[] { (frames.Swim, "swim"), (frames.Blink, "blink"), (frames.Dart, "dart"), (frames.Turn, "turn") })
                for (var i = 0; i < clip.Frames.Length; i++)
                {
                    var sheetArea = SKRectI.Round(clip.Frames[i].SheetArea);
                    using var frame = new SKBitmap();
                    Assert.True(sheet.ExtractSubset(frame, sheetArea));
                    var (painted, atEdge) = Count(frame);
                    // The minimum of 1000 pixels catches empty frames, which would have a clean
                    // edge. The list is shared by the parallel loops, hence the lock.
                    if (painted < 1000 || atEdge > 0) lock (faults) faults.Add($"{fish.Name} {name} {i}: {painted} pixels, {atEdge} at the edge");
                }
        });
        Assert.Empty(faults);
    }

    [Theory, InlineData("Aquarium1"), InlineData("Aquarium2"), InlineData("Aquarium3"), InlineData("Aquarium4")]
    public void No_blade_of_grass_is_cut_off(string tank)
    {
        using var play = Preview.Open(tank);
        var tufts = play.World.Root.FindAll<BentImage>().Select(tuft => tuft.Picture!).ToArray();
        // Without any tufts the loop would pass unnoticed.
        Assert.NotEmpty(tufts);
        foreach (var tuft in tufts)
        {
            using var bitmap = Paint(new(tuft.Size.X, tuft.Size.Y, tuft.Paint));
            // The name is on both sides only to appear in the message when the count differs.
            Assert.Equal((tuft.Name, 0), (tuft.Name, Count(bitmap).AtEdge));
        }
    }

    [Fact]
    public void The_pieces_of_a_jigsaw_fill_it_without_gap_or_overlap_and_show_its_picture()
    {
        using var whole = Paint(SeaArt.Find("puzzle_25001")!);
        using var board = new SKBitmap(whole.Width, whole.Height);
        using var canvas = new SKCanvas(board);
        var area = 0.0;
        for (var piece = 1; piece <= 36; piece++)
        {
            using var bitmap = Paint(SeaArt.Find($"puzzle_25001_{piece}")!);
            // Summing alpha lets a half covered pixel on a seam count as half.
            area += bitmap.Pixels.Sum(pixel => pixel.Alpha / 255.0);
            // Each piece has the same margin for tabs around its cell of 100 pixels.
            var reach = (bitmap.Width - 100) / 2;
            // Piece 8 belongs in column 1, row 1. If its bitmap is 160 wide, the reach is 30 and
            // it is drawn at 70, 70.
            canvas.DrawBitmap(bitmap, (piece - 1) % 6 * 100 - reach, (piece - 1) / 6 * 100 - reach, SKSamplingOptions.Default);
        }
        // Gaps lower the ratio and overlaps raise it. As the two could cancel out, the assembled
        // board is also compared with the whole picture.
        Assert.InRange(area / (600 * 600), .99, 1.025);

        var (first, second) = (whole.Pixels, board.Pixels);
        // The mean difference per colour channel, on a scale of 0 to 255.
        var difference = first.Zip(second, (a, b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue)).Average() / 3;
        Assert.InRange(difference, 0, 5);
    }

    [Fact]
    public void The_snowy_shore_of_a_wide_window_shows_no_line_where_its_copies_join()
    {
        const int copyWidth = 750, shoreHeight = 250;
        using var sea = new SKBitmap(3 * copyWidth, 1334);
        // The canvas is disposed of before the pixels are read.
        using (var canvas = new SKCanvas(sea)) MiniGameBackgrounds.GetPicture("ice", sea.Height, sea.Width).Paint(canvas);
        foreach (var joint in new[] { copyWidth, 2 * copyWidth })
        {
            var rows = Enumerable.Range(sea.Height - shoreHeight, shoreHeight);
            // Compares the red at the joint with that 4 pixels to its left, in the lowest 250
            // rows. A visible seam would differ by more than 12 in many of them.
            var brokenRows = rows.Count(y => Math.Abs(sea.GetPixel(joint, y).Red - sea.GetPixel(joint - 4, y).Red) > 12);
            // The edge of the snow isn't quite level.
            Assert.InRange(brokenRows, 0, 3);
        }
    }

    static (int Painted, int AtEdge) Count(SKBitmap bitmap)
    {
        int painted = 0, atEdge = 0;
        for (var y = 0; y < bitmap.Height; y++)
            for (var x = 0; x < bitmap.Width; x++)
            {
                // Alpha below 8 counts as empty, so the faintest traces of smoothing at the border
                // aren't reported.
                if (bitmap.GetPixel(x, y).Alpha < 8) continue;
                painted++;
                if (x == 0 || y == 0 || x == bitmap.Width - 1 || y == bitmap.Height - 1) atEdge++;
            }
        return (painted, atEdge);
    }
}
