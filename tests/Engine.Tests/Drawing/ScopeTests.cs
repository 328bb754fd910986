/*
 * Checks how masks, offscreen layers, wide windows and light sweeps affect a frame, mostly by
 * reading colours at chosen points. Tests build nodes under the root, often through Add, and pass
 * points to Colours, measured from the centre of the game with y pointing up. Tests that compare
 * whole frames use the bitmaps from Draw and dispose of them. Later siblings are painted over
 * earlier ones.
 */
using SkiaSharp;

namespace Coralby.Engine.Tests.Drawing;

public sealed class ScopeTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so no case sees another's nodes.
    /// </summary>
    readonly TestWorld test = new();

    Solid Add(Node parent, string name, SKColor colour, float x, float size)
    {
        var solid = parent.Add(name).Place(x, 0, size, size).Attach<Solid>();
        solid.Tint = colour;
        return solid;
    }

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_mask_cuts_inner_canvases_but_nothing_beside_it()
    {
        var window = test.World.Root.Add("Window").Place(0, 0, 100, 100);
        window.Attach<Mask>();
        var inner = Add(window, "Inner", SKColors.Red, 50, 100);
        inner.Node.Attach<Canvas>().Order = 5;
        Add(test.World.Root, "Beside", SKColors.Lime, 150, 40);
        // Inner spans x from 0 to 100 but the window ends at 50, so (60, 0) stays black although
        // Inner has a canvas of its own.
        Assert.Equal([SKColors.Red, SKColors.Black, SKColors.Lime], test.Colours((40, 40), (60, 0), (150, 0)));

        window.Get<Mask>()!.Radius = 50;
        // The radius turns the square into a circle: (45, 45) is about 64 from the centre and
        // falls outside 50.
        Assert.Equal([SKColors.Red, SKColors.Black], test.Colours((40, 0), (45, 45)));

        // The radius goes back to 0 so that only the picture shapes the mask. Its top 5 of 10 rows
        // are opaque, which keeps (40, 30) and cuts (40, -30).
        window.Get<Mask>()!.Radius = 0;
        window.Get<Mask>()!.Picture =
            Pictures.Of("test upper half", new(10, 10, canvas => { canvas.ClipRect(new(0, 0, 10, 5)); canvas.Clear(SKColors.White); }));
        Assert.Equal([SKColors.Red, SKColors.Black, SKColors.Lime], test.Colours((40, 30), (40, -30), (150, 0)));
    }

    [Fact]
    public void An_offscreen_layer_fades_as_a_whole_while_a_group_alone_fades_piece_by_piece()
    {
        var tank = test.World.Root.Add("Tank").Place(0, 0, 100, 100);
        tank.Attach<Group>().Alpha = 0.5f;
        Add(tank, "Water", SKColors.Blue, 0, 100);
        Add(tank, "Fish", SKColors.Red, 0, 50);
        // Each piece fades by itself: the water's blue of 255 is halved to about 128, and the
        // half-transparent fish lets half of that through, about 64.
        Assert.InRange(test.Colours((0, 0))[0].Blue, 60, 68);
        var offscreen = tank.Attach<OffscreenLayer>();
        // Inside the layer the fish hides the water before the fade, so no blue remains and red is
        // half of 255.
        Assert.Equal(0, test.Colours((0, 0))[0].Blue);
        Assert.InRange(test.Colours((0, 0))[0].Red, 126, 129);

        // The ripple distorts the fish's edge, which it has reached, but nothing far away.
        tank.Get<Group>()!.Alpha = 1;
        var before = test.Draw();
        offscreen.Add(new() { Time = 0.15f, Strength = 0.05f });
        using var after = test.Draw();
        int Moved(int x, int y) => before.GetPixel(x, y) != after.GetPixel(x, y) ? 1 : 0;
        // The fish's right edge is at pixel 375 + 25 = 400, within the 50 pixels scanned. Column
        // 330 lies in the water, 20 pixels left of the fish.
        Assert.True(Enumerable.Range(375, 50).Sum(x => Moved(x, 667)) > 3);
        Assert.Equal(0, Enumerable.Range(0, 1334).Sum(y => Moved(330, y)));
        before.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_cores_together_draw_what_one_draws_alone(bool isFrosted)
    {
        var tank = test.World.Root.Add("Tank").Place(0, 0, 700, 1300);
        tank.Attach<OffscreenLayer>().Add(new() { Time = 1, Strength = 0.05f });
        var fish = Add(tank, "Fish", SKColors.Red, 0, 500).Node;
        fish.Rotation = 30;
        fish.Attach<Mask>().Radius = 80;
        Add(fish, "Eye", SKColors.White, 50, 400);
        if (isFrosted) test.World.Root.Add("Glass").Place(0, 0, 400, 900).Attach<BackdropBlur>();
        using var alone = test.Draw();

        using var recorder = new SKPictureRecorder();
        test.World.Draw(recorder.BeginRecording(new(0, 0, alone.Width, alone.Height), useRTree: true));
        using var drawing = recorder.EndRecording();
        using var together = new SKBitmap(alone.Info);
        // Ripple and blur read neighbouring pixels, so splitting the work among cores could show
        // at the seams.
        Bands.Draw(drawing, together.Info, together.GetPixels(), together.RowBytes, test.World.Renderer.NeedsFullRedraw);
        // Edges may be rounded differently.
        Assert.DoesNotContain(alone.Pixels.Zip(together.Pixels), static pair => Math.Abs(pair.First.Green - pair.Second.Green) > 2);
    }

    [Fact]
    public void A_wide_window_shows_the_backdrop_beside_the_game_only()
    {
        test.World.Screen.Resize(1334, 1334);
        test.World.Renderer.Backdrop = Pictures.Blurred(Pictures.Of("test sea", new(750, 1334, canvas => canvas.Clear(SKColors.Teal))));
        // The veil is wider than the window but is cut to the game, which spans -375 to 375.
        // Points at 370 are therefore white and those at 500 show the backdrop.
        Add(test.World.Root, "Veil", SKColors.White, 0, 2000);
        Assert.Equal([SKColors.Teal, SKColors.White, SKColors.White, SKColors.Teal], test.Colours((-500, 0), (-370, 600), (370, 0), (500, 600)));
    }

    [Fact]
    public void A_light_sweep_is_seen_only_on_its_image_and_redraws_the_window_by_itself()
    {
        var image = test.World.Root.Add("Button").Place(0, 0, 200, 100).Attach<Image>();
        image.Picture = Pictures.Of("test disc",
            new(200, 100, canvas => { using var paint = new SKPaint { Color = SKColors.Navy }; canvas.DrawOval(100, 50, 100, 50, paint); }));
        image.Shading = Shadings.LightSweep(pause: 1, seconds: 0.5f);
        test.Step(3);
        test.Draw().Dispose();
        test.Draw().Dispose();
        Assert.False(test.World.NeedsRedraw);
        Assert.Equal(SKColors.Navy, test.Colours((0, 0))[0]);
        test.Step(72);
        Assert.True(test.World.NeedsRedraw);
        // This point is in the image's rectangle but outside the disc, as 0.98² + 0.96² is about
        // 1.88, so no light may fall there.
        Assert.Equal(SKColors.Black, test.Colours((98, 48))[0]);
        // Navy contains no red, so a red value above 100 must come from the light.
        Assert.Contains(test.Colours([.. Enumerable.Range(-9, 19).Select(x => (x * 10, 0))]), colour => colour.Red > 100);
    }
}
