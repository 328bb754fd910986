namespace Coralby.Game.Player;

// What the game itself doesn't call.
partial class InitDataCtrl
{
    public void MarkShowNotification() => IsNeedSave = saveData.HasShowNotication = true;
}
