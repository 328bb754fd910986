using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;

namespace Coralby.Game.Table;

/// <summary>The sea behind the cards, as the player has chosen it. Its floor stays at the foot of the window, however high that is.</summary>
public sealed class TableGround : Component
{
    /// <summary>It is painted anew when the window's size has rested.</summary>
    const float Rest = 0.5f;

    Image image = null!;
    HidesBackground cover = null!;
    Routine? waiting;
    int number = 1;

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
        Paint();
    }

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
        image.Picture = Scene.Picture(number, MathF.Ceiling(World.Screen.Size.Y));
        cover.Sides = Scene.Picture(number, Scene.Height);
    }
}
