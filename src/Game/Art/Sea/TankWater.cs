using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>What lies behind the fish, painted for about the window's height: in a high window there is more open water above the reef.</summary>
sealed class TankWater(Tank tank) : Component
{
    Image image = null!;

    protected override void Created()
    {
        image = Node.Attach(new Image { Touch = false });
        World.Screen.Resized += FillScreen;
        FillScreen();
    }

    protected override void Destroyed() => World.Screen.Resized -= FillScreen;

    // What is too high reaches beyond the upper edge.
    void FillScreen()
    {
        var height = Scene.HeightFor(World.Screen.Size.Y);
        var name = $"scene_{tank.Id}_Bg";
        image.Picture = height == Tank.Height ? Pictures.Get(name) : Pictures.Of(FormattableString.Invariant($"{name} {height}"), tank.Behind(height));
        Node.Place((0, 0), (0, 0), (Tank.Width, height), (0, 0));
    }
}
