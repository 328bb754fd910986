using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Keeps a picture of the sea about as large as the window: a high window has more open water above the reef, in a wide one water,
/// reef and sand go on to both edges.
/// </summary>
/// <param name="name">In the catalogue, for the size in which the game was drawn.</param>
/// <param name="paint">For any other width and height.</param>
sealed class TankWater(string name, Func<float, float, Painting> paint, Action<Picture> show) : Component
{
    protected override void Created()
    {
        World.Screen.Resized += FillScreen;
        FillScreen();
    }

    protected override void Destroyed() => World.Screen.Resized -= FillScreen;

    /// <summary>The image has just gone back to its first picture, and the window may have another size since.</summary>
    public override void Reset() => FillScreen();

    // What is too large reaches beyond the edges.
    void FillScreen()
    {
        var picture = PictureFor(World.Screen, name, paint);
        Node.Size = picture.Size;
        show(picture);
    }

    internal static Picture PictureFor(Screen screen, string name, Func<float, float, Painting> paint)
    {
        var (width, height) = (WidthFor(screen.WindowSize.X), Scene.HeightFor(screen.Size.Y));
        return (width, height) == (Tank.Width, Tank.Height) ? Pictures.Get(name) : Pictures.Of($"{name} {width} {height}", paint(width, height));
    }

    /// <summary>In steps, so that a window that is being resized does not ask for a new picture at each frame.</summary>
    internal static float WidthFor(float window)
    {
        const float step = 300;
        return Tank.Width + MathF.Ceiling(Math.Max(0, window - Tank.Width - 1) / step) * step;
    }
}
