/*
 * Jumps to the end values of the table row; without a row, nothing changes and a pending callback
 * stays pending.
 */
using Coralby.Engine;

namespace Coralby.Game.Effects;

partial class UIItemBaseAnimation
{
    /// <summary>Applies the final state of the animation at once.</summary>
    public void SetEndState()
    {
        if (AnimMgr.Instance.GetConfigInfo(animationType) is not { } animation) return;
        if (animation.OwnAlphaAnim && alphaPoint.Exists() && (useFadeGroup || !animation.AlphaFromCurrent)) alphaPoint.Alpha = animation.AlphaTo;
        if (animation.OwnScaleAnim && scalePoint.Exists()) scalePoint.Scale = new(animation.SizeTo);
        if (animation.OwnPosAnim && movePoint.Exists()) movePoint.Position = endMovePosition;
        // Finish clears the callback before calling it, so a tween that ends later can't call it
        // again.
        Finish();
    }
}
