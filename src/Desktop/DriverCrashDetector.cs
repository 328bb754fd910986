namespace Coralby.Desktop;

/// <summary>
/// Detects a graphics driver that crashes while it is opened. A marker file exists until the driver has worked for a while. If a start
/// finds this file, the last one crashed, and the game uses software rendering.
/// </summary>
sealed class DriverCrashDetector : IDisposable
{
    /// <summary>Milliseconds after which a driver has shown that it works.</summary>
    const long DriverTrialMilliseconds = 10_000;

    /// <summary>How long a driver that has failed is avoided. After that, it may have been updated.</summary>
    static readonly TimeSpan RetryAfter = TimeSpan.FromDays(7);

    readonly string filePath;
    readonly long startedAt = Environment.TickCount64;
    bool isOver;

    public DriverCrashDetector(string dataFolder)
    {
        filePath = Path.Combine(dataFolder, "driver-opens");
        isOver = HasDriverFailed = File.Exists(filePath) && DateTime.UtcNow - File.GetLastWriteTimeUtc(filePath) < RetryAfter;
        if (HasDriverFailed) return;
        try { File.WriteAllText(filePath, "The graphics driver is being opened."); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    public bool HasDriverFailed { get; }

    /// <summary>Called in each pass of the main loop. Ends the trial once the driver has worked long enough.</summary>
    public void Update()
    {
        if (Environment.TickCount64 - startedAt > DriverTrialMilliseconds) Dispose();
    }

    /// <summary>Ends the trial: the driver works, or the game has ended without a crash.</summary>
    public void Dispose()
    {
        if (isOver) return;
        isOver = true;
        try { File.Delete(filePath); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }
}
