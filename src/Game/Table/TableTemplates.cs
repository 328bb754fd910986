/*
 * Registers the Build methods of the table's windows, layers and items under the names by which
 * they are looked up. AddTo has to run before anything asks these assets for such a name.
 */
using Coralby.Engine;

namespace Coralby.Game.Table;

/// <summary>The templates of the card table.</summary>
public static class TableTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(GamePlayConst.TEMPLATE_MainGameUI, MainGameUI.Build);
        assets.Add(GamePlayConst.TEMPLATE_PAUSE_UI, GamePauseUI.Build);
        assets.Add(nameof(LevelSummaryUI), LevelSummaryUI.Build);
        assets.Add(nameof(GameStuckUI), GameStuckUI.Build);
        assets.Add(nameof(MultiTimesRewardRvInLevelUI), MultiTimesRewardRvInLevelUI.Build);
        assets.Add(nameof(SettingDrawModeConfirmUI), SettingDrawModeConfirmUI.Build);
        assets.Add(GamePlayConst.TEMPLATE_PLAY_GROUND, PlaygroundLayer.Build);
        assets.Add(GamePlayConst.TEMPLATE_CARD, GameCardItem.Build);
        assets.Add(GamePlayConst.TEMPLATE_MOVE_HINT_CARD, CommonPokerCardItemForMoveHint.Build);
        assets.Add(GamePlayConst.TEMPLATE_IN_EFFECT_MAGIC_STICK, MagicStickItem.Build);
        // This key is shorter than the name of the class, so nameof would give a different one and
        // lookups by this key would miss.
        assets.Add("BonusRewardUpwardMoveItem", GameUIBonusRewardUpwardMoveItem.Build);
        assets.Add(GamePlayConst.TEMPLATE_IN_EFFECT_ADD_SCORE, AddScoreEffect.Build);
    }
}
