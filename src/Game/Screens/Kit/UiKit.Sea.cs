using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using SkiaSharp;

namespace Coralby.Game.Screens;

// Fish, bubbles, water and lights.
public static partial class UiKit
{
    /// <summary>A fish of this length that swims on the spot.</summary>
    public static AnimatedSprite Fish(this Node parent, int id, float length = 150, float x = 0, float y = 0, bool facesLeft = false)
    {
        var node = parent.Box(0, 0, x, y, $"Fish {id}");
        node.Animator.Add(FishAnimationClips.GetClips(id));
        node.Scale = new(facesLeft ? -length / 150 : length / 150, length / 150);
        var fish = node.Attach(new AnimatedSprite { SpriteSheet = PictureLibrary.Get($"fish_skeleton_move_{id}") });
        fish.Play(FishAnimationClips.Swim);
        return fish;
    }

    /// <summary>A large fish that waves its tail, painted for its size. Fish of the shop can be given by number, others by their design.</summary>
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

    /// <summary>A bubble with room for something inside.</summary>
    public static Image Bubble(this Node parent, float size, float x = 0, float y = 0, SKColor? colour = null)
    {
        var tone = colour ?? Palette.Lagoon;
        var bubble = parent.Picture(PictureLibrary.GetOrAdd($"home bubble {size} {tone}", AquariumArt.Bubble(size, tone)), x: x, y: y);
        bubble.Node.Name = "Bubble";
        return bubble;
    }

    /// <summary>Water with a garden at its foot, behind all else.</summary>
    public static void Sea(this Node parent, WaterPalette water)
    {
        // The water reaches beyond the edges, so that there is no gap while the page grows in, or in a wide window.
        var open = Show(parent.Add("Water"), WaterArt.PageBackground(water));
        open.TakesTouch = open.CoversWindow = open.IsOpaque = true;
        open.Node.Attach<FullScreenCover>();
        var garden = parent.Add("Garden").Place((.5f, 0), (0, 0), (0, 0), (.5f, 0));
        garden.Attach(new Image { TakesTouch = false, CoversWindow = true });
        garden.Attach(new SeaBackground(water, open.Node));
        parent.Add("Bubbles").Place((.5f, 0), (-250, 300), (0, 0)).Attach(new Effect("Effect_R5_changjing_qipao_01"));
    }

    /// <summary>Small lights that come and go.</summary>
    public static void Glints(this Node parent, float width, float height, float x = 0, float y = 0, float rate = 7, float maxSize = 54) =>
        parent.Box(0, 0, x, y, "Glints").Attach(new Effect(new ParticleSettings
        {
            PictureName = "effect glint", Rate = rate, Loops = true, PrewarmSeconds = 1, Lifetime = (.8f, 1.5f), SpawnArea = new(width, height),
            Size = (maxSize / 3, maxSize), Spin = (-30, 30),
        }));

    static readonly AnimationClip floatClip = new AnimationClip("Float", 3).Loop().Move((0, 0, 0), (1.5f, 0, 12, Ease.InOutSine),
        (3, 0, 0, Ease.InOutSine));

    /// <summary>Lets a thing rise and fall a little.</summary>
    public static Node StartFloating(this Node node)
    {
        node.Animator.Add(floatClip);
        return node;
    }
}

/// <summary>A page's water and garden, as wide as the window. Whole gardens are added at both sides, so that the middle stays as it is.</summary>
sealed class SeaBackground(WaterPalette water, Node open) : Component
{
    const float UsualWidth = 2250, MaxWidth = 3750, Height = 470;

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
