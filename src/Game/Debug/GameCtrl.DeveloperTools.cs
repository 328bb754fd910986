namespace Coralby.Game.Player;

partial class GameCtrl
{
    /// <summary>What happens once in a player's life can happen again.</summary>
    public void BD_ClearAllMark()
    {
        foreach (var mark in new[] { OneOffEventType.SendInitCoin, OneOffEventType.InsertVideoShow, OneOffEventType.UnlockFirstTheme })
            OneOffEventCtrl.TriggerEvent(mark, false);
        constCtrl.BD_ClearAllMark();
    }
}
