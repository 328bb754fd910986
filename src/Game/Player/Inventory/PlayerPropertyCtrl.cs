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

    public int GetTempItemCount(int itemId) => saveData.tempPlayerPropertyDic.GetValueOrDefault(itemId);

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

    /// <summary>
    /// Moves the coins of a mission into the inventory. Until their window has shown them or the game starts again, they don't count and can't be spent.
    /// </summary>
    public void CleanCollectMissionTempProperty()
    {
        if (saveData.collectMissionGoldReardCache <= 0) return;
        AddOwnedItem(ItemConst.GoldID, saveData.collectMissionGoldReardCache);
        saveData.collectMissionGoldReardCache = 0;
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

    public void OnLevelStart() => CleanTempPropertyDic(CleanPropertyCacheType.normal);

    void AddInitialItem(int itemId, FeatureConfigEnum countKey) =>
        AddItem(itemId, gameCtrl.GetValueByKey<int>(countKey), ItemGotSourceType.init, isAddTemp: false);

    void AddUnshownItem(int itemId, int count, ItemGotSourceType source)
    {
        MarkAsUnlocked(itemId, count);
        if (itemId == ItemConst.GoldID && source == ItemGotSourceType.collect_mission)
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
