using System.Runtime.InteropServices;

namespace Coralby.Desktop;

static class NativeMemory
{
    /// <summary>
    /// Has the pixels of pictures returned to the system as soon as they are freed. By itself Linux's usual allocator keeps
    /// hundreds of megabytes after the window was resized a few times, or after many windows were open.
    /// </summary>
    public static unsafe void GiveBackLargeBlocks()
    {
        const int MapThreshold = -3, Bytes = 96 << 10;
        if (NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "mallopt", out var set))
            ((delegate* unmanaged[Cdecl]<int, int, int>)set)(MapThreshold, Bytes);
    }
}
