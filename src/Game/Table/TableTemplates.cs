using Coralby.Engine;

namespace Coralby.Game.Table;

/// <summary>The templates of the card table.</summary>
public static class TableTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(MainGameUI), MainGameUI.Build);
        assets.Add(nameof(GamePauseUI), GamePauseUI.Build);
        assets.Add(nameof(SettingDrawModeConfirmUI), SettingDrawModeConfirmUI.Build);
        assets.Add("GameCardItem", GameCardItem.Build);
        assets.Add("GameCardItemForMovingHint", CommonPokerCardItemForMoveHint.Build);
        assets.Add("MagicStick", MagicStickItem.Build);
        assets.Add(nameof(AddScoreEffect), AddScoreEffect.Build);
    }
}
