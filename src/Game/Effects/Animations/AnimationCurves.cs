using Coralby.Engine;

namespace Coralby.Game.Effects;

// Records of the curve library and of some templates. Times are seconds, scales uniform.

public sealed record AnimationCurveInfo(string Key, Ease Curve);

/// <summary>Separate easings for x and y, which make the path of a move curved.</summary>
public sealed record AnimationCurveXYPair(Ease CurveOfX, Ease CurveOfY);

/// <summary>The flight of one kind of reward icon to its counter.</summary>
public sealed record AnimationCurveForFlyItem(string flyItemName, float flyTime, float scaleFrom, float scaleTo, Ease curveForScale,
    AnimationCurveXYPair xyPair);

/// <summary>Scatter range of the coins in a burst, and the seconds from one coin to the next.</summary>
public sealed record AnimationCurveForMultiItem(int rangeInX, int rangeInY, float intervalInTime);

public sealed record AnimationCurveForRotation(float angleInDegree, bool isClockwise, Ease curve);

public sealed record AnimationCurveForScaleItem(float durationTime, float scaleFrom, float scaleTo, Ease curveForScale);
