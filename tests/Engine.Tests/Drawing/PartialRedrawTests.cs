/*
 * Checks that frames which repaint only the changed parts match frames painted from scratch. Each
 * test builds a world and repeats fixture.Step() followed by Window.Show(), which may draw over
 * the bitmap kept from the last frame. Window.Compare() then records the same world without a
 * dirty region, paints it into a second bitmap and returns the largest byte difference. Stale
 * pixels stay in the first bitmap, so a later comparison can still find them.
 */
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine.Tests;

public sealed class PartialRedrawTests
{
    /// <summary>
    /// Largest allowed difference between colour values. The drawing library rounds positions relative to the start of a line, so edges may
    /// differ slightly in a partial redraw.
    /// </summary>
    const int ColourTolerance = 24;

    /// <summary>Stands in for the program window with software rendering: each frame redraws only what has changed.</summary>
    sealed class Window : IDisposable
    {
        readonly World world;
        readonly SKImageInfo imageInfo;
        /// <summary>
        /// Show and Compare share this recorder, so each ends its recording before the other begins
        /// one.
        /// </summary>
        readonly SKPictureRecorder recorder = new();
        /// <summary>
        /// The first bitmap keeps its pixels from one Show to the next, which partial frames rely
        /// on. The second is painted anew by each Compare.
        /// </summary>
        readonly SKBitmap partialRedrawBitmap, fullRedrawBitmap;

