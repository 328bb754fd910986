using System.Diagnostics;
using System.Runtime.InteropServices;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Sounds;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Drives one world in one window until it has quit.</summary>
sealed class Runner(Options options, string folder)
{
    const double FrameTime = 1 / 60.0, LongestFrame = 0.25;

    volatile bool isAskedToEnd;

    public int Run()
    {
        var clock = new Clock();
        if (options.Time is { } time) clock.StartAt(TimeZoneInfo.ConvertTimeToUtc(time, clock.Zone));
        using var device = OpenSound();
        using var world = new World(new()
        {
            DataFolder = folder,
            Clock = clock,
            Seed = options.Seed,
            Log = Write,
            Mixer = device == null ? null : new Mixer(device),
            Device = SystemDevice.Find(),
        });
        world.Renderer.PaintsAhead = true;
        var (width, height) = options.Window ?? GameWindow.FittingSize();
        using var window = new GameWindow(world, width, height);
        using var interrupt = EndOn(PosixSignal.SIGINT);
        using var terminate = EndOn(PosixSignal.SIGTERM);
        using var hangUp = EndOn(PosixSignal.SIGHUP);

        Entry.Start(world, new() { Preview = options.Preview, Language = options.Language });
        if (device != null) SoundBook.Library.Prepare(SoundBook.ShortNames);
        Loop(world, window);
        return 0;
    }

    void Loop(World world, GameWindow window)
    {
        var watch = Stopwatch.StartNew();
        double last = 0, next = 0;
        while (!world.HasQuit)
        {
            PassEvents(window, window.IsAway ? 0.5 : next - watch.Elapsed.TotalSeconds);
            if (isAskedToEnd) world.Quit();
            if (world.HasQuit) break;
            var now = watch.Elapsed.TotalSeconds;
            if (window.IsAway)
            {
                last = next = now;
                continue;
            }
            if (now < next) continue;
            next = Math.Max(next + FrameTime, now);
            world.Step(Smooth(now - last));
            last = now;
            window.Show();
            if (options.Shot != null && world.Time >= options.After)
            {
                window.SavePicture(options.Shot);
                world.Quit();
            }
        }
    }

    // Small differences come from the system's timer, not from the game: even steps look smoother.
    static double Smooth(double seconds) => Math.Abs(seconds - FrameTime) < FrameTime / 4 ? FrameTime : Math.Min(seconds, LongestFrame);

    static unsafe void PassEvents(GameWindow window, double seconds)
    {
        SDL_Event e;
        // Rounded up: the rest of a millisecond would be spent asking again and again.
        var wait = (int)Math.Ceiling(seconds * 1000);
        if (wait > 0 && SDL_WaitEventTimeout(&e, wait)) window.Handle(e);
        while (SDL_PollEvent(&e)) window.Handle(e);
    }

    static SdlSoundDevice? OpenSound()
    {
        try
        {
            return new();
        }
        catch (InvalidOperationException error)
        {
            Write(new(LogLevel.Warn, $"There is no sound device, the game plays on in silence: {error.Message}", null));
            return null;
        }
    }

    PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        isAskedToEnd = true;
    });

    static void Write(LogEntry entry) => Console.Error.WriteLine(entry);
}
