using Coralby.Engine;

namespace Coralby.Game.Effects;

public static class SkeletonAnimHelper
{
    const float FramesInSecond = 60;

    /// <summary>How many seconds these frames of an animation take.</summary>
    public static float Frame2Time(int frameCount) => frameCount / FramesInSecond;
}

/// <summary>A figure in the background that does one thing all the time.</summary>
public sealed class SkeletonAniEffectInBg : Component
{
    public required SkeletonAnimController controller { get; init; }
    public string aniName { get; init; } = "animation";

    protected override void Enabled() => controller.PlayAnim(aniName, -1);
}
