using System.Globalization;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Runs the game without a window: advances its time, taps and drags like a player, closes the game and starts it again. Unexpected
/// errors in the log fail the test, and so does locked input or an unfinished drag at the end.
/// </summary>
public partial class TestPlay : IDisposable
{
    const int MaxLogEntries = 20_000;

    readonly Action<World> start;
    readonly World? previousWorld;
    readonly string dataFolder;
    readonly bool ownsFolder;
    readonly int? seed;
    readonly DeviceSetup device;
    readonly List<LogEntry> log = [], unexpectedErrors = [];
    readonly List<string> expectedErrors = [];
    readonly int threadId = Environment.CurrentManagedThreadId;

    /// <summary>The latest exception since the last frame. Cleared each frame: if the test continues, it has expected the exception.</summary>
    Exception? lastException;

    // Tests run in parallel. While one of them draws its world, pictures that another one waits for would count as no longer visible.
    static TestPlay() => PicturePainter.VisibilityTimeoutMilliseconds = int.MaxValue;

    /// <param name="start">Starts the game in a new world; called again by <see cref="Restart"/>.</param>
    /// <param name="startTime">Local time at the start.</param>
    /// <param name="timeZone">The player's time zone.</param>
    /// <param name="seed">Makes the random numbers the same in every run.</param>
    /// <param name="dataFolder">Where the saved files are. By default, a new folder that is deleted at the end.</param>
    /// <param name="device">What the player's machine offers.</param>
    public TestPlay(Action<World> start, string startTime = "2026-12-24 12:00:00", string timeZone = "UTC", int? seed = 1, string? dataFolder = null,
        DeviceSetup? device = null)
    {
        this.start = start;
        // Nothing in the game needs the internet.
        this.device = device ?? new() { HasNetwork = static () => false };
        this.seed = seed;
        ownsFolder = dataFolder == null;
        this.dataFolder = dataFolder ?? CreateSaveFolder();
        var home = TimeZones.Find(timeZone);
        Clock = new ManualClock(ToUtc(startTime, home)) { TimeZone = home };
        AppDomain.CurrentDomain.FirstChanceException += RememberException;
        previousWorld = World.SwapCurrent(null);
        try { Begin(); }
        catch
        {
            End();
            throw;
        }
    }

    public World World { get; private set; } = null!;

    /// <summary>Seconds per frame.</summary>
    public double FrameTime { get; init; } = 1 / 60.0;

    public ManualClock Clock { get; }

    public string DataFolder => dataFolder;

    /// <summary>Log entries since the play began, including those from before a restart. In very long plays, the oldest are dropped.</summary>
    public IReadOnlyList<LogEntry> Log => log;

    /// <summary>Names of the latest sounds of this run, the newest last.</summary>
    public IReadOnlyList<string> PlayedSounds => World.Sounds.PlayedSoundNames;

    /// <summary>Accepts errors whose text contains this part.</summary>
    public void ExpectError(string expectedText)
    {
        expectedErrors.Add(expectedText);
        unexpectedErrors.RemoveAll(entry => entry.ToString().Contains(expectedText));
    }

    /// <summary>Advances by one frame.</summary>
    public virtual void Step()
    {
        lastException = null;
        Clock.Advance(FrameTime);
        World.Step(FrameTime);
        CheckErrors();
    }

    /// <summary>Advances frame by frame for this many seconds.</summary>
    public void Step(double seconds)
    {
        for (var frames = Math.Round(seconds / FrameTime); frames > 0; frames--) Step();
    }

    /// <summary>Steps until a condition is true. If that takes too long, fails and lists what is on screen.</summary>
    public void StepUntil(Func<bool> condition, double timeout = 10,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string conditionText = "")
    {
        for (var frames = Math.Round(timeout / FrameTime); !condition(); frames--)
        {
            if (frames <= 0) throw new TestFailure(string.Create(CultureInfo.InvariantCulture,
                $"Not within {timeout} s: {conditionText}\n{DescribeScreen()}"));
            Step();
        }
    }

