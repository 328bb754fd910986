using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Table;

/// <summary>
/// What lies behind the cards: the player's own tank, or another sea that they have chosen. The floor of a painted sea stays at the
/// foot of the window, however high that is.
/// </summary>
public sealed class TableGround : Component
{
    /// <summary>The first background is the tank itself.</summary>
    const int OwnTank = 1;

    /// <summary>It is painted anew when the window's size has rested.</summary>
    const float Rest = 0.5f;

    Image image = null!;
    HidesBackground cover = null!;
    Routine? waiting;
    int number = OwnTank;

    public static TableGround Build(Node parent)
    {
        var root = parent.Add("Ground").Fill();
        var ground = root.Attach<TableGround>();
        ground.image = root.Attach<Image>();
        ground.cover = root.Attach<HidesBackground>();
        return ground;
    }

    /// <summary>Whether the player's tank is seen behind the cards, in place of a painted sea.</summary>
    public bool ShowsTank
    {
        get => !image.On;
        set => image.On = cover.On = !value;
    }

    /// <summary>The last two digits of a background's id are its number.</summary>
    public void Show(BackgroundSourceConfig? background)
    {
        if (background != null) number = background.Id % 100;
        ShowsTank = number == OwnTank && HasTank;
        Paint();
    }

    /// <summary>Without a graphics card a living tank behind the cards would make them slow.</summary>
    bool HasTank => CommonBgRoot.Instance?.HasAquarium == true && World.Device.Graphics.Kind != "Software";

    protected override void Enabled()
    {
        World.Screen.Resized += Repaint;
        Paint();
    }

    protected override void Disabled() => World.Screen.Resized -= Repaint;

    void Repaint()
    {
        waiting?.Stop();
        waiting = After(Rest, Paint);
    }

    void Paint()
    {
        if (ShowsTank) return;
        image.Picture = Scene.Picture(number, MathF.Ceiling(World.Screen.Size.Y));
        cover.Sides = Scene.Picture(number, Scene.Height);
    }
}
