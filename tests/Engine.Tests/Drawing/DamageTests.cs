/*
 * Checks that a window stays correct when each frame redraws only what has changed. Window keeps
 * one bitmap from frame to frame, which Show updates with the help of Damage, and a second one,
 * which Compare fills from scratch to measure the difference. A test changes the scene, steps the
 * world, calls Show and then expects Compare to stay within Rounding. Pixels that were wrongly
 * left alone remain in the kept bitmap, so a mistake in an earlier frame can still be found later.
 */
using System.Numerics;
using SkiaSharp;

namespace Coralby.Engine.Tests;

public sealed class DamageTests
{
    /// <summary>
    /// By how much colour values may differ: the drawing library rounds positions to a sixteenth of a pixel, relative to the start of a line.
    /// </summary>
    const int Rounding = 24;

    /// <summary>Stands for the program's window when the CPU draws it: each frame changes only parts of the frame before.</summary>
    sealed class Window : IDisposable
    {
        readonly World world;
        readonly SKImageInfo kind;
        readonly SKPictureRecorder recorder = new();
        /// <summary>
        /// The first bitmap carries its content from one Show to the next. The second is drawn anew
        /// by each Compare and serves as the reference.
        /// </summary>
        readonly SKBitmap kept, whole;

        public Window(World world, int width, int height)
        {
            (this.world, kind) = (world, new(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Opaque));
            (kept, whole) = (new(kind), new(kind));
            world.Screen.Resize(width, height);
        }

        public Damage Damage { get; } = new();

        /// <summary>Draws those parts of the window that have changed.</summary>
        public void Show()
        {
            // Passing Damage lets the world note which parts differ from the frame before. Bands
            // then draws just those into the kept bitmap.
            world.Draw(Begin(), damage: Damage);
            using (var drawing = recorder.EndRecording())
                if (Damage.HasLastFrame) Bands.Draw(drawing, kind, kept.GetPixels(), kept.RowBytes, Damage);
                else Bands.Draw(drawing, kind, kept.GetPixels(), kept.RowBytes, inOnePiece: false);
            // Set only after a complete frame has been drawn, because until then the bitmap has no
            // content that could be kept.
            Damage.HasLastFrame = true;
        }

        /// <summary>Returns the largest difference in colour between the window and a frame that is drawn from scratch.</summary>
        public int Compare()
        {
            // Without Damage, the whole scene is recorded, and the result goes to the other
            // bitmap. The window's own content stays as Show left it.
            world.Draw(Begin());
            using (var drawing = recorder.EndRecording()) Bands.Draw(drawing, kind, whole.GetPixels(), whole.RowBytes, inOnePiece: false);
            // Compares byte by byte, so the result is the largest difference in a single colour
            // channel of a single pixel.
            return kept.Bytes.Zip(whole.Bytes, static (one, other) => Math.Abs(one - other)).Max();
        }

        /// <summary>
        /// The tree of bounds lets playback skip commands that lie outside the area being drawn.
        /// </summary>
        SKCanvas Begin() => recorder.BeginRecording(new(0, 0, kind.Width, kind.Height), useRTree: true);

