using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>
/// The player's inventory. A reward belongs to the player as soon as it is granted. Until its arrival has been shown, it is kept apart as temporary.
/// </summary>
public sealed partial class PlayerPropertyCtrl : BaseRecordCtrl<PlayerPropertySaveData>
{
    public override string SaveContentKey => SaveModleName.PROPERTY;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        CleanTempPropertyDic(CleanPropertyCacheType.init);
        LoadCosmetics();
        saveData.Version = gameCtrl.AppService.Version;
    }

    /// <summary>Grants an item. Ignores fish, tanks and other kinds of items that are granted elsewhere.</summary>
    /// <param name="itemId">Id of the item.</param>
    /// <param name="count">Number to add.</param>
    /// <param name="source">Why the item is granted.</param>
    /// <param name="isAddTemp">Whether the item has yet to fly to its counter. The player owns it either way.</param>
    public void AddItem(int itemId, int count, ItemGotSourceType source, bool isAddTemp)
    {
        switch (ItemHelper.GetItemClass(itemId))
        {
            case ItemClass.eBackGroud: AddBackground(itemId, isAddTemp); break;
            case ItemClass.eCardBack: AddCardBack(itemId); break;
            case ItemClass.eCardDeck: AddCardDeck(itemId); break;
            case ItemClass.eCurrency or ItemClass.eProps:
                if (isAddTemp) AddUnshownItem(itemId, count, source);
                else AddOwnedItem(itemId, count);
                if (ItemConst.IsTrackedByAnalytics(itemId))
                    GameLogController.CurrencyAdd(itemId, count, GetItemCount(itemId, isAddTemp: true), source);
                BroadcastChange(itemId);
                break;
        }
    }

    /// <summary>Spends an item. Returns false, and changes nothing, if there is not enough.</summary>
    public bool UseItem(int itemId, int count, ItemUsedSourceType usedSource, SpendCoinTargetType target, bool isCanUseTemp)
    {
        if (ItemHelper.GetItemClass(itemId) is not (ItemClass.eCurrency or ItemClass.eProps)) return false;
        if (isCanUseTemp && itemId == ItemConst.GoldID)
        {
            var rest = GetItemCount(itemId, isAddTemp: true) - count;
            var takesReservedCoins = rest >= 0 && rest < ReservedPrizeCoins;
            if (takesReservedCoins) CleanCollectMissionTempProperty();
        }
        var own = GetItemCount(itemId, isAddTemp: false);
        var isEnough = count >= 0 && count <= (isCanUseTemp ? GetItemCount(itemId, isAddTemp: true) : own);
        if (isEnough)
        {
            saveData.playerPropertyDic[itemId] = own - Math.Min(own, count);
            if (count > own) saveData.tempPlayerPropertyDic[itemId] -= count - own;
            if (ItemConst.IsTrackedByAnalytics(itemId)) GameLogController.CurrencyUse(itemId, count, GetItemCount(itemId, isAddTemp: true), target);
        }
        BroadcastChange(itemId);
        return isEnough;
    }

    /// <summary>Buys a booster with coins and uses it at once. Returns false if there are too few coins.</summary>
    /// <param name="times">Price multiplier.</param>
    public bool BuyUseItem(int itemId, int itemCount, int times = 1)
    {
        if (ItemHelper.GetItemClass(itemId) is not (ItemClass.eCurrency or ItemClass.eProps)) return false;
        var target = itemId switch
        {
            ItemConst.Hint => SpendCoinTargetType.Hint,
            ItemConst.MagicStick => SpendCoinTargetType.MagicStick,
            ItemConst.Shuffle => SpendCoinTargetType.Shuffle,
            _ => SpendCoinTargetType.None,
        };
        var cost = GetItemCost(itemId) * itemCount * times;
        if (cost > 0 && !UseItem(ItemConst.GoldID, cost, ItemUsedSourceType.coin, target, isCanUseTemp: true)) return false;
        AddOwnedItem(itemId, itemCount);
        GameLogController.CreateRandomSourceId();
        return UseItem(itemId, itemCount, ItemUsedSourceType.coin, target, isCanUseTemp: true);
    }

    /// <summary>Returns how many of an item the player has, optionally with those that are still flying to their counter.</summary>
    public int GetItemCount(int itemId, bool isAddTemp)
    {
        var own = saveData.playerPropertyDic.GetValueOrDefault(itemId);
        return isAddTemp ? AddClamped(own, GetTempItemCount(itemId)) : own;
    }

    /// <summary>Returns the number of each item that the player has, including those that are still flying to their counter.</summary>
    public Dictionary<int, int> CurrentAllItemCount() =>
        saveData.playerPropertyDic.Keys.Union(saveData.tempPlayerPropertyDic.Keys).ToDictionary(static id => id, id => GetItemCount(id, isAddTemp: true));

    public int GetTempItemCount(int itemId) =>
        AddClamped(saveData.tempPlayerPropertyDic.GetValueOrDefault(itemId), itemId == ItemConst.GoldID ? saveData.collectMissionGoldReardCache : 0);

    /// <summary>Called when temporary items have arrived at their counter: moves them into the inventory.</summary>
    public void CleanTempPropertyDic(CleanPropertyCacheType cleanType)
    {
        if (cleanType == CleanPropertyCacheType.collect_mission_claim)
        {
            CleanCollectMissionTempProperty();
            return;
        }
        foreach (var (itemId, count) in saveData.tempPlayerPropertyDic) AddOwnedItem(itemId, count);
        saveData.tempPlayerPropertyDic.Clear();
        if (cleanType == CleanPropertyCacheType.init) CleanCollectMissionTempProperty();
        foreach (var background in saveData.tempBackgrounds) AddBackground(background, isAddTemp: false);
    }

    /// <summary>Coins of prizes whose window has yet to open. Until then, the counter doesn't include them.</summary>
    public int ReservedPrizeCoins => saveData.collectMissionGoldReardCache;

    /// <summary>Sets aside coins that the player already owns, until the window of their prize opens.</summary>
    public void ReservePrizeCoins(int coins)
    {
        var own = saveData.playerPropertyDic.GetValueOrDefault(ItemConst.GoldID);
        coins = Math.Min(coins, own);
        if (coins <= 0) return;
        saveData.playerPropertyDic[ItemConst.GoldID] = own - coins;
        saveData.collectMissionGoldReardCache = AddClamped(saveData.collectMissionGoldReardCache, coins);
        BroadcastChange(ItemConst.GoldID);
    }

    /// <summary>
    /// Moves the coins of prizes into the inventory. Called when their window has shown them, or earlier if a deal begins, the game starts or the
    /// player wants to spend coins.
    /// </summary>
    /// <param name="excludedCoins">Coins that belong to other prizes and keep waiting.</param>
    public void CleanCollectMissionTempProperty(int excludedCoins = 0)
    {
        if (saveData.collectMissionGoldReardCache <= excludedCoins) return;
        AddOwnedItem(ItemConst.GoldID, saveData.collectMissionGoldReardCache - excludedCoins);
        saveData.collectMissionGoldReardCache = excludedCoins;
    }

    /// <summary>Returns the price of one booster, in coins.</summary>
    public int GetItemCost(int itemId) => itemId switch
    {
        ItemConst.MagicStick => gameCtrl.GetValueByKey<int>(FeatureConfigEnum.MagicStick_Cost),
        ItemConst.Shuffle => gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Shuffle_Cost),
        _ => 0,
    };

    /// <summary>Grants the coins and stars of a new player.</summary>
    public void InitPlayerData()
    {
        AddInitialItem(ItemConst.GoldID, FeatureConfigEnum.CommonConst_InitCoin);
        AddInitialItem(ItemConst.Star, FeatureConfigEnum.CommonConst_InitStar);
    }

    public void InitDiamondPropertyData() => AddInitialItem(ItemConst.Diamond, FeatureConfigEnum.CommonConst_InitDiamond);

    public void OnLevelStart() => CleanTempPropertyDic(CleanPropertyCacheType.init);

    void AddInitialItem(int itemId, FeatureConfigEnum countKey) =>
        AddItem(itemId, gameCtrl.GetValueByKey<int>(countKey), ItemGotSourceType.init, isAddTemp: false);

    void AddUnshownItem(int itemId, int count, ItemGotSourceType source)
    {
        MarkAsUnlocked(itemId, count);
        if (itemId == ItemConst.GoldID && source is (ItemGotSourceType.collect_mission or ItemGotSourceType.star_rank))
            saveData.collectMissionGoldReardCache = AddClamped(saveData.collectMissionGoldReardCache, count);
        else saveData.tempPlayerPropertyDic[itemId] = AddClamped(saveData.tempPlayerPropertyDic.GetValueOrDefault(itemId), count);
    }

    void AddOwnedItem(int itemId, int count)
    {
        MarkAsUnlocked(itemId, count);
        saveData.playerPropertyDic[itemId] = Math.Max(0, AddClamped(saveData.playerPropertyDic.GetValueOrDefault(itemId), count));
    }

    void MarkAsUnlocked(int itemId, int count)
    {
        if (count > 0) saveData.playerPropertyUnlockStateDic[itemId] = true;
    }

    void BroadcastChange(int itemId)
    {
        if (itemId == ItemConst.GoldID) GameMain.Event.Broadcast(MessageEventName.COIN_COUNT_CHANGED);
        else if (itemId == ItemConst.Diamond) GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
    }

    /// <summary>Adds without overflow: the sum stops at the largest number.</summary>
    static int AddClamped(int a, int b) => (int)Math.Clamp((long)a + b, int.MinValue, int.MaxValue);
}
