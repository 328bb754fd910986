using Coralby.Engine;

namespace Coralby.Game.Art.Sea;

/// <summary>A tank with ten fish that cross it again and again, to look at it and to measure it.</summary>
public static class TankPreview
{
    public static void Open(World world, int tank)
    {
        var scene = TankScene.Build(world.Root, tank);
        for (var i = 0; i < 10; i++)
        {
            var layer = i % TankScene.DepthCount;
            var node = scene.Layers[layer].Add($"Fish {i}").Place((0, .5f), ((80 + i * 67) / Tank.Width * scene.Root.Width, 440 - i * 7 % 10 * 56), (0, 0));
            var fish = FishTable.All[(tank + i * 9) % FishTable.All.Length].Id;
            node.Clips.Add(FishClips.Of(fish));
            node.Attach(new Puppet { SpriteSheet = Pictures.Get($"fish_skeleton_move_{fish}"), Tint = TankScene.Tints[layer],
                CoversWindow = true }).Play(FishClips.Swim);
            node.Attach(new Crossing { SwimsLeft = i % 2 == 1, Size = 1 - layer * .15f });
        }
    }

    sealed class Crossing : Component, IUpdate
    {
        public bool SwimsLeft { get; set; }

        public float Size { get; init; }

        public void Update()
        {
            var width = Node.Parent!.Width;
            Node.X += (SwimsLeft ? -70 : 70) * Size * World.FrameTime;
            if (SwimsLeft ? Node.X < -140 : Node.X > width + 140) SwimsLeft = !SwimsLeft;
            Node.Scale = new(SwimsLeft ? -Size : Size, Size);
        }
    }
}
