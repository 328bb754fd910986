using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

/// <summary>
/// What the player owns. A reward counts from the moment it is granted; until the player has seen it arrive it is kept apart as temporary.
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

    /// <summary>Grants an item. Fish, tanks and the like belong to their own controllers.</summary>
    /// <param name="itemId">What it is.</param>
    /// <param name="count">How many.</param>
    /// <param name="source">What pays it.</param>
    /// <param name="isAddTemp">It has yet to fly to its counter. The player owns it all the same.</param>
    public void AddItem(int itemId, int count, ItemGotSourceType source, bool isAddTemp)
    {
        switch (ItemHelper.GetItemClass(itemId))
        {
            case ItemClass.eBackGroud: AddBackground(itemId, isAddTemp); break;
            case ItemClass.eCardBack: AddCardBack(itemId); break;
            case ItemClass.eCardDeck: AddCardDeck(itemId); break;
            case ItemClass.eCurrency or ItemClass.eProps:
                if (isAddTemp) AddTemp(itemId, count, source);
                else AddOwn(itemId, count);
                if (ItemConst.IsReportedCurrency(itemId)) GameLogController.CurrencyAdd(itemId, count, GetItemCount(itemId, isAddTemp: true), source);
                TellChange(itemId);
                break;
        }
    }

    /// <summary>Spends an item. False: there is not enough, and nothing has changed.</summary>
    public bool UseItem(int itemId, int count, ItemUsedSourceType usedSource, SpendCoinTargetType target, bool isCanUseTemp)
    {
        if (ItemHelper.GetItemClass(itemId) is not (ItemClass.eCurrency or ItemClass.eProps)) return false;
        if (isCanUseTemp && itemId == ItemConst.GoldID && GetItemCount(itemId, isAddTemp: true) - count is >= 0 and var rest && rest < CoinsOfPrizes)
            CleanCollectMissionTempProperty();
        var own = GetItemCount(itemId, isAddTemp: false);
        var isEnough = count >= 0 && count <= (isCanUseTemp ? GetItemCount(itemId, isAddTemp: true) : own);
        if (isEnough)
        {
            saveData.playerPropertyDic[itemId] = own - Math.Min(own, count);
            if (count > own) saveData.tempPlayerPropertyDic[itemId] -= count - own;
            if (ItemConst.IsReportedCurrency(itemId)) GameLogController.CurrencyUse(itemId, count, GetItemCount(itemId, isAddTemp: true), target);
        }
        TellChange(itemId);
        return isEnough;
    }

    /// <summary>Pays for a booster that is used at once. False: there are too few coins.</summary>
    /// <param name="times">A multiple of its price.</param>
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
        AddOwn(itemId, itemCount);
        GameLogController.CreateRandomSourceId();
        return UseItem(itemId, itemCount, ItemUsedSourceType.coin, target, isCanUseTemp: true);
    }

    /// <summary>How many the player has; with those on their way when asked for.</summary>
    public int GetItemCount(int itemId, bool isAddTemp)
    {
        var own = saveData.playerPropertyDic.GetValueOrDefault(itemId);
        return isAddTemp ? Sum(own, GetTempItemCount(itemId)) : own;
    }

    /// <summary>All that the player has, by item, with what is on its way.</summary>
    public Dictionary<int, int> CurrentAllItemCount() =>
        saveData.playerPropertyDic.Keys.Union(saveData.tempPlayerPropertyDic.Keys).ToDictionary(static id => id, id => GetItemCount(id, isAddTemp: true));

    public int GetTempItemCount(int itemId) =>
        Sum(saveData.tempPlayerPropertyDic.GetValueOrDefault(itemId), itemId == ItemConst.GoldID ? saveData.collectMissionGoldReardCache : 0);

    /// <summary>What was on its way has arrived.</summary>
    public void CleanTempPropertyDic(CleanPropertyCacheType cleanType)
    {
        if (cleanType == CleanPropertyCacheType.collect_mission_claim)
        {
            CleanCollectMissionTempProperty();
            return;
        }
        foreach (var (itemId, count) in saveData.tempPlayerPropertyDic) AddOwn(itemId, count);
        saveData.tempPlayerPropertyDic.Clear();
        if (cleanType == CleanPropertyCacheType.init) CleanCollectMissionTempProperty();
        foreach (var background in saveData.tempBackgrounds) AddBackground(background, isAddTemp: false);
    }

    /// <summary>Coins of prizes whose window has yet to open: the counter doesn't show them before.</summary>
    public int CoinsOfPrizes => saveData.collectMissionGoldReardCache;

    /// <summary>Coins that the player owns belong to a prize whose window has yet to open.</summary>
    public void SetAside(int coins)
    {
        var own = saveData.playerPropertyDic.GetValueOrDefault(ItemConst.GoldID);
        coins = Math.Min(coins, own);
        if (coins <= 0) return;
        saveData.playerPropertyDic[ItemConst.GoldID] = own - coins;
        saveData.collectMissionGoldReardCache = Sum(saveData.collectMissionGoldReardCache, coins);
        TellChange(ItemConst.GoldID);
    }

    /// <summary>Coins of a prize arrive when its window has shown them, and at the latest with the next deal.</summary>
    /// <param name="others">How many of the coins belong to other prizes, and go on waiting.</param>
    public void CleanCollectMissionTempProperty(int others = 0)
    {
        if (saveData.collectMissionGoldReardCache <= others) return;
        AddOwn(ItemConst.GoldID, saveData.collectMissionGoldReardCache - others);
        saveData.collectMissionGoldReardCache = others;
    }

    /// <summary>Coins for one booster.</summary>
    public int GetItemCost(int itemId) => itemId switch
    {
        ItemConst.MagicStick => gameCtrl.GetValueByKey<int>(FeatureConfigEnum.MagicStick_Cost),
        ItemConst.Shuffle => gameCtrl.GetValueByKey<int>(FeatureConfigEnum.Shuffle_Cost),
        _ => 0,
    };

    /// <summary>What a new player starts with.</summary>
    public void InitPlayerData()
    {
        Give(ItemConst.GoldID, FeatureConfigEnum.CommonConst_InitCoin);
        Give(ItemConst.Star, FeatureConfigEnum.CommonConst_InitStar);
    }

    public void InitDiamondPropertyData() => Give(ItemConst.Diamond, FeatureConfigEnum.CommonConst_InitDiamond);

    public void OnLevelStart() => CleanTempPropertyDic(CleanPropertyCacheType.init);

    void Give(int itemId, FeatureConfigEnum count) => AddItem(itemId, gameCtrl.GetValueByKey<int>(count), ItemGotSourceType.init, isAddTemp: false);

    void AddTemp(int itemId, int count, ItemGotSourceType source)
    {
        Mark(itemId, count);
        if (itemId == ItemConst.GoldID && source is (ItemGotSourceType.collect_mission or ItemGotSourceType.star_rank))
            saveData.collectMissionGoldReardCache = Sum(saveData.collectMissionGoldReardCache, count);
        else saveData.tempPlayerPropertyDic[itemId] = Sum(saveData.tempPlayerPropertyDic.GetValueOrDefault(itemId), count);
    }

    void AddOwn(int itemId, int count)
    {
        Mark(itemId, count);
        saveData.playerPropertyDic[itemId] = Math.Max(0, Sum(saveData.playerPropertyDic.GetValueOrDefault(itemId), count));
    }

    void Mark(int itemId, int count)
    {
        if (count > 0) saveData.playerPropertyUnlockStateDic[itemId] = true;
    }

    void TellChange(int itemId)
    {
        if (itemId == ItemConst.GoldID) GameMain.Event.Broadcast(MessageEventName.COIN_COUNT_CHANGED);
        else if (itemId == ItemConst.Diamond) GameMain.Event.Broadcast(MessageEventName.DIAMOND_COUNT_CHANGED);
    }

    /// <summary>Riches end at the largest number, they don't turn into nothing.</summary>
    static int Sum(int a, int b) => (int)Math.Clamp((long)a + b, int.MinValue, int.MaxValue);
}
