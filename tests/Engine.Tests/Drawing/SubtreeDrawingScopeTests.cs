/*
 * Checks what masks, layers, the backdrop and light sweeps do to the nodes they apply to, and that
 * they leave the rest alone. Tests place coloured squares with Add and then read single points
 * through ColoursAt or whole bitmaps through Draw. Points count from the centre of the game with y
 * upwards, whereas bitmap pixels count from the top left corner. Several tests change the same
 * nodes step by step, so the order of their assertions matters.
 */
using SkiaSharp;

namespace Coralby.Engine.Tests.Drawing;

public sealed class SubtreeDrawingScopeTests : IDisposable
{
    /// <summary>
    /// xUnit creates one instance per test case and disposes of it afterwards, so each case starts
    /// with an empty world.
    /// </summary>
    readonly TestWorld fixture = new();

    SolidRectangle Add(Node parent, string name, SKColor colour, float x, float size)
    {
        var solid = parent.Add(name).Place(x, 0, size, size).Attach<SolidRectangle>();
        solid.Tint = colour;
        return solid;
    }

    public void Dispose() => fixture.Dispose();

    [Fact]
    public void A_mask_clips_the_canvases_inside_it_but_nothing_beside_it()
    {
        var window = fixture.World.Root.Add("Window").Place(0, 0, 100, 100);
        window.Attach<Mask>();
        var inner = Add(window, "Inner", SKColors.Red, 50, 100);
        inner.Node.Attach<Canvas>().Order = 5;
        Add(fixture.World.Root, "Beside", SKColors.Lime, 150, 40);
        // The three points lie in the visible part of Inner, in the part beyond the window's edge
        // at x = 50, and in a sibling that the mask must not touch.
        Assert.Equal([SKColors.Red, SKColors.Black, SKColors.Lime], fixture.ColoursAt((40, 40), (60, 0), (150, 0)));

        window.Get<Mask>()!.Radius = 50;
        // With a radius of 50 the window of 100 becomes a circle. (40, 0) is inside it, but (45,
        // 45) is about 64 away from the centre.
        Assert.Equal([SKColors.Red, SKColors.Black], fixture.ColoursAt((40, 0), (45, 45)));

        // Without this reset the rounded corners would still clip along with the picture. Clearing
        // under a clip leaves the lower 5 rows transparent, so the lower half of the window is
        // cut.
        window.Get<Mask>()!.Radius = 0;
        window.Get<Mask>()!.Picture =
            PictureLibrary.GetOrAdd("test upper half", new(10, 10, canvas => { canvas.ClipRect(new(0, 0, 10, 5)); canvas.Clear(SKColors.White); }));
        Assert.Equal([SKColors.Red, SKColors.Black, SKColors.Lime], fixture.ColoursAt((40, 30), (40, -30), (150, 0)));
    }

