namespace Coralby.Game.Player;

// The game doesn't use these members.
partial class InitDataCtrl
{
    public bool HasShowNotication => saveData.HasShowNotication;

    /// <summary>Whether the tip on the video during a deal was shown.</summary>
    public bool HasShowRVTipInPlay => saveData.HasShowRVTipInPlay;

    public void MarkNotificationShown() => saveData.HasShowNotication = true;

    public void MardShowPlayRVTip() => saveData.HasShowRVTipInPlay = true;
}
