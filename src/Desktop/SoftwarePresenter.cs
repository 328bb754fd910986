/*
 * Draws each frame with Skia in main memory and copies it to the window through an SDL texture.
 * Begin supplies the surface and has to come before Show, which uploads all of its pixels. Surface
 * and texture are kept between frames and replaced together when the size changes, so their sizes
 * match.
 */
using Coralby.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Coralby.Desktop;

/// <summary>Draws without a graphics driver, into a streaming texture.</summary>
sealed unsafe class SoftwarePresenter : IPresenter
{
    readonly SDL_Renderer* renderer;
    SDL_Texture* texture;
    SKSurface? surface;
    int width, height;

    public SoftwarePresenter(SDL_Window* window)
    {
        renderer = SDL_CreateRenderer(window, (Utf8String)null);
        if (renderer == null) throw new InvalidOperationException($"The window cannot be drawn on: {SDL_GetError()}");
    }

    public GRContext? Gpu => null;

    public Graphics Graphics { get; } = new();

    public SKSurface Begin(int width, int height)
    {
        // At an unchanged size the surface still holds the last frame's pixels.
        if (surface != null && this.width == width && this.height == height) return surface;
        (this.width, this.height) = (width, height);
        surface?.Dispose();
        if (texture != null) SDL_DestroyTexture(texture);
        // Skia names the bytes in memory order, SDL the bits from the highest down. On
        // little-endian machines both formats are the same, so the pixels need no conversion.
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        texture = SDL_CreateTexture(renderer, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, width, height);
        return surface;
    }

    public void Show()
    {
        using var pixels = surface!.PeekPixels();
        SDL_UpdateTexture(texture, null, pixels.GetPixels(), pixels.RowBytes);
        SDL_RenderTexture(renderer, texture, null, null);
        SDL_RenderPresent(renderer);
    }

    public void Dispose()
    {
        surface?.Dispose();
        // The texture has to go before its renderer, which would destroy it too.
        if (texture != null) SDL_DestroyTexture(texture);
        SDL_DestroyRenderer(renderer);
    }
}
