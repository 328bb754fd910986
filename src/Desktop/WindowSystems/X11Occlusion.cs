/*
 * Decides whether a window is hidden by reading the window manager's stacking list from the root
 * window and comparing rectangles. Windows above the given one are checked in turn, with their
 * bounds converted to root coordinates so that they can be compared. Whatever can't be determined
 * counts as not covered.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>With a compositor, X11 doesn't report that a window is covered. So its position is compared with those of all windows above it.</summary>
static unsafe class X11Occlusion
{
    const int Viewable = 2, MaxWindows = 1024;

    /// <summary>Whether a single other window covers this one completely.</summary>
    public static bool IsCovered(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        // Under another video driver, such as Wayland, there is no X11 display to ask.
        if (display == 0) return false;
        var own = (nint)SDL_GetNumberProperty(properties, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0);
        var root = GetRootWindow(display);
        // Zero means success, but the list is still null if the window manager doesn't set this
        // property. Xlib returns its 32-bit items as C longs, which is why they are read as nint.
        if (GetProperty(display, root, GetAtom(display, "_NET_CLIENT_LIST_STACKING", 0), 0, MaxWindows, 0, 0, out _, out _, out var count, out _, out var list) != 0
            || list == null) return false;
        // In z-order, the lowest window first.
        var stack = new ReadOnlySpan<nint>(list, (int)count);
        var isHidden = false;
        // Only windows after this one are compared: at index 2 of 5, those at 3 and 4. For the
        // topmost window the slice is empty.
        if (GetBounds(own) is { } place)
            foreach (var other in stack[(stack.IndexOf(own) + 1)..])
            {
                if (GetBounds(other) is not { } cover) continue;
                var isAsWide = cover.Left <= place.Left && cover.Right >= place.Right;
                var isAsHigh = cover.Top <= place.Top && cover.Bottom >= place.Bottom;
                // One window has to pass both tests. For a place from (100, 100) to (900, 700), a
                // cover from (0, 0) to (1920, 1080) does, but one that ends at y = 600 doesn't.
                // Equal edges count as covered.
                isHidden |= isAsWide && isAsHigh;
            }
        // The span points into this memory, so it can be freed only after the loop.
        _ = Free(list);
        return isHidden;

        (int Left, int Top, int Right, int Bottom)? GetBounds(nint window)
        {
            // Minimised windows aren't viewable, so they neither cover anything nor count as
            // covered.
            if (GetAttributes(display, window, out var found) == 0 || found.VisibilityState != Viewable) return null;
            // A window's own position is relative to its parent, often a frame of the window
            // manager. So its corner (0, 0) is translated to the root instead.
            if (TranslateCoordinates(display, window, root, 0, 0, out var x, out var y, out _) == 0) return null;
            return (x, y, x + found.Width, y + found.Height);
        }
    }

    [DllImport("libX11.so.6", EntryPoint = "XDefaultRootWindow")]
    static extern nint GetRootWindow(nint display);

    [DllImport("libX11.so.6", EntryPoint = "XInternAtom")]
    static extern nint GetAtom(nint display, [MarshalAs(UnmanagedType.LPStr)] string name, int onlyIfExists);

    [DllImport("libX11.so.6", EntryPoint = "XGetWindowProperty")]
    static extern int GetProperty(nint display, nint window, nint property, nint from, nint length, int delete, nint requestedType, out nint type,
        out int format, out nint count, out nint remainingByteCount, out void* value);

    [DllImport("libX11.so.6", EntryPoint = "XGetWindowAttributes")]
    static extern int GetAttributes(nint display, nint window, out WindowAttributes attributes);

    [DllImport("libX11.so.6", EntryPoint = "XTranslateCoordinates")]
    static extern int TranslateCoordinates(nint display, nint from, nint to, int x, int y, out int newX, out int newY, out nint child);

    [DllImport("libX11.so.6", EntryPoint = "XFree")]
    static extern int Free(void* data);

    /// <summary>The parts of XWindowAttributes that are read here.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 136)]
    struct WindowAttributes
    {
        /// <summary>
        /// These offsets and the size above fit the 64-bit layout. The size has to span the whole
        /// structure because Xlib fills all of it, not just the fields named here.
        /// </summary>
        [FieldOffset(8)] public int Width;
        [FieldOffset(12)] public int Height;
        [FieldOffset(92)] public int VisibilityState;
    }
}
