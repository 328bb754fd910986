using System.Diagnostics;
using System.Runtime.InteropServices;
using Coralby.Engine;
using Coralby.Game;
using Coralby.Game.Sounds;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Runs one world at a time in the program window.</summary>
sealed class GameRunner : IDisposable
{
    /// <summary>Milliseconds. If the main loop stood still for longer, the machine was asleep.</summary>
    const int MinMachineSleepMilliseconds = 10_000;

    readonly CommandLineOptions options;
    readonly DataFolder folder;
    readonly Clock clock = new();
    readonly PosixSignalRegistration[] signals;
    readonly Stopwatch stopwatch = Stopwatch.StartNew();
    readonly FrameTimeSmoother frameTimeSmoother = new();
    World world = null!;
    GameWindow? window;
    DriverCrashDetector? crashDetector;
    /// <summary>When the last step ran, and when the next one is due. In seconds of <see cref="stopwatch"/>.</summary>
    double lastStepTime, next;
    /// <summary>Time of the last pass of the main loop, by the wall clock and the monotonic clock.</summary>
    (DateTime Utc, long Milliseconds) lastLoopTime;
    volatile bool isQuitRequested;
    /// <summary>The previews that are still to be shown after the current one.</summary>
    readonly Queue<string> nextPreviewNames;
    string? previewName;

    public GameRunner(CommandLineOptions options, DataFolder folder)
    {
        this.options = options;
        this.folder = folder;
        if (options.Time is { } time) clock.StartAt(TimeZoneInfo.ConvertTimeToUtc(time, clock.TimeZone));
        nextPreviewNames = new(options.ShowsAllWindows ? PreviewCatalogue.WindowNames : []);
        previewName = options.PreviewName;
        X11ErrorHandler.Install(text => world?.Log.WarnOnce(text), () => world?.Quit());
        X11EventHook.Install();
        signals = [RegisterQuitSignal(PosixSignal.SIGINT), RegisterQuitSignal(PosixSignal.SIGTERM), RegisterQuitSignal(PosixSignal.SIGHUP)];
    }

    /// <summary>Runs one world from its start to its end. Returns whether another one follows in the same window.</summary>
    public bool Run()
    {
        if (nextPreviewNames.Count > 0) previewName = nextPreviewNames.Dequeue();
        using var device = new SdlSoundDevice();
        if (!device.IsOpen) Terminal.Write(new LogEntry(LogLevel.Warn,
            $"There is no sound device yet, so the game runs without sound: {device.OpeningError}"));
        using var reminders = SessionBusReminders.Find(clock);
        using (world = new(new()
        {
            // Each preview has a folder of its own, so that it doesn't find what another one has saved.
            DataFolder = options.ShowsAllWindows ? Path.Combine(folder.Path, previewName!) : folder.Path,
            Clock = clock,
            Seed = options.Seed,
            Log = Terminal.Write,
            Mixer = new(device),
            Device = DeviceSetupFactory.Find(reminders),
        }))
        {
            // Without the folder, the world has found no saved game and would begin a new one.
            if (!folder.StillExists) throw new IOException($"The folder {folder.Path} for saved games is gone. Start again when its disk is back.");
            Open();
            // Only now, so that it doesn't delay the first frame.
            if (device.IsOpen && !world.HasQuit) PrepareSounds();
            if (previewName == null) MethodPrecompiler.Begin();
            try { RunMainLoop(device); }
            // Quit saves the game, whatever has ended the loop.
            finally
            {
                if (!world.IsRestartRequested) folder.GameInstancePipe.Dispose();
                world.Quit();
            }
            if (previewName == null && !isQuitRequested && GameLauncher.RetryFailedSaves(world) is { } problem)
            {
                MessageBox.Show(problem);
                // The player may have freed disk space while the message was shown.
                GameLauncher.RetryFailedSaves(world);
            }
            return world.IsRestartRequested || nextPreviewNames.Count > 0 && IsShownLongEnough;
        }
    }

    public void Dispose()
    {
        foreach (var signal in signals) signal.Dispose();
        window?.Dispose();
        crashDetector?.Dispose();
    }

