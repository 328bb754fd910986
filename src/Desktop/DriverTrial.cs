namespace Coralby.Desktop;

/// <summary>
/// A graphics driver that crashes as it opens would do so at every start. So there is a file in the folder until the driver has shown that it works.
/// A start that finds it lets the processor draw.
/// </summary>
sealed class DriverTrial : IDisposable
{
    /// <summary>Milliseconds after which a driver has shown that it works.</summary>
    const long Length = 10_000;

    /// <summary>How long a driver that has failed is left alone. After that there may be a new one.</summary>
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
