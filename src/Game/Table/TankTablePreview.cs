using Coralby.Engine;
using Coralby.Game.Art.Sea;

namespace Coralby.Game.Table;

/// <summary>The card table over a tank with ten fish.</summary>
public static class TankTablePreview
{
    public static void Open(World world, int tank)
    {
        TablePreview.Open(world);
        var scene = TankPreview.Build(world, tank);
        scene.Root.Index = 0;
        // The surface stays where it is, and the floor sinks towards the lower bar.
        scene.Root.Pivot = new(.5f, 1);
        scene.Root.Scale = new(Tank.CalmScale);
        scene.Calm.IsCalm = true;
        scene.Root.Attach<Shown>();
    }

    // The painted sea gives way as soon as the table is there.
    sealed class Shown : Component, IFrame
    {
        public void Frame()
        {
            if (World.First<TableGround>() is not { } ground) return;
            ground.ShowsTank = true;
            foreach (var node in World.Root.Children)
                if (node.Name == "Ground") node.Active = false;
            On = false;
        }
    }
}