        public void Dispose()
        {
            recorder.Dispose();
            kept.Dispose();
            whole.Dispose();
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(350)] // So many frames that the renderer caches what doesn't move.
    public void Redrawing_only_what_has_changed_looks_the_same_as_redrawing_everything(int framesBetween)
    {
        using var test = new TestWorld();
        var world = test.World;
        using var window = new Window(world, 240, 427);
        var picture = Pictures.Of("damage test", new(300, 300, static canvas => canvas.DrawCircle(150, 150, 140, new() { Color = SKColors.Orange })));
        world.Root.Add("Ground").Fill().Attach(new Solid { Tint = SKColors.Navy });
        var masked = world.Root.Add("Masked").Place(0, 300, 400, 300);
        var mask = masked.Attach<Mask>();
        var image = masked.Add("Image").Place(0, 0, 300, 300).Attach(new Image { Picture = picture });
        var panel = world.Root.Add("Panel").Place(100, -200, 300, 300).Attach(new Solid { Tint = SKColors.Green });
        panel.Node.Attach<OffscreenLayer>();
        var text = panel.Node.Add("Text").Place(0, 0, 300, 100).Attach(new Text { Value = "1" });
        // Something has to move in each frame, so that there is a small changed area even while
        // the rest of the scene is still.
        var wanderer = world.Root.Add("Wanderer").Place(-300, -500, 60, 60);
        wanderer.Attach(new Image { Picture = picture });
        // The changes build on each other and run in this order. The panel is destroyed last
        // because earlier entries still use it and its text.
        Action[] changes =
        [
            () => image.Node.Rotation = 30, () => image.Alpha = .5f, () => text.Value = "22", () => panel.Node.Scale = new(1.5f), () => mask.Radius = 80,
            () => panel.Node.ToBack(), () => panel.Node.ToFront(), () => masked.FadeTo(.3f, .05f), () => text.Node.Active = false,
            () => panel.Node.MoveTo(masked), () => mask.IsOn = false, () => panel.Node.Destroy(),
        ];
        foreach (var change in changes)
        {
            for (var i = 0; i < framesBetween; i++)
            {
                // Moves 100 frames forward, then 100 back. In 350 frames that is 100 - 100 + 100 -
                // 50, a net way of (50, 75). Over the twelve changes the picture thus crosses the
                // scene from (-300, -500) to (300, 400).
                wanderer.Position += new Vector2(1, 1.5f) * (i % 200 < 100 ? 1 : -1);
                test.Step();
                window.Show();
                if (i % 50 == 0) Assert.InRange(window.Compare(), 0, Rounding);
            }
            // Guards against passing the comparison by simply redrawing everything. With one frame
            // between changes, the first check would come right after the first frame, which is
            // drawn whole, so that case is exempt.
            Assert.True(window.Damage.Area < window.Damage.Size / 3 || framesBetween == 1, "Too much is drawn again.");
            // The frame right after a change is compared too, since that is where remains of the
            // old state would show.
            change();
            test.Step();
            window.Show();
            Assert.InRange(window.Compare(), 0, Rounding);
        }
    }

    [Fact]
    public void A_still_bar_that_ends_at_the_edge_of_the_game_does_not_hide_a_fish_beside_it()
    {
        using var test = new TestWorld();
        // Twice as wide as the 240 by 427 window of other tests, so there is room on both sides of
        // the game.
        using var window = new Window(test.World, 480, 427);
        test.World.Root.Add("Sea").Place(0, 0, 3000, 1334).Attach(new Solid { Tint = SKColors.Navy, CoversWindow = true });
        // Spans 420 to 480 units from the centre, which is beside the game. CoversWindow lets it
        // be drawn there.
        var fish = test.World.Root.Add("Fish").Place(450, 0, 60, 60);
        fish.Attach(new Solid { Tint = SKColors.Orange, CoversWindow = true });
        // Lies in front of the fish and would reach 600 units to each side, but without
        // CoversWindow it ends at the edge of the game. Taking its full width as covered would
        // leave the fish undrawn.
        test.World.Root.Add("Bar").Place(0, 0, 1200, 400).Attach(new Solid { Tint = SKColors.Green });
        for (var i = 0; i < 500; i++)
        {
            fish.Position += new Vector2(0, i % 200 < 100 ? 1 : -1);
            test.Step();
            window.Show();
            // The remainder 49 makes the last frame, number 499, one of those compared.
            if (i % 50 == 49) Assert.InRange(window.Compare(), 0, Rounding);
        }
    }

    [Fact]
    public void A_single_picture_that_stops_is_aligned_to_whole_pixels()
    {
        using var test = new TestWorld();
        using var window = new Window(test.World, 240, 427);
        var stripes = Pictures.Of("damage test stripes", new(200, 200, static canvas =>
        {
            // Stripes of 6 units are less than 2 pixels high in this window, so even a small shift
            // between the two bitmaps changes colours clearly.
            for (var y = 0; y < 200; y += 12) canvas.DrawRect(0, y, 200, 6, new() { Color = SKColors.Orange });
        }));
        test.World.Root.Add("Ground").Fill().Attach(new Solid { Tint = SKColors.Navy });
        var image = test.World.Root.Add("Image").Place(0, 0, 200, 200).Attach(new Image { Picture = stripes });
        image.Node.MoveBy(new(0, 12), .1f);
        for (var i = 0; i < 20; i++)
        {
            test.Step();
            // Draws only on request. The world must therefore ask for one more frame once the
            // picture rests, or the window would keep the last frame of the movement.
            if (test.World.NeedsRedraw) window.Show();
        }
        Assert.InRange(window.Compare(), 0, Rounding);
    }

