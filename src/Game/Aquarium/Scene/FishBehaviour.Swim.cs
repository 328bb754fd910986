using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Aquarium;

// How a fish follows its path through a tank. AquariumUI.Ways.cs picks the path.
partial class FishBehaviour
{
    /// <summary>Units of the tank per unit of a path.</summary>
    public const float CurveScale = 100;

    /// <summary>Seconds in which a new fish falls into the water, and in which it turns from its fall into its path.</summary>
    const float DropTime = 2, DropTurnTime = DropTime + .5f;

    /// <summary>Easing of a fall: fast into the water, then slower.</summary>
    static readonly Curve easeDrop1 = new((0, 0), (.2f, .34f), (.5f, .8f), (.75f, .955f), (1, 1));

    /// <summary>Easing of the turn after a fall.</summary>
    static readonly Curve easeDrop2 = new((0, 0), (.25f, .05f), (.7f, .85f), (1, 1));

    /// <summary>Easing of a startled fish's speed, from the highest back to the usual one.</summary>
    static readonly Curve accCurve = new((0, 0), (.3f, .2f), (1, 1));

    TrigonometricLineCurves pathCurve = new();
    Vector2 startPos, currentOffset;
    float duration, averageSpeed, speedScale = 1, selfSwimspeedScale = 1, accTime, accUsedTime;
    Action<FishBehaviour>? onSwimComplete;
    Tween? swimSpeedTween;
    TweenGroup? swimTweens;

    public bool isToRight { get; private set; }

    /// <summary>Called for each animation event, with the event's name.</summary>
    public Action<FishBehaviour, string>? onAnimationEvent { get; set; }

    /// <summary>Crosses the tank from one edge to the other.</summary>
    /// <param name="start">Start of the path, at the tank's edge. The fish itself is still outside.</param>
    public void NormalSwim(bool isToRight, Vector2 start, TrigonometricLineCurves curve, float duration, TweenGroup swimTweens,
        Action<FishBehaviour> onSwimComplete)
    {
        this.isToRight = isToRight;
        var size = Config!.FishSceneScale / 100f;
        Node.Scale = new(isToRight ? size : -size, size);
        var head = HeadLength * size * depthScaleLayer.Scale.X / CurveScale;
        var tail = TailLength * size * depthScaleLayer.Scale.X / CurveScale;
        Begin(curve, duration, swimTweens, onSwimComplete);
        // The fish swims its own length further, until all of it is out of sight.
        curve.xRange += head + tail;
        startPos = start + new Vector2((isToRight ? -head : head) * CurveScale, 0);
        Node.Position = startPos + currentOffset * CurveScale;
        Node.Rotation = LeanAngle;
        PlayAnim(-1);
        actionType = FishActionType.eNormalMove;
    }

    /// <summary>Swims on to the left from its current position.</summary>
    public void NewBuySwim(float duration, Action<FishBehaviour> onSwimComplete)
    {
        isToRight = false;
        startPos = Node.Position;
        Begin(pathCurve, duration, swimTweens!, onSwimComplete);
        actionType = FishActionType.eNormalMove;
    }

    /// <summary>Falls from one place to another, head first, and turns to the left.</summary>
    public void SwimDrop(Vector2 from, Vector2 to, TrigonometricLineCurves curve, TweenGroup swimTweens, Action<FishBehaviour> onDropped)
    {
        (pathCurve, this.swimTweens, isToRight, currentOffset) = (curve, swimTweens, false, Vector2.Zero);
        var size = Config!.FishSceneScale / 100f;
        Node.Scale = new(-size, size);
        PlayAnim(-1);
        actionType = FishActionType.eNewBuyMove;
        Node.TweenValue(0, 1, DropTime, progress => Node.Position = Vector2.Lerp(from, to, progress)).Ease(easeDrop1).SetGroup(swimTweens);
        Node.TweenValue(90, LeanAngle, DropTurnTime, angle => Node.Rotation = angle).Ease(easeDrop2).SetGroup(swimTweens).Then(() => onDropped(this));
    }

    /// <summary>Adapts the path to a new width of the tank, so that the fish still leaves at the edge.</summary>
    /// <param name="halfTankWidth">Half of the tank's width.</param>
    public void FitPathToEdge(float halfTankWidth) =>
        pathCurve.xRange = (isToRight ? halfTankWidth - startPos.X
            : startPos.X + halfTankWidth) / CurveScale + TailLength * MathF.Abs(Node.Scale.X) * depthScaleLayer.Scale.X / CurveScale;

    public void UpdateState(float seconds)
    {
        if (duration <= 0 || actionType is not (FishActionType.eNormalMove or FishActionType.eAccMove)) return;
        if (actionType == FishActionType.eAccMove) Accelerate(seconds);
        Move(averageSpeed * seconds * speedScale * selfSwimspeedScale);
        if (MathF.Abs(currentOffset.X) < pathCurve.xRange) return;
        actionType = FishActionType.eNone;
        onSwimComplete?.Invoke(this);
    }

    /// <summary>Makes the fish dart off.</summary>
    public void AccSwim()
    {
        if (actionType != FishActionType.eNormalMove) return;
        actionType = FishActionType.eAccMove;
        (speedScale, selfSwimspeedScale) = (Config!.AccSpeedScale, 1);
        (accTime, accUsedTime) = (Config.AccTime / 100f, 0);
        swimSpeedTween?.Stop();
        skeletonAnim.Play(Art.Sea.FishAnimationClips.Dart);
    }

    /// <summary>Speeds the fish up for a beat of its tail.</summary>
    public void SetSeflSwimSpeed(float scale, float seconds)
    {
        if (actionType == FishActionType.eNormalMove && scale > 1) ChangeSwimSpeed(scale, seconds);
    }

    public void DownSelfSwimSpeed(float seconds) => ChangeSwimSpeed(1, seconds);

    float LeanAngle => Config!.NeedRotate ? MathF.Atan(pathCurve.GetTan(MathF.Abs(currentOffset.X))) * (isToRight ? 180 : -180) / MathF.PI : 0;

    void Begin(TrigonometricLineCurves curve, float duration, TweenGroup swimTweens, Action<FishBehaviour> onSwimComplete)
    {
        pathCurve = curve;
        this.duration = duration;
        this.swimTweens = swimTweens;
        this.onSwimComplete = onSwimComplete;
        averageSpeed = curve.xRange / duration;
        speedScale = 1;
        selfSwimspeedScale = 1;
        accUsedTime = 0;
        currentOffset = new(0, curve.CalCulateY(0));
    }

    void Move(float distance)
    {
        var x = MathF.Abs(currentOffset.X) + distance;
        currentOffset = new(isToRight ? x : -x, pathCurve.CalCulateY(x));
        Node.Position = startPos + currentOffset * CurveScale;
        Node.Rotation = LeanAngle;
    }

    void Accelerate(float seconds)
    {
        accUsedTime += seconds;
        var progress = Math.Clamp(accUsedTime / accTime, 0, 1);
        speedScale = float.Lerp(Config!.AccSpeedScale, 1, accCurve.Evaluate(progress));
        if (progress < 1) return;
        actionType = FishActionType.eNormalMove;
        skeletonAnim.Play(FISH_ANI_NAME_SWIM);
    }

    void ChangeSwimSpeed(float scale, float seconds)
    {
        swimSpeedTween?.Stop();
        swimSpeedTween = Node.TweenValue(selfSwimspeedScale, scale, seconds, speed => selfSwimspeedScale = speed);
        if (swimTweens != null) swimSpeedTween.SetGroup(swimTweens);
    }
}
