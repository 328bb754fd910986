namespace Coralby.Game.Table;

// Unused by the game itself.
partial class AutoRemindTapCard
{
    /// <summary>Whether the player has hints after a pause switched on.</summary>
    public bool CheckAutoTipEnable() => playground.GameUI.BaseUIData.isAutoHintEnable;
}
