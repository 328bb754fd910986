using System.Runtime.InteropServices;

namespace Coralby.Desktop;

/// <summary>
/// By itself Linux's usual allocator keeps hundreds of megabytes after the window was resized a few times, or after many windows were open.
/// </summary>
static unsafe class NativeMemory
{
    const int MapThreshold = -3, MostHeaps = -8;

    static readonly TimeSpan Often = TimeSpan.FromSeconds(30);
    static Timer? timer;

    /// <summary>Has the pixels of pictures returned to the system as soon as they are freed, and the rest from time to time.</summary>
    public static void Save()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var option)
            || !NativeLibrary.TryGetExport(library, "malloc_trim", out var trim)) return;
        var set = (delegate* unmanaged[Cdecl]<int, int, int>)option;
        set(MapThreshold, 96 << 10);
        // Else each painting thread has a heap of its own, and keeps what it once needed.
        set(MostHeaps, 2);
        timer = new(_ => ((delegate* unmanaged[Cdecl]<nint, int>)trim)(0), null, Often, Often);
    }
}