    /// <summary>
    /// Steps in real time until another thread has done its part. Waits up to a minute, since a busy machine may need seconds for it.
    /// </summary>
    public void WaitUntil(Func<bool> condition,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(condition))] string conditionText = "")
    {
        const int patience = 60_000;
        for (var end = Environment.TickCount64 + patience; !condition(); Thread.Sleep(1))
        {
            if (Environment.TickCount64 > end) throw new TestFailure($"Not within a minute: {conditionText}\n{DescribeScreen()}");
            Step();
        }
    }

    /// <summary>Sets the wall clock to a local time. The monotonic clock runs on.</summary>
    public void SetClock(string localTime) => Clock.StartAt(ToUtc(localTime, Clock.TimeZone));

    /// <summary>Pauses or resumes the game, as if the program window were minimised or restored.</summary>
    public void Pause(bool paused = true)
    {
        World.Lifecycle.SendPauseState(paused);
        CheckErrors();
    }

    /// <summary>Takes the keyboard focus from the game or gives it back. The game keeps running.</summary>
    public void SetFocus(bool focused)
    {
        World.Lifecycle.SendFocusState(focused);
        CheckErrors();
    }

    /// <summary>Quits the game properly and starts it again with the same saved files.</summary>
    public void Restart()
    {
        World.Quit();
        CheckErrors();
        Kill();
    }

    /// <summary>Ends the game without a chance to save, and starts it again.</summary>
    public void Kill()
    {
        World.Dispose();
        Begin();
    }

    /// <summary>From now on, requested assets arrive this many frames later.</summary>
    public void DelayLoading(int frames) => World.Assets.CallbackDelayFrames = frames;

    /// <summary>From now on, loading the asset with this name fails. The logged error is expected.</summary>
    public void MakeLoadingFail(string name)
    {
        World.Assets.MakeLoadingFail(name);
        ExpectError($"\"{name}\"");
    }

    /// <summary>Writes what is on screen to a PNG file. Relative paths are resolved from the folder "pictures" beside the program.</summary>
    public string TakeScreenshot(string filePath)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "pictures", filePath);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var bitmap = TakeScreenshot();
        using var stream = File.Create(path);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
        return path;
    }

    /// <summary>Returns what is on screen, in the window's real resolution.</summary>
    public SKBitmap TakeScreenshot()
    {
        var size = World.Screen.SizeInPixels;
        var bitmap = new SKBitmap((int)size.X, (int)size.Y, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        World.Draw(canvas);
        CheckErrors();
        return bitmap;
    }

    public void AssertInputUnlocked()
    {
        if (World.Input.IsLocked) throw new TestFailure($"The input is locked by {ListLockOwners()}.\n{DescribeScreen()}");
    }

    public void Dispose()
    {
        try
        {
            // If the test is already failing, its own message is more useful than the state that it leaves behind.
            if (lastException is TestFailure || lastException?.GetType().Namespace?.StartsWith("Xunit", StringComparison.Ordinal) == true) return;
            CheckErrors();
            AssertInputUnlocked();
            if (World.Input.DraggedArea is { } dragged) throw new TestFailure($"{dragged} is still being dragged.", lastException);
            World.Dispose();
            CheckErrors();
        }
        finally
        {
            End();
            GC.SuppressFinalize(this);
        }
    }

    /// <summary>
    /// Creates a folder for saved files, in memory if the system offers that: each save waits for the disk, and some tests save thousands of times.
    /// </summary>
    static string CreateSaveFolder()
    {
        const string memory = "/dev/shm";
        return Directory.CreateDirectory(Path.Combine(Directory.Exists(memory) ? memory : Path.GetTempPath(), $"coralby-play-{Guid.NewGuid():n}")).FullName;
    }

    void Begin()
    {
        World = new(new() { DataFolder = dataFolder, Clock = Clock, Seed = seed, Log = AddToLog, Device = device });
        World.SwapCurrent(World);
        start(World);
        CheckErrors();
    }

    void End()
    {
        AppDomain.CurrentDomain.FirstChanceException -= RememberException;
        World.Dispose();
        World.SwapCurrent(previousWorld);
        if (ownsFolder) Directory.Delete(dataFolder, recursive: true);
    }

    void AddToLog(LogEntry entry)
    {
        lock (log)
        {
            if (log.Count == MaxLogEntries) log.RemoveRange(0, MaxLogEntries / 2);
            log.Add(entry);
            if (entry.Level == LogLevel.Error && !expectedErrors.Exists(entry.ToString().Contains)) unexpectedErrors.Add(entry);
        }
    }

    void RememberException(object? sender, System.Runtime.ExceptionServices.FirstChanceExceptionEventArgs eventArgs)
    {
        if (Environment.CurrentManagedThreadId == threadId) lastException = eventArgs.Exception;
    }

    void CheckErrors()
    {
        if (unexpectedErrors.Count == 0) return;
        var text = string.Join('\n', unexpectedErrors);
        unexpectedErrors.Clear();
        throw new TestFailure(text);
    }

    static DateTime ToUtc(string localTime, TimeZoneInfo timeZone) =>
        TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse(localTime, CultureInfo.InvariantCulture), timeZone);
}
