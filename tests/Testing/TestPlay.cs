using System.Globalization;
using SkiaSharp;

namespace Coralby.Engine;

/// <summary>
/// Plays a whole run without a window: steps its time, taps and drags like a hand, closes and starts again.
/// A logged error that was not expected fails the test; so does a lock or a drag that is left at its end.
/// </summary>
public partial class TestPlay : IDisposable
{
    const int LongestLog = 20_000;

    readonly Action<World> start;
    readonly World? outer;
    readonly string folder;
    readonly bool ownsFolder;
    readonly int? seed;
    readonly DeviceSetup device;
    readonly List<LogEntry> log = [], unexpected = [];
    readonly List<string> expected = [];
    readonly int thread = Environment.CurrentManagedThreadId;

    /// <summary>What was thrown since the last frame. A test that plays on has expected it.</summary>
    Exception? lastThrown;

    /// <param name="start">Starts the game in a new world; called again by <see cref="Restart"/>.</param>
    /// <param name="at">Local time at the start.</param>
    /// <param name="zone">The player's time zone.</param>
    /// <param name="seed">Makes chance repeat itself.</param>
    /// <param name="folder">Where saved files lie; without it a new folder that goes with the play.</param>
    /// <param name="device">What the player's machine offers.</param>
    public TestPlay(Action<World> start, string at = "2026-12-24 12:00:00", string zone = "UTC", int? seed = 1, string? folder = null,
        DeviceSetup? device = null)
    {
        this.start = start;
        // Nothing in the game needs the internet.
        this.device = device ?? new() { HasNetwork = static () => false };
        this.seed = seed;
        ownsFolder = folder == null;
        this.folder = folder ?? NewFolder();
        var home = Zones.Find(zone);
        Clock = new HandClock(ToUtc(at, home)) { Zone = home };
        AppDomain.CurrentDomain.FirstChanceException += Remember;
        outer = World.Swap(null);
        try { Begin(); }
        catch
        {
            End();
            throw;
        }
    }

    public World World { get; private set; } = null!;

    /// <summary>Seconds of a frame.</summary>
    public double FrameTime { get; init; } = 1 / 60.0;

    public HandClock Clock { get; }

    public string DataFolder => folder;

    /// <summary>All that was logged, over all starts. Plays of many hours forget the oldest.</summary>
    public IReadOnlyList<LogEntry> Log => log;

    /// <summary>Names of the latest sounds of this run, the newest last.</summary>
    public IReadOnlyList<string> SoundsPlayed => World.Sounds.Played;

    /// <summary>Lets errors pass whose text has this part.</summary>
    public void Expect(string partOfError)
    {
        expected.Add(partOfError);
        unexpected.RemoveAll(entry => entry.ToString().Contains(partOfError));
    }

    /// <summary>One frame.</summary>
    public virtual void Step()
    {
        lastThrown = null;
        Clock.Advance(FrameTime);
        World.Step(FrameTime);
        CheckErrors();
    }

    /// <summary>Frames of 1/60 s for a number of seconds.</summary>
    public void Step(double seconds)
    {
        for (var frames = Math.Round(seconds / FrameTime); frames > 0; frames--) Step();
    }

