using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>All events of X11 pass through here before SDL gets them.</summary>
static unsafe class X11EventHook
{
    public static void Install()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetX11EventHook(&ShouldPassToSdl, 0);
    }

    /// <summary>Finds the numbers of an extension and of its first event on this display. Returns false if the display doesn't have it.</summary>
    public static bool Find(nint display, string extension, out int number, out int firstEvent) =>
        QueryExtension(display, extension, out number, out firstEvent, out _) != 0;

    /// <summary>True if SDL is to get the event.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool ShouldPassToSdl(nint self, nint xEvent) => !X11MonitorEventFilter.HidesEvent(xEvent) && !X11ClickEventFilter.HidesEvent(xEvent);

    [DllImport("libX11.so.6", EntryPoint = "XQueryExtension")]
    static extern int QueryExtension(nint display, [MarshalAs(UnmanagedType.LPStr)] string name, out int number, out int firstEvent, out int firstError);
}
