using System.Runtime.InteropServices;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Table;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>The program window. Passes input and system events to the world, and shows the world's frames.</summary>
sealed unsafe partial class GameWindow : IDisposable
{
    /// <summary>The name and the id of the program. The desktop uses them to find the icon, windows and notifications that belong to the game.</summary>
    public const string Title = "Solitaire Coralby", Id = "coralby.solitaire";

    /// <summary>Milliseconds after which unused graphics resources are freed. The drawing library recreates them when needed.</summary>
    const long UnusedResourceLifetimeMilliseconds = 500;

    /// <summary>Milliseconds between the frames of a covered window, and between checks of whether it is still covered.</summary>
    const ulong CoveredFrameIntervalMilliseconds = 1000;

    /// <summary>Milliseconds after the first frame during which the desktop may still choose the display. Later moves are the player's.</summary>
    const ulong MaxWindowPlacementMilliseconds = 1500;

    /// <summary>Seconds for which the display stays awake after the last touch: the player may be thinking, but may also have left.</summary>
    const double DisplayAwakeSeconds = 300;

    readonly SDL_Window* window;
    readonly IFramePresenter presenter;
    readonly DirtyRegion dirtyRegion = new();
    readonly TiledWindowFullScreenFix fullScreenFix;
    readonly WaylandVisibility? waylandVisibility;
    World world = null!;
    volatile bool mustComeToFront;
    bool isFull;
    int shownFrameCount;
    InputField? focusedField;
    GCHandle self;

    /// <summary>The program's icon, painted in the background and not yet handed to the system.</summary>
    SKBitmap? icon;

    /// <summary>Times of the last check for windows that cover this one, and of the first frame. In SDL's ticks; 0 = not yet.</summary>
    ulong occlusionCheckedAt, openedAt;

    /// <summary>The display where the window lay before it was shown, or to which the desktop has moved it since.</summary>
    SDL_DisplayID openingDisplay;

    /// <summary>
    /// Whether another window covers this one, whether the last frame is lost and must be redrawn, and whether Wayland requests no more frames.
    /// </summary>
    bool isCovered, isLastFrameLost, isInvisible;

    /// <param name="usesOpenGL">Whether to draw through OpenGL. Null: only if there is a graphics card.</param>
    public GameWindow(int width, int height, bool? usesOpenGL = null)
    {
        GlFramePresenter.SetContextAttributes();
        // The window is shown together with its first frame.
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        IFramePresenter? card = null;
        if (usesOpenGL ?? GraphicsCard.MayExist)
        {
            window = SDL_CreateWindow(Title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            if (window != null) card = GlFramePresenter.Create(window, needsGraphicsCard: usesOpenGL == null);
        }
        presenter = card ?? CreateSoftwarePresenter(ref window, width, height, flags);
        fullScreenFix = new(window);
        waylandVisibility = WaylandVisibility.TryCreate(window);
        SDL_SetWindowMinimumSize(window, 225, 400);
        self = GCHandle.Alloc(this);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
    }

    public GRContext? Gpu => presenter.Gpu;

    /// <summary>The world that is shown in this window and gets its events.</summary>
    public World World
    {
        get => world;
        set
        {
            world = value;
            world.Device.Graphics = presenter.Graphics;
            world.Renderer.GraphicsContext = presenter.Gpu;
            if (presenter.Gpu == null) world.Log.Info("There is no usable graphics card, so the game draws with the processor.");
            world.Screen.BringToFrontRequested += () => mustComeToFront = true;
            world.Screen.ResizeRequested += (width, height) => SDL_SetWindowSize(window, width, height);
            world.Screen.IsFullScreen = isFull;
            UpdateSize();
        }
    }

    /// <summary>Whether the window is minimised or hidden. The game pauses until it is visible again.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>Called when a frame is due while the system blocks the main loop, as it may while the player moves or resizes the window.</summary>
    public Action? OnFrameDue { get; init; }

    /// <summary>Pixels per unit of the window's size, on the display where it will probably open.</summary>
    public static float PixelDensity => SDL_GetCurrentDisplayMode(SDL_GetPrimaryDisplay()) is var mode && mode != null ? mode->pixel_density : 1;

    /// <summary>Returns the size of a new window on the display where it will probably open.</summary>
    public static (int Width, int Height) GetDefaultSize()
    {
        SDL_Rect usable;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &usable) ? GetDefaultSize(usable.w, usable.h) : GetDefaultSize(1920, 1080);
    }

    /// <summary>Returns a size that fits an area of a display. The window is as wide as the largest cards need, if there is room.</summary>
    public static (int Width, int Height) GetDefaultSize(int areaWidth, int areaHeight)
    {
        var height = Math.Max((int)(areaHeight * 0.9f), 400);
        var width = (int)MathF.Ceiling(height * TableScaler.MaxScale * Screen.DesignWidth / Screen.DesignHeight);
        return (Math.Min(width, (int)(areaWidth * 0.9f)), height);
    }

