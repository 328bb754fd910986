/*
 * Checks what images put on the screen, when their pictures are painted and when the world asks
 * for another frame. Most tests register a painting in PictureLibrary under a name, place a node
 * in a TestWorld and read pixels with ColoursAt, which draws the scene first. Positions are in
 * units from the centre of the game, with y pointing up. The library is shared by the tests, so a
 * name must stand for one painting only; "test flag" is used several times, with the same one.
 * Where painting happens on worker threads, a gate inside the painting decides when it may finish.
 */
using SkiaSharp;

namespace Coralby.Engine.Tests.Drawing;

public sealed class ImageTests
{
    // The left half of the flag is red, the right half white. The frame is white, with a blue edge of 10 units that isn't stretched.
    static readonly Painting FlagPainting = new(40, 40, canvas =>
    {
        canvas.Clear(SKColors.White);
        using var paint = new SKPaint { Color = SKColors.Red };
        canvas.DrawRect(0, 0, 20, 40, paint);
    });

    static readonly Painting FramePainting = new(40, 40, canvas =>
    {
        canvas.Clear(SKColors.Blue);
        using var paint = new SKPaint { Color = SKColors.White };
        canvas.DrawRect(10, 10, 20, 20, paint);
    }) { SliceMargins = new(10, 10, 10, 10) };

    /// <summary>The longest time that a test waits for another thread to paint. A busy machine may need seconds for that.</summary>
    const int PaintTimeoutMilliseconds = 60_000;

