using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// A monitor that gets another size may be off for a moment. SDL then drops it, though a window fills it, and crashes after several such changes.
/// It does hear which monitors are on and how large they are: otherwise a window that comes back would fill the screen as it was before.
/// </summary>
static unsafe class XMonitors
{
    /// <summary>Counted from the first event of its extension.</summary>
    const int OutputChange = 1;

    static int change;

    /// <summary>Whether SDL is better not told of an event.</summary>
    public static bool Hides(nint notice)
    {
        var e = (Notice*)notice;
        if (change == 0) change = XEvents.Find(e->Display, "RANDR", out _, out var first) ? first + OutputChange : -1;
        if (e->Type != change || e->IsOn) return false;
        using var windows = SDL_GetWindows();
        for (var i = 0; i < windows?.Count; i++)
            if ((SDL_GetWindowFlags(windows[i]) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0) return true;
        return false;
    }

    /// <summary>The beginning of XRROutputChangeNotifyEvent.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Notice
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display, Window;
        public int Kind;
        public nint Output, Controller, Mode;
        public ushort Rotation, Connection;

        public readonly bool IsOn => Controller != 0 && Connection == 0;
    }
}
