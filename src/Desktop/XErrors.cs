using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Under X11 any error would end the program on the spot.</summary>
static unsafe class XErrors
{
    static Action? last;

    /// <summary>
    /// A graphics driver that fails leaves the drawing to software. When the whole display goes, as at the player's logout,
    /// the program goes with it, but may do one last thing.
    /// </summary>
    public static void Catch(Action last)
    {
        if (SDL_GetCurrentVideoDriver() != "x11") return;
        XErrors.last = last;
        SetErrorHandler(&Forgive);
        SetEndHandler(&End);
    }

    [DllImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    static extern nint SetErrorHandler(delegate* unmanaged[Cdecl]<nint, nint, int> handler);

    [DllImport("libX11.so.6", EntryPoint = "XSetIOErrorHandler")]
    static extern nint SetEndHandler(delegate* unmanaged[Cdecl]<nint, int> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Forgive(nint display, nint error) => 0;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int End(nint display)
    {
        last?.Invoke();
        return 0;
    }
}
