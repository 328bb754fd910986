using System.Runtime.InteropServices;
using System.Text;

namespace Coralby.Engine;

/// <summary>
/// Reads and writes files as they are on players' machines: locked by another program
/// for a moment, marked read-only, or on a disk that is full or was just removed.
/// </summary>
static class FileSystem
{
    /// <summary>Maximum number of attempts, with 50 ms in between.</summary>
    public const int MaxTries = 20;

    public static string Read(string path, int tries = MaxTries)
    {
        var text = "";
        // This also skips a pipe, which has no length either: reading it might wait for ever.
        if (GetLength(path) > 0) Retry(() => text = File.ReadAllText(path), tries);
        return text;
    }

    /// <summary>Writes a text. Returns when it has reached the disk.</summary>
    public static void Write(string path, string text) => Retry(() =>
    {
        using var file = new FileStream(path, FileMode.Create);
        file.Write(Encoding.UTF8.GetBytes(text));
        Flush(file);
    });

    /// <summary>Returns the length of a file, or that of its target if it is a link.</summary>
    public static long GetLength(string path) => ((FileInfo?)File.ResolveLinkTarget(path, returnFinalTarget: true) ?? new(path)).Length;

    /// <summary>Returns when a file was last written, or the default value if its disk is being removed.</summary>
    public static DateTime GetWriteTime(string path)
    {
        try { return File.GetLastWriteTimeUtc(path); }
        catch (Exception error) when (IsAccessError(error)) { return default; }
    }

    /// <summary>
    /// Whether an error means that a file can't be opened. The file needn't be damaged:
    /// it may belong to another user or be in use, or too many files are open.
    /// </summary>
    public static bool IsAccessError(Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>Runs an action, and retries it while another program locks the file. A virus scanner or a backup may do so for a moment.</summary>
    public static void Retry(Action action, int tries = MaxTries)
    {
        const int Pause = 50;
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                action();
                return;
            }
            catch (Exception error) when (attempt < tries && IsLockError(error)) { Thread.Sleep(Pause); }
        }
    }

    // Windows has several errors for a locked file, depending on what the other program allows.
    static bool IsLockError(Exception error)
    {
        if (!OperatingSystem.IsWindows()) return error is IOException { HResult: 11 or 35 };
        if (error is FileNotFoundException or DirectoryNotFoundException) return false;
        return error is IOException or UnauthorizedAccessException;
    }

    /// <summary>
    /// Removes the read-only attribute, which files from a backup may have. Only Windows needs this: elsewhere, a read-only file can be replaced.
    /// </summary>
    public static void MakeWritable(params ReadOnlySpan<string> paths)
    {
        foreach (var path in paths)
            if (new FileInfo(path) is { Exists: true, IsReadOnly: true } file) file.IsReadOnly = false;
    }

    static void Flush(FileStream file)
    {
        const int BadDisk = 5, FullDisk = 28, FullShare = 122;
        if (OperatingSystem.IsLinux())
        {
            file.Flush();
            // This call may be the only one that reports a failed write, and it does so only once. The runtime's own method would ignore the error.
            if (FSync(file.SafeFileHandle) == 0) return;
            if (Marshal.GetLastPInvokeError() is BadDisk or FullDisk or FullShare) throw new IOException(Marshal.GetLastPInvokeErrorMessage());
        }
        file.Flush(flushToDisk: true);
    }

    [DllImport("libc", EntryPoint = "fsync", SetLastError = true)]
    static extern int FSync(SafeHandle file);

    public static void TryDelete(string path)
    {
        try { File.Delete(path); }
        catch (Exception error) when (IsAccessError(error)) { }
    }
}