    /// <summary>
    /// Applies what the game has requested of its window, such as full screen or text input. Also needed while the window isn't visible.
    /// </summary>
    public void Update()
    {
        if (waylandVisibility != null && waylandVisibility.IsInvisible != isInvisible)
        {
            isInvisible = !isInvisible;
            if (isInvisible) PauseGame();
            else ResumeGame();
        }
        UpdateTextInput();
        if (Interlocked.Exchange(ref icon, null) is { } painted) SetIcon(painted);
        if (isFull != world.Screen.IsFullScreen)
        {
            isFull = world.Screen.IsFullScreen;
            SDL_SetWindowFullscreen(window, isFull);
        }
        fullScreenFix.Update();
        var isAwake = world.KeepsDisplayAwake && world.FrontWorld.IdleSeconds < DisplayAwakeSeconds && !IsHidden && world.Lifecycle.HasFocus;
        if (isAwake && SDL_ScreenSaverEnabled()) SDL_DisableScreenSaver();
        else if (!isAwake && !SDL_ScreenSaverEnabled()) SDL_EnableScreenSaver();
        if (!mustComeToFront) return;
        mustComeToFront = false;
        if (IsHidden) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    public void Show()
    {
        if (IsHidden || IsCovered()) return;
        if (presenter.Gpu is { } gpu)
        {
            if (PictureLibrary.UploadTextures(gpu)) world.MarkChanged();
            if (++shownFrameCount % 30 == 0) gpu.PurgeUnusedResources(UnusedResourceLifetimeMilliseconds);
        }
        if (!world.NeedsRedraw) return;
        dirtyRegion.CanDrawOverLastFrame = presenter.KeepsLastFrame && !isLastFrameLost;
        isLastFrameLost = false;
        world.Draw(Begin(), Begin, dirtyRegion);
        var isFirst = openedAt == 0;
        if (isFirst)
        {
            openingDisplay = SDL_GetDisplayForWindow(window);
            SDL_ShowWindow(window);
            openedAt = SDL_GetTicks();
        }
        waylandVisibility?.RequestFrameCallback();
        if (presenter.Show(dirtyRegion)) waylandVisibility?.OnFrameSent();
        else if (!presenter.KeepsLastFrame) world.MarkChanged();
        // The icon is only painted now, so that it doesn't delay the first frame.
        if (isFirst) Task.Run(() => icon = PaintIcon());
    }

    SKCanvas Begin()
    {
        var size = world.Screen.SizeInPixels;
        return presenter.Begin((int)size.X, (int)size.Y);
    }

    /// <summary>Whether the window is covered and needs no frame now. It still gets one a second: the desktop may show a preview.</summary>
    bool IsCovered()
    {
        if (world.Lifecycle.HasFocus) return false;
        if (SDL_GetTicks() - occlusionCheckedAt < CoveredFrameIntervalMilliseconds) return isCovered;
        occlusionCheckedAt = SDL_GetTicks();
        isCovered = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0 || X11Occlusion.IsCovered(window);
        return false;
    }

    public void SaveScreenshot(string filePath)
    {
        // The frame on the screen can't be read back, so it is drawn once more.
        var imageInfo = new SKImageInfo((int)world.Screen.SizeInPixels.X, (int)world.Screen.SizeInPixels.Y);
        using var surface = presenter.Gpu is { } gpu ? SKSurface.Create(gpu, true, imageInfo) : SKSurface.Create(imageInfo);
        world.Draw(surface.Canvas);
        using var picture = surface.Snapshot();
        using var raster = picture.ToRasterImage();
        using var pixels = raster.PeekPixels();
        // Better compression would take longer than the whole start of the game.
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 1))!;
        using var stream = File.Create(filePath);
        data.SaveTo(stream);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(self));
        self.Free();
        waylandVisibility?.Dispose();
        PictureLibrary.ReleaseAll();
        presenter.Dispose();
        SDL_DestroyWindow(window);
    }

    static SKBitmap? PaintIcon()
    {
        const int Size = 128;
        if (ArtCatalogue.Find("app_icon") is not { } icon) return null;
        var bitmap = new SKBitmap(Size, Size, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(Size / icon.Width);
        icon.Paint(canvas);
        return bitmap;
    }

    void SetIcon(SKBitmap bitmap)
    {
        var surface = SDL_CreateSurfaceFrom(bitmap.Width, bitmap.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
        bitmap.Dispose();
    }

    // A window made for OpenGL cannot always be drawn on in software, so it is replaced by a new one.
    static SoftwareFramePresenter CreateSoftwarePresenter(ref SDL_Window* window, int width, int height, SDL_WindowFlags flags)
    {
        if (window != null) SDL_DestroyWindow(window);
        window = SDL_CreateWindow(Title, width, height, flags);
        if (window == null) throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");
        return new SoftwareFramePresenter(window);
    }

    // Activates the system's input method only while a text field is in use, and places its suggestions beside the field.
    void UpdateTextInput()
    {
        if (focusedField == world.FrontWorld.Input.FocusedField) return;
        focusedField = world.FrontWorld.Input.FocusedField;
        if (focusedField == null)
        {
            SDL_StopTextInput(window);
            return;
        }
        var corners = focusedField.Node.GetWorldCorners();
        var density = SDL_GetWindowPixelDensity(window);
        var (from, to) = (world.Screen.ToPixels(corners[1]) / density, world.Screen.ToPixels(corners[3]) / density);
        var area = new SDL_Rect { x = (int)from.X, y = (int)from.Y, w = (int)(to.X - from.X), h = (int)(to.Y - from.Y) };
        SDL_SetTextInputArea(window, &area, 0);
        SDL_StartTextInput(window);
    }

    void UpdateSize()
    {
        int width, height;
        isLastFrameLost = true;
        if (SDL_GetWindowSizeInPixels(window, &width, &height)) world.Screen.Resize(width, height);
    }
}
