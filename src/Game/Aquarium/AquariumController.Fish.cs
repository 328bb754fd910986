using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Aquarium;

// Fish: adding, counting, pricing, selling and storing them. New fish are listed in newFishCache until they have dropped into their tank.
partial class AquariumController
{
    const int DefaultFishPrice = 1000;

    /// <summary>Gives the player a fish. The caller checks whether there is room for it.</summary>
    /// <param name="aquariumId">-1 = the current tank.</param>
    public void GetNewFish(int fishId, FishGotSourceType source, int aquariumId = -1)
    {
        GetOrAddTankContents(aquariumId == -1 ? CurrentAquariumID : aquariumId).newFishCache.Add(fishId);
        GameLogController.FishGot(fishId, source);
        IncrementFishCount(fishId);
        if (source is FishGotSourceType.from_fishshop or FishGotSourceType.from_fishshop_unique) IncrementPurchaseCount(fishId);
        else saveData.fishGotFromOther.Add(fishId);
    }

    /// <summary>Moves new fish into their tank. Called when they have dropped in.</summary>
    /// <param name="fishId">-1 = all new fish of the tank.</param>
    public void CleanFishCache(int aquariumId, int fishId)
    {
        if (!ownedSceneFishsMap.TryGetValue(aquariumId, out var tank)) return;
        saveData.historyMaxFishNum += Move(tank.newFishCache, tank.fishes, fishId);
    }

    public int GetTotalFishCount() => ownedSceneFishsMap.Values.Sum(static tank => tank.fishes.Count);

    public int GetTotalFishCountIncludeCache() => fishIDNumMap.Values.Sum();

    public int GetTotalFishCountByFishId(int fishId) => fishIDNumMap.GetValueOrDefault(fishId);

    /// <summary>Returns how many fish have ever been in the tanks. Selling fish doesn't lower the number.</summary>
    public int GetHistoryMaxFishCount() => saveData.historyMaxFishNum;

    public int GetOwnedFishCount(int aquariumId, bool withCache)
    {
        if (!ownedSceneFishsMap.TryGetValue(aquariumId, out var tank)) return 0;
        return tank.fishes.Count + (withCache ? tank.newFishCache.Count : 0);
    }

    public List<int> GetAllOwnedFishes(int aquariumId) => ownedSceneFishsMap.TryGetValue(aquariumId, out var tank) ? tank.fishes : [];

    public bool IsHaveFish(int fishId) => ownedSceneFishsMap.Values.Any(tank => tank.fishes.Contains(fishId) || tank.newFishCache.Contains(fishId));

    public int GetBoughtFromShopNum(int fishId) => saveData.fishCountListFromFishShop.Find(fish => fish.fishId == fishId)?.count ?? 0;

    /// <summary>Sets all prices according to this device's A/B test group.</summary>
    public void ABTestUpdateFishPrice()
    {
        var isCheap = gameCtrl.AbTestCtrl.GetFishPriceLogicGroup() == (int)ABLogicValue_FishPrice.Cheap;
        foreach (var fish in fishStateDataList)
        {
            fish.prices = isCheap ? fish.config.CostCheap : fish.config.Cost;
            if (isCheap) fish.config = fish.config with { SellPrice = fish.config.SellPriceCheap };
        }
    }

    /// <summary>Returns the price of the next fish of this kind.</summary>
    public int GetCurrentBoughtPrice(int fishId)
    {
        if (fishStateDataMap.TryGetValue(fishId, out var fish) && fish.prices.Count > 0) return fish.GetCurPrice(GetBoughtFromShopNum(fishId));
        Debugger.LogDError($"Fish {fishId} has no price; it costs {DefaultFishPrice}.");
        return DefaultFishPrice;
    }

    public int GetNextBuyFishPrice(FishShopItemData fish) =>
        fish.state == FishState.eLocked ? int.MaxValue : fish.GetCurPrice(GetBoughtFromShopNum(fish.config.ID));

    public int GetCheapestFishPrice() => fishStateDataList.Select(GetNextBuyFishPrice).DefaultIfEmpty(int.MaxValue).Min();

    /// <summary>Whether a tank has room for another fish, both in total and of this kind.</summary>
    /// <param name="aquariumId">-1 = the current tank.</param>
    public bool CanAddFishInAquarium(int fishId, int aquariumId = -1)
    {
        if (aquariumId == -1) aquariumId = CurrentAquariumID;
        if (GetFishConfig(fishId) is not { } fish) return false;
        if (!ownedSceneFishsMap.TryGetValue(aquariumId, out var tank)) return true;
        return GetOwnedFishCount(aquariumId, withCache: true) < GetAquariumConfig(aquariumId)?.MaxFishNum
            && tank.fishes.Concat(tank.newFishCache).Count(id => id == fishId) < fish.MaxNum;
    }

