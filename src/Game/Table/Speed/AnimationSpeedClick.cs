using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Reports each touch to <see cref="AnimationSpeedCtrl"/> as a tap when it ends, and shows the text that tells players to tap.</summary>
public sealed class AnimationSpeedClick : Component, IFrame
{
    const float TipTime = 2, FadeTime = 0.2f;

    bool ownTouch, isTipShown;
    Group? tapToSkipItem;

    void IFrame.Frame()
    {
        var speed = AnimationSpeedCtrl.Instance;
        UpdateTip(speed);
        var isDown = World.Input.AnyDown;
        if (speed.AnimationSpeedUpLogicState == AnimationSpeedLogicState.Disable) ownTouch = false;
        else if (isDown) ownTouch = true;
        else if (ownTouch)
        {
            ownTouch = false;
            speed.ClickScreen();
        }
    }

    void UpdateTip(AnimationSpeedCtrl speed)
    {
        var isShown = speed.AnimationSpeedUpViewState == AnimationSpeedViewState.Show;
        if (isShown == isTipShown) return;
        isTipShown = isShown;
        tapToSkipItem ??= Node.TapToSkip(GameUIBottomBar.Height + 40);
        World.Motion.Stop(tapToSkipItem.Node);
        tapToSkipItem.FadeTo(isShown ? 1 : 0, FadeTime);
        if (isShown) After(TipTime, () => speed.ResetAnimationScale(onlyHideTip: true));
    }
}
