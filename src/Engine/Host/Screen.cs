using System.Numerics;

namespace Coralby.Engine;

/// <summary>
/// The program window and the portrait canvas in it, which has 750 x 1334 units. In a taller window
/// the canvas is higher, in a wider one it is centred.
/// </summary>
public sealed class Screen(World world)
{
    public const float DesignWidth = 750, DesignHeight = 1334;

    /// <summary>Size of the program window, in real pixels.</summary>
    public Vector2 SizeInPixels { get; private set; } = new(DesignWidth, DesignHeight);

    /// <summary>Real pixels per design unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The size of the canvas in design units. All of it is visible and can be touched.</summary>
    public Vector2 Size { get; private set; } = new(DesignWidth, DesignHeight);

    /// <summary>Size of the whole program window, in design units.</summary>
    public Vector2 WindowSize => SizeInPixels / Scale;

    /// <summary>Whether the program window is in full-screen mode. Setting it changes the window, and F11 toggles it.</summary>
    public bool IsFullScreen { get; set; }

    /// <summary>Raised to ask the host to bring the program window to the front, even if it is minimised. Raised on any thread.</summary>
    public event Action? BringToFrontRequested;

    /// <summary>Raised after the program window has been resized and the canvas has been adapted to it.</summary>
    public event Action? Resized;

    /// <summary>Raised to ask the host to resize the program window.</summary>
    public event Action<int, int>? ResizeRequested;

    public void Resize(float width, float height)
    {
        var pixels = Vector2.Max(new(width, height), Vector2.One);
        if (pixels == SizeInPixels) return;
        SizeInPixels = pixels;
        var isTaller = pixels.Y * DesignWidth >= pixels.X * DesignHeight;
        Scale = isTaller ? pixels.X / DesignWidth : pixels.Y / DesignHeight;
        Size = isTaller ? new(DesignWidth, pixels.Y / Scale) : new(DesignWidth, DesignHeight);
        world.Root.SizeBeyondAnchors = Size;
        world.OverlayWorld?.Screen.Resize(width, height);
        world.Raise(Resized, nameof(Resized));
        world.MarkChanged();
    }

    /// <summary>Asks the host to resize the program window. The size is in the desktop's units, which may be larger than a pixel.</summary>
    public void RequestResize(int width, int height) => ResizeRequested?.Invoke(width, height);

    /// <summary>Brings the program window to the front; any thread may call it.</summary>
    public void BringToFront() => BringToFrontRequested?.Invoke();

    public Vector2 ToWorld(Vector2 pixelPosition) =>
        new((pixelPosition.X - SizeInPixels.X / 2) / Scale, (SizeInPixels.Y / 2 - pixelPosition.Y) / Scale);

    public Vector2 ToPixels(Vector2 worldPosition) => new(worldPosition.X * Scale + SizeInPixels.X / 2, SizeInPixels.Y / 2 - worldPosition.Y * Scale);
}
