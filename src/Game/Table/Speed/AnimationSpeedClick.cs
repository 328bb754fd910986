/*
 * Turns presses into taps for AnimationSpeedCtrl and mirrors that controller's view state in a
 * fading text. Update polls both states each frame, so the controller needs no reference to this
 * component.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Reports each press to <see cref="AnimationSpeedCtrl"/> as a tap, and shows the text that tells players to tap.</summary>
public sealed class AnimationSpeedClick : Component, IUpdate
{
    const float TipStayTime = 2, FadeTime = 0.2f;

    bool ownTouch, isTipShown;
    AlphaGroup? tapToSkipItem;

    void IUpdate.Update()
    {
        var speed = AnimationSpeedCtrl.Instance;
        UpdateTip(speed);
        var isDown = World.Input.AnyPressBegan;
        // A press counts on the first later frame in which no new press begins. Disabling the
        // count drops a pending press.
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
        World.Animations.Stop(tapToSkipItem.Node);
        tapToSkipItem.FadeTo(isShown ? 1 : 0, FadeTime);
        // Sets the view state to Disable, so a later Update fades the text out; the tap count is
        // kept.
        if (isShown) RunAfter(TipStayTime, () => speed.ResetAnimationScale(onlyHideTip: true));
    }
}