        /// <summary>
        /// imageInfo has to be set before the bitmaps are made from it. Their equal size and format
        /// let Compare pair them byte by byte.
        /// </summary>
        public Window(World world, int width, int height)
        {
            (this.world, imageInfo) = (world, new(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
            (partialRedrawBitmap, fullRedrawBitmap) = (new(imageInfo), new(imageInfo));
            world.Screen.Resize(width, height);
        }

        public DirtyRegion DirtyRegion { get; } = new();

        /// <summary>Draws those parts of the window that have changed.</summary>
        public void Show()
        {
            world.Draw(Begin(), dirtyRegion: DirtyRegion);
            // The flag is read after World.Draw has received the region, so it applies to this
            // frame. If it is false, the old pixels can't be kept and the whole bitmap is painted.
            using (var drawing = recorder.EndRecording())
                if (DirtyRegion.CanDrawOverLastFrame)
                ParallelDrawing.Draw(drawing, imageInfo, partialRedrawBitmap.GetPixels(), partialRedrawBitmap.RowBytes, DirtyRegion);
                else ParallelDrawing.Draw(drawing, imageInfo, partialRedrawBitmap.GetPixels(), partialRedrawBitmap.RowBytes, needsSinglePass: false);
            DirtyRegion.CanDrawOverLastFrame = true;
        }

        /// <summary>Returns the largest difference in colour between the window and a frame that is drawn from scratch.</summary>
        public int Compare()
        {
            world.Draw(Begin());
            using (var drawing = recorder.EndRecording()) ParallelDrawing.Draw(drawing, imageInfo, fullRedrawBitmap.GetPixels(),
                fullRedrawBitmap.RowBytes, needsSinglePass: false);
            // Subtracting bytes gives an int, so 10 and 200 differ by 190 without wrapping. Taking
            // the maximum lets a single stale pixel fail a test.
            return partialRedrawBitmap.Bytes.Zip(fullRedrawBitmap.Bytes, static (one, other) => Math.Abs(one - other)).Max();
        }

        /// <summary>
        /// The R-tree lets playback skip commands outside the clipped area.
        /// </summary>
        SKCanvas Begin() => recorder.BeginRecording(new(0, 0, imageInfo.Width, imageInfo.Height), useRTree: true);

        public void Dispose()
        {
            recorder.Dispose();
            partialRedrawBitmap.Dispose();
            fullRedrawBitmap.Dispose();
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(350)] // Enough frames for the renderer to cache what doesn't move.
    public void Redrawing_only_what_has_changed_looks_the_same_as_redrawing_everything(int framesBetweenChanges)
    {
        using var fixture = new TestWorld();
        var world = fixture.World;
        using var window = new Window(world, 240, 427);
        var picture = PictureLibrary.GetOrAdd("redraw test",
            new(300, 300, static canvas => canvas.DrawCircle(150, 150, 140, new() { Color = SKColors.Orange })));
        world.Root.Add("Ground").Fill().Attach(new SolidRectangle { Tint = SKColors.Navy });
        var masked = world.Root.Add("Masked").Place(0, 300, 400, 300);
        var mask = masked.Attach<Mask>();
        var image = masked.Add("Image").Place(0, 0, 300, 300).Attach(new Image { Picture = picture });
        var panel = world.Root.Add("Panel").Place(100, -200, 300, 300).Attach(new SolidRectangle { Tint = SKColors.Green });
        panel.Node.Attach<OffscreenLayer>();
        var text = panel.Node.Add("Text").Place(0, 0, 300, 100).Attach(new Text { Value = "1" });
        var wanderer = world.Root.Add("Wanderer").Place(-300, -500, 60, 60);
        wanderer.Attach(new Image { Picture = picture });
        // The changes build on each other in one world: the text is changed before it is hidden,
        // and the panel is destroyed last because earlier entries still use it.
        Action[] changes =
        [
            () => image.Node.Rotation = 30, () => image.Alpha = .5f, () => text.Value = "22", () => panel.Node.Scale = new(1.5f), () => mask.Radius = 80,
            () => panel.Node.MoveToBack(), () => panel.Node.MoveToFront(), () => masked.FadeTo(.3f, .05f), () => text.Node.Active = false,
            () => panel.Node.SetParent(masked), () => mask.IsOn = false, () => panel.Node.Destroy(),
        ];
        foreach (var change in changes)
        {
            for (var i = 0; i < framesBetweenChanges; i++)
            {
                // Of 350 frames, 200 cancel out, 100 go forward and 50 go back, a net move of (50,
                // 75). Over twelve changes the wanderer thus travels from (-300, -500) to (300,
                // 400), across other nodes.
                wanderer.Position += new Vector2(1, 1.5f) * (i % 200 < 100 ? 1 : -1);
                fixture.Step();
                window.Show();
                if (i % 50 == 0) Assert.InRange(window.Compare(), 0, ColourTolerance);
            }
            // After 350 frames only the wanderer still moves, so little may be dirty. With 1 frame
            // the limit is waived, since an earlier change such as the fade may still be at work.
            Assert.True(window.DirtyRegion.Area < window.DirtyRegion.WindowArea / 3 || framesBetweenChanges == 1, "Too much is drawn again.");
            change();
            fixture.Step();
            window.Show();
            Assert.InRange(window.Compare(), 0, ColourTolerance);
        }
    }

    /// <summary>
    /// The window shows 1500 units, from -750 to 750, but the game ends at 375. The bar's bounds
    /// reach 600 and enclose the fish at 420 to 480, yet the bar is cut off at 375, so the fish
    /// must still be drawn.
    /// </summary>
    [Fact]
    public void A_bar_clipped_at_the_edge_of_the_game_does_not_hide_a_fish_beyond_that_edge()
    {
        using var fixture = new TestWorld();
        using var window = new Window(fixture.World, 480, 427);
        fixture.World.Root.Add("Sea").Place(0, 0, 3000, 1334).Attach(new SolidRectangle { Tint = SKColors.Navy, CoversWindow = true });
        var fish = fixture.World.Root.Add("Fish").Place(450, 0, 60, 60);
        fish.Attach(new SolidRectangle { Tint = SKColors.Orange, CoversWindow = true });
        fixture.World.Root.Add("Bar").Place(0, 0, 1200, 400).Attach(new SolidRectangle { Tint = SKColors.Green });
        for (var i = 0; i < 500; i++)
        {
            // The fish stays between 0 and 100, within the bar's height of -200 to 200.
            fish.Position += new Vector2(0, i % 200 < 100 ? 1 : -1);
            fixture.Step();
            window.Show();
            if (i % 50 == 49) Assert.InRange(window.Compare(), 0, ColourTolerance);
        }
    }

    [Fact]
    public void A_picture_that_stops_moving_is_aligned_to_whole_pixels()
    {
        using var fixture = new TestWorld();
        using var window = new Window(fixture.World, 240, 427);
        var stripes = PictureLibrary.GetOrAdd("redraw test stripes", new(200, 200, static canvas =>
        {
            // The stripes repeat every 12 units, or 3.84 pixels at this scale of 240 / 750, so a
            // shift by part of a pixel shows at their edges.
            for (var y = 0; y < 200; y += 12) canvas.DrawRect(0, y, 200, 6, new() { Color = SKColors.Orange });
        }));
        fixture.World.Root.Add("Ground").Fill().Attach(new SolidRectangle { Tint = SKColors.Navy });
        var image = fixture.World.Root.Add("Image").Place(0, 0, 200, 200).Attach(new Image { Picture = stripes });
        image.Node.MoveBy(new(0, 12), .1f);
        for (var i = 0; i < 20; i++)
        {
            fixture.Step();
            // Frames are drawn only on request. The world must ask once more when the move ends,
            // or the bitmap keeps an unaligned position.
            if (fixture.World.NeedsRedraw) window.Show();
        }
        Assert.InRange(window.Compare(), 0, ColourTolerance);
    }

    [Fact]
    public void A_picture_that_is_finished_during_drawing_also_appears_at_the_sides_of_a_wide_window()
    {
        using var fixture = new TestWorld();
        using var window = new Window(fixture.World, 480, 427);
        using var isPainted = new ManualResetEventSlim();
        // Painting blocks until the event is set, so the test decides in which frame the picture
        // is finished.
        var slow = PictureLibrary.GetOrAdd("redraw test sea", new(3000, 400, canvas =>
        {
            isPainted.Wait();
            canvas.DrawRect(0, 0, 3000, 400, new() { Color = SKColors.Orange });
        }));
        // Game comes before Sea, so its callback runs first and the sea's picture becomes ready in
        // the middle of a frame.
        var game = fixture.World.Root.Add("Game").Place(0, 0, 100, 100).Attach(new CallbackVisual());
        fixture.World.Root.Add("Sea").Place(0, 0, 3000, 400).Attach(new Image { Picture = slow, CoversWindow = true });
        // Has to be on before the first Show. Painted on the test's own thread, the picture would
        // wait for an event that only this thread sets.
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        Show();
        game.DrawCallback = () =>
        {
            isPainted.Set();
            // Ends at once in later frames, when the picture is ready, and gives up after 60
            // seconds.
            for (var end = Environment.TickCount64 + 60_000; !slow.IsReady && Environment.TickCount64 < end;) Thread.Sleep(1);
        };
        for (var i = 0; i < 3; i++) Show();
        Assert.InRange(window.Compare(), 0, ColourTolerance);

        void Show()
        {
            fixture.Step();
            window.Show();
        }
    }

    /// <summary>Calls an action while a frame is drawn.</summary>
    sealed class CallbackVisual : Visual
    {
        public Action? DrawCallback { get; set; }

        /// <summary>
        /// Runs inside World.Draw, so a blocking callback holds up the frame. Compare triggers it
        /// too.
        /// </summary>
        public override void Draw(in DrawingContext context) => DrawCallback?.Invoke();
    }

    [Fact]
    public void A_replaced_picture_leaves_no_traces_behind()
    {
        using var fixture = new TestWorld();
        using var window = new Window(fixture.World, 240, 427);
        using var isPainted = new ManualResetEventSlim();
        // Paints a square of 500 units, 150 beyond each side of the node, as the margins declare.
        var wide = PictureLibrary.GetOrAdd("redraw test rim",
            new(200, 200, static canvas => canvas.DrawRect(-150, -150, 500, 500, new() { Color = SKColors.Orange }))
            { OuterMargins = new(150, 150, 150, 150) });
        var slow = PictureLibrary.GetOrAdd("redraw test slow", new(200, 200, canvas =>
        {
            isPainted.Wait();
            canvas.DrawRect(0, 0, 200, 200, new() { Color = SKColors.Green });
        }));
        fixture.World.Root.Add("Ground").Fill().Attach(new SolidRectangle { Tint = SKColors.Navy });
        var image = fixture.World.Root.Add("Image").Place(0, 0, 200, 200).Attach(new Image { Picture = wide });
        Show();
        // Turned on only after the first frame, so that the wide picture is on screen before it is
        // replaced.
        fixture.World.Renderer.PaintsOnWorkerThreads = true;
        image.Picture = slow;
        for (var i = 0; i < 3; i++) Show();
        isPainted.Set();
        for (var end = Environment.TickCount64 + 60_000; !slow.IsReady && Environment.TickCount64 < end;) Thread.Sleep(1);
        // Green fills only the inner 200 units, so the orange rim around it has to be repainted
        // with the ground.
        Show();
        Assert.InRange(window.Compare(), 0, ColourTolerance);

        void Show()
        {
            fixture.Step();
            window.Show();
        }
    }

    [Fact]
    public void Sweeps_of_light_with_different_pauses_are_all_drawn()
    {
        using var fixture = new TestWorld();
        using var window = new Window(fixture.World, 240, 427);
        var picture = PictureLibrary.GetOrAdd("redraw test light",
            new(300, 300, static canvas => canvas.DrawRect(0, 0, 300, 300, new() { Color = SKColors.Green })));
        fixture.World.Root.Add("Often").Place(0, 300, 300,
            300).Attach(new Image { Picture = picture, Shading = ImageShadingFactory.LightSweep(pause: .5f, seconds: .1f) });
        var shading = ImageShadingFactory.LightSweep(pause: .75f, seconds: .2f);
        fixture.World.Root.Add("Seldom").Place(0, -300, 300, 300).Attach(new Image { Picture = picture, Shading = shading });
        // At 0.85 seconds the first light (0.5 to 0.6) is over and the second (0.75 to 0.95) is
        // halfway. If the world failed to ask for frames when the second began, the bitmap would
        // lack its light.
        while (fixture.World.Time < .85)
        {
            fixture.Step();
            if (fixture.World.NeedsRedraw) window.Show();
        }
        Assert.InRange(window.Compare(), 0, ColourTolerance);
    }
}
