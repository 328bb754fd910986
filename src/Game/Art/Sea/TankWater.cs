using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// Keeps a picture of the sea about as large as the window. A taller window shows more open water above the reef; in a wider one, water,
/// reef and sand continue to both edges.
/// </summary>
/// <param name="name">The catalogue name of the picture in the size for which the game was designed.</param>
/// <param name="paint">Paints the picture in any other width and height.</param>
sealed class TankWater(string name, Func<float, float, Painting> paint, Action<Picture> show) : Component
{
    protected override void Created()
    {
        World.Screen.Resized += FillScreen;
        FillScreen();
    }

    protected override void Destroyed() => World.Screen.Resized -= FillScreen;

    /// <summary>Fits the picture to the window again, because the image has just been reset to its original picture.</summary>
    public override void Reset() => FillScreen();

    // A picture that is larger than the window extends beyond its edges.
    void FillScreen()
    {
        var picture = GetPicture(World.Screen, name, paint);
        Node.Size = picture.Size;
        show(picture);
    }

    internal static Picture GetPicture(Screen screen, string name, Func<float, float, Painting> paint)
    {
        var (width, height) = (GetPaintedWidth(screen.WindowSize.X), Scene.GetPaintedHeight(screen.Size.Y));
        return (width, height) == (Tank.Width, Tank.Height) ? PictureLibrary.Get(name)
            : PictureLibrary.GetOrAdd($"{name} {width} {height}", paint(width, height));
    }

    /// <summary>The width grows in steps, so that a window that is being resized doesn't need a new picture in each frame.</summary>
    internal static float GetPaintedWidth(float window)
    {
        const float step = 300;
        return Tank.Width + MathF.Ceiling(Math.Max(0, window - Tank.Width - 1) / step) * step;
    }
}