    [Fact]
    public void A_picture_that_becomes_ready_while_the_window_is_drawn_also_appears_beside_the_game()
    {
        using var test = new TestWorld();
        using var window = new Window(test.World, 480, 427);
        using var isPainted = new ManualResetEventSlim();
        var slow = Pictures.Of("damage test sea", new(3000, 400, canvas =>
        {
            // Holds back the painting until the test allows it. This needs a painter on another
            // thread, as the test itself opens the gate later.
            isPainted.Wait();
            canvas.DrawRect(0, 0, 3000, 400, new() { Color = SKColors.Orange });
        }));
        // Added before the sea, so its action runs in the same frame before the sea is drawn.
        var game = test.World.Root.Add("Game").Place(0, 0, 100, 100).Attach(new ActsWhileDrawn());
        test.World.Root.Add("Sea").Place(0, 0, 3000, 400).Attach(new Image { Picture = slow, CoversWindow = true });
        test.World.Renderer.PaintsAhead = true;
        // Requests the sea while its painting is still blocked, so this frame is drawn without it.
        Show();
        game.Act = () =>
        {
            // Lets the painting finish in the middle of a frame. The frame began without the
            // picture, so the areas beside the game must still be drawn in this or a later one.
            isPainted.Set();
            for (var end = Environment.TickCount64 + 60_000; !slow.IsReady && Environment.TickCount64 < end;) Thread.Sleep(1);
        };
        for (var i = 0; i < 3; i++) Show();
        Assert.InRange(window.Compare(), 0, Rounding);

        void Show()
        {
            test.Step();
            window.Show();
        }
    }

    /// <summary>Calls an action in the middle of a drawing.</summary>
    sealed class ActsWhileDrawn : Visual
    {
        public Action? Act { get; set; }

        public override void Draw(in Surface surface) => Act?.Invoke();
    }

    [Fact]
    public void A_picture_that_is_replaced_once_the_next_one_is_painted_leaves_no_rim_behind()
    {
        using var test = new TestWorld();
        using var window = new Window(test.World, 240, 427);
        using var isPainted = new ManualResetEventSlim();
        // Paints 150 units beyond each side of its 200 units, and Bleed announces that. The next
        // picture doesn't reach this rim, so the rim has to be cleared when the pictures change
        // places.
        var wide = Pictures.Of("damage test rim", new(200, 200, static canvas => canvas.DrawRect(-150, -150, 500, 500, new() { Color = SKColors.Orange }))
            { Bleed = new(150, 150, 150, 150) });
        var slow = Pictures.Of("damage test slow", new(200, 200, canvas =>
        {
            isPainted.Wait();
            canvas.DrawRect(0, 0, 200, 200, new() { Color = SKColors.Green });
        }));
        test.World.Root.Add("Ground").Fill().Attach(new Solid { Tint = SKColors.Navy });
        var image = test.World.Root.Add("Image").Place(0, 0, 200, 200).Attach(new Image { Picture = wide });
        Show();
        test.World.Renderer.PaintsAhead = true;
        image.Picture = slow;
        // The new picture is still blocked, so these frames pass between the assignment and the
        // actual change. The area of the old picture must not be forgotten meanwhile.
        for (var i = 0; i < 3; i++) Show();
        isPainted.Set();
        for (var end = Environment.TickCount64 + 60_000; !slow.IsReady && Environment.TickCount64 < end;) Thread.Sleep(1);
        Show();
        Assert.InRange(window.Compare(), 0, Rounding);

        void Show()
        {
            test.Step();
            window.Show();
        }
    }

    [Fact]
    public void Light_sweeps_with_different_pauses_are_all_drawn()
    {
        using var test = new TestWorld();
        using var window = new Window(test.World, 240, 427);
        var picture = Pictures.Of("damage test light", new(300, 300, static canvas => canvas.DrawRect(0, 0, 300, 300, new() { Color = SKColors.Green })));
        test.World.Root.Add("Often").Place(0, 300, 300, 300).Attach(new Image { Picture = picture, Shading = Shadings.LightSweep(pause: .5f, seconds: .1f) });
        var shading = Shadings.LightSweep(pause: .75f, seconds: .2f);
        test.World.Root.Add("Seldom").Place(0, -300, 300, 300).Attach(new Image { Picture = picture, Shading = shading });
        // Ends at .85 seconds, which is after the second pause of .75 but before .95, when the .2
        // seconds of light would also be over.
        while (test.World.Time < .85)
        {
            test.Step();
            // The window is drawn only when the world asks for it, so neither sweep may rely on
            // the other to request its frames.
            if (test.World.NeedsRedraw) window.Show();
        }
        Assert.InRange(window.Compare(), 0, Rounding);
    }
}
