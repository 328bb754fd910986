/*
 * Derives the speed-up from the world's time scale and can put a full reset off by one frame.
 */
using Coralby.Engine;

namespace Coralby.Game.Table;

partial class AnimationSpeedCtrl
{
    public bool IsSpeedUp => World.TimeScale > 1;

    public void SetReactiveReady() => reactiveToReadyState = true;

    public void ResetAnimationNextFrame() => RunAfterFrames(1, () => ResetAnimationScale(onlyHideTip: false));
}
