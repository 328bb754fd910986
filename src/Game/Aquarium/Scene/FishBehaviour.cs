using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using Coralby.Game.Config;
using SkiaSharp;

namespace Coralby.Game.Aquarium;

public enum FishActionType { eNone, eNormalMove, eAccMove, eSelfTurnMove, eNewBuyMove, eSwimStayStill }

/// <summary>A living fish. In a tank it swims along its path; elsewhere it stays in its place and waves its tail.</summary>
public sealed partial class FishBehaviour : Component
{
    public const string FISH_ANI_NAME_SWIM = FishAnimationClips.Swim, FISH_ANI_NAME_STRUGGLE = FishAnimationClips.Struggle,
        FISH_ANI_NAME_UNLOCKING = FishAnimationClips.BreakFree, FISH_ANI_NAME_UNLOCKED = FishAnimationClips.SwimFree;

    /// <summary>The tag by which a tap finds a fish.</summary>
    public const string Tag = "fish";

    int id;
    AnimatedSprite skeletonAnim = null!;
    Node depthScaleLayer = null!;
    bool isBlurred;

    /// <summary>The fish's config row; null until it is put into a tank.</summary>
    public FishConfig? Config { get; private set; }

    public FishActionType actionType { get; set; }

    public AnimatedSprite Sprite => skeletonAnim;

    /// <summary>The bounds of the fish in all frames of its swimming, with y pointing down.</summary>
    public SKRect FishBounds { get; private init; }

    /// <summary>The distance from the middle of the fish to its head, and to the end of its tail.</summary>
    public float HeadLength { get; private init; }
    public float TailLength { get; private init; }

    public static FishBehaviour Build(Node parent, int id)
    {
        var frames = FishAnimationFrames.FindById(id)!;
        var (bounds, size) = (frames.FishBounds, frames.Swim.Frames[0].DrawnArea.Size);
        var root = parent.Add($"Fish {id}").Place((.5f, .5f), (0, 0), (0, 0));
        root.Tag = Tag;
        var depth = root.Add("Depth").Place((.5f, .5f), (0, 0), (0, 0));
        // The size of this node only sets where the fish can be touched.
        var body = depth.Add("Body").Place((.5f, .5f), (0, 0), (Math.Max(96, size.Width), Math.Max(96, size.Height)));
        body.Animator.Add(FishAnimationClips.GetClips(id));
        body.Animator.ResumesWhenShown = true;
        return root.Attach(new FishBehaviour
        {
            id = id, FishBounds = bounds, depthScaleLayer = depth,
            HeadLength = frames.Head.X, TailLength = -frames.Tail.X,
            skeletonAnim = body.Attach(new AnimatedSprite { SpriteSheet = PictureLibrary.Get($"fish_skeleton_move_{id}"), TakesTouch = false }),
        });
    }

    protected override void Created() => skeletonAnim.EventRaised += name => onAnimationEvent?.Invoke(this, name);

    public int GetID() => id;

    public void SetData(FishConfig config) => Config = config;

    /// <summary>Whether the fish is out of focus, like the water behind the cards.</summary>
    public bool IsBlurred
    {
        get => isBlurred;
        set
        {
            if (isBlurred == value) return;
            isBlurred = value;
            var look = PictureLibrary.Get(value ? GetBlurredSheetName(id) : Config!.FishSpine);
            if (look.IsReady) skeletonAnim.SpriteSheet = look;
            // The old look stays until the new one is painted.
            else Run(PictureLibrary.Preload([look.Name], _ =>
            {
                if (isBlurred == value) skeletonAnim.SpriteSheet = look;
            }));
        }
    }

    public static string GetBlurredSheetName(int id) => $"fish_soft_{id}";

    public void SetDepthScaleLayer(float scale) => depthScaleLayer.Scale = new(scale);

    /// <summary>Swims on the spot.</summary>
    public void SwimStayStill() => SetAnimationByName(FISH_ANI_NAME_SWIM, loop: true);

    /// <summary>Makes the fish swim on the spot. The animation can start at any point, so that neighbours don't move in step.</summary>
    /// <param name="progress">Starting point in the animation, from 0 to 1; -1 = random.</param>
    public void PlayAnim(float progress)
    {
        SwimStayStill();
        skeletonAnim.Node.Animator.Play(FISH_ANI_NAME_SWIM, from: progress < 0 ? World.Random.NextFloat() : progress);
    }

    public void SetAnimationByName(string name, bool loop)
    {
        skeletonAnim.IsOn = true;
        skeletonAnim.IsFrozen = false;
        skeletonAnim.Speed = 1;
        skeletonAnim.Tint = SKColors.White;
        skeletonAnim.Play(name, loop ? -1 : 1);
        actionType = FishActionType.eNone;
    }

    public override void Reset()
    {
        World.Animations.Stop(Node);
        (Node.Position, Node.Rotation, Node.Scale) = (Vector2.Zero, 0, Vector2.One);
        SetDepthScaleLayer(1);
        // The sprite resets its SpriteSheet itself.
        skeletonAnim.IsOn = true;
        skeletonAnim.CoversWindow = false;
        isBlurred = false;
        actionType = FishActionType.eNone;
        duration = 0;
        speedScale = 1;
        selfSwimspeedScale = 1;
        onSwimComplete = null;
        onAnimationEvent = null;
        swimSpeedTween = null;
        swimTweens = null;
    }
}
