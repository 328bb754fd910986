using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// X11 tells of each click twice: at once for the mouse or touchpad, and for the pointer as soon as the desktop has looked at it. SDL hears both.
/// A click that is over before the desktop has looked would count twice, and one that ends while the desktop holds the pointer would never end.
/// </summary>
static unsafe class XClicks
{
    const int Generic = 35, Press = 4, Release = 5;

    /// <summary>Milliseconds. No desktop takes longer to look at a click.</summary>
    const uint Late = 60_000;

    static int extension, pointer;

    /// <summary>
    /// When a device's last press began, and the last one that SDL has heard to its end. In the display's milliseconds, which begin anew after 49 days.
    /// </summary>
    static uint pressed, counted;

    public static void Listen()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetX11EventHook(&Hear, 0);
    }

    /// <summary>True if SDL is to hear of it, too.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Hear(nint self, nint notice)
    {
        var e = (Notice*)notice;
        if (XMonitors.Hides(notice)) return false;
        if (e->Type != Generic || e->Kind is not (Press or Release) || e->Touch == null) return true;
        if (extension == 0) _ = FindExtension(e->Display, "XInputExtension", out extension, out _, out _);
        // Those of other extensions may be shorter than what is read below.
        if (e->Extension != extension) return true;
        var touch = e->Touch;
        var isDevice = touch->Device == touch->Source;
        if ((isDevice ? Meaning(e->Display, touch->Button) : touch->Button) != 1) return true;
        var (time, isDown) = ((uint)touch->Time, (SDL_GetMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0);
        if (!isDevice)
        {
            pointer = touch->Device;
            return e->Kind == Release || counted - time > Late;
        }
        if (e->Kind == Release)
        {
            if (isDown) counted = pressed;
            return true;
        }
        pressed = time;
        if (isDown && pointer != 0)
        {
            // The last press ended unheard, outside the window. SDL hears of that now, and of this press when the pointer tells it.
            touch->Kind = e->Kind = Release;
            (touch->Device, touch->Button) = (pointer, 1);
        }
        return true;
    }

    /// <summary>Devices tell of their own buttons, also where a left-handed player has swapped them for the pointer.</summary>
    static int Meaning(nint display, int button)
    {
        const int Most = 256;
        var buttons = stackalloc byte[Most];
        return button <= FindButtons(display, buttons, Most) ? buttons[button - 1] : button;
    }

    [DllImport("libX11.so.6", EntryPoint = "XQueryExtension")]
    internal static extern int FindExtension(nint display, [MarshalAs(UnmanagedType.LPStr)] string name, out int number, out int firstEvent, out int firstError);

    [DllImport("libX11.so.6", EntryPoint = "XGetPointerMapping")]
    static extern int FindButtons(nint display, byte* buttons, int most);

    /// <summary>The beginning of XGenericEventCookie.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Notice
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public uint Cookie;
        public Touch* Touch;
    }

    /// <summary>The beginning of XIDeviceEvent.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Touch
    {
        public int Type;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public int Extension, Kind;
        public nuint Time;
        public int Device, Source, Button;
    }
}
