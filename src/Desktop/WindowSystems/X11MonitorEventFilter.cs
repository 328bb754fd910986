using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// A monitor may be off for a moment when its resolution changes. SDL then drops it, even if a window fills it, and crashes after
/// several such changes. So while a window fills the screen, SDL isn't told that a monitor is off. It is still told when one is on;
/// otherwise the window would keep its size from before the change.
/// </summary>
static unsafe class X11MonitorEventFilter
{
    /// <summary>Offset from the first event of the RANDR extension.</summary>
    const int OutputChangeEventOffset = 1;

    static int outputChangeType;

    /// <summary>True if SDL must not get the event.</summary>
    public static bool HidesEvent(nint xEvent)
    {
        var e = (OutputChangeEvent*)xEvent;
        if (outputChangeType == 0) outputChangeType = X11EventHook.Find(e->Display, "RANDR", out _, out var first) ? first + OutputChangeEventOffset
            : -1;
        if (e->Type != outputChangeType || e->IsEnabled) return false;
        using var windows = SDL_GetWindows();
        for (var i = 0; i < windows?.Count; i++)
            if ((SDL_GetWindowFlags(windows[i]) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0) return true;
        return false;
    }

    /// <summary>The beginning of XRROutputChangeNotifyEvent.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct OutputChangeEvent
    {
        public int Type;
        public nuint Serial;
        public int SyntheticFlag;
        public nint Display, Window;
        public int Subtype;
        public nint Output, DisplayController, Mode;
        public ushort Rotation, ConnectionState;

        public readonly bool IsEnabled => DisplayController != 0 && ConnectionState == 0;
    }
}
