using System.Numerics;
using Coralby.Engine;

namespace Coralby.Game.Aquarium;

// How a fish follows its path through a tank. AquariumUI.Ways.cs picks the path.
partial class FishBehaviour
{
    /// <summary>Units of the tank per unit of a path.</summary>
    public const float CurveScale = 100;

    /// <summary>Seconds in which a new fish falls into the water and turns.</summary>
    const float DropTime = 2.5f;

    /// <summary>How quickly a fish takes up a new direction or pace: the part of the difference per second.</summary>
    const float SteeringResponseRate = 3;

    /// <summary>The course of a fall: fast into the water, then slowing down to the fish's own pace.</summary>
    static readonly Curve dropCurve = new((0, 0), (.2f, .34f), (.5f, .8f), (.75f, .955f), (1, 1));

    /// <summary>How far a startled fish has slowed down to its usual speed again. It is fastest at the start.</summary>
    static readonly Curve accCurve = new((0, 0), (.3f, .2f), (1, 1));

    TrigonometricLineCurves pathCurve = new();
    Vector2 startPos, currentOffset;
    float duration, averageSpeed, speedScale = 1, selfSwimspeedScale = 1, accTime, accUsedTime, riseSpeed, steeringSpeedFactor = 1;
    Action<FishBehaviour>? onSwimComplete;
    Tween? swimSpeedTween;
    TweenGroup? swimTweens;

    public bool isToRight { get; private set; }

    /// <summary>Called for the events of its animations, with their names.</summary>
    public Action<FishBehaviour, string>? onAnimationEvent { get; set; }

    /// <summary>Crosses the tank from an edge to the other.</summary>
    /// <param name="start">Where its path begins; the fish itself is still outside.</param>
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

    /// <summary>Goes on to the left from where it is.</summary>
    public void NewBuySwim(float duration, Action<FishBehaviour> onSwimComplete)
    {
        isToRight = false;
        startPos = Node.Position;
        Begin(pathCurve, duration, swimTweens!, onSwimComplete);
        actionType = FishActionType.eNormalMove;
    }

    /// <summary>The place where a falling fish lands.</summary>
    public Vector2 LandingPosition { get; private set; }

    /// <summary>Falls along a path, head first, and turns to the left at its end.</summary>
    public void SwimDrop(MotionPath path, TrigonometricLineCurves curve, TweenGroup swimTweens, Action<FishBehaviour> onDropped)
    {
        (pathCurve, this.swimTweens, LandingPosition) = (curve, swimTweens, path.GetPoint(1));
        var size = Config!.FishSceneScale / 100f;
        Node.Scale = new(-size, size);
        PlayAnim(-1);
        actionType = FishActionType.eNewBuyMove;
        Node.TweenValue(0, 1, DropTime, progress =>
        {
            Node.Position = path.GetPoint(progress);
            // Keeps the angle between -180 and 180 degrees. Otherwise the fish would roll over when it swims on.
            Node.Rotation = MathF.IEEERemainder(path.GetDirectionDegrees(progress) - 180, 360);
        }).Ease(dropCurve).SetGroup(swimTweens).Then(() => onDropped(this));
    }

    /// <summary>Adapts the path to a wider or narrower window, so that the fish still leaves at its edge.</summary>
    /// <param name="halfTankWidth">Half of the tank's width.</param>
    public void FitPathToEdge(float halfTankWidth) =>
        pathCurve.xRange = (isToRight ? halfTankWidth - startPos.X
            : startPos.X + halfTankWidth) / CurveScale + TailLength * MathF.Abs(Node.Scale.X) * depthScaleLayer.Scale.X / CurveScale;

    /// <summary>Skips a part of the path, from 0 to 1.</summary>
    public void SkipPartOfPath(float pathFraction) => Move(pathCurve.xRange * pathFraction, 1);

    public void UpdateState(float seconds)
    {
        if (duration <= 0 || actionType is not (FishActionType.eNormalMove or FishActionType.eAccMove)) return;
        if (actionType == FishActionType.eAccMove) Accelerate(seconds);
        Move(averageSpeed * seconds * speedScale * selfSwimspeedScale * steeringSpeedFactor, Math.Min(1, SteeringResponseRate * seconds));
        if (MathF.Abs(currentOffset.X) < pathCurve.xRange) return;
        actionType = FishActionType.eNone;
        onSwimComplete?.Invoke(this);
    }

    /// <summary>Where the fish will be after some seconds, if nothing gets in its way.</summary>
    public Vector2 PredictPosition(float seconds)
    {
        var x = MathF.Abs(currentOffset.X) + averageSpeed * seconds;
        return startPos + new Vector2(isToRight ? x : -x, pathCurve.CalCulateY(x)) * CurveScale;
    }

    /// <summary>Half the width and height of the fish, at its current size.</summary>
    public Vector2 HalfSize => unscaledHalfSize * MathF.Abs(Node.Scale.X) * depthScaleLayer.Scale.X;

    /// <summary>Lets the fish rise or sink a little beside its path, and swim faster or slower.</summary>
    /// <param name="wantedRiseSpeed">The speed upwards in units per second; 0 = keeps its height.</param>
    /// <param name="wantedSpeedFactor">The factor for its speed; 1 = its own.</param>
    public void Steer(float wantedRiseSpeed, float wantedSpeedFactor, float seconds)
    {
        var change = Math.Min(1, SteeringResponseRate * seconds);
        riseSpeed += (wantedRiseSpeed - riseSpeed) * change;
        steeringSpeedFactor += (wantedSpeedFactor - steeringSpeedFactor) * change;
        startPos.Y += riseSpeed * seconds;
    }

    /// <summary>Makes the fish dart off, because it was startled or by chance.</summary>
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

    float LeanAngle
    {
        get
        {
            if (!Config!.NeedRotate) return 0;
            var slope = pathCurve.GetTan(MathF.Abs(currentOffset.X)) + riseSpeed / CurveScale / averageSpeed;
            return MathF.Atan(slope) * (isToRight ? 180 : -180) / MathF.PI;
        }
    }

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
        riseSpeed = 0;
        steeringSpeedFactor = 1;
        currentOffset = new(0, curve.CalCulateY(0));
    }

    void Move(float distance, float rotationLerpFactor)
    {
        var x = MathF.Abs(currentOffset.X) + distance;
        currentOffset = new(isToRight ? x : -x, pathCurve.CalCulateY(x));
        Node.Position = startPos + currentOffset * CurveScale;
        Node.Rotation += (LeanAngle - Node.Rotation) * rotationLerpFactor;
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
