using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>Plays the animations of a figure by their names.</summary>
public sealed partial class SkeletonAnimController : Component
{
    Action<string>? animationFrameEventAction;

    public Puppet? skeletonAnimation => field ??= Node.Get<Puppet>();

    /// <summary>
    /// Plays it the given number of times and then calls back; -1 = for ever, 0 = calls back at once. The listener hears the names that the
    /// animation tells on its way, until the next play.
    /// </summary>
    public void PlayAnim(string animName, int cycleNum, Action? finishCallBack = null, Action<string>? frameEventAction = null)
    {
        animationFrameEventAction = frameEventAction;
        if (skeletonAnimation == null) finishCallBack?.Invoke();
        else skeletonAnimation.Play(animName, cycleNum, finishCallBack);
    }

    protected override void Created() => Node.Clips.Raised += name =>
    {
        Debugger.LogD($"The animation tells \"{name}\".", Node);
        animationFrameEventAction?.Invoke(name);
    };
}
