using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// Works around a problem with Sway, a desktop that tiles its windows. When a window enters full screen, SDL also moves it to the corner of the
/// screen. Sway then reports the size of the window's tile, so the picture stays small, with black around it. Moving the window again corrects that.
/// </summary>
sealed unsafe class TiledWindowFullScreenFix(SDL_Window* window)
{
    /// <summary>Milliseconds that a desktop may take to fill the screen with the window.</summary>
    const ulong SizeCheckDelayMilliseconds = 300;

    ulong fullScreenStartMilliseconds;

    /// <summary>Called when the window has entered or left full screen.</summary>
    public void HandleFullScreenChange(bool isFull) => fullScreenStartMilliseconds = isFull ? SDL_GetTicks() : 0;

    /// <summary>Moves the window once more if it fills only a part of the screen.</summary>
    public void Update()
    {
        if (fullScreenStartMilliseconds == 0 || SDL_GetTicks() - fullScreenStartMilliseconds <= SizeCheckDelayMilliseconds) return;
        fullScreenStartMilliseconds = 0;
        int width, height;
        SDL_Rect screen;
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0 || !SDL_GetWindowSize(window, &width, &height) || !SDL_GetDisplayBounds(SDL_GetDisplayForWindow(window), &screen)) return;
        if (width >= screen.w && height >= screen.h) return;
        _ = Move(display, (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0), screen.x, screen.y);
    }

    [DllImport("libX11.so.6", EntryPoint = "XMoveWindow")]
    static extern int Move(nint display, nint window, int x, int y);
}
