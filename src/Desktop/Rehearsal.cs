using System.Numerics;
using Coralby.Engine;
using Coralby.Game;

namespace Coralby.Desktop;

/// <summary>
/// While the game loads, an unseen second one is played for a moment on a thread of its own. All that a player does first
/// has been compiled then: his first tap and his first window come as quickly as all later ones.
/// </summary>
static class Rehearsal
{
    const float FrameTime = 1 / 60f;

    static readonly (string Preview, int FramesUntilReady)[] scenes = [("GamePauseUI", 40), ("Table", 240)];

    public static void Begin() => new Thread(Play) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = nameof(Rehearsal) }.Start();

    static void Play()
    {
        var folder = Path.Combine(Path.GetTempPath(), Path.GetRandomFileName());
        try
        {
            foreach (var (preview, frames) in scenes)
            {
                using var world = new World(new() { DataFolder = folder, Log = static _ => { } });
                Entry.Start(world, new() { Preview = preview });
                Step(world, frames);
                TouchAll(world);
                world.Input.KeyDown(Key.Escape);
                Step(world, 40);
            }
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception error)
        {
            // Nothing is lost but a few milliseconds of the player's first moves.
            Console.Error.WriteLine($"The rehearsal ended early: {error.Message}");
        }
    }

    /// <summary>Taps and drags all over the window.</summary>
    static void TouchAll(World world)
    {
        const int columns = 7, rows = 20;
        for (var i = 0; i < columns * rows; i++)
        {
            var place = new Vector2((i % columns + 0.5f) / columns, (i / columns + 0.5f) / rows);
            world.Input.PointerMoved(place * world.Screen.Pixels);
            world.Input.PointerDown();
            Step(world, 1);
            if (i % 2 == 0) world.Input.PointerMoved(new Vector2(0.5f) * world.Screen.Pixels);
            Step(world, 1);
            world.Input.PointerUp();
            Step(world, 2);
        }
    }

    static void Step(World world, int frames)
    {
        for (; frames > 0; frames--) world.Step(FrameTime);
    }
}
