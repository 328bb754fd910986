using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Economy;

// Buys fish and win dances, and finds a tank for each fish.
partial class Player
{
    const int CoinFishType = 1, RareFishType = 2;

    /// <summary>Coins that the player keeps to buy help in the next deals.</summary>
    const int CoinReserve = 200;

    /// <summary>Earned coins divided by this are the budget for more fish of kinds already owned. The rest is saved for something new.</summary>
    const int ExtraFishBudgetDivisor = 3;

    sealed record Offer(int Price, FishConfig? Fish = null, WinAniPathConfig? WinDance = null);

    /// <summary>The win dances that the player doesn't own yet.</summary>
    static IEnumerable<Offer> WinDanceOffers => ConfigManager.GetCardAniConfigData().Where(static dance => !Inventory.IsCardAniUnLock(dance.Id))
        .Select(static dance => new Offer(dance.Cost, WinDance: dance));

    static Offer? FindCheapestNewOffer() => Fish(CoinFishType, isNew: true).Concat(WinDanceOffers).MinBy(static offer => offer.Price);

    /// <param name="type"><see cref="CoinFishType"/> or <see cref="RareFishType"/>.</param>
    /// <param name="isNew">True: kinds that were never bought. False: those that were bought and aren't sold out.</param>
    /// <param name="isOpen">If true, leaves out fish that still need a higher level or another tank.</param>
    static IEnumerable<Offer> Fish(int type, bool isNew, bool isOpen = true) => AquariumController.GetFishDatas()
        .Where(fish => fish.config.FishType == type && fish.config.Order > 0 && (!isOpen || fish.state == FishState.eUnlocked)
            && AquariumController.GetBoughtFromShopNum(fish.config.ID) is var bought && bought == 0 == isNew && bought < fish.config.MaxNum)
        .Select(static fish => new Offer(AquariumController.GetCurrentBoughtPrice(fish.config.ID), fish.config));

    static Offer? FindCheapestFish(int type, bool isNew) =>
        Fish(type, isNew).Where(static offer => FindTankFor(offer.Fish!.ID) > 0).MinBy(static offer => offer.Price);

    /// <summary>Returns a tank that has room for a fish, preferably the current one. 0 if there is none.</summary>
    static int FindTankFor(int fish) =>
        AquariumController.GetAquariumDatas().SelectMany(static row => row).Select(static tank => tank.config?.ID ?? 0)
        .Where(tank => tank > 0 && AquariumController.IsAquariumUnlocked(tank) && AquariumController.CanAddFishInAquarium(fish, tank))
        .OrderByDescending(static tank => tank == AquariumController.CurrentAquariumID).FirstOrDefault();

    void MakePurchases()
    {
        for (; FindCheapestNewOffer() is { } next && next.Price <= Coins - CoinReserve; purchaseCount++) Buy(next);
        if (FindCheapestNewOffer() == null) extraFishBudget = Coins;
        while (FindCheapestFish(CoinFishType, isNew: false) is { } more && more.Price <= Math.Min(extraFishBudget, Coins - CoinReserve))
        {
            extraFishBudget -= more.Price;
            Buy(more);
        }
        if (!AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false)) return;
        while ((FindCheapestFish(RareFishType, isNew: true) ?? FindCheapestFish(RareFishType, isNew: false)) is { } rare
            && rare.Price <= Diamonds) Buy(rare);
    }

    void Buy(Offer offer)
    {
        var isRare = offer.Fish?.FishType == RareFishType;
        if (!Inventory.UseItem(isRare ? ItemConst.Diamond : ItemConst.GoldID, offer.Price, ItemUsedSourceType.unknown,
            offer.WinDance == null ? SpendCoinTargetType.Fish : SpendCoinTargetType.WinAni, isCanUseTemp: true))
            throw new InvalidOperationException($"Not enough for {offer}");
        if (offer.WinDance is { } dance)
        {
            Inventory.UnlockAni(dance.Id);
            news.Add($"win dance {dance.Id}");
            return;
        }
        if (FindTankFor(offer.Fish!.ID) is var tank && tank != AquariumController.CurrentAquariumID) AquariumController.SwitchAquarium(tank);
        AquariumController.GetNewFish(offer.Fish.ID, isRare ? FishGotSourceType.from_fishshop_unique : FishGotSourceType.from_fishshop);
        PlaceNewFish();
    }

    /// <summary>Puts new fish into their tank, and claims the goals of the ocean tour that they complete.</summary>
    void PlaceNewFish()
    {
        AquariumController.CleanFishCache(AquariumController.CurrentAquariumID, -1);
        news.AddRange(AquariumController.GetAllOwnedFishes(AquariumController.CurrentAquariumID).Where(collectedFishKinds.Add).Select(static fish =>
            $"fish {fish}"));
        var tour = Logic.OceanTourCtrl;
        tour.OnBuyNewFish();
        foreach (var goal in tour.GetStateDataList().Where(tour.Claim).Select(static goal => goal.config!.RewardID).ToList())
        {
            var isTank = ItemHelper.GetItemClass(goal) == ItemClass.eAquarium;
            news.Add($"{(isTank ? "tank" : "decoration")} {goal}");
            if (!isTank) continue;
            AquariumController.OnAquarStressOver(goal);
            AquariumController.SwitchAquarium(goal);
        }
    }
}