    /// <summary>Opens the window, which takes a while, and prepares the game's first frame meanwhile.</summary>
    void Open()
    {
        var (width, height) = options.Window ?? GameWindow.GetDefaultSize();
        world.Screen.Resize(width * GameWindow.PixelDensity, height * GameWindow.PixelDensity);
        // On a thread of its own: it waits for painting tasks, which need the threads of the pool.
        var start = Task.Factory.StartNew(Start, TaskCreationOptions.LongRunning);
        try { window ??= new(width, height, options.UsesOpenGL ?? BeginDriverTrial()) { OnFrameDue = Advance }; }
        finally { start.GetAwaiter().GetResult(); }
        window.World = world;
        lastLoopTime = (clock.Utc, clock.ElapsedMilliseconds);
        lastStepTime = next = stopwatch.Elapsed.TotalSeconds;
        Show();
    }

    /// <summary>
    /// Starts a trial of the graphics driver, so that the next start knows if it crashed. Returns whether to use OpenGL: false if the driver
    /// has crashed within the last week; otherwise null, which uses it if there is a graphics card.
    /// </summary>
    bool? BeginDriverTrial()
    {
        if (!GraphicsCard.MayExist) return null;
        crashDetector = new(folder.Path);
        if (!crashDetector.HasDriverFailed) return null;
        world.Log.Warn("The graphics driver crashed the last start, so the game draws with the processor. It tries the driver again after a week, or now with --draw opengl.");
        return false;
    }

    void Start()
    {
        if (options.ShowsAllWindows) world.Log.Info($"Preview {previewName}");
        world.Renderer.PaintsOnWorkerThreads = true;
        GameLauncher.Start(world, new() { PreviewName = previewName, Language = options.Language });
        world.Step(1.0 / world.FrameRate);
        world.Renderer.PreparePictures();
    }

    // Creating the sounds leaves a lot of garbage, which is collected while the game is still loading.
    internal static async void PrepareSounds()
    {
        await SoundCatalogue.Library.Preload(SoundCatalogue.SoundEffectNames);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
    }

    void RunMainLoop(SdlSoundDevice device)
    {
        while (!world.HasQuit)
        {
            ProcessEvents(IsIdle ? 0.5 : next - stopwatch.Elapsed.TotalSeconds);
            if (isQuitRequested) world.Quit();
            if (world.HasQuit) break;
            if (folder.GameInstancePipe.TryAnswerNewInstances()) world.Screen.BringToFront();
            device.Update(window!.IsHidden);
            Advance();
        }
    }

    bool IsIdle => window!.IsHidden || !world.RunsInBackground && !world.Lifecycle.HasFocus;

    /// <summary>Runs the next step and shows its frame, if they are due.</summary>
    void Advance()
    {
        window!.Update();
        crashDetector?.Update();
        if (clock.ElapsedMilliseconds - lastLoopTime.Milliseconds > MinMachineSleepMilliseconds && !window.IsHidden) ReportMachineSleep();
        lastLoopTime = (clock.Utc, clock.ElapsedMilliseconds);
        var now = stopwatch.Elapsed.TotalSeconds;
        var frame = 1.0 / world.NeededFrameRate;
        // The frame rate rises when a touch ends a quiet time. The next frame is due earlier then.
        next = Math.Min(next, lastStepTime + frame);
        if (IsIdle)
        {
            // The first frame after an idle time must not last longer than any other.
            (lastStepTime, next) = (now - frame, now);
            return;
        }
        if (now < next) return;
        next = Math.Max(next + frame, now);
        world.Step(frameTimeSmoother.Next(now - lastStepTime, frame));
        lastStepTime = now;
        Show();
    }

    void Show()
    {
        window!.Show();
        if (options.ScreenshotFile == null && !options.ShowsAllWindows || !IsShownLongEnough) return;
        if (options.ScreenshotFile != null) window.SaveScreenshot(options.ScreenshotFile);
        world.Quit();
    }

    bool IsShownLongEnough => world.Time >= options.DisplaySeconds;

    // The pause is reported with the time at which the machine fell asleep, so that the game knows how long it was away.
    void ReportMachineSleep()
    {
        clock.RunAsIfAt(lastLoopTime.Utc, lastLoopTime.Milliseconds, () => world.Lifecycle.SendPauseState(true));
        world.Lifecycle.SendPauseState(false);
    }

    unsafe void ProcessEvents(double seconds)
    {
        SDL_Event e;
        // Rounded up: otherwise the loop would spin for the rest of the millisecond.
        var wait = (int)Math.Ceiling(seconds * 1000);
        if (wait > 0 && SDL_WaitEventTimeout(&e, wait)) window!.HandleEvent(e);
        while (SDL_PollEvent(&e)) window!.HandleEvent(e);
    }

    PosixSignalRegistration RegisterQuitSignal(PosixSignal signal) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        isQuitRequested = true;
    });
}
