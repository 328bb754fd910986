using System.Runtime.InteropServices;
using System.Text;

namespace Coralby.Engine;

/// <summary>Files as players have them: held by another program for a moment, marked read-only, on a disk that is full or has just gone.</summary>
static class Disk
{
    /// <summary>With a twentieth of a second between them.</summary>
    public const int MostTries = 20;

    public static string Read(string path, int tries = MostTries)
    {
        var text = "";
        // A pipe has no length either, and would be waited for.
        if (LengthOf(path) > 0) Patiently(() => text = File.ReadAllText(path), tries);
        return text;
    }

    /// <summary>Comes back when the text has reached the disk.</summary>
    public static void Write(string path, string text) => Patiently(() =>
    {
        using var file = new FileStream(path, FileMode.Create);
        file.Write(Encoding.UTF8.GetBytes(text));
        Flush(file);
    });

    /// <summary>Of the file behind a link: the link's own length says nothing.</summary>
    public static long LengthOf(string path) => ((FileInfo?)File.ResolveLinkTarget(path, returnFinalTarget: true) ?? new(path)).Length;

    /// <summary>Of a disk that is just going nobody knows.</summary>
    public static DateTime WrittenAt(string path)
    {
        try { return File.GetLastWriteTimeUtc(path); }
        catch (Exception error) when (IsShut(error)) { return default; }
    }

    /// <summary>The file may be as good as ever: it belongs to somebody else, is in use, or too many others are open.</summary>
    public static bool IsShut(Exception error) => error is IOException or UnauthorizedAccessException;

    /// <summary>A virus scanner or a backup may hold a file for a moment.</summary>
    public static void Patiently(Action action, int tries = MostTries)
    {
        const int Pause = 50;
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                action();
                return;
            }
            catch (Exception error) when (attempt < tries && IsHeld(error)) { Thread.Sleep(Pause); }
        }
    }

    // Windows has several answers, depending on what the other program allows.
    static bool IsHeld(Exception error) => OperatingSystem.IsWindows()
        ? error is IOException and not (FileNotFoundException or DirectoryNotFoundException) or UnauthorizedAccessException
        : error is IOException { HResult: 11 or 35 };

    /// <summary>Copies from a backup may be marked read-only. Elsewhere such a mark keeps nobody from putting a new file in the place of an old one.</summary>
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
            // The runtime would keep it to itself when the disk refuses only now, and the disk tells it only once.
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
        catch (Exception error) when (IsShut(error)) { }
    }
}
