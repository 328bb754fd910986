using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Catches X11 errors. Otherwise any of them ends the program immediately.</summary>
static unsafe class X11ErrorHandler
{
    static Action<string>? warn;
    static Action? onDisplayLost;

    /// <summary>
    /// Installs the handlers. If opening the graphics driver causes an error, the game continues with software rendering. If the whole display is
    /// gone, as after a logout, the program has to end, but <paramref name="onDisplayLost"/> is called first.
    /// </summary>
    /// <param name="warn">Called for each error, in the middle of a call to the display. It must not call the display itself.</param>
    public static void Install(Action<string> warn, Action onDisplayLost)
    {
        if (SDL_GetCurrentVideoDriver() != "x11") return;
        X11ErrorHandler.warn = warn;
        X11ErrorHandler.onDisplayLost = onDisplayLost;
        SetErrorHandler(&OnError);
        SetIOErrorHandler(&OnIOError);
    }

    [DllImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    static extern nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [DllImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    static extern nint SetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int OnError(nint display, nint error)
    {
        // In XErrorEvent the codes come after four fields the size of a pointer.
        var codes = (byte*)error + 4 * sizeof(nint);
        warn?.Invoke($"X11 answers request {codes[1]}.{codes[2]} with error {codes[0]}");
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int OnIOError(nint display)
    {
        onDisplayLost?.Invoke();
        return 0;
    }
}
