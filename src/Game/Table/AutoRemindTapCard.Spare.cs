namespace Coralby.Game.Table;

partial class AutoRemindTapCard
{
    /// <summary>Whether hints appear by themselves when the player makes no move for a while, as set by the player.</summary>
    public bool CheckAutoTipEnable() => playground.GameUI.BaseUIData.isAutoHintEnabled;
}
