namespace Coralby.Game.Table;

// Members that only previews or planned features need.
partial class AutoRemindTapCard
{
    /// <summary>Whether hints appear by themselves when the player makes no move for a while, as set by the player.</summary>
    public bool CheckAutoTipEnable() => playground.GameUI.BaseUIData.isAutoHintEnabled;
}
