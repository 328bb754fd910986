using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>Plays the animations of a figure by their names.</summary>
public sealed partial class SkeletonAnimController : Component
{
    Action<string>? animationFrameEventAction;

    public AnimatedSprite? skeletonAnimation => field ??= Node.Get<AnimatedSprite>();

    /// <summary>
    /// Plays an animation the given number of times, then calls back. -1 loops for ever, 0 calls back at once. The second callback gets the names of
    /// the events that the animation raises, until the next call of this method.
    /// </summary>
    public void PlayAnim(string animName, int cycleNum, Action? finishCallBack = null, Action<string>? frameEventAction = null)
    {
        animationFrameEventAction = frameEventAction;
        if (skeletonAnimation == null) finishCallBack?.Invoke();
        else skeletonAnimation.Play(animName, cycleNum, finishCallBack);
    }

    protected override void Created() => Node.Animator.EventRaised += name =>
    {
        Debugger.LogD($"The animation raised the event \"{name}\".", Node);
        animationFrameEventAction?.Invoke(name);
    };
}
