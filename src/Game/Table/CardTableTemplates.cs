/*
 * Pairs each template name of the card table with the Build method that creates it.
 */
using Coralby.Engine;

namespace Coralby.Game.Table;

public static class CardTableTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(GamePlayConst.TEMPLATE_PLAY_GROUND, PlaygroundLayer.Build);
        assets.Add(GamePlayConst.TEMPLATE_CARD, GameCardItem.Build);
        assets.Add(GamePlayConst.TEMPLATE_MOVE_HINT_CARD, CommonPokerCardItemForMoveHint.Build);
        assets.Add(GamePlayConst.TEMPLATE_IN_EFFECT_MAGIC_STICK, MagicStickItem.Build);
        // ShowFloatingReward passes this same string to Show, so the two have to change together.
        assets.Add("BonusRewardUpwardMoveItem", GameUIBonusRewardUpwardMoveItem.Build);
        assets.Add(GamePlayConst.TEMPLATE_IN_EFFECT_ADD_SCORE, AddScoreEffect.Build);
    }
}
