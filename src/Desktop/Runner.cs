using System.Diagnostics;
using System.Runtime.InteropServices;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Sounds;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Drives one world in one window until it has quit.</summary>
sealed class Runner : IDisposable
{
    const double LongestFrame = 0.25;

    /// <summary>Milliseconds. When the loop stood still for longer, the machine was asleep.</summary>
    const int LongestGap = 10_000;

    readonly Options options;
    readonly string folder;
    readonly Clock clock = new();
    readonly PosixSignalRegistration[] signals;
    volatile bool isAskedToEnd;

    public Runner(Options options, string folder)
    {
        this.options = options;
        this.folder = folder;
        signals = [EndOn(PosixSignal.SIGINT), EndOn(PosixSignal.SIGTERM), EndOn(PosixSignal.SIGHUP)];
    }

    /// <summary>One world from its start to its end. True when another one shall follow.</summary>
    public bool Run()
    {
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

        Entry.Start(world, new() { Preview = options.Preview, Language = options.Language });
        if (device != null) PrepareSounds();
        try { Loop(world, window); }
        // Whatever ended it, nothing is lost.
        finally { world.Quit(); }
        return world.WantsRestart;
    }

    // Making them leaves much garbage; it goes while the game still loads.
    static async void PrepareSounds()
    {
        await SoundBook.Library.Prepare(SoundBook.ShortNames);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
    }

    void Loop(World world, GameWindow window)
    {
        var watch = Stopwatch.StartNew();
        double last = 0, next = 0;
        var seen = (clock.Utc, clock.Milliseconds);
        while (!world.HasQuit)
        {
            var rests = window.IsAway || !world.RunsInBackground && !world.Notices.HasFocus;
            PassEvents(window, rests ? 0.5 : next - watch.Elapsed.TotalSeconds);
            if (isAskedToEnd) world.Quit();
            if (world.HasQuit) break;
            window.Follow();
            if (clock.Milliseconds - seen.Milliseconds > LongestGap && !window.IsAway) TellOfSleep(world, seen);
            seen = (clock.Utc, clock.Milliseconds);
            var now = watch.Elapsed.TotalSeconds;
            var frame = 1.0 / world.FrameRate;
            if (rests)
            {
                // The first frame afterwards is as long as any.
                (last, next) = (now - frame, now);
                continue;
            }
            if (now < next) continue;
            next = Math.Max(next + frame, now);
            world.Step(Smooth(now - last, frame));
            last = now;
            window.Show();
            if (options.Shot != null && world.Time >= options.After)
            {
                window.SavePicture(options.Shot);
                world.Quit();
            }
        }
    }

    // The pause gets the time at which the machine fell asleep, so that the game knows how long it was away.
    void TellOfSleep(World world, (DateTime Utc, long Milliseconds) since)
    {
        clock.At(since.Utc, since.Milliseconds, () => world.Notices.SendPause(true));
        world.Notices.SendPause(false);
    }

    // Small differences come from the system's timer, not from the game: even steps look smoother.
    static double Smooth(double seconds, double frame) => Math.Abs(seconds - frame) < frame / 4 ? frame : Math.Min(seconds, LongestFrame);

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

    static void Write(LogEntry entry)
    {
        try { Console.Error.WriteLine(entry); }
        // The terminal has gone; the game goes on to its end.
        catch (IOException) { }
    }
}
