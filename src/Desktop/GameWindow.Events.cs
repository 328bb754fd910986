using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Coralby.Engine;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

// Handles input and system events.
unsafe partial class GameWindow
{
    public void HandleEvent(in SDL_Event e)
    {
        var input = world.FrontWorld.Input;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
            case SDL_EventType.SDL_EVENT_TERMINATING:
                world.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                PauseGame();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                ResumeGame();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                world.Lifecycle.SendFocusState(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                world.Lifecycle.SendFocusState(true);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                world.Lifecycle.SendLowMemory();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                UpdateSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                HandlePlacement((SDL_DisplayID)e.window.data1);
                break;
            // On X11, the event above may be missing.
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
                HandlePlacement(SDL_GetDisplayForWindow(window));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                occlusionCheckedAt = 0;
                isLastFrameLost = true;
                world.MarkChanged();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.MovePointer(ToPixels(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == 1:
                input.MovePointer(ToPixels(e.button.x, e.button.y));
                input.PressPointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1:
                input.MovePointer(ToPixels(e.button.x, e.button.y));
                input.ReleasePointer();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.TurnWheel(e.wheel.x, e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when (e.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_GUI)) != 0:
                // Pasting is the only key combination that the game handles. All others belong to the desktop.
                if (e.key.key == SDL_Keycode.SDLK_V && (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) == 0) input.TypeText(SDL_GetClipboardText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_F11:
                if (!e.key.repeat) world.Screen.IsFullScreen = !world.Screen.IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                world.Screen.IsFullScreen = isFull = e.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                fullScreenFix.HandleFullScreenChange(isFull);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                input.PressKey(ToKey(e.key.key), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.ReleaseKey(ToKey(e.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.TypeText(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // SDL reports the syllable that is still being composed as a selection. The caret belongs behind it.
                input.SetCompositionText(e.edit.GetText() ?? "", e.edit.start + Math.Max(e.edit.length, 0));
                break;
        }
    }

    /// <summary>Shrinks and centres the program window if the desktop has opened it on a smaller display than expected.</summary>
    void HandlePlacement(SDL_DisplayID display)
    {
        if (display == openingDisplay || SDL_GetTicks() - openedAt >= MaxWindowPlacementMilliseconds) return;
        openingDisplay = display;
        int width, height;
        SDL_Rect usable;
        if (!SDL_GetDisplayUsableBounds(display, &usable) || !SDL_GetWindowSize(window, &width, &height)) return;
        var fitting = GetDefaultSize(usable.w, usable.h);
        if (width <= usable.w && height <= fitting.Height) return;
        (width, height) = (fitting.Width, Math.Min(height, fitting.Height));
        SDL_SetWindowSize(window, width, height);
        // Otherwise, it may still lie partly on the display beside this one.
        SDL_SetWindowPosition(window, usable.x + (usable.w - width) / 2, usable.y + (usable.h - height) / 2);
    }

    void PauseGame()
    {
        IsHidden = true;
        // The system reports the lost focus later, or never; the game expects it before the pause.
        world.Lifecycle.SendFocusState(false);
        world.Lifecycle.SendPauseState(true);
    }

    void ResumeGame()
    {
        IsHidden = false;
        world.Lifecycle.SendPauseState(false);
        // A system that never reported the lost focus doesn't report its return either.
        if (SDL_GetKeyboardFocus() == window) world.Lifecycle.SendFocusState(true);
        world.MarkChanged();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool OnEvent(nint self, SDL_Event* e)
    {
        // While the system blocks the main loop, SDL reports with data1 = 1 that a frame is due.
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 == 0) return true;
        var window = (GameWindow)GCHandle.FromIntPtr(self).Target!;
        window.UpdateSize();
        window.OnFrameDue?.Invoke();
        return true;
    }

    // Characters have the same codes in SDL and in the game; other keys do not.
    static Key ToKey(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        SDL_Keycode.SDLK_INSERT => Key.Insert,
        SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => (Key)((int)Key.F1 + (int)(key - SDL_Keycode.SDLK_F1)),
        SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        _ => (int)key < 128 ? (Key)(int)key : Key.None,
    };

    Vector2 ToPixels(float x, float y) => new Vector2(x, y) * SDL_GetWindowPixelDensity(window);
}