    /// <summary>Steps until something is so; fails with what is on screen when it takes too long.</summary>
    public void StepUntil(Func<bool> test, double atMost = 10, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(test))] string what = "")
    {
        for (var frames = Math.Round(atMost / FrameTime); !test(); frames--)
        {
            if (frames <= 0) throw new TestFailure(string.Create(CultureInfo.InvariantCulture, $"Not within {atMost} s: {what}\n{OnScreen()}"));
            Step();
        }
    }

    /// <summary>Steps in real time until another thread has done its part. Patient: a busy machine may need seconds for it.</summary>
    public void Await(Func<bool> test, [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(test))] string what = "")
    {
        const int patience = 60_000;
        for (var end = Environment.TickCount64 + patience; !test(); Thread.Sleep(1))
        {
            if (Environment.TickCount64 > end) throw new TestFailure($"Not within a minute: {what}\n{OnScreen()}");
            Step();
        }
    }

    /// <summary>Sets the wall clock to a local time. The monotonic clock runs on.</summary>
    public void SetClock(string local) => Clock.StartAt(ToUtc(local, Clock.Zone));

    /// <summary>Minimised, hidden or asleep: no step runs until it ends.</summary>
    public void Pause(bool paused = true)
    {
        World.Notices.SendPause(paused);
        CheckErrors();
    }

    /// <summary>Takes the keyboard focus or gives it back. The game runs on.</summary>
    public void Focus(bool focused)
    {
        World.Notices.SendFocus(focused);
        CheckErrors();
    }

    /// <summary>Closes the window properly and starts again on the same saved files.</summary>
    public void Restart()
    {
        World.Quit();
        CheckErrors();
        Kill();
    }

    /// <summary>The program dies without a chance to save, and is started again.</summary>
    public void Kill()
    {
        World.Dispose();
        Begin();
    }

    /// <summary>Delays the answers of the asset catalogue by a number of frames.</summary>
    public void Delay(int frames) => World.Assets.Delay = frames;

    /// <summary>Nothing of this name can be had from the catalogue any more.</summary>
    public void Fail(string name)
    {
        World.Assets.Fail(name);
        Expect($"\"{name}\"");
    }

    /// <summary>Writes what is on screen to a PNG file. A bare name goes to the folder "pictures" beside the program.</summary>
    public string Picture(string file)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "pictures", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var bitmap = Picture();
        using var stream = File.Create(path);
        bitmap.Encode(stream, SKEncodedImageFormat.Png, 100);
        return path;
    }

    /// <summary>What is on screen, at the window's real pixels.</summary>
    public SKBitmap Picture()
    {
        var size = World.Screen.Pixels;
        var bitmap = new SKBitmap((int)size.X, (int)size.Y, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        World.Draw(canvas);
        CheckErrors();
        return bitmap;
    }

    public void AssertNoLocks()
    {
        if (World.Input.IsLocked) throw new TestFailure($"The input is locked by {Owners()}.\n{OnScreen()}");
    }

    public void Dispose()
    {
        try
        {
            // A test that is failing already has more to say than the state it leaves.
            if (lastThrown is TestFailure || lastThrown?.GetType().Namespace?.StartsWith("Xunit", StringComparison.Ordinal) == true) return;
            CheckErrors();
            AssertNoLocks();
            if (World.Input.Dragging is { } dragged) throw new TestFailure($"{dragged} is still being dragged.", lastThrown);
            World.Dispose();
            CheckErrors();
        }
        finally
        {
            End();
            GC.SuppressFinalize(this);
        }
    }

    /// <summary>In memory where the system has a folder there: each save waits for the disk, and some plays save thousands of times.</summary>
    static string NewFolder()
    {
        const string memory = "/dev/shm";
        return Directory.CreateDirectory(Path.Combine(Directory.Exists(memory) ? memory : Path.GetTempPath(), $"coralby-play-{Guid.NewGuid():n}")).FullName;
    }

    void Begin()
    {
        World = new(new() { DataFolder = folder, Clock = Clock, Seed = seed, Log = Hear, Device = device });
        World.Swap(World);
        start(World);
        CheckErrors();
    }

    void End()
    {
        AppDomain.CurrentDomain.FirstChanceException -= Remember;
        World.Dispose();
        World.Swap(outer);
        if (ownsFolder) Directory.Delete(folder, recursive: true);
    }

    void Hear(LogEntry entry)
    {
        lock (log)
        {
            if (log.Count == LongestLog) log.RemoveRange(0, LongestLog / 2);
            log.Add(entry);
            if (entry.Level == LogLevel.Error && !expected.Exists(entry.ToString().Contains)) unexpected.Add(entry);
        }
    }

    void Remember(object? sender, System.Runtime.ExceptionServices.FirstChanceExceptionEventArgs thrown)
    {
        if (Environment.CurrentManagedThreadId == thread) lastThrown = thrown.Exception;
    }

    void CheckErrors()
    {
        if (unexpected.Count == 0) return;
        var text = string.Join('\n', unexpected);
        unexpected.Clear();
        throw new TestFailure(text);
    }

    static DateTime ToUtc(string local, TimeZoneInfo zone) =>
        TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse(local, CultureInfo.InvariantCulture), zone);
}
