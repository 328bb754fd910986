namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class InitDataCtrl
{
    public bool HasShowNotication => saveData.HasShowNotication;

    /// <summary>The video that pays in a deal was pointed out.</summary>
    public bool HasShowRVTipInPlay => saveData.HasShowRVTipInPlay;

    public void MarkShowNotification() => saveData.HasShowNotication = true;

    public void MardShowPlayRVTip() => saveData.HasShowRVTipInPlay = true;
}
