using Coralby.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Renders in software, directly into the window's pixels.</summary>
sealed unsafe class SoftwareFramePresenter : IFramePresenter
{
    /// <summary>Maximum number of changed parts that are sent to the system one by one. If there are more, the whole picture is sent.</summary>
    const int MaxChangedRectangles = 64;

    readonly SDL_Window* window;
    readonly SKPictureRecorder recorder = new();
    int width, height;
    nint lastFramePixels;

    public SoftwareFramePresenter(SDL_Window* window)
    {
        this.window = window;
        // On X11, SDL would send the pixels through OpenGL by default, which is slow without a graphics card. On other systems, SDL doesn't do that,
        // or offers nothing else.
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
        var surface = SDL_GetWindowSurface(window);
        if (surface == null) throw new InvalidOperationException($"The window cannot be drawn on: {SDL_GetError()}");
        if (GetColorType(surface) == SKColorType.Unknown)
            throw new InvalidOperationException($"The window has colours that cannot be drawn: {surface->format}");
    }

    public GRContext? Gpu => null;

    public GraphicsInfo Graphics { get; } = new();

    /// <summary>False after the window was resized, since its new surface doesn't contain the last frame.</summary>
    public bool KeepsLastFrame => SDL_GetWindowSurface(window) is var surface && surface != null && surface->pixels == lastFramePixels;

    public SKCanvas Begin(int width, int height)
    {
        (this.width, this.height) = (width, height);
        // If drawing is restarted, what was drawn so far is dropped.
        if (recorder.RecordingCanvas != null) recorder.EndRecording().Dispose();
        return recorder.BeginRecording(new(0, 0, width, height), useRTree: true);
    }

    public bool Show(DirtyRegion dirtyRegion)
    {
        using var drawing = recorder.EndRecording();
        // There is no surface while the system is still resizing the window.
        var surface = SDL_GetWindowSurface(window);
        if (surface == null || dirtyRegion.CanDrawOverLastFrame && surface->pixels != lastFramePixels)
        {
            lastFramePixels = 0;
            return false;
        }
        var imageInfo = new SKImageInfo(Math.Min(width, surface->w), Math.Min(height, surface->h), GetColorType(surface), SKAlphaType.Opaque);
        lastFramePixels = surface->pixels;
        if (!dirtyRegion.CanDrawOverLastFrame || dirtyRegion.IsWholeWindow)
        {
            ParallelDrawing.Draw(drawing, imageInfo, lastFramePixels, surface->pitch, dirtyRegion.NeedsFullRedraw);
            return SDL_UpdateWindowSurface(window);
        }
        var changedRectangles = dirtyRegion.Rectangles;
        if (changedRectangles.Count == 0) return false;
        ParallelDrawing.Draw(drawing, imageInfo, lastFramePixels, surface->pitch, dirtyRegion);
        Span<SDL_Rect> rects = changedRectangles.Count <= MaxChangedRectangles ? stackalloc SDL_Rect[changedRectangles.Count]
            : [new() { w = imageInfo.Width, h = imageInfo.Height }];
        if (changedRectangles.Count <= MaxChangedRectangles)
            for (var i = 0; i < rects.Length; i++)
            {
                // The window may have shrunk since the frame was drawn, and X11 ends programs that send parts outside of the window.
                var part = SKRectI.Intersect(changedRectangles[i], imageInfo.Rect);
                rects[i] = new() { x = part.Left, y = part.Top, w = part.Width, h = part.Height };
            }
        fixed (SDL_Rect* first = rects) return SDL_UpdateWindowSurfaceRects(window, first, rects.Length);
    }

    public void Dispose() => recorder.Dispose();

    static SKColorType GetColorType(SDL_Surface* surface) => surface->format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_XRGB2101010 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB2101010 => SKColorType.Bgra1010102,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        _ => SKColorType.Unknown,
    };
}
