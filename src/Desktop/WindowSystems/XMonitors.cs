using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// A monitor may be off for a moment when its resolution changes. SDL then drops it, even if a window fills it, and crashes after
/// several such changes. So while a window fills the screen, SDL isn't told that a monitor is off. It is still told which ones are on;
/// otherwise the window would return in its old size.
/// </summary>
static unsafe class XMonitors
{
    /// <summary>Offset from the first event of the RANDR extension.</summary>
    const int OutputChange = 1;

    static int change;

    /// <summary>True if SDL must not get the event.</summary>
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