    /// <summary>Removes fish from a tank, one for each config row. Returns the rows of those that were there.</summary>
    public List<FishConfig> RemoveFish(List<FishConfig> fish, AquariumsConfig aquarium)
    {
        var there = GetAllOwnedFishes(aquarium.ID);
        return fish.FindAll(row => there.Remove(row.ID));
    }

    public void MoveFishToBag(List<FishConfig> fish, AquariumsConfig aquarium)
    {
        foreach (var row in RemoveFish(fish, aquarium)) saveData.fishBag[row.ID] = GetFishBagCount(row.ID) + 1;
    }

    public int GetFishBagCount(int fishId) => saveData.fishBag.GetValueOrDefault(fishId);

    /// <summary>Puts a fish from the bag into a tank. Without one in the bag nothing happens.</summary>
    public void PlaceFish(int fishId, int aquariumId)
    {
        if (GetFishBagCount(fishId) <= 0 || !ownedSceneFishsMap.TryGetValue(aquariumId, out var tank)) return;
        if (--saveData.fishBag[fishId] <= 0) saveData.fishBag.Remove(fishId);
        tank.fishes.Add(fishId);
    }

    /// <summary>Returns the stored fish that the shop doesn't sell; null if the whole bag is empty.</summary>
    public List<FishShopItemData>? GetNotInShopStoredFishList(int fishType)
    {
        if (saveData.fishBag.Count == 0) return null;
        var found = new List<FishShopItemData>();
        foreach (var (id, count) in saveData.fishBag)
        {
            if (!fishStateDataMap.TryGetValue(id, out var fish)) continue;
            if (fish.config.FishType != fishType || fish.config.Order > 0) continue;
            found.Add(new(fish.config, GetAquariumConfig) { storedNum = count, state = FishState.eUnlocked });
        }
        return found;
    }

    /// <summary>Whether the player can afford a fish or has one in the bag.</summary>
    public bool IsFishShopNavigationBarShowRedPoint()
    {
        if (CanAffordAnyFish(1, ItemConst.GoldID)) return true;
        if (CheckDiamondFishEnabled(onlyLevelRequire: false) && CanAffordAnyFish(2, ItemConst.Diamond)) return true;
        return saveData.fishBag.Values.Any(static count => count > 0);
    }

    public bool IsDiamondFishNeedShowRedPoint()
    {
        if (!CheckDiamondFishEnabled(onlyLevelRequire: false)) return false;
        if (CanAffordAnyFish(2, ItemConst.Diamond)) return true;
        return saveData.fishBag.Any(storedFish => storedFish.Value > 0 && IsOfType(storedFish.Key, 2)) || IsFishTypeNeedStress(2);
    }

    /// <summary>Returns the number of fish still needed to open the ocean tour; 0 or less when it is open.</summary>
    /// <param name="onlyVisibleFish">True to leave out fish that have not dropped into their tank yet.</param>
    public int GetOceanTourLeftUnlockFishes(bool onlyVisibleFish) =>
        gameCtrl.GetValueByKey<int>(OceanTour_UnlockFishesNeed) - (onlyVisibleFish ? GetHistoryMaxFishCount() : GetTotalFishCountIncludeCache());

    bool CanAffordAnyFish(int fishType, int currencyId)
    {
        var riches = gameCtrl.PlayerPropertyCtrl.GetItemCount(currencyId, isAddTemp: true);
        // Fish that are sold out don't count.
        return fishStateDataList.Exists(fish => fish.config.FishType == fishType && GetBoughtFromShopNum(fish.config.ID) < fish.config.MaxNum
            && GetNextBuyFishPrice(fish) <= riches);
    }

    bool IsOfType(int fishId, int fishType) => fishStateDataMap.TryGetValue(fishId, out var fish) && fish.config.FishType == fishType;

    void IncrementPurchaseCount(int fishId)
    {
        var bought = saveData.fishCountListFromFishShop.Find(fish => fish.fishId == fishId);
        if (bought == null)
        {
            bought = new() { fishId = fishId };
            saveData.fishCountListFromFishShop.Add(bought);
        }
        bought.count++;
    }

    /// <summary>Moves an id to the other list; -1 moves all of them. Returns the number of moved ids.</summary>
    static int Move(List<int> from, List<int> to, int id)
    {
        if (id != -1)
        {
            if (!from.Remove(id)) return 0;
            to.Add(id);
            return 1;
        }
        var count = from.Count;
        to.AddRange(from);
        from.Clear();
        return count;
    }
}
