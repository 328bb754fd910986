using Coralby.Engine;

namespace Coralby.Game.Effects;

// The game doesn't use these members.
partial class UIItemBaseAnimation
{
    /// <summary>Puts the piece in its final state at once.</summary>
    public void SetEndState()
    {
        if (AnimMgr.Instance.GetConfigInfo(animationType) is not { } row) return;
        if (row.OwnAlphaAnim && alphaPoint.Exists() && (useFadeGroup || !row.AlphaFromCurrent)) alphaPoint.Alpha = row.AlphaTo;
        if (row.OwnScaleAnim && scalePoint.Exists()) scalePoint.Scale = new(row.SizeTo);
        if (row.OwnPosAnim && movePoint.Exists()) movePoint.Position = endMovePosition;
        Finish();
    }
}
