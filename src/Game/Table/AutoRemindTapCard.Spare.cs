namespace Coralby.Game.Table;

// The game doesn't use these members.
partial class AutoRemindTapCard
{
    /// <summary>Whether hints appear by themselves when the player makes no move for a while, as set by the player.</summary>
    public bool CheckAutoTipEnable() => playground.GameUI.BaseUIData.isAutoHintEnabled;
}
