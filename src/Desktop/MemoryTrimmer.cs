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

    /// <summary>Collects garbage. Called regularly, since the runtime alone would let the heap grow far beyond the memory in use.</summary>
    static void CollectGarbage()
    {
        // Only a blocking collection returns memory to the system. It delays the game by about a frame, so it only runs if there is much to return.
        var isMuchFree = GC.GetGCMemoryInfo().TotalCommittedBytes - GC.GetTotalMemory(false) > MinReclaimableBytes;
        if (isMuchFree) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive);
        else GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
    }

    /// <summary>
    /// Makes Linux's default allocator return the memory of pictures as soon as they are freed. Otherwise it keeps hundreds of megabytes after
    /// the player has resized the window a few times, or opened many pages.
    /// </summary>
    static void ConfigureAllocator()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var option)
            || !NativeLibrary.TryGetExport(library, "malloc_trim", out var trim)) return;
        var set = (delegate* unmanaged[Cdecl]<int, int, int>)option;
        set(MmapThresholdOption, 96 << 10);
        // Limits the number of heaps. By default, each painting thread has its own, which never shrinks.
        set(HeapLimitOption, 2);
        trimMemory = (delegate* unmanaged[Cdecl]<nint, int>)trim;
    }
}
