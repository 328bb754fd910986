using SkiaSharp;

namespace Coralby.Engine.Tests.Drawing;

public sealed class ImageTests
{
    // Flag: the left half is red, the right half white. Frame: white, with a blue frame of 10 units that isn't stretched.
    static readonly Painting Flag = new(40, 40, canvas =>
    {
        canvas.Clear(SKColors.White);
        using var paint = new SKPaint { Color = SKColors.Red };
        canvas.DrawRect(0, 0, 20, 40, paint);
    });

    static readonly Painting Frame = new(40, 40, canvas =>
    {
        canvas.Clear(SKColors.Blue);
        using var paint = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(10, 10, 20, 20, paint);
    }) { Slices = new(10, 10, 10, 10) };

    /// <summary>How many milliseconds a test waits at most until another thread has painted. A busy machine may need seconds for that.</summary>
    const int Patience = 60_000;

    [Fact]
    public void A_wide_window_shows_the_backdrop_beside_the_game_and_what_covers_it()
    {
        using var test = new TestWorld();
        test.World.Screen.Resize(1600, 1200);
        test.World.Renderer.Backdrop = Pictures.Of("test flag", Flag);
        var image = test.World.Root.Add("Image").Place(0, 0, 2000, 100).Attach<Solid>();
        image.Tint = SKColors.Blue;
        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.White], test.Colours((-600, 0), (0, 0), (600, 0)));
        image.CoversWindow = true;
        Assert.Equal([SKColors.Blue, SKColors.Red], test.Colours((-600, 0), (-600, 100)));
        image.CoversWindow = false;
        test.World.Root.Attach(new Group { CoversWindow = true });
        Assert.Equal([SKColors.Blue, SKColors.Red], test.Colours((-600, 0), (-600, 100)));
    }

    [Fact]
    public void Touches_go_through_the_clear_part_of_a_picture()
    {
        using var test = new TestWorld();
        var image = test.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>();
        image.Picture = Pictures.Of("test corner", new(40, 40, static canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, 20, 20, paint);
        }));
        Assert.True(image.IsHit(new(40, -40)));
        image.HitAlpha = 0.1f;
        Assert.Equal([true, false, false], new[] { image.IsHit(new(-40, 40)), image.IsHit(new(40, -40)), image.IsHit(new(-40, 60)) });
    }

    [Fact]
    public void What_a_picture_hides_completely_is_not_drawn()
    {
        using var test = new TestWorld();
        var below = test.World.Root.Add("Below").Place(0, 0, 100, 100).Attach(new Counter());
        var above = test.World.Root.Add("Above").Place(0, 0, 750, 1334).Attach(new Image { Picture = Pictures.Of("test flag", Flag), IsOpaque = true,
            CoversWindow = true });
        test.Colours((0, 0));
        Assert.Equal([1, 1], new[] { Drawn(), Drawn() });
        above.Node.Width = 700;
        Assert.Equal(2, Drawn());
        above.Node.Width = 750;
        above.Alpha = .5f;
        Assert.Equal(3, Drawn());
        above.Alpha = 1;
        above.Node.Attach<OffscreenLayer>();
        Assert.Equal(3, Drawn());
        above.Node.Attach<Group>().Alpha = .5f;
        Assert.Equal(4, Drawn());

        int Drawn()
        {
            test.Colours((0, 0));
            return below.Count;
        }
    }

    sealed class Counter : Visual
    {
        public int Count { get; private set; }

        public override void Draw(in Surface surface) => Count++;
    }

    [Fact]
    public void A_picture_that_grows_or_shrinks_is_not_painted_again()
    {
        var paintings = 0;
        using var test = new TestWorld();
        var node = test.World.Root.Add("Image").Place(0, 0, 100, 100);
        node.Scale = new(1.125f);
        for (var i = 0; i < 3; i++) test.Step();
        node.Attach<Image>().Picture = Pictures.Of("test counted", new(100, 100, _ => paintings++));
        Draw();
        Assert.Equal(1, paintings);
        for (var scale = 1.12f; scale > .9f; scale -= .01f)
        {
            node.Scale = new(scale);
            Draw();
        }
        Assert.Equal(1, paintings);
        // At rest, the picture is painted once more to be sharp.
        for (var i = 0; i < 3; i++) Draw();
        Assert.Equal(2, paintings);

        void Draw()
        {
            test.Step();
            test.Colours((0, 0));
        }
    }

    [Fact]
    public void A_picture_is_tinted_mirrored_and_filled_in_part()
    {
        using var test = new TestWorld();
        var image = test.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>();
        image.Picture = Pictures.Of("test flag", Flag);
        Assert.Equal([SKColors.Red, SKColors.White], test.Colours((-25, 0), (25, 0)));

        image.Node.Scale = new(-1, 1);
        image.Tint = new(0, 255, 255);
        Assert.Equal([SKColors.Cyan, SKColors.Black], test.Colours((-25, 0), (25, 0)));

        image.Node.Scale = new(1, 1);
        image.Tint = SKColors.White;
        image.Filled = 0.25f;
        foreach (var (way, seen) in new[] { (FillWay.Right, (-45, -45)), (FillWay.Left, (45, 45)), (FillWay.Up, (-45, -45)), (FillWay.Down, (45, 45)),
            (FillWay.Clockwise, (20, 40)), (FillWay.CounterClockwise, (-20, 40)) })
        {
            image.FillWay = way;
            Assert.NotEqual(SKColors.Black, test.Colours(seen)[0]);
            Assert.Equal(SKColors.Black, test.Colours((-seen.Item1, -seen.Item2))[0]);
        }
    }

    [Fact]
    public void Margins_keep_their_size_at_any_window_size()
    {
        using var test = new TestWorld();
        test.World.Root.Add("Image").Place(0, 0, 300, 200).Attach<Image>().Picture = Pictures.Of("test frame", Frame);
        foreach (var scale in new[] { 1, 2 })
        {
            test.World.Screen.Resize(750 * scale, 1334 * scale);
            Assert.Equal([SKColors.Blue, SKColors.White, SKColors.Blue], test.Colours((-145, 0), (-135, 85), (135, 95)));
        }
    }

    [Fact]
    public void A_picture_has_its_shadow_outside_of_the_node_unless_only_a_part_of_it_is_shown()
    {
        var shaded = new Painting(40, 40, canvas =>
        {
            canvas.Clear(SKColors.Blue);
            using var paint = new SKPaint { Color = SKColors.White };
            canvas.DrawRect(0, 0, 40, 40, paint);
        }) { Bleed = new(10, 0, 20, 0) };
        using var test = new TestWorld();
        var image = test.World.Root.Add("Image").Place(0, 0, 80, 80).Attach<Image>();
        image.Picture = Pictures.Of("test shaded", shaded);
        Assert.Equal([SKColors.Black, SKColors.Blue, SKColors.White, SKColors.White, SKColors.Blue, SKColors.Black],
            test.Colours((-65, 0), (-55, 0), (-35, 0), (35, 0), (75, 0), (85, 0)));
        image.Slices = new(10, 10, 10, 10);
        Assert.Equal([SKColors.Black, SKColors.Blue, SKColors.White, SKColors.White, SKColors.Blue, SKColors.Black],
            test.Colours((-55, 0), (-45, 0), (-35, 0), (35, 0), (55, 0), (65, 0)));
        image.Slices = null;
        image.SourceRect = new(0, 0, 40, 40);
        Assert.Equal([SKColors.Black, SKColors.White, SKColors.White, SKColors.Black], test.Colours((-45, 0), (-35, 0), (35, 0), (45, 0)));
    }

    [Fact]
    public void A_missing_picture_leaves_the_old_one()
    {
        using var test = new TestWorld();
        var image = test.World.Root.Add("Image").Attach<Image>();
        image.Picture = Pictures.Of("test flag", Flag);
        image.PictureName = "no such picture";
        Assert.Equal("test flag", image.PictureName);
        image.UseNativeSize();
        Assert.Equal(new(40, 40), image.Node.Size);
    }

    [Fact]
    public void Painted_ahead_the_old_picture_stays_until_the_new_one_is_ready_and_a_broken_one_is_logged_once()
    {
        using var test = new TestWorld { ExpectErrors = true };
        test.World.Renderer.PaintsAhead = true;
        var image = test.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>();
        image.Picture = Pictures.Of("test green", new(100, 100, canvas => canvas.Clear(SKColors.Lime)));
        Assert.True(SpinWait.SpinUntil(() => test.Colours((0, 0))[0] == SKColors.Lime, Patience));

        using var gate = new ManualResetEventSlim();
        image.Picture = Pictures.Of("test slow", new(100, 100, canvas => { gate.Wait(); canvas.Clear(SKColors.Red); }));
        Assert.Equal(SKColors.Lime, test.Colours((0, 0))[0]);
        Assert.True(test.World.NeedsRedraw);
        gate.Set();
        Assert.True(SpinWait.SpinUntil(() => test.Colours((0, 0))[0] == SKColors.Red, Patience));

        image.Picture = Pictures.Of("test broken", new(100, 100, _ => throw new InvalidOperationException("no paint")));
        Assert.True(SpinWait.SpinUntil(() => { test.Draw().Dispose(); return test.Errors.Count > 0; }, Patience));
        test.Step(2);
        test.Draw().Dispose();
        test.Draw().Dispose();
        Assert.False(test.World.NeedsRedraw);
        Assert.Single(test.Errors);
    }

    [Fact]
    public void A_sea_is_not_stretched_while_it_is_painted_for_a_wider_window()
    {
        using var test = new TestWorld();
        test.World.Renderer.PaintsAhead = true;
        var image = test.World.Root.Add("Sea").Place(0, 0, 100, 100).Attach(new Image { CoversWindow = true });
        // The right half, in red, stands for corals.
        image.Picture = Pictures.Of("test narrow sea", new(100, 100, static canvas =>
        {
            canvas.Clear(SKColors.Blue);
            canvas.ClipRect(new(50, 0, 100, 100));
            canvas.Clear(SKColors.Red);
        }));
        Assert.True(SpinWait.SpinUntil(() => test.Colours((-25, 0))[0] == SKColors.Blue, Patience));
        using var gate = new ManualResetEventSlim();
        image.Picture = Pictures.Of("test wide sea", new(300, 100, _ => gate.Wait()));
        image.UseNativeSize();
        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.Blue, SKColors.Red, SKColors.Red, SKColors.Blue],
            test.Colours((-125, 0), (-75, 0), (-25, 0), (25, 0), (75, 0), (125, 0)));
        gate.Set();
    }

    [Fact]
    public void Backgrounds_and_buttons_are_painted_before_a_shoal_of_fish()
    {
        const int shoal = 40, mostAtOnce = 6;
        var mayPaint = new SemaphoreSlim(0);
        using var test = new TestWorld();
        test.World.Renderer.PaintsAhead = true;
        for (var i = 0; i < shoal; i++)
            test.World.Root.Add("Fish").Place(0, 0, 100, 100).Attach<Image>().Picture = Pictures.Of($"test fish {i}", new(100, 100, _ => mayPaint.Wait()));
        var (button, ground) = (Pictures.Of("test button", new(10, 10, static _ => { })), Pictures.Of("test ground", new(200, 200, static _ => { })));
        test.World.Root.Add("Button").Place(0, 0, 10, 10).Attach<Image>().Picture = button;
        test.World.Root.Add("Ground").Place(0, 0, 200, 200).Attach(new Image { Picture = ground, IsOpaque = true });
        test.Draw().Dispose();
        // Lets as many fish be finished as may be painted at once. If the button and the background had to wait for all others, they'd never be ready.
        mayPaint.Release(mostAtOnce);
        var arePainted = SpinWait.SpinUntil(() => button.IsReady && ground.IsReady, Patience);
        mayPaint.Release(shoal);
        Assert.True(arePainted);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.7f)]
    public void A_resting_picture_is_as_sharp_as_the_window_at_any_place_and_size(float enlarged)
    {
        using var test = new TestWorld();
        test.World.Screen.Resize(623, 1108);
        var above = test.World.Root.Add("Above");
        above.Scale = new(enlarged);
        var image = above.Add("Image").Place(10.3f, 5.7f, 60, 60).Attach<Image>();
        image.Picture = Pictures.Of("test edges", new(100, 100, canvas =>
        {
            canvas.Clear(SKColors.White);
            using var paint = new SKPaint { Color = SKColors.Red };
            for (var x = 0; x < 100; x += 20) canvas.DrawRect(x, 0, 10, 100, paint);
        }));
        test.Step(3);
        using var bitmap = test.Draw();
        var at = test.World.Screen.ToPixels(image.Node.WorldPosition);
        var row = Enumerable.Range((int)at.X - 20, 40).Select(x => bitmap.GetPixel(x, (int)at.Y)).ToArray();
        Assert.Equal([SKColors.Red, SKColors.White], row.Distinct().OrderBy(colour => colour.Blue));
    }

    [Fact]
    public void A_backdrop_that_is_still_being_painted_appears_by_itself()
    {
        using var test = new TestWorld();
        test.World.Renderer.PaintsAhead = true;
        test.World.Screen.Resize(1600, 1200);
        using var gate = new ManualResetEventSlim();
        test.World.Renderer.Backdrop = Pictures.Of("test slow sea", new(100, 100, canvas => { gate.Wait(); canvas.Clear(SKColors.Teal); }));
        test.Step(60);
        test.Draw().Dispose();
        Assert.True(test.World.NeedsRedraw);
        gate.Set();
        Assert.True(SpinWait.SpinUntil(() => test.Colours((-600, 0))[0] == SKColors.Teal, Patience));
    }

    [Fact]
    public void A_destroyed_component_disappears_even_if_nothing_else_changes()
    {
        using var test = new TestWorld();
        var solid = test.World.Root.Add("Solid").Place(0, 0, 50, 50).Attach<Solid>();
        test.Step(3);
        test.Draw().Dispose();
        Assert.False(test.World.NeedsRedraw);
        solid.Destroy();
        test.Step();
        Assert.True(test.World.NeedsRedraw);
    }

    sealed class Broken : Visual
    {
        public override SKRect? Reach => throw new InvalidOperationException();
        public override void Draw(in Surface surface) { }
    }

    [Fact]
    public void A_component_that_fails_to_draw_is_logged_and_its_neighbours_are_still_drawn()
    {
        using var test = new TestWorld { ExpectErrors = true };
        test.World.Root.Add("Bad").Attach<Broken>();
        test.World.Root.Add("Good").Place(0, 0, 50, 50).Attach<Solid>();
        Assert.Equal(SKColors.White, test.Colours((0, 0))[0]);
        Assert.Contains("Broken on Root/Bad", Assert.Single(test.Errors).Text);
    }
}
