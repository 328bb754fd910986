using System.Diagnostics;
using System.Runtime.InteropServices;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Sounds;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Runs one world at a time in the program window.</summary>
sealed class Runner : IDisposable
{
    /// <summary>Milliseconds. If the main loop stood still for longer, the machine was asleep.</summary>
    const int LongestGap = 10_000;

    readonly Options options;
    readonly DataFolder folder;
    readonly Clock clock = new();
    readonly PosixSignalRegistration[] signals;
    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly EvenSteps steps = new();
    World world = null!;
    GameWindow? window;
    DriverTrial? driver;
    /// <summary>When the last step ran, and when the next one is due. In seconds of <see cref="watch"/>.</summary>
    double last, next;
    /// <summary>The time of the last pass of the main loop, by both clocks.</summary>
    (DateTime Utc, long Milliseconds) lastPass;
    volatile bool isAskedToEnd;
    /// <summary>The previews that are still to be shown after the current one.</summary>
    readonly Queue<string> nextPreviews;
    string? preview;

    public Runner(Options options, DataFolder folder)
    {
        this.options = options;
        this.folder = folder;
        if (options.Time is { } time) clock.StartAt(TimeZoneInfo.ConvertTimeToUtc(time, clock.Zone));
        nextPreviews = new(options.ShowsAll ? Previews.Windows : []);
        preview = options.Preview;
        XErrors.Catch(text => world?.Log.WarnOnce(text), () => world?.Quit());
        XEvents.Listen();
        signals = [EndOn(PosixSignal.SIGINT), EndOn(PosixSignal.SIGTERM), EndOn(PosixSignal.SIGHUP)];
    }

    /// <summary>Runs one world from its start to its end. True if another one is to follow in the same window.</summary>
    public bool Run()
    {
        if (nextPreviews.Count > 0) preview = nextPreviews.Dequeue();
        using var device = new SdlSoundDevice();
        if (!device.IsOpen) Terminal.Write(new LogEntry(LogLevel.Warn,
            $"There is no sound device yet, so the game runs without sound: {device.Problem}"));
        using var reminders = SessionBusReminders.Find(clock);
        using (world = new(new()
        {
            // Each preview has a folder of its own, so that it doesn't find what another one has saved.
            DataFolder = options.ShowsAll ? Path.Combine(folder.Path, preview!) : folder.Path,
            Clock = clock,
            Seed = options.Seed,
            Log = Terminal.Write,
            Mixer = new(device),
            Device = SystemDevice.Find(reminders),
        }))
        {
            // Without the folder, the world has found no saved game and would begin a new one.
            if (!folder.StillExists) throw new IOException($"The folder {folder.Path} for saved games is gone. Start again when its disk is back.");
            Open();
            // Only now, so that it doesn't delay the first frame.
            if (device.IsOpen && !world.HasQuit) PrepareSounds();
            if (preview == null) Compilation.Begin();
            try { Loop(device); }
            // Quit saves the game, whatever has ended the loop.
            finally
            {
                if (!world.WantsRestart) folder.Bell.Dispose();
                world.Quit();
            }
            if (preview == null && !isAskedToEnd && Entry.RetryFailedSaves(world) is { } problem)
            {
                MessageBox.Show(problem);
                // The player may have freed disk space while the message was shown.
                Entry.RetryFailedSaves(world);
            }
            return world.WantsRestart || nextPreviews.Count > 0 && IsShownLongEnough;
        }
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        window?.Dispose();
        driver?.Dispose();
    }

    /// <summary>Opens the window, which takes long, and prepares the game's first frame meanwhile.</summary>
    void Open()
    {
        var (width, height) = options.Window ?? GameWindow.FittingSize();
        world.Screen.Resize(width * GameWindow.Density, height * GameWindow.Density);
        // On a thread of its own: it waits for painting tasks, which need the threads of the pool.
        var start = Task.Factory.StartNew(Start, TaskCreationOptions.LongRunning);
        try { window ??= new(width, height, options.UsesOpenGL ?? TryDriver()) { FrameDue = Advance }; }
        finally { start.GetAwaiter().GetResult(); }
        window.World = world;
        lastPass = (clock.Utc, clock.Milliseconds);
        last = next = watch.Elapsed.TotalSeconds;
        Show();
    }

    /// <summary>False if the graphics driver crashed the last start. Null: use it if there is a graphics card.</summary>
    bool? TryDriver()
    {
        if (!GraphicsCard.MayBeThere) return null;
        driver = new(folder.Path);
        if (!driver.HasFailed) return null;
        world.Log.Warn("The graphics driver crashed the last start, so the game draws with the processor. It tries the driver again after a week, or now with --draw opengl.");
        return false;
    }

    void Start()
    {
        if (options.ShowsAll) world.Log.Info($"Preview {preview}");
        world.Renderer.PaintsAhead = true;
        Entry.Start(world, new() { Preview = preview, Language = options.Language });
        world.Step(1.0 / world.FrameRate);
        world.Renderer.Prepare();
    }

    // Creating the sounds leaves much garbage, which is collected while the game is still loading.
    internal static async void PrepareSounds()
    {
        await SoundBook.Library.Prepare(SoundBook.ShortNames);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }

    void Loop(SdlSoundDevice device)
    {
        while (!world.HasQuit)
        {
            PassEvents(IsIdle ? 0.5 : next - watch.Elapsed.TotalSeconds);
            if (isAskedToEnd) world.Quit();
            if (world.HasQuit) break;
            if (folder.Bell.Answer()) world.Screen.BringToFront();
            device.Update(window!.IsAway);
            Advance();
        }
    }

    bool IsIdle => window!.IsAway || !world.RunsInBackground && !world.Notices.HasFocus;

    /// <summary>Runs the next step and shows its frame, if they are due.</summary>
    void Advance()
    {
        window!.Update();
        driver?.Update();
        if (clock.Milliseconds - lastPass.Milliseconds > LongestGap && !window.IsAway) ReportSleep();
        lastPass = (clock.Utc, clock.Milliseconds);
        var now = watch.Elapsed.TotalSeconds;
        var frame = 1.0 / world.NeededFrameRate;
        // The frame rate rises when a touch ends a quiet time. The next frame is due earlier then.
        next = Math.Min(next, last + frame);
        if (IsIdle)
        {
            // The first frame after the rest must not last longer than any other.
            (last, next) = (now - frame, now);
            return;
        }
        if (now < next) return;
        next = Math.Max(next + frame, now);
        world.Step(steps.Next(now - last, frame));
        last = now;
        Show();
    }

    void Show()
    {
        window!.Show();
        if (options.Shot == null && !options.ShowsAll || !IsShownLongEnough) return;
        if (options.Shot != null) window.SaveScreenshot(options.Shot);
        world.Quit();
    }

    bool IsShownLongEnough => world.Time >= options.After;

    // The pause gets the time at which the machine fell asleep, so that the game knows how long it was away.
    void ReportSleep()
    {
        clock.At(lastPass.Utc, lastPass.Milliseconds, () => world.Notices.SendPause(true));
        world.Notices.SendPause(false);
    }

    unsafe void PassEvents(double seconds)
    {
        SDL_Event e;
        // Rounded up: otherwise the loop would spin for the rest of the millisecond.
        var wait = (int)Math.Ceiling(seconds * 1000);
        if (wait > 0 && SDL_WaitEventTimeout(&e, wait)) window!.Handle(e);
        while (SDL_PollEvent(&e)) window!.Handle(e);
    }

    PosixSignalRegistration EndOn(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        isAskedToEnd = true;
    });
}
