using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

/// <summary>Shows a living fish in one place, waving its tail. The fish comes from the pool, and goes back when the display is hidden.</summary>
public sealed class FishDisplay : Component
{
    FishConfig? requestedFish;
    FishBehaviour? fish;

    /// <summary>The room that the whole fish must fit into.</summary>
    public required Vector2 MaxSize { get; init; }

    /// <param name="size">Scale of the fish; 1 = about 150 units long. A fish that doesn't fit is made smaller.</param>
    public void Show(FishConfig config, float size, bool facesLeft)
    {
        if (requestedFish?.ID != config.ID || fish == null) RequestFish(config);
        Fit();

        void Fit()
        {
            if (fish == null) return;
            var fitting = Math.Min(size, Math.Min(MaxSize.X / fish.FishBounds.Width, MaxSize.Y / fish.FishBounds.Height));
            fish.Node.Scale = new(facesLeft ? -fitting : fitting, fitting);
            fish.Node.Position = new Vector2(-fish.FishBounds.MidX, fish.FishBounds.MidY) * fish.Node.Scale;
        }

        void RequestFish(FishConfig config)
        {
            Clear();
            requestedFish = config;
            World.Pool.Take<FishBehaviour>(config.FishSpine, newFish =>
            {
                // Another fish may have been requested by now.
                if (newFish == null || requestedFish != config || fish != null || !this.Exists() || !IsEnabled)
                {
                    World.Pool.Return(newFish?.Node);
                    return;
                }
                fish = newFish;
                fish.Node.SetParent(Node, PlacementToKeep.None);
                Fit();
                fish.PlayAnim(-1);
            });
        }
    }

    public void Clear()
    {
        requestedFish = null;
        World.Pool.Return(fish?.Node);
        fish = null;
    }

    protected override void Disabled() => Clear();
}
