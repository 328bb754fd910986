using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Coralby.Engine;
using Coralby.Game.Art;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>The window: passes on what the player and the system do, and shows the world's picture.</summary>
sealed unsafe class GameWindow : IDisposable
{
    /// <summary>The desktop knows the program by them: its windows, its icon and its notes.</summary>
    public const string Title = "Solitaire Coralby", Id = "coralby.solitaire";

    /// <summary>What the graphics card has not drawn for so long, the drawing library makes anew when it needs it.</summary>
    const long UnusedMilliseconds = 500;

    /// <summary>Milliseconds between the pictures of a covered window, and between looks whether it is still covered.</summary>
    const ulong Seldom = 1000;

    /// <summary>Milliseconds after its first picture in which the window may still come to its display. Later it is the player who moves it.</summary>
    const ulong Opening = 1500;

    /// <summary>Seconds after the last touch for which the display stays awake. Players think, and leave.</summary>
    const double Thinking = 300;

    readonly SDL_Window* window;
    readonly IPresenter presenter;
    readonly Damage damage = new();
    readonly XFullScreen fullScreen;
    readonly WaylandFrames? frames;
    World world = null!;
    volatile bool isWanted;
    bool isFull;
    int shown;
    InputField? typing;
    Task<SKBitmap?>? icon;
    GCHandle self;
    ulong lastLook, openedAt;
    bool isCovered, isLost, isUnseen;

    /// <param name="usesOpenGL">Whether it draws through OpenGL; where nothing is said, it does if there is a graphics card.</param>
    public GameWindow(int width, int height, bool? usesOpenGL = null)
    {
        GlPresenter.Prepare();
        // It appears with its first picture.
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (usesOpenGL ?? GraphicsCard.MayBeThere) window = SDL_CreateWindow(Title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        presenter = (IPresenter?)(window == null ? null : GlPresenter.Create(window, needsCard: usesOpenGL == null)) ?? Software(ref window, width, height, flags);
        fullScreen = new(window);
        frames = WaylandFrames.Of(window);
        SDL_SetWindowMinimumSize(window, 225, 400);
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&Watch, GCHandle.ToIntPtr(self));
    }

    public GRContext? Gpu => presenter.Gpu;

    /// <summary>What is seen and played here.</summary>
    public World World
    {
        get => world;
        set
        {
            world = value;
            world.Device.Graphics = presenter.Graphics;
            world.Renderer.Card = presenter.Gpu;
            if (presenter.Gpu == null) world.Log.Info("There is no graphics card that can be used: the processor draws.");
            world.Screen.FrontWanted += () => isWanted = true;
            world.Screen.SizeWanted += (width, height) => SDL_SetWindowSize(window, width, height);
            world.Screen.IsFull = isFull;
            Measure();
        }
    }

    /// <summary>Minimised or hidden: nothing runs until it is seen again.</summary>
    public bool IsAway { get; private set; }

    /// <summary>
    /// Called for the next picture while the system holds the program's loop: as long as the player drags the window or its edge.
    /// </summary>
    public Action? Held { get; init; }

    /// <summary>Pixels to a unit of the window's size, where it will probably open.</summary>
    public static float Density => SDL_GetCurrentDisplayMode(SDL_GetPrimaryDisplay()) is var mode && mode != null ? mode->pixel_density : 1;

    /// <summary>A height that fits the display where the window will probably open, and the width that belongs to it.</summary>
    public static (int Width, int Height) FittingSize() => FittingSize(SDL_GetPrimaryDisplay());

    static (int Width, int Height) FittingSize(SDL_DisplayID display)
    {
        SDL_Rect usable;
        var height = SDL_GetDisplayUsableBounds(display, &usable) ? Math.Max((int)(usable.h * 0.9f), 400) : 960;
        return (height * 750 / 1334, height);
    }

