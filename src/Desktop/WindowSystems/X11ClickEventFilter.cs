using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// X11 reports each click twice: immediately for the device (a mouse or touchpad), and for the pointer once the window manager has
/// released its grab. SDL listens to both. This filter hides the second report if SDL has already received the whole click, which would
/// count twice otherwise. It also ends clicks whose release SDL has missed.
/// </summary>
static unsafe class X11ClickEventFilter
{
    const int GenericEvent = 35, Press = 4, Release = 5, MainButton = 1;

    /// <summary>Milliseconds. No window manager holds back a click for longer.</summary>
    const uint MaxClickDelay = 60_000;

    static int extensionNumber, pointerDeviceId;

    /// <summary>
    /// Times of two presses of a device's main button: the last one, and the last one whose whole click SDL has received. In the X server's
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
        // SDL has missed the last release, which was outside the window, so this press is turned into that release. SDL still gets the
        // press itself when the pointer reports it.
        e->DeviceEvent->EventType = e->EventType = Release;
        (e->DeviceEvent->Device, e->DeviceEvent->Button) = (pointerDeviceId, MainButton);
    }

    /// <summary>Converts a device's physical button to the logical one, since a left-handed player may have swapped them.</summary>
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