    [Fact]
    public void Only_images_that_cover_the_whole_window_hide_the_backdrop_at_its_sides()
    {
        using var fixture = new TestWorld();
        // The game is 750 by 1334 units. At a height of 1200 pixels, 1600 pixels show about 889
        // units to each side, so points at 600 lie beside the game, whose edge is at 375.
        fixture.World.Screen.Resize(1600, 1200);
        fixture.World.Renderer.Backdrop = PictureLibrary.GetOrAdd("test flag", FlagPainting);
        var image = fixture.World.Root.Add("Image").Place(0, 0, 2000, 100).Attach<SolidRectangle>();
        image.Tint = SKColors.Blue;
        // The image is 2000 units wide but is cut off at the edge of the game, so the red and
        // white halves of the backdrop show at its sides.
        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.White], fixture.ColoursAt((-600, 0), (0, 0), (600, 0)));
        image.CoversWindow = true;
        // The second point is 100 units up, above the image, which reaches only 50. There the
        // backdrop must still be visible.
        Assert.Equal([SKColors.Blue, SKColors.Red], fixture.ColoursAt((-600, 0), (-600, 100)));
        image.CoversWindow = false;
        // The setting on a group above the image must work like the setting on the image itself.
        fixture.World.Root.Attach(new AlphaGroup { CoversWindow = true });
        Assert.Equal([SKColors.Blue, SKColors.Red], fixture.ColoursAt((-600, 0), (-600, 100)));
    }

    [Fact]
    public void At_a_lower_quality_pictures_have_fewer_pixels_but_the_same_size()
    {
        using var fixture = new TestWorld();
        var scales = new List<float>();
        fixture.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>().Picture = PictureLibrary.GetOrAdd("test quality", new(40, 40, canvas =>
        {
            // Runs once for each painting and notes how many pixels the canvas gives to a unit, so
            // the list also shows how often the picture was painted.
            scales.Add(canvas.TotalMatrix.ScaleX);
            canvas.Clear(SKColors.Red);
        }));
        foreach (var level in new[] { fixture.World.Renderer.QualityLevel, 1, -1 })
        {
            fixture.World.Renderer.QualityLevel = level;
            // The node ends at 50, so one point lies just inside and the other just outside. A
            // change of quality must not move that edge.
            Assert.Equal([SKColors.Red, SKColors.Black], fixture.ColoursAt((45, 0), (55, 0)));
        }
        // Level 1 halves the scale and level -1 quarters it, each with exactly one new painting.
        Assert.Equal([scales[0], scales[0] / 2, scales[0] / 4], scales);
    }

    [Fact]
    public void Touches_go_through_the_transparent_parts_of_a_picture()
    {
        using var fixture = new TestWorld();
        var image = fixture.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>();
        image.Picture = PictureLibrary.GetOrAdd("test corner", new(40, 40, static canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, 20, 20, paint);
        }));
        // The point is in the transparent part, but until MinHitAlpha is set the whole node counts
        // as hit.
        Assert.True(image.IsHit(new(40, -40)));
        image.MinHitAlpha = 0.1f;
        // The red quarter of the picture covers the upper left quarter of the node. The three
        // points lie in it, in the transparent lower right, and above the node, which ends at 50.
        Assert.Equal([true, false, false], new[] { image.IsHit(new(-40, 40)), image.IsHit(new(40, -40)), image.IsHit(new(-40, 60)) });
    }

    [Fact]
    public void Components_completely_hidden_by_a_picture_are_not_drawn()
    {
        using var fixture = new TestWorld();
        var below = fixture.World.Root.Add("Below").Place(0, 0, 100, 100).Attach(new DrawCounter());
        var above = fixture.World.Root.Add("Above").Place(0, 0, 750,
            1334).Attach(new Image { Picture = PictureLibrary.GetOrAdd("test flag", FlagPainting), IsOpaque = true, CoversWindow = true });
        // The first frame still draws the node below once, and that is the 1 from which the counts
        // go on.
        fixture.ColoursAt((0, 0));
        Assert.Equal([1, 1], new[] { DrawAndCount(), DrawAndCount() });
        // Leaves 25 units free on each side, so the node below must be drawn again.
        above.Node.Width = 700;
        Assert.Equal(2, DrawAndCount());
        above.Node.Width = 750;
        above.Alpha = .5f;
        Assert.Equal(3, DrawAndCount());
        above.Alpha = 1;
        // A layer of its own doesn't make an opaque picture transparent, so the count stays at 3.
        above.Node.Attach<OffscreenLayer>();
        Assert.Equal(3, DrawAndCount());
        // Here the picture is opaque itself, but the group fades it, so what lies below shows
        // through.
        above.Node.Attach<AlphaGroup>().Alpha = .5f;
        Assert.Equal(4, DrawAndCount());

        // Draws one frame and returns the total so far. An unchanged total means that the node
        // below was skipped.
        int DrawAndCount()
        {
            fixture.ColoursAt((0, 0));
            return below.Count;
        }
    }

    sealed class DrawCounter : Visual
    {
        public int Count { get; private set; }

        public override void Draw(in DrawingContext context) => Count++;
    }

    [Fact]
    public void A_picture_that_grows_or_shrinks_is_not_painted_again()
    {
        var paintings = 0;
        using var fixture = new TestWorld();
        var node = fixture.World.Root.Add("Image").Place(0, 0, 100, 100);
        node.Scale = new(1.125f);
        // Lets the node come to rest at its scale before it gets a picture, so the first painting
        // isn't followed by another one for sharpness.
        for (var i = 0; i < 3; i++) fixture.Step();
        node.Attach<Image>().Picture = PictureLibrary.GetOrAdd("test counted", new(100, 100, _ => paintings++));
        Draw();
        Assert.Equal(1, paintings);
        // Each frame has a new scale, so the node isn't at rest during these 20 or so frames and
        // the existing painting is merely resized.
        for (var scale = 1.12f; scale > .9f; scale -= .01f)
        {
            node.Scale = new(scale);
            Draw();
        }
        Assert.Equal(1, paintings);
        // At rest, the picture is painted once more to be sharp.
        for (var i = 0; i < 3; i++) Draw();
        Assert.Equal(2, paintings);

        // The step comes first so that the world notices the new scale, or that there is none,
        // before the frame is drawn.
        void Draw()
        {
            fixture.Step();
            fixture.ColoursAt((0, 0));
        }
    }

    [Fact]
    public void A_picture_can_be_tinted_mirrored_and_partly_filled()
    {
        using var fixture = new TestWorld();
        var image = fixture.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>();
        image.Picture = PictureLibrary.GetOrAdd("test flag", FlagPainting);
        Assert.Equal([SKColors.Red, SKColors.White], fixture.ColoursAt((-25, 0), (25, 0)));

        image.Node.Scale = new(-1, 1);
        // Tinting multiplies the colours. The mirrored white half on the left becomes cyan, and
        // the red half, which has neither green nor blue, becomes black.
        image.Tint = new(0, 255, 255);
        Assert.Equal([SKColors.Cyan, SKColors.Black], fixture.ColoursAt((-25, 0), (25, 0)));

        image.Node.Scale = new(1, 1);
        image.Tint = SKColors.White;
        image.FillAmount = 0.25f;
        // Pairs each direction with a point in the quarter that is filled first. Right starts at
        // the left edge, so x = -45 is visible and 45 is not. The circular directions start at the
        // top: clockwise fills the upper right quarter, counter-clockwise the upper left.
        foreach (var (way, seen) in new[] { (FillDirection.Right, (-45, -45)), (FillDirection.Left, (45, 45)), (FillDirection.Up, (-45, -45)),
            (FillDirection.Down, (45, 45)), (FillDirection.Clockwise, (20, 40)), (FillDirection.CounterClockwise, (-20, 40)) })
        {
            image.FillDirection = way;
            Assert.NotEqual(SKColors.Black, fixture.ColoursAt(seen)[0]);
            // The point opposite the centre is in the part that isn't filled.
            Assert.Equal(SKColors.Black, fixture.ColoursAt((-seen.Item1, -seen.Item2))[0]);
        }
    }

    [Fact]
    public void The_margins_of_a_picture_keep_their_size_at_any_window_size()
    {
        using var fixture = new TestWorld();
        fixture.World.Root.Add("Image").Place(0, 0, 300, 200).Attach<Image>().Picture = PictureLibrary.GetOrAdd("test frame", FramePainting);
        foreach (var scale in new[] { 1, 2 })
        {
            fixture.World.Screen.Resize(750 * scale, 1334 * scale);
            // With edges at 150 and 100, the points are 5, 15 and 5 units from the nearest edge,
            // on both sides of the margin of 10. If the margin were stretched with the picture, it
            // would be 75 units wide and the second point would be blue.
            Assert.Equal([SKColors.Blue, SKColors.White, SKColors.Blue], fixture.ColoursAt((-145, 0), (-135, 85), (135, 95)));
        }
    }

    [Fact]
    public void The_shadow_of_a_picture_lies_outside_its_node_unless_the_picture_is_only_partly_shown()
    {
        var shaded = new Painting(40, 40, canvas =>
        {
            // Fills the outer margins too, so they stay blue around the white square of 40 units.
            canvas.Clear(SKColors.Blue);
            using var paint = new SKPaint { Color = SKColors.White };
            canvas.DrawRect(0, 0, 40, 40, paint);
        }) { OuterMargins = new(10, 0, 20, 0) };
        using var fixture = new TestWorld();
        var image = fixture.World.Root.Add("Image").Place(0, 0, 80, 80).Attach<Image>();
        image.Picture = PictureLibrary.GetOrAdd("test shaded", shaded);
        // The node is twice as large as the picture, so the margins of 10 and 20 become 20 and 40.
        // Blue thus reaches from -60 on the left to 80 on the right.
        Assert.Equal([SKColors.Black, SKColors.Blue, SKColors.White, SKColors.White, SKColors.Blue, SKColors.Black],
            fixture.ColoursAt((-65, 0), (-55, 0), (-35, 0), (35, 0), (75, 0), (85, 0)));
        // With slices the margins aren't stretched, so blue now ends at -50 and 60.
        image.SliceMargins = new(10, 10, 10, 10);
        Assert.Equal([SKColors.Black, SKColors.Blue, SKColors.White, SKColors.White, SKColors.Blue, SKColors.Black],
            fixture.ColoursAt((-55, 0), (-45, 0), (-35, 0), (35, 0), (55, 0), (65, 0)));
        image.SliceMargins = null;
        // Choosing a part of the picture drops the outer margins, even though this part is the
        // entire square.
        image.SourceRect = new(0, 0, 40, 40);
        Assert.Equal([SKColors.Black, SKColors.White, SKColors.White, SKColors.Black], fixture.ColoursAt((-45, 0), (-35, 0), (35, 0), (45, 0)));
    }

    [Fact]
    public void If_a_picture_is_missing_the_old_one_stays()
    {
        using var fixture = new TestWorld();
        var image = fixture.World.Root.Add("Image").Attach<Image>();
        image.Picture = PictureLibrary.GetOrAdd("test flag", FlagPainting);
        // An unknown name is ignored: the image keeps its name and picture, whose native size is
        // used below.
        image.PictureName = "no such picture";
        Assert.Equal("test flag", image.PictureName);
        image.UseNativeSize();
        Assert.Equal(new(40, 40), image.Node.Size);
    }

    [Fact]
    public void The_old_picture_stays_until_the_new_one_is_painted_and_a_broken_one_is_logged_once()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        var image = fixture.World.Root.Add("Image").Place(0, 0, 100, 100).Attach<Image>();
        image.Picture = PictureLibrary.GetOrAdd("test green", new(100, 100, canvas => canvas.Clear(SKColors.Lime)));
        // Each attempt draws a frame, which is how a picture finished by a worker gets onto the
        // screen.
        Assert.True(SpinWait.SpinUntil(() => fixture.ColoursAt((0, 0))[0] == SKColors.Lime, PaintTimeoutMilliseconds));

        using var gate = new ManualResetEventSlim();
        image.Picture = PictureLibrary.GetOrAdd("test slow", new(100, 100, canvas => { gate.Wait(); canvas.Clear(SKColors.Red); }));
        // The gate is closed, so the red picture can't be ready and the green one must still be
        // drawn.
        Assert.Equal(SKColors.Lime, fixture.ColoursAt((0, 0))[0]);
        // An unfinished picture keeps the world asking for frames, otherwise it would not appear
        // in a scene where nothing moves.
        Assert.True(fixture.World.NeedsRedraw);
        gate.Set();
        Assert.True(SpinWait.SpinUntil(() => fixture.ColoursAt((0, 0))[0] == SKColors.Red, PaintTimeoutMilliseconds));

        image.Picture = PictureLibrary.GetOrAdd("test broken", new(100, 100, _ => throw new InvalidOperationException("no paint")));
        Assert.True(SpinWait.SpinUntil(() => { fixture.Draw().Dispose(); return fixture.Errors.Count > 0; }, PaintTimeoutMilliseconds));
        // Draws on after the failure to show that the broken picture is neither tried nor logged
        // again, and no longer causes new frames.
        fixture.Step(2);
        fixture.Draw().Dispose();
        fixture.Draw().Dispose();
        Assert.False(fixture.World.NeedsRedraw);
        Assert.Single(fixture.Errors);
    }

    [Fact]
    public void A_sea_is_not_stretched_while_it_is_painted_for_a_wider_window()
    {
        using var fixture = new TestWorld();
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        var image = fixture.World.Root.Add("Sea").Place(0, 0, 100, 100).Attach(new Image { CoversWindow = true });
        // The right half, in red, stands for corals.
        image.Picture = PictureLibrary.GetOrAdd("test narrow sea", new(100, 100, static canvas =>
        {
            canvas.Clear(SKColors.Blue);
            // Limits the second Clear to the right half, since Clear fills only the clipped area.
            canvas.ClipRect(new(50, 0, 100, 100));
            canvas.Clear(SKColors.Red);
        }));
        Assert.True(SpinWait.SpinUntil(() => fixture.ColoursAt((-25, 0))[0] == SKColors.Blue, PaintTimeoutMilliseconds));
        using var gate = new ManualResetEventSlim();
        image.Picture = PictureLibrary.GetOrAdd("test wide sea", new(300, 100, _ => gate.Wait()));
        // Widens the node to 300 units while the picture for that size is still blocked.
        image.UseNativeSize();
        // The old picture keeps its 100 units in the middle and is continued by mirror images. To
        // the left of -50 it is blue and then red, to the right of 50 red and then blue. Stretched
        // to 300 units, it would be blue at -125 and red at 125.
        Assert.Equal([SKColors.Red, SKColors.Blue, SKColors.Blue, SKColors.Red, SKColors.Red, SKColors.Blue],
            fixture.ColoursAt((-125, 0), (-75, 0), (-25, 0), (25, 0), (75, 0), (125, 0)));
        // Releases the worker thread, which would otherwise wait in the painting for good.
        gate.Set();
    }

    [Fact]
    public void Painting_a_shoal_of_fish_does_not_delay_buttons_and_backgrounds()
    {
        const int shoal = 40, mostAtOnce = 6;
        // Starts without permits, so each fish blocks the thread that paints it until the test
        // releases one.
        var mayPaint = new SemaphoreSlim(0);
        using var fixture = new TestWorld();
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        for (var i = 0; i < shoal; i++)
            fixture.World.Root.Add("Fish").Place(0, 0, 100, 100).Attach<Image>().Picture = PictureLibrary.GetOrAdd($"test fish {i}",
                new(100, 100, _ => mayPaint.Wait()));
        var (button, ground) = (PictureLibrary.GetOrAdd("test button", new(10, 10, static _ => { })),
            PictureLibrary.GetOrAdd("test ground", new(200, 200, static _ => { })));
        fixture.World.Root.Add("Button").Place(0, 0, 10, 10).Attach<Image>().Picture = button;
        fixture.World.Root.Add("Ground").Place(0, 0, 200, 200).Attach(new Image { Picture = ground, IsOpaque = true });
        // Requests all the pictures at once, with the fish ahead of the button and the background
        // in the tree.
        fixture.Draw().Dispose();
        // Unblocks only the first few fish. The button and the background can only be finished if they don't have to wait for the rest.
        mayPaint.Release(mostAtOnce);
        var arePainted = SpinWait.SpinUntil(() => { fixture.Draw().Dispose(); return button.IsReady && ground.IsReady; }, PaintTimeoutMilliseconds);
        // Comes before the assertion so that the remaining 34 fish are released even if the test
        // fails. Spare permits do no harm.
        mayPaint.Release(shoal);
        Assert.True(arePainted);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.7f)]
    public void A_motionless_picture_is_sharp_at_any_place_and_size(float scale)
    {
        using var fixture = new TestWorld();
        // At about 0.83 pixels per unit, and with the odd position below, the edges of the stripes
        // don't fall on whole pixels by themselves.
        fixture.World.Screen.Resize(623, 1108);
        var above = fixture.World.Root.Add("Above");
        above.Scale = new(scale);
        var image = above.Add("Image").Place(10.3f, 5.7f, 60, 60).Attach<Image>();
        image.Picture = PictureLibrary.GetOrAdd("test edges", new(100, 100, canvas =>
        {
            canvas.Clear(SKColors.White);
            using var paint = new SKPaint { Color = SKColors.Red };
            for (var x = 0; x < 100; x += 20) canvas.DrawRect(x, 0, 10, 100, paint);
        }));
        // Gives the picture time to count as motionless, because only then is it drawn sharply.
        fixture.Step(3);
        using var bitmap = fixture.Draw();
        var at = fixture.World.Screen.ToPixels(image.Node.WorldPosition);
        // Takes 40 pixels around the centre. Even at scale 1 the picture is nearly 50 pixels wide,
        // so the row doesn't reach beyond it.
        var row = Enumerable.Range((int)at.X - 20, 40).Select(x => bitmap.GetPixel(x, (int)at.Y)).ToArray();
        // A blurred edge would add mixed colours between red and white. Sorting by blue, 0 for red
        // and 255 for white, makes the order independent of where the row begins.
        Assert.Equal([SKColors.Red, SKColors.White], row.Distinct().OrderBy(colour => colour.Blue));
    }

    [Fact]
    public void A_backdrop_appears_by_itself_as_soon_as_it_is_painted()
    {
        using var fixture = new TestWorld();
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        fixture.World.Screen.Resize(1600, 1200);
        using var gate = new ManualResetEventSlim();
        fixture.World.Renderer.Backdrop = PictureLibrary.GetOrAdd("test slow sea",
            new(100, 100, canvas => { gate.Wait(); canvas.Clear(SKColors.Teal); }));
        // Nothing changes in these steps. That a redraw is still wanted afterwards can only come
        // from the unfinished backdrop.
        fixture.Step(60);
        fixture.Draw().Dispose();
        Assert.True(fixture.World.NeedsRedraw);
        gate.Set();
        Assert.True(SpinWait.SpinUntil(() => fixture.ColoursAt((-600, 0))[0] == SKColors.Teal, PaintTimeoutMilliseconds));
    }

    [Fact]
    public void A_destroyed_component_disappears_even_if_nothing_else_changes()
    {
        using var fixture = new TestWorld();
        var solid = fixture.World.Root.Add("Solid").Place(0, 0, 50, 50).Attach<SolidRectangle>();
        fixture.Step(3);
        fixture.Draw().Dispose();
        // Makes sure that the scene has come to rest, so that the later request for a frame is due
        // to the destroyed component.
        Assert.False(fixture.World.NeedsRedraw);
        solid.Destroy();
        fixture.Step();
        Assert.True(fixture.World.NeedsRedraw);
    }

    sealed class BrokenVisual : Visual
    {
        /// <summary>
        /// Fails when asked for its area, before Draw is reached, so errors at that stage must be
        /// caught for each component as well.
        /// </summary>
        public override SKRect? DrawnArea => throw new InvalidOperationException();
        public override void Draw(in DrawingContext context) { }
    }

    [Fact]
    public void A_component_that_fails_to_draw_is_logged_and_its_neighbours_are_still_drawn()
    {
        using var fixture = new TestWorld { ExpectErrors = true };
        fixture.World.Root.Add("Bad").Attach<BrokenVisual>();
        fixture.World.Root.Add("Good").Place(0, 0, 50, 50).Attach<SolidRectangle>();
        Assert.Equal(SKColors.White, fixture.ColoursAt((0, 0))[0]);
        // The log has to name the type and the path of the node, and one frame must produce just
        // one entry.
        Assert.Contains("BrokenVisual on Root/Bad", Assert.Single(fixture.Errors).Text);
    }
}
