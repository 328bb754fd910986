using Coralby.Engine;

namespace Coralby.Game.Effects;

// The game doesn't use these members.
partial class UIItemBaseAnimation
{
    /// <summary>Puts the piece in its final state at once.</summary>
    public void SetEndState()
    {
        if (AnimMgr.Instance.GetConfigInfo(animationType) is not { } animation) return;
        if (animation.OwnAlphaAnim && alphaPoint.Exists() && (useFadeGroup || !animation.AlphaFromCurrent)) alphaPoint.Alpha = animation.AlphaTo;
        if (animation.OwnScaleAnim && scalePoint.Exists()) scalePoint.Scale = new(animation.SizeTo);
        if (animation.OwnPosAnim && movePoint.Exists()) movePoint.Position = endMovePosition;
        Finish();
    }
}
