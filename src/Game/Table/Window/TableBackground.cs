using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Table;

/// <summary>
/// The background of the table: the player's own tank, or a painted sea that they have chosen. It fills the window; the floor of a painted sea stays
/// at the lower edge, however high the window is.
/// </summary>
public sealed class TableBackground : Component
{
    const int PlayerTankBackgroundNumber = 1;

    const float FadeTime = PlaygroundLayer.FadeTime;

    Image image = null!;
    FullScreenCover cover = null!;
    Tween? fadeTween;
    int number = PlayerTankBackgroundNumber;

    public static TableBackground Build(Node parent)
    {
        var root = parent.Add("Ground").Place((.5f, 0), (0, 0), (0, 0), (.5f, 0));
        var ground = root.Attach<TableBackground>();
        ground.image = root.Attach(new Image { CoversWindow = true, IsOpaque = true });
        ground.cover = root.Attach<FullScreenCover>();
        return ground;
    }

    /// <summary>Fades from the tank into a painted sea. If the tank isn't visible, shows the painted sea at once.</summary>
    public void Appear()
    {
        image.Alpha = 0;
        if (FullScreenCover.IsBackgroundHidden) image.Alpha = 1;
        else fadeTween = image.FadeTo(1, FadeTime);
    }

    /// <summary>Fades the painted sea out, so that the tank becomes visible.</summary>
    public void Disappear() => fadeTween = image.FadeTo(0, FadeTime);

    /// <summary>Whether the player's tank is visible behind the cards, instead of a painted sea.</summary>
    public bool ShowsTank
    {
        get => !image.IsOn;
        set => image.IsOn = cover.IsOn = !value;
    }

    /// <summary>Shows a background; null keeps the last one. The last two digits of a background's id are its number.</summary>
    public void Show(BackgroundSourceConfig? background)
    {
        fadeTween?.Stop();
        image.Alpha = 1;
        if (background != null) number = background.Id % 100;
        ShowsTank = number == PlayerTankBackgroundNumber && CommonBgRoot.Instance?.HasAquarium == true;
        Paint();
    }

    protected override void Enabled()
    {
        World.Screen.Resized += Paint;
        Paint();
    }

    protected override void Disabled() => World.Screen.Resized -= Paint;

    void Paint()
    {
        if (ShowsTank) return;
        image.Picture = Scene.GetPicture(number, Scene.GetPaintedHeight(World.Screen.Size.Y), TankWater.GetPaintedWidth(World.Screen.WindowSize.X));
        Node.Size = image.Picture!.Size;
    }
}
