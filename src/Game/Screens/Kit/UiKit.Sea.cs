using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Adds fish, bubbles, water and lights.
public static partial class UiKit
{
    /// <summary>Adds a fish of the given length that swims in place.</summary>
    public static AnimatedSprite Fish(this Node parent, int id, float length = 150, float x = 0, float y = 0, bool facesLeft = false)
    {
        var node = parent.Box(0, 0, x, y, $"Fish {id}");
        node.Animator.Add(FishAnimationClips.GetClips(id));
        node.Scale = new(facesLeft ? -length / 150 : length / 150, length / 150);
        var fish = node.Attach(new AnimatedSprite { SpriteSheet = PictureLibrary.Get($"fish_skeleton_move_{id}") });
        fish.Play(FishAnimationClips.Swim);
        return fish;
    }

    /// <summary>Adds a large fish that waves its tail. It is painted at the given size.</summary>
    public static BentImage BigFish(this Node parent, FishDesign fish, float width, float height, float x = 0, float y = 0, bool facesLeft = false)
    {
        var body = parent.Box(width, height, x, y, fish.Name).Attach<BentImage>();
        body.Picture = PictureLibrary.GetOrAdd($"big {fish.Name} {fish.Accessories} {width} {height}", AquariumArt.Fish(fish, width, height));
        body.Bend = static (place, time) => new(0, .05f * (1 - place.X) * (1 - place.X) * MathF.Sin(time * 5 + place.X * 4));
        body.TakesTouch = false;
        if (facesLeft) body.Node.Scale = new(-1, 1);
        return body;
    }

    /// <inheritdoc cref="BigFish(Node, FishDesign, float, float, float, float, bool)"/>
    public static BentImage BigFish(this Node parent, int fish, float width, float height, float x = 0, float y = 0, bool facesLeft = false) =>
        parent.BigFish(FishCatalogue.Find(fish)!, width, height, x, y, facesLeft);

    /// <summary>Adds a bubble, into which other nodes can be placed.</summary>
    public static Image Bubble(this Node parent, float size, float x = 0, float y = 0, SKColor? colour = null)
    {
        var tone = colour ?? Palette.Lagoon;
        var bubble = parent.Picture(PictureLibrary.GetOrAdd($"home bubble {size} {tone}", AquariumArt.Bubble(size, tone)), x: x, y: y);
        bubble.Node.Name = "Bubble";
        return bubble;
    }

    /// <summary>Adds a background of water with a garden at the bottom.</summary>
    public static void Sea(this Node parent, WaterPalette water)
    {
        // The water extends beyond the edges, so that no gap is visible in a wide window, or while the page scales up as it opens.
        var open = Show(parent.Add("Water"), WaterArt.PageBackground(water));
        open.TakesTouch = open.CoversWindow = open.IsOpaque = true;
        open.Node.Attach<FullScreenCover>();
        var garden = parent.Add("Garden").Place((.5f, 0), (0, 0), (0, 0), (.5f, 0));
        garden.Attach(new Image { TakesTouch = false, CoversWindow = true });
        garden.Attach(new SeaBackground(water, open.Node));
        parent.Add("Bubbles").Place((.5f, 0), (-250, 300), (0, 0)).Attach(new Effect("Effect_R5_changjing_qipao_01"));
    }

    /// <summary>Adds small twinkling lights.</summary>
    public static void Glints(this Node parent, float width, float height, float x = 0, float y = 0, float rate = 7, float maxSize = 54) =>
        parent.Box(0, 0, x, y, "Glints").Attach(new Effect(new ParticleSettings
        {
            PictureName = "effect glint", Rate = rate, Loops = true, PrewarmSeconds = 1, Lifetime = (.8f, 1.5f), SpawnArea = new(width, height),
            Size = (maxSize / 3, maxSize), Spin = (-30, 30),
        }));

    static readonly AnimationClip floatClip = new AnimationClip("Float", 3).Loop().Move((0, 0, 0), (1.5f, 0, 12, Ease.InOutSine),
        (3, 0, 0, Ease.InOutSine));

    /// <summary>Makes a node bob gently up and down.</summary>
    public static Node StartFloating(this Node node)
    {
        node.Animator.Add(floatClip);
        return node;
    }
}

/// <summary>The water and the garden of a page. A wide window shows more of the garden at both sides, while its middle stays the same.</summary>
sealed class SeaBackground(WaterPalette water, Node open) : Component
{
    const float UsualWidth = 2250, MaxWidth = 3750, Height = 470;

    public WaterPalette Water => water;

    protected override void Created()
    {
        World.Screen.Resized += FitToWindow;
        FitToWindow();
    }

    protected override void Destroyed() => World.Screen.Resized -= FitToWindow;

    void FitToWindow()
    {
        var window = World.Screen.WindowSize.X;
        var (width, beside) = (window > UsualWidth ? MaxWidth : UsualWidth, Math.Max(1000, window / 2));
        open.Fill(-beside, -50, -beside, -50);
        Node.Size = new(width, Height);
        Node.Get<Image>()!.Picture = PictureLibrary.GetOrAdd($"garden {water.Name} {width}", WaterArt.SeaFloorGarden(water, width, Height));
    }
}
