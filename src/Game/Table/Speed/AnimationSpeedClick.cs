using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Reports each touch to <see cref="AnimationSpeedCtrl"/> as a tap when it ends, and shows the text that tells players to tap.</summary>
public sealed class AnimationSpeedClick : Component, IFrame
{
    const float ClueTime = 2, FadeTime = 0.2f;

    bool ownTouch, isClueShown;
    Group? tapToSkipItem;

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
        if (isShown == isClueShown) return;
        isClueShown = isShown;
        tapToSkipItem ??= Node.TapToSkip(GameUIBottomBar.Height + 40);
        World.Motion.Stop(tapToSkipItem.Node);
        tapToSkipItem.FadeTo(isShown ? 1 : 0, FadeTime);
        if (isShown) After(ClueTime, () => speed.ResetAnimationScale(onlyHideTip: true));
    }
}
