namespace Coralby.Desktop;

/// <summary>The folder of the saved files. Only one running game may use it.</summary>
sealed class DataFolder : IDisposable
{
    /// <summary>Milliseconds that a game may take to end after its window was closed.</summary>
    const int LockTimeoutMilliseconds = 2000;

    readonly FileStream lockFile;
    readonly bool isTemporary;

    DataFolder(string path, FileStream lockFile, bool isTemporary)
    {
        Path = path;
        this.lockFile = lockFile;
        GameInstancePipe = new(path);
        this.isTemporary = isTemporary;
    }

    public string Path { get; }

    public GameInstancePipe GameInstancePipe { get; }

    /// <summary>Whether the folder still exists. False once its disk is gone, even if an empty folder has taken its place.</summary>
    public bool StillExists => File.Exists(lockFile.Name);

    /// <summary>
    /// Returns the folder, or a message that says why it cannot be used. Both are null if a game is running with it and has come to the front.
    /// </summary>
    public static (DataFolder? Folder, string? Problem) Open(CommandLineOptions options)
    {
        var path = options.DataFolder ?? (options.UsesTemporaryFolder ? TemporaryPath : Default);
        try
        {
            // A second instance finds the running game by this path, so it must always be spelt the same.
            path = System.IO.Path.TrimEndingDirectorySeparator(System.IO.Path.GetFullPath(path));
            Directory.CreateDirectory(path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            return (null, $"The folder for saved games, {path}, can't be created: {error.Message} Choose another one with --data.");
        }
        for (long? end = null; ; Thread.Sleep(50))
        {
            try
            {
                // The file stays when a game ends. If it were deleted, a game that starts at that moment would lock the deleted file, and keep nobody out.
                return (new(path, OpenLockFile(System.IO.Path.Combine(path, "in-use")), options.UsesTemporaryFolder), null);
            }
            catch (IOException error) when (IsLockError(error))
            {
                // A start that only shows a preview or takes a screenshot leaves the running game alone.
                var hasCome = options is { PreviewName: null, ScreenshotFile: null } ? GameInstancePipe.BringToFront(path) : false;
                if (hasCome == true) return default;
                // The time limit begins only now: a busy game may have kept this start waiting until it was closed.
                end ??= Environment.TickCount64 + LockTimeoutMilliseconds;
                if (hasCome == null || Environment.TickCount64 > end) return (null, $"Solitaire Coralby is already running with the saved games in {path}.");
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                return (null, $"The game can't write to its folder for saved games, {path}. Choose another one with --data.");
            }
        }
    }

    static FileStream OpenLockFile(string filePath)
    {
        try { return Open(FileAccess.ReadWrite); }
        catch (UnauthorizedAccessException) when (File.Exists(filePath))
        {
            // A file copied from a backup may be marked read-only.
            if (OperatingSystem.IsWindows()) new FileInfo(filePath).IsReadOnly = false;
            // A game that ran as root has left this file, so the player may not write to it. In a folder of their own they may replace
            // it, unless a game still holds it.
            else using (Open(FileAccess.Read)) File.Delete(filePath);
            return Open(FileAccess.ReadWrite);
        }

        FileStream Open(FileAccess access) => new(filePath, FileMode.OpenOrCreate, access, FileShare.None);
    }

    // The codes of Windows, Linux and macOS for a file that another program has open.
    static bool IsLockError(IOException error) => error.HResult is unchecked((int)0x80070020) or 11 or 35;

    static string Default
    {
        get
        {
            var folder = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            if (folder.Length == 0) folder = System.IO.Path.Combine(AppContext.BaseDirectory, "data");
            return System.IO.Path.Combine(folder, "SolitaireCoralby");
        }
    }

    static string TemporaryPath => System.IO.Path.Combine(System.IO.Path.GetTempPath(), $"coralby-{Environment.ProcessId}");

    public void Dispose()
    {
        GameInstancePipe.Dispose();
        lockFile.Dispose();
        if (!isTemporary) return;
        try { Directory.Delete(Path, recursive: true); }
        catch (IOException) { }
    }
}
