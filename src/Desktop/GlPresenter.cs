using Coralby.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Draws through OpenGL.</summary>
sealed unsafe class GlPresenter : IPresenter
{
    const uint Rgba8 = 0x8058;
    const int FramesToForgetting = 15, LayersKept = 8;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    readonly SKSurface[] specks;
    GRBackendRenderTarget? target;
    SKSurface? surface;
    int shown;

    GlPresenter(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
        specks = Graphics.Name.Contains("llvmpipe") ? [Speck(), Speck()] : [];

        SKSurface Speck() => SKSurface.Create(context, true, new(1, 1));
    }

    public GRContext Gpu => context;

    public Graphics Graphics { get; } = GraphicsCard.Ask();

    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    /// <summary>Nothing when the machine has no usable OpenGL.</summary>
    public static GlPresenter? Create(SDL_Window* window)
    {
        var state = SDL_GL_CreateContext(window);
        if (state == null) return null;
        SDL_GL_SetSwapInterval(1);
        // Under X11 Skia crashes when it is given the functions of EGL.
        using var gl = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = gl == null ? null : GRContext.CreateGl(gl);
        if (context != null) return new(window, state, context);
        SDL_GL_DestroyContext(state);
        return null;
    }

    public SKSurface Begin(int width, int height)
    {
        if (surface != null && target!.Width == width && target.Height == height) return surface;
        surface?.Dispose();
        target?.Dispose();
        // Room for some layers as large as the window, and for letters. Pictures don't count.
        context.SetResourceCacheLimit(LayersKept * 4L * width * height + (16 << 20));
        target = new(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException("The window's surface cannot be drawn on.");
        return surface;
    }

    public void Show()
    {
        context.Flush();
        if (specks.Length > 0 && ++shown % FramesToForgetting == 0) ForgetFrames();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>
    /// Mesa's software driver works on several pictures at once. Each of these places holds all textures of its last picture, also the
    /// deleted ones, until it gets another. While the frame keeps the driver busy, specks go through all places.
    /// </summary>
    void ForgetFrames()
    {
        const int places = 16;
        for (var i = 0; i < places; i++)
        {
            specks[i % specks.Length].Canvas.Clear(SKColors.Black.WithAlpha((byte)i));
            context.Flush();
        }
    }

    public void Dispose()
    {
        foreach (var speck in specks) speck.Dispose();
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(state);
    }
}
