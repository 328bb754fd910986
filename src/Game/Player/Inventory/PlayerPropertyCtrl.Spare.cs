using Coralby.Game.Config;

namespace Coralby.Game.Player;

partial class PlayerPropertyCtrl
{
    /// <summary>Returns the level from which a booster is available.</summary>
    public int GetItemEnableLevel(int itemId) => itemId switch
    {
        ItemConst.MagicStick => gameCtrl.GetValueByKey<int>(FeatureConfigEnum.MagicStick_EnableLevel),
        ItemConst.Shuffle => gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Shuffle_EnableLevel),
        _ => 0,
    };

    /// <summary>Whether the player has ever had this item.</summary>
    public bool GetItemUnlockState(int itemId) => saveData.playerPropertyUnlockStateDic.GetValueOrDefault(itemId);

    public void InitBetPropertyData() => AddInitialItem(ItemConst.BetTicket, FeatureConfigEnum.CommonConst_InitBetTicket);

    public List<BackgroundData> GetAllBackgroundDatas() => [.. allBackgroundConfigs.Select(row => GetBackgroundDataById(row.Id))];

    /// <summary>Switches from this deck back to the default one. Returns false if it isn't in use.</summary>
    public bool UnuseCardDeck(OwnCardDeckData deck)
    {
        if (deck.CardDeckId != GetCurrentUseCardDeckId()) return false;
        ChooseDeck(saveData.defaultCardDeck);
        return true;
    }

    /// <summary>How many single cards the player has drawn for their decks.</summary>
    public int GetTotalDrawCardCount() => saveData.totalDrawCardCount;

    /// <summary>Returns the price of the next drawn card, in coins. After the end of the list, the last price applies.</summary>
    public int GetCurrentDrawCardCost() =>
        FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.DrawCardFromDeck_CostArray).Take(saveData.costCoinDrawCardCount + 1).LastOrDefault();

    /// <summary>Whether the player has won enough deals for the red dot that announces cards to draw.</summary>
    public bool IsDrawCardRedPointUnlocked() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(FeatureConfigEnum.DrawCard_RedPoint_UnlockDeal);

    /// <summary>Returns the name of a fish's picture; empty if there is no such fish.</summary>
    public string GetFishResByID(int fishId) => ConfigManager.GetFishConfig().Find(row => row.ID == fishId)?.FishImg ?? "";
}
