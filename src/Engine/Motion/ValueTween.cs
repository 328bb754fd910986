/*
 * Moves a Vector4 from a start to a target and writes it through an animation channel. GoTo in
 * Tween calls Begin once, when the delay is over, then Show at each step.
 */
using System.Numerics;

namespace Coralby.Engine;

sealed class ValueTween(AnimationSystem motion, Node? owner, object target, AnimationChannel channel, Vector4 to, float seconds,
    bool isRelative = false, Vector4? from = null)
    : Tween(motion, owner)
{
    Vector4 start, difference;

    private protected override bool IsOrphan => base.IsOrphan || target is Component { IsDestroyed: true };

    private protected override float SecondsPerIteration => seconds;

    private protected override void Begin()
    {
        start = from ?? channel.Read(target);
        // A relative tween takes the target as the distance itself: from 10 with 5, it ends at 15.
        difference = isRelative ? to : to - start;
    }

    private protected override void Show(int iterationIndex, float progress)
    {
        if (IsOrphan) return;
        // The last value is exactly the target, because other code compares and saves it.
        channel.Write(target, progress == 1 && !isRelative && ApplyEase(1) == 1 ? to : start + difference * ApplyEase(progress));
    }
}
