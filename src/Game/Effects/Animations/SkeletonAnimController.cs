using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>Plays the animations of a figure by their names.</summary>
public sealed class SkeletonAnimController : Component
{
    Action<string>? animationFrameEventAction;

    public Puppet? skeletonAnimation => field ??= Node.Get<Puppet>();

    /// <summary>
    /// Plays it so many times and then calls back; -1 = without end, 0 = calls back at once. The listener hears the names that the
    /// animation tells on its way, until the next play.
    /// </summary>
    public void PlayAnim(string animName, int cycleNum, Action? finishCallBack = null, Action<string>? frameEventAction = null)
    {
        animationFrameEventAction = frameEventAction;
        if (skeletonAnimation == null) finishCallBack?.Invoke();
        else skeletonAnimation.Play(animName, cycleNum, finishCallBack);
    }

    public void SetTimeScale(float timeScale) => skeletonAnimation?.Speed = timeScale;

    public void PauseAnimation() => SetTimeScale(0);

    public void ResumeAniamtion() => SetTimeScale(1);

    public void SetFreeze(bool isFreeze) => skeletonAnimation?.Frozen = isFreeze;

    /// <summary>Another sheet with the same places: the same figure in other colours.</summary>
    public void SetMainTexture(Picture sheet) => skeletonAnimation?.Sheet = sheet;

    /// <summary>The next animation begins without a cross-fade.</summary>
    public void Recycle() => skeletonAnimation?.Forget();

    protected override void Created() => Node.Clips.Raised += name => animationFrameEventAction?.Invoke(name);
}

public static class SkeletonAnimHelper
{
    const float FramesInSecond = 60;

    /// <summary>Seconds of so many frames of an animation.</summary>
    public static float Frame2Time(int frameCount) => frameCount / FramesInSecond;
}

/// <summary>A figure in the background that does one thing all the time.</summary>
public sealed class SkeletonAniEffectInBg : Component
{
    public required SkeletonAnimController controller { get; init; }
    public string aniName { get; init; } = "animation";

    protected override void Enabled() => controller.PlayAnim(aniName, -1);
}
