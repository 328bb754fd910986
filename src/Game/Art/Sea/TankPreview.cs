/*
 * Opens a tank scene with ten animated fish spread over its layers; BackAndForthSwimmer then moves
 * each one every frame and turns it round outside the view.
 */
using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>A tank with ten fish that cross it again and again, for viewing and for measuring performance.</summary>
public static class TankPreview
{
    public static void Open(World world, int tankId)
    {
        var scene = TankScene.Build(world.Root, tankId);
        for (var i = 0; i < 10; i++)
        {
            var layer = i % TankScene.LayerCount;
            // As 7 and 10 share no factor, i * 7 % 10 gives each fish a different height, from 440
            // down to -64, and keeps neighbours apart.
            var node = scene.Layers[layer].Add($"Fish {i}").Place((0, .5f), ((80 + i * 67) / Tank.Width * scene.Root.Width, 440 - i * 7 % 10 * 56), (0, 0));
            var fish = FishCatalogue.All[(tankId + i * 9) % FishCatalogue.All.Length].Id;
            node.Animator.Add(FishAnimationClips.GetClips(fish));
            node.Attach(new AnimatedSprite { SpriteSheet = PictureLibrary.Get($"fish_skeleton_move_{fish}"), Tint = TankScene.LayerTints[layer],
                CoversWindow = true }).Play(FishAnimationClips.Swim);
            node.Attach(new BackAndForthSwimmer { IsSwimmingLeft = i % 2 == 1, SizeFactor = 1 - layer * .15f });
        }
    }

    sealed class BackAndForthSwimmer : Component, IUpdate
    {
        public bool IsSwimmingLeft { get; set; }

        public float SizeFactor { get; init; }

        public void Update()
        {
            var width = Node.Parent!.Width;
            Node.X += (IsSwimmingLeft ? -70 : 70) * SizeFactor * World.FrameTime;
            // Only the edge ahead is checked, so a fish that has just turned beyond it doesn't
            // turn again in the next frame. The margin of 140 lets it swim out of sight first.
            if (IsSwimmingLeft ? Node.X < -140 : Node.X > width + 140) IsSwimmingLeft = !IsSwimmingLeft;
            Node.Scale = new(IsSwimmingLeft ? -SizeFactor : SizeFactor, SizeFactor);
        }
    }
}