    [Fact]
    public void An_offscreen_layer_fades_as_a_whole_while_a_group_alone_fades_piece_by_piece()
    {
        var tank = fixture.World.Root.Add("Tank").Place(0, 0, 100, 100);
        tank.Attach<AlphaGroup>().Alpha = 0.5f;
        Add(tank, "Water", SKColors.Blue, 0, 100);
        Add(tank, "Fish", SKColors.Red, 0, 50);
        // Half of the water's blue is about 128, and the fish, itself at half strength, covers
        // half of that again, which leaves about 64.
        Assert.InRange(fixture.ColoursAt((0, 0))[0].Blue, 60, 68);
        var offscreen = tank.Attach<OffscreenLayer>();
        // The layer is composed at full strength first, where the fish covers the water, and fades
        // afterwards. Blue is thus 0 and red about 128.
        Assert.Equal(0, fixture.ColoursAt((0, 0))[0].Blue);
        Assert.InRange(fixture.ColoursAt((0, 0))[0].Red, 126, 129);

        // The ripple distorts the fish's edge, which it has reached, but nothing far away.
        tank.Get<AlphaGroup>()!.Alpha = 1;
        var before = fixture.Draw();
        offscreen.Add(new() { Time = 0.15f, Strength = 0.05f });
        using var after = fixture.Draw();
        int Moved(int x, int y) => before.GetPixel(x, y) != after.GetPixel(x, y) ? 1 : 0;
        // The scan from pixel 375 to 424 crosses the fish's right edge at 400. More than 3 pixels
        // must change there, and none in column 330, which lies in the water left of the fish.
        Assert.True(Enumerable.Range(375, 50).Sum(x => Moved(x, 667)) > 3);
        Assert.Equal(0, Enumerable.Range(0, 1334).Sum(y => Moved(330, y)));
        before.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Drawing_on_all_cores_gives_the_same_picture_as_on_one(bool hasBackdropBlur)
    {
        var tank = fixture.World.Root.Add("Tank").Place(0, 0, 700, 1300);
        tank.Attach<OffscreenLayer>().Add(new() { Time = 1, Strength = 0.05f });
        var fish = Add(tank, "Fish", SKColors.Red, 0, 500).Node;
        fish.Rotation = 30;
        fish.Attach<Mask>().Radius = 80;
        Add(fish, "Eye", SKColors.White, 50, 400);
        if (hasBackdropBlur) fixture.World.Root.Add("Glass").Place(0, 0, 400, 900).Attach<BackdropBlur>();
        using var alone = fixture.Draw();

        using var recorder = new SKPictureRecorder();
        fixture.World.Draw(recorder.BeginRecording(new(0, 0, alone.Width, alone.Height), useRTree: true));
        using var drawing = recorder.EndRecording();
        using var together = new SKBitmap(alone.Info);
        // The frame is recorded once and then painted in parallel into a bitmap with the same
        // image info, so that pixels can be paired by index. Ripple and blur depend on
        // neighbouring pixels, which makes them sensitive to such a split.
        ParallelDrawing.Draw(drawing, together.Info, together.GetPixels(), together.RowBytes, fixture.World.Renderer.NeedsFullRedraw);
        // Edges may be rounded differently.
        Assert.DoesNotContain(alone.Pixels.Zip(together.Pixels), static pair => Math.Abs(pair.First.Green - pair.Second.Green) > 2);
    }

    [Fact]
    public void A_wide_window_shows_the_backdrop_only_beside_the_game()
    {
        fixture.World.Screen.Resize(1334, 1334);
        fixture.World.Renderer.Backdrop = PictureLibrary.GetBlurred(PictureLibrary.GetOrAdd("test sea",
            new(750, 1334, canvas => canvas.Clear(SKColors.Teal))));
        // 2000 units exceed the window's 1334, yet the veil may show only in the game's 750. White
        // is expected just inside its edge at 375, and teal at 500.
        Add(fixture.World.Root, "Veil", SKColors.White, 0, 2000);
        Assert.Equal([SKColors.Teal, SKColors.White, SKColors.White, SKColors.Teal], fixture.ColoursAt((-500, 0), (-370, 600), (370, 0), (500, 600)));
    }

    [Fact]
    public void A_light_sweep_shows_only_on_its_image_and_triggers_redrawing_when_it_starts()
    {
        var image = fixture.World.Root.Add("Button").Place(0, 0, 200, 100).Attach<Image>();
        image.Picture = PictureLibrary.GetOrAdd("test disc",
            new(200, 100, canvas => { using var paint = new SKPaint { Color = SKColors.Navy }; canvas.DrawOval(100, 50, 100, 50, paint); }));
        image.Shading = ImageShadingFactory.LightSweep(pause: 1, seconds: 0.5f);
        fixture.Step(3);
        // Drawn only for the effect on the world: during the pause nothing may ask for another
        // frame.
        fixture.Draw().Dispose();
        fixture.Draw().Dispose();
        Assert.False(fixture.World.NeedsRedraw);
        Assert.Equal(SKColors.Navy, fixture.ColoursAt((0, 0))[0]);
        fixture.Step(72);
        Assert.True(fixture.World.NeedsRedraw);
        // The corner point lies outside the oval (0.98² + 0.96² is about 1.88, above 1), so the
        // light must leave it black.
        Assert.Equal(SKColors.Black, fixture.ColoursAt((98, 48))[0]);
        // Samples 19 points from x = -90 to 90, as the test doesn't rely on where the light is.
        // Navy has no red of its own.
        Assert.Contains(fixture.ColoursAt([.. Enumerable.Range(-9, 19).Select(x => (x * 10, 0))]), colour => colour.Red > 100);
    }
}
