using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>
/// Detects that the window is minimised or covered, which Wayland doesn't report. Wayland requests the next frame after showing one, but
/// stops these requests while the window is invisible.
/// </summary>
sealed unsafe class WaylandVisibility : IDisposable
{
    const string LibraryName = "libwayland-client.so.0";
    const uint FrameRequestOpcode = 3;

    /// <summary>Milliseconds without a request for the next frame, after which the window counts as invisible.</summary>
    const ulong CallbackTimeout = 1500;

    static readonly nint listener = MakeListener();
    static readonly nint callbackInterface = NativeLibrary.TryLoad(LibraryName, out var library)
        && NativeLibrary.TryGetExport(library, "wl_callback_interface", out var address)
        ? address : 0;

    readonly nint surface;
    GCHandle self;
    nint callback;
    ulong frameSentAt;

    WaylandVisibility(nint surface)
    {
        this.surface = surface;
        self = GCHandle.Alloc(this);
    }

    /// <summary>Whether Wayland has stopped requesting frames.</summary>
    public bool IsInvisible => callback != 0 && frameSentAt != 0 && SDL_GetTicks() - frameSentAt > CallbackTimeout;

    /// <summary>Returns null on all systems but Wayland.</summary>
    public static WaylandVisibility? TryCreate(SDL_Window* window)
    {
        var surface = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_SURFACE_POINTER, 0);
        return surface == 0 || callbackInterface == 0 ? null : new(surface);
    }

    /// <summary>Requests a callback for when the next frame has been shown.</summary>
    public void RequestFrameCallback()
    {
        if (callback != 0) return;
        frameSentAt = 0;
        nint noArguments = 0;
        callback = SendRequest(surface, FrameRequestOpcode, &noArguments, callbackInterface);
        if (callback != 0) _ = AddListener(callback, listener, GCHandle.ToIntPtr(self));
    }

    /// <summary>Called when the frame has been sent. The wait for Wayland's callback begins now.</summary>
    public void OnFrameSent()
    {
        if (frameSentAt == 0) frameSentAt = SDL_GetTicks();
    }

    public void Dispose()
    {
        if (callback != 0) Destroy(callback);
        self.Free();
    }

    static nint MakeListener()
    {
        var functions = (delegate* unmanaged[Cdecl]<nint, nint, uint, void>*)NativeMemory.Alloc((nuint)sizeof(nint));
        functions[0] = &OnFrameShown;
        return (nint)functions;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnFrameShown(nint self, nint callback, uint time)
    {
        var visibility = (WaylandVisibility)GCHandle.FromIntPtr(self).Target!;
        Destroy(callback);
        visibility.callback = 0;
        // Wakes the program's loop, which may be waiting for events.
        var news = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        if (SDL_GetTicks() - visibility.frameSentAt > CallbackTimeout) SDL_PushEvent(&news);
    }

    [DllImport(LibraryName, EntryPoint = "wl_proxy_marshal_array_constructor")]
    static extern nint SendRequest(nint proxy, uint opcode, nint* arguments, nint resultInterface);

    [DllImport(LibraryName, EntryPoint = "wl_proxy_add_listener")]
    static extern int AddListener(nint proxy, nint functions, nint data);

    [DllImport(LibraryName, EntryPoint = "wl_proxy_destroy")]
    static extern void Destroy(nint proxy);
}
