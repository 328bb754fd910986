namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>Forgets that some one-time events have happened, so that they can happen again.</summary>
    public void BD_ClearAllMark()
    {
        foreach (var mark in new[] { OneOffEventType.SendInitCoin, OneOffEventType.InsertVideoShow, OneOffEventType.UnlockFirstTheme })
            OneOffEventCtrl.TriggerEvent(mark, false);
        constCtrl.BD_ClearAllMark();
    }
}
