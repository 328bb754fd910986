using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Desktop;

/// <summary>How a finished picture reaches the window.</summary>
interface IPresenter : IDisposable
{
    /// <summary>Where pictures are kept as textures, if there is a graphics driver.</summary>
    GRContext? Gpu { get; }

    Graphics Graphics { get; }

    /// <summary>A surface of the given size in pixels, the same one as long as the size stays.</summary>
    SKSurface Begin(int width, int height);

    void Show();
}
