using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Desktop;

/// <summary>Provides the canvas for each frame, and shows the finished frame in the window.</summary>
interface IFramePresenter : IDisposable
{
    /// <summary>The drawing library's access to the graphics card, which keeps pictures as textures. Null with software rendering.</summary>
    GRContext? Gpu { get; }

    GraphicsInfo Graphics { get; }

    /// <summary>Whether the window still has its last frame, so that only what has changed need be drawn.</summary>
    bool KeepsLastFrame { get; }

    /// <summary>Returns a canvas for the next frame, of the given size in pixels.</summary>
    SKCanvas Begin(int width, int height);

    /// <summary>Shows the finished frame. False if nothing was sent: nothing has changed, or the window can't take a frame now.</summary>
    /// <param name="dirtyRegion">What has changed since the last frame.</param>
    bool Show(DirtyRegion dirtyRegion);
}
