using System.Runtime.InteropServices;

namespace Coralby.Desktop;

/// <summary>Keeps the program small during long play: returns free memory to the system.</summary>
static unsafe class MemoryTrimmer
{
    const int MmapThresholdOption = -3, HeapLimitOption = -8;
    const long MinReclaimableBytes = 20 << 20;

    static readonly TimeSpan Interval = TimeSpan.FromSeconds(30);

    /// <summary>Returns free memory to the system. Null where its allocator needs no such call.</summary>
    static delegate* unmanaged[Cdecl]<nint, int> trimMemory;

    static Timer? timer;

    public static void Begin()
    {
        ConfigureAllocator();
        timer = new(static _ => Trim(), null, Interval, Interval);
    }

    public static void Trim()
    {
        CollectGarbage();
        if (trimMemory != null) trimMemory(0);
    }

    /// <summary>Collects garbage regularly. By itself, the runtime lets much more of it pile up than there is memory in use.</summary>
    static void CollectGarbage()
    {
        // Only a blocking collection returns memory. It holds the game up for about a frame, so it has to be worth it.
        var isMuchFree = GC.GetGCMemoryInfo().TotalCommittedBytes - GC.GetTotalMemory(false) > MinReclaimableBytes;
        if (isMuchFree) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        else GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>
    /// Has Linux's usual allocator return the pixels of pictures as soon as they are freed. By itself it keeps hundreds of megabytes after
    /// the player has resized the window a few times, or opened many pages.
    /// </summary>
    static void ConfigureAllocator()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var option)
            || !NativeLibrary.TryGetExport(library, "malloc_trim", out var trim)) return;
        var set = (delegate* unmanaged[Cdecl]<int, int, int>)option;
        set(MmapThresholdOption, 96 << 10);
        // Otherwise each painting thread has a heap of its own, which never shrinks.
        set(HeapLimitOption, 2);
        trimMemory = (delegate* unmanaged[Cdecl]<nint, int>)trim;
    }
}
