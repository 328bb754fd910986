using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Desktop;

/// <summary>How a finished picture reaches the window.</summary>
interface IPresenter : IDisposable
{
    /// <summary>Where pictures are kept as textures, if there is a graphics driver.</summary>
    GRContext? Gpu { get; }

    Graphics Graphics { get; }

    /// <summary>A canvas for the next picture, of the given size in pixels.</summary>
    SKCanvas Begin(int width, int height);

    /// <param name="isEntwined">No part of it can be drawn alone.</param>
    void Show(bool isEntwined);
}
