using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;

namespace Coralby.Game.Table;

/// <summary>The card table over one of the tanks, with all its decorations and some fish.</summary>
public static class TankBehindCardsPreview
{
    public static void Open(World world, int tankId)
    {
        TablePreview.Open(world);
        var sea = AquariumUI.Build(world.Root, tankId);
        sea.Node.Index = 0;
        // Scaled from its upper edge: the surface stays where it is, and the floor sinks towards the lower bar.
        sea.Node.Pivot = new(.5f, 1);
        sea.Node.Scale = new(Tank.ScaleBehindCards);
        var fish = ConfigManager.GetFishConfig();
        sea.InitExternalData(new()
        {
            aquariumID = tankId, getFishConfig = id => fish.Find(row => row.ID == id), getIsDecoUnlocked = static (_, _) => true,
            getAllOwnedFishes = _ => [.. Enumerable.Range(0, 12).Select(i => fish[(tankId + i * 9) % fish.Count].ID)],
        }, ConfigManager.GetAquariumConfig().First(row => row.ID == tankId));
        sea.StartGenerate();
        sea.IsBehindCards = true;
        sea.Node.Attach<PaintedSeaHider>();
    }

    // Hides the painted sea as soon as the table is there.
    sealed class PaintedSeaHider : Component, IUpdate
    {
        public void Update()
        {
            if (World.First<TableBackground>() is not { } ground) return;
            ground.ShowsTank = true;
            foreach (var node in World.Root.Children)
                if (node.Name == "Ground") node.Active = false;
            IsOn = false;
        }
    }
}
