using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Desktop;

/// <summary>How a finished picture reaches the window.</summary>
interface IPresenter : IDisposable
{
    /// <summary>Keeps pictures as textures. Null without a graphics driver.</summary>
    GRContext? Gpu { get; }

    Graphics Graphics { get; }

    /// <summary>Whether the window still has its last picture, so that only what has changed need be drawn.</summary>
    bool KeepsPicture { get; }

    /// <summary>A canvas for the next picture, of the given size in pixels.</summary>
    SKCanvas Begin(int width, int height);

    /// <summary>False when there was nothing to send to the window.</summary>
    /// <param name="damage">What has changed since the last one.</param>
    bool Show(Damage damage);
}