    /// <summary>Does what the game wants of its window, also while nobody sees it.</summary>
    public void Follow()
    {
        if (frames != null && frames.IsUnseen != isUnseen)
        {
            isUnseen = !isUnseen;
            if (isUnseen) Leave();
            else ComeBack();
        }
        FollowTyping();
        if (icon is { IsCompleted: true })
        {
            ShowIcon(icon.Result);
            icon = Task.FromResult<SKBitmap?>(null);
        }
        if (isFull != world.Screen.IsFull) SDL_SetWindowFullscreen(window, isFull = world.Screen.IsFull);
        fullScreen.Follow();
        var isAwake = world.KeepAwake && world.Front.Untouched < Thinking && !IsAway && world.Notices.HasFocus;
        if (isAwake && SDL_ScreenSaverEnabled()) SDL_DisableScreenSaver();
        else if (!isAwake && !SDL_ScreenSaverEnabled()) SDL_EnableScreenSaver();
        if (!isWanted) return;
        isWanted = false;
        if (IsAway) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    public void Show()
    {
        if (IsAway || IsCovered()) return;
        if (presenter.Gpu is { } gpu)
        {
            if (Pictures.Upload(gpu)) world.MarkChanged();
            if (++shown % 30 == 0) gpu.PurgeUnusedResources(UnusedMilliseconds);
        }
        if (!world.PictureChanged) return;
        damage.IsKept = presenter.KeepsPicture && !isLost;
        isLost = false;
        world.Draw(Begin(), Begin, damage);
        if (icon == null)
        {
            SDL_ShowWindow(window);
            openedAt = SDL_GetTicks();
        }
        frames?.Want();
        if (presenter.Show(damage)) frames?.Sent();
        else if (!presenter.KeepsPicture) world.MarkChanged();
        // After the first picture, which nobody should wait for.
        icon ??= Task.Run(PaintIcon);
    }

    SKCanvas Begin()
    {
        var size = world.Screen.Pixels;
        return presenter.Begin((int)size.X, (int)size.Y);
    }

    /// <summary>Nobody sees the pictures then, but for one now and again: a preview of the desktop may show it.</summary>
    bool IsCovered()
    {
        if (world.Notices.HasFocus) return false;
        if (SDL_GetTicks() - lastLook < Seldom) return isCovered;
        lastLook = SDL_GetTicks();
        isCovered = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0 || XCover.Hides(window);
        return false;
    }

    public void SavePicture(string file)
    {
        // What was shown is gone from here, so it is drawn once more.
        var kind = new SKImageInfo((int)world.Screen.Pixels.X, (int)world.Screen.Pixels.Y);
        using var surface = presenter.Gpu is { } gpu ? SKSurface.Create(gpu, true, kind) : SKSurface.Create(kind);
        world.Draw(surface.Canvas);
        using var picture = surface.Snapshot();
        using var raster = picture.ToRasterImage();
        using var pixels = raster.PeekPixels();
        // Packing it well would take longer than the whole start of the game.
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 1))!;
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    public void Handle(in SDL_Event e)
    {
        var input = world.Front.Input;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
            case SDL_EventType.SDL_EVENT_TERMINATING:
                world.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                Leave();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
            case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                ComeBack();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                world.Notices.SendFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                world.Notices.SendFocus(true);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                world.Notices.SendLowMemory();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED when SDL_GetTicks() - openedAt < Opening:
                FitInto((SDL_DisplayID)e.window.data1);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                lastLook = 0;
                isLost = true;
                world.MarkChanged();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.PointerMoved(ToPixels(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.button == 1:
                input.PointerMoved(ToPixels(e.button.x, e.button.y));
                input.PointerDown();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.button == 1:
                input.PointerMoved(ToPixels(e.button.x, e.button.y));
                input.PointerUp();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Wheel(e.wheel.x, e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when (e.key.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_GUI)) != 0:
                // They are the desktop's, all but the one that inserts.
                if (e.key.key == SDL_Keycode.SDLK_V && (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) == 0) input.TextTyped(SDL_GetClipboardText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_F11:
                if (!e.key.repeat) world.Screen.IsFull = !isFull;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                world.Screen.IsFull = isFull = e.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                fullScreen.Changed(isFull);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                input.KeyDown(ToKey(e.key.key), e.key.repeat);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.KeyUp(ToKey(e.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.TextTyped(e.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                // Behind the letter that is still changing, which is marked.
                input.TextComposed(e.edit.GetText() ?? "", e.edit.start + Math.Max(e.edit.length, 0));
                break;
        }
    }

    /// <summary>The desktop may have chosen a smaller display than the one for which the window was made.</summary>
    void FitInto(SDL_DisplayID display)
    {
        int height;
        var fitting = FittingSize(display);
        if (SDL_GetWindowSize(window, null, &height) && height > fitting.Height) SDL_SetWindowSize(window, fitting.Width, fitting.Height);
    }

    void Leave()
    {
        IsAway = true;
        // The system tells of the lost focus later, or never; the game expects it first.
        world.Notices.SendFocus(false);
        world.Notices.SendPause(true);
    }

    void ComeBack()
    {
        IsAway = false;
        world.Notices.SendPause(false);
        // Where the system never told of the lost focus, it does not tell of its return either.
        if (SDL_GetKeyboardFocus() == window) world.Notices.SendFocus(true);
        world.MarkChanged();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint self, SDL_Event* e)
    {
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 == 0) return true;
        var window = (GameWindow)GCHandle.FromIntPtr(self).Target!;
        window.Measure();
        window.Held?.Invoke();
        return true;
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Watch, GCHandle.ToIntPtr(self));
        self.Free();
        frames?.Dispose();
        Pictures.ReleaseAll();
        presenter.Dispose();
        SDL_DestroyWindow(window);
    }

    static SKBitmap? PaintIcon()
    {
        const int Size = 128;
        if (ArtBook.Find("app_icon") is not { } icon) return null;
        var bitmap = new SKBitmap(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Size / icon.Width);
        icon.Paint(canvas);
        return bitmap;
    }

    void ShowIcon(SKBitmap? bitmap)
    {
        if (bitmap == null) return;
        var surface = SDL_CreateSurfaceFrom(bitmap.Width, bitmap.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
        bitmap.Dispose();
    }

    // A window made for OpenGL cannot always be drawn on in software, so it gets another one.
    static SoftwarePresenter Software(ref SDL_Window* window, int width, int height, SDL_WindowFlags flags)
    {
        if (window != null) SDL_DestroyWindow(window);
        window = SDL_CreateWindow(Title, width, height, flags);
        if (window == null) throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
        return new SoftwarePresenter(window);
    }

    // The system composes text only when asked, and shows its proposals beside the field.
    void FollowTyping()
    {
        if (typing == world.Front.Input.Field) return;
        typing = world.Front.Input.Field;
        if (typing == null)
        {
            SDL_StopTextInput(window);
            return;
        }
        var corners = typing.Node.WorldCorners();
        var density = SDL_GetWindowPixelDensity(window);
        var (from, to) = (world.Screen.ToPixels(corners[1]) / density, world.Screen.ToPixels(corners[3]) / density);
        var area = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    void Measure()
    {
        int width, height;
        isLost = true;
        if (SDL_GetWindowSizeInPixels(window, &width, &height)) world.Screen.Resize(width, height);
    }

    // Characters have the same numbers on both sides, the others do not.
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
