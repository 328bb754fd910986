using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// Places items on cards for the player to pick up.
partial class BasePlayCtrl
{
    const int MaxCardPickAttempts = 1001;

    readonly Dictionary<int, CardBonusData> bonusCardDataDict = [];

    /// <summary>Returns the item on a card, or null. <paramref name="rewardItemId"/> restricts it to one kind of item; 0 = any.</summary>
    public CardBonusData? GetBonusCardData(int cardId, int rewardItemId, bool onlyUncollectAccept)
    {
        if (!bonusCardDataDict.TryGetValue(cardId, out var bonus)) return null;
        if (rewardItemId != 0 && rewardItemId != bonus.bonusItemId) return null;
        return onlyUncollectAccept && bonus.isCollected ? null : bonus;
    }

    /// <summary>Picks up the item on a card. Only the first call counts it.</summary>
    public CommonRewardItemData CollectCardBonus(int cardId, int rewardItemId)
    {
        var bonus = bonusCardDataDict[cardId];
        if (!bonus.isCollected) gameCtrl.AddItemFromCard(rewardItemId, bonus.count);
        bonus.isCollected = true;
        return new(rewardItemId, bonus.count);
    }

    void CreateBonusByMode(BaseGameUIData uiData)
    {
        bonusCardDataDict.Clear();
        // The order matters: the first items get the best places.
        PutJarPointsOnCards();
        if (uiData.withPuzzleFramentReward) CreateBonusRewardData(1, ItemConst.MiniGamePuzzleFragment);
        PutMissionItemsOnCards(uiData);
        PutBingoBallsOnCards();
    }

    /// <summary>Puts items on random cards. The first one lies on top of a column, where the player sees it at once.</summary>
    void CreateBonusRewardData(int bonusCardCount, int rewardItemId)
    {
        var random = World.Current.Random;
        var tops = new List<int>();
        for (var pos = SolitairePos.Desk0; pos <= SolitairePos.Desk6; pos++)
            if (GetDeskData()[pos] is [.., var top] && !bonusCardDataDict.ContainsKey(top.GetId())) tops.Add(top.GetId());
        var placed = 0;
        if (tops.Count > 0)
        {
            bonusCardDataDict.Add(random.Pick(tops), new(rewardItemId));
            placed++;
        }
        for (var attempts = 0; placed < bonusCardCount; attempts++)
        {
            if (attempts == MaxCardPickAttempts)
            {
                Debugger.LogDError($"No more cards could be found for bonuses; {placed} of {bonusCardCount} have one.");
                break;
            }
            if (bonusCardDataDict.TryAdd(random.Next(SolitaireConst.CARD_ID_MIN, SolitaireConst.CARD_ID_MAX + 1), new(rewardItemId))) placed++;
        }
        Debugger.LogD($"BonusItemId: {rewardItemId} TotalCountAfterFill: {bonusCardDataDict.Count}");
    }
}
