namespace Coralby.Game.Player;

partial class InitDataCtrl
{
    public bool HasShowNotication => saveData.HasShowNotication;

    /// <summary>Whether the tip about videos during a deal was shown.</summary>
    public bool HasShowRVTipInPlay => saveData.HasShowRVTipInPlay;

    public void MarkNotificationShown() => saveData.HasShowNotication = true;

    public void MardShowPlayRVTip() => saveData.HasShowRVTipInPlay = true;
}
