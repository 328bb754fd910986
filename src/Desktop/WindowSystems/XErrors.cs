using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Under X11 any error would end the program on the spot.</summary>
static unsafe class XErrors
{
    static Action<string>? warn;
    static Action? last;

    /// <summary>
    /// A graphics driver that fails leaves the drawing to software. When the whole display goes, as at the player's logout,
    /// the program goes with it, but may do one last thing.
    /// </summary>
    /// <param name="warn">Hears of each error. It comes in the middle of a call to the display and must not make another one.</param>
    public static void Catch(Action<string> warn, Action last)
    {
        if (SDL_GetCurrentVideoDriver() != "x11") return;
        XErrors.warn = warn;
        XErrors.last = last;
        SetErrorHandler(&Forgive);
        SetEndHandler(&End);
    }

    [DllImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    static extern nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [DllImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    static extern nint SetEndHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Forgive(nint display, nint error)
    {
        // The codes stand behind four fields of a pointer's size.
        var codes = (byte*)error + 4 * sizeof(nint);
        warn?.Invoke($"X11 answers request {codes[1]}.{codes[2]} with error {codes[0]}");
        return 0;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int End(nint display)
    {
        last?.Invoke();
        return 0;
    }
}
