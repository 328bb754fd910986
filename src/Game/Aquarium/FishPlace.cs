using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>A place where a living fish stays and waves its tail. Fish are lent from the pool, and go back when the place is hidden.</summary>
public sealed class FishPlace : Component
{
    FishConfig? wanted;
    FishBehaviour? fish;

    /// <param name="size">1 = about 150 units long.</param>
    public void Show(FishConfig config, float size, bool isLeft)
    {
        if (wanted?.ID != config.ID || fish == null) Ask(config);
        fish?.Node.Scale = new(isLeft ? -size : size, size);

        void Ask(FishConfig config)
        {
            Clear();
            wanted = config;
            World.Pool.Take<FishBehaviour>(config.FishSpine, arrived =>
            {
                // Another one may be wanted by now.
                if (arrived == null || wanted != config || fish != null || !this.Exists() || !IsEnabled)
                {
                    World.Pool.GiveBack(arrived?.Node);
                    return;
                }
                fish = arrived;
                fish.Node.MoveTo(Node, Keep.Nothing);
                fish.Node.Scale = new(isLeft ? -size : size, size);
                fish.PlayAnim(-1);
            });
        }
    }

    public void Clear()
    {
        wanted = null;
        World.Pool.GiveBack(fish?.Node);
        fish = null;
    }

    protected override void Disabled() => Clear();
}
