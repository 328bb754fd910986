namespace Coralby.Desktop;

/// <summary>
/// A graphics driver that ends the program as it opens would do so at each start. So a file lies in the folder meanwhile. A start that finds
/// it there leaves the drawing to the processor.
/// </summary>
sealed class DriverTrial : IDisposable
{
    /// <summary>Milliseconds after which a driver has shown that it works.</summary>
    const long Length = 10_000;

    /// <summary>Then there may be a new driver.</summary>
    static readonly TimeSpan Rest = TimeSpan.FromDays(7);

    readonly string file;
    readonly long begunAt = Environment.TickCount64;
    bool isOver;

    public DriverTrial(string folder)
    {
        file = Path.Combine(folder, "driver-opens");
        isOver = HasFailed = File.Exists(file) && DateTime.UtcNow - File.GetLastWriteTimeUtc(file) < Rest;
        if (HasFailed) return;
        try { File.WriteAllText(file, "The graphics driver is being opened."); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }

    public bool HasFailed { get; }

    /// <summary>Once in each round of the program: ends the trial when it is time.</summary>
    public void Follow()
    {
        if (Environment.TickCount64 - begunAt > Length) Dispose();
    }

    /// <summary>The driver works, or something else has ended the start.</summary>
    public void Dispose()
    {
        if (isOver) return;
        isOver = true;
        try { File.Delete(file); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
    }
}
