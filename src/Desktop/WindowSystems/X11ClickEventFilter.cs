using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// X11 reports each click twice: immediately for the device (a mouse or touchpad), and for the pointer once the window manager has
/// released its grab. SDL listens to both. Unless one is hidden from it, a click that is over before the second report counts twice,
/// and one that ends while the pointer is grabbed never ends.
/// </summary>
static unsafe class X11ClickEventFilter
{
    const int GenericEvent = 35, Press = 4, Release = 5, MainButton = 1;

    /// <summary>Milliseconds. No window manager holds back a click for longer.</summary>
    const uint MaxClickDelay = 60_000;

    static int extensionNumber, pointerDeviceId;

    /// <summary>
    /// Time of the last press of a device, and of the press that began the last click that SDL has received completely. In the X server's
    /// milliseconds, which wrap around after 49 days.
    /// </summary>
    static uint pressedAt, clickedAt;

    /// <summary>True if SDL must not get the event, because it has already received this click. May also change an event that SDL gets.</summary>
    public static bool HidesEvent(nint xEvent)
    {
        var e = (EventCookie*)xEvent;
        if (e->Type != GenericEvent || e->EventType is not (Press or Release) || e->DeviceEvent == null) return false;
        if (extensionNumber == 0) _ = X11EventHook.Find(e->Display, "XInputExtension", out extensionNumber, out _);
        // Events of other extensions may be shorter than what is read below.
        if (e->ExtensionNumber != extensionNumber) return false;
        var deviceEvent = e->DeviceEvent;
        if (deviceEvent->Device == deviceEvent->SourceDevice)
        {
            if (ToLogicalButton(e->Display, deviceEvent->Button) == MainButton) TrackClick(e);
            return false;
        }
        if (deviceEvent->Button != MainButton) return false;
        pointerDeviceId = deviceEvent->Device;
        return e->EventType == Press && clickedAt - (uint)deviceEvent->Time <= MaxClickDelay;
    }

    static void TrackClick(EventCookie* e)
    {
        var isDown = (SDL_GetMouseState(null, null) & SDL_MouseButtonFlags.SDL_BUTTON_LMASK) != 0;
        if (e->EventType == Release)
        {
            if (isDown) clickedAt = pressedAt;
            return;
        }
        pressedAt = (uint)e->DeviceEvent->Time;
        if (!isDown || pointerDeviceId == 0) return;
        // SDL never got the last release, which was outside the window. This event becomes that release; SDL gets the
        // press when the pointer reports it.
        e->DeviceEvent->EventType = e->EventType = Release;
        (e->DeviceEvent->Device, e->DeviceEvent->Button) = (pointerDeviceId, MainButton);
    }

    /// <summary>Devices report their physical buttons, even if a left-handed player has swapped them for the pointer.</summary>
    static int ToLogicalButton(nint display, int button)
    {
        const int MaxButtons = 256;
        var buttons = stackalloc byte[MaxButtons];
        return button <= GetPointerMapping(display, buttons, MaxButtons) ? buttons[button - 1] : button;
    }

    [DllImport("libX11.so.6", EntryPoint = "XGetPointerMapping")]
    static extern int GetPointerMapping(nint display, byte* buttons, int maxCount);

    /// <summary>The beginning of XGenericEventCookie.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct EventCookie
    {
        public int Type;
        public nuint Serial;
        public int SyntheticFlag;
        public nint Display;
        public int ExtensionNumber, EventType;
        public uint Cookie;
        public DeviceEvent* DeviceEvent;
    }

    /// <summary>The beginning of XIDeviceEvent.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct DeviceEvent
    {
        public int Type;
        public nuint Serial;
        public int SyntheticFlag;
        public nint Display;
        public int ExtensionNumber, EventType;
        public nuint Time;
        public int Device, SourceDevice, Button;
    }
}
