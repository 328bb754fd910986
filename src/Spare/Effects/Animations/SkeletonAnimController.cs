using Coralby.Engine;

namespace Coralby.Game.Effects;

public static class SkeletonAnimHelper
{
    const float FramesPerSecond = 60;

    /// <summary>Converts a number of animation frames to seconds.</summary>
    public static float Frame2Time(int frameCount) => frameCount / FramesPerSecond;
}

/// <summary>Repeats one animation of a figure in the background.</summary>
public sealed class SkeletonAniEffectInBg : Component
{
    public required SkeletonAnimController controller { get; init; }
    public string aniName { get; init; } = "animation";

    protected override void Enabled() => controller.PlayAnim(aniName, -1);
}
