using Coralby.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Draws through OpenGL.</summary>
sealed unsafe class GlFramePresenter : IFramePresenter
{
    const uint Rgba8 = 0x8058;
    const int CachedLayerCount = 8;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRContext context;
    GRBackendRenderTarget? target;
    SKSurface? surface;

    GlFramePresenter(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        this.window = window;
        this.state = state;
        this.context = context;
    }

    public GRContext Gpu => context;

    public GraphicsInfo Graphics { get; } = GraphicsCard.Describe();

    public bool KeepsLastFrame => false;

    public static void SetContextAttributes()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    /// <summary>Returns null if the machine has no usable OpenGL, or no graphics card behind it.</summary>
    /// <param name="needsGraphicsCard">If false, OpenGL drivers that render in software are accepted, too.</param>
    public static GlFramePresenter? Create(SDL_Window* window, bool needsGraphicsCard)
    {
        var state = SDL_GL_CreateContext(window);
        if (state == null) return null;
        SDL_GL_SetSwapInterval(1);
        // Under X11 Skia crashes when it is given the functions of EGL.
        using var gl = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        var context = gl == null || needsGraphicsCard && GraphicsCard.IsMissing ? null : GRContext.CreateGl(gl);
        if (context != null) return new(window, state, context);
        SDL_GL_DestroyContext(state);
        return null;
    }

    public SKCanvas Begin(int width, int height)
    {
        if (surface != null && target!.Width == width && target.Height == height) return surface.Canvas;
        surface?.Dispose();
        target?.Dispose();
        // Leaves room for some layers of the window's size, and for glyphs. The textures of pictures don't count towards this limit.
        context.SetResourceCacheLimit(CachedLayerCount * 4L * width * height + (16 << 20));
        target = new(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException("The window's surface cannot be drawn on.");
        return surface.Canvas;
    }

    public bool Show(DirtyRegion dirtyRegion)
    {
        context.Flush();
        return SDL_GL_SwapWindow(window);
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(state);
    }
}
