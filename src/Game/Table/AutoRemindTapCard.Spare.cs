namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class AutoRemindTapCard
{
    /// <summary>Whether the player wants such hints.</summary>
    public bool CheckAutoTipEnable() => playground.GameUI.BaseUIData.isAutoHintEnable;
}
