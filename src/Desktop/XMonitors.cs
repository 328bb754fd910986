using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// The desktop fits a window that fills the screen when the display's size changes or a monitor comes and goes. SDL tries to do so as well, and
/// crashes when it hears of several such changes at once.
/// </summary>
static unsafe class XMonitors
{
    /// <summary>Counted from the first event of its extension.</summary>
    const int OutputChange = 1;

    static int change;

    /// <summary>Whether SDL is better not told of an event.</summary>
    public static bool Hides(nint display, int type)
    {
        if (change == 0) change = XClicks.FindExtension(display, "RANDR", out _, out var first, out _) != 0 ? first + OutputChange : -1;
        if (type != change) return false;
        using var windows = SDL_GetWindows();
        for (var i = 0; i < windows?.Count; i++)
            if ((SDL_GetWindowFlags(windows[i]) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0) return true;
        return false;
    }
}
