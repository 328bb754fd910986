using Coralby.Engine;

namespace Coralby.Game.Table;

// Members that only previews or planned features need.
partial class AnimationSpeedCtrl
{
    public bool IsSpeedUp => World.TimeScale > 1;

    public void SetReactiveReady() => reactiveToReadyState = true;

    public void ResetAnimationNextFrame() => RunAfterFrames(1, () => ResetAnimationScale(onlyHideTip: false));
}
