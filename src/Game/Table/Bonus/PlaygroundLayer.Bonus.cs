/*
 * Hands out the items on cards that a move brings to a foundation. TryCollectBonusRewards filters
 * by destination and kind of move, then TryCollectBonusReward books each card's item with PlayCtrl
 * and clears its icon. Jar points fly to the bonus panel; other items rise from the card through
 * ShowFloatingReward.
 */
using Coralby.Game.Player;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// Items on cards: the player picks one up by sending its card to a foundation.
partial class PlaygroundLayer
{
    void TryCollectBonusRewards(SolitaireMoveType moveType, SolitaireStep step, List<GameCardItem> movingCards)
    {
        // The magic wand and undone moves don't pick up items.
        if (!SolitaireHelper.IsInFinal(step.end)) return;
        var isPlayed = moveType
            is SolitaireMoveType.Tap or SolitaireMoveType.Drag or SolitaireMoveType.QuickPlayForCollect or SolitaireMoveType.AutoComplete;
        if (!isPlayed) return;
        foreach (var card in movingCards) TryCollectBonusReward(card);
    }

    void TryCollectBonusReward(GameCardItem card)
    {
        var id = card.CardDataInView.GetId();
        // A card without a matching item ends here, so nothing is booked or animated for it.
        if (PlayCtrl.GetBonusCardData(id, 0, onlyUncollectAccept: true) is not { } bonus) return;
        var reward = PlayCtrl.CollectCardBonus(id, bonus.bonusItemId);
        card.SetBonusIconState(0);
        if (reward.ID == ItemConst.MiniGameMergeNormalJarPoint) GameUI.BonusRewardItem.FlyBonusRewardToTarget(card.GetBonusIconTransform().WorldPosition);
        else ShowFloatingReward(card, reward);
    }

    void ShowFloatingReward(GameCardItem card, CommonRewardItemData reward)
    {
        // The icon's world position is converted to cardEffectLayer's coordinates for Show,
        // whereas the jar panel takes world positions directly.
        var start = cardEffectLayer.PointFromWorld(card.GetBonusIconTransform().WorldPosition);
        Show("BonusRewardUpwardMoveItem", start, GameUIBonusRewardUpwardMoveItem.moveTime, node =>
        {
            if (node.Get<GameUIBonusRewardUpwardMoveItem>() is not { } item) return;
            item.SetSortOrder(GameUI.GetBaseCanvas() + EffectSortOrder);
            item.Rise(reward, card.cardFaceConfig);
        });
    }
}
