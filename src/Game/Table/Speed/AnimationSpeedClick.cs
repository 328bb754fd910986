using Coralby.Engine;

namespace Coralby.Game.Table;

/// <summary>Has touches anywhere on the screen count as taps for <see cref="AnimationSpeedCtrl"/>, each when it ends.</summary>
public sealed class AnimationSpeedClick : Component, IFrame
{
    const float ClueTime = 2;

    bool ownTouch, isClueShown;

    void IFrame.Frame()
    {
        var speed = AnimationSpeedCtrl.Instance;
        UpdateClue(speed);
        var isDown = World.Input.AnyDown;
        if (speed.AnimationSpeedUpLogicState == AnimationSpeedLogicState.Disable) ownTouch = false;
        else if (isDown) ownTouch = true;
        else if (ownTouch)
        {
            ownTouch = false;
            speed.ClickScreen();
        }
    }

    void UpdateClue(AnimationSpeedCtrl speed)
    {
        var isShown = speed.AnimationSpeedUpViewState == AnimationSpeedViewState.Show;
        if (isShown && !isClueShown) After(ClueTime, () => speed.ResetAnimationScale(onlyHideTip: true));
        isClueShown = isShown;
    }
}
