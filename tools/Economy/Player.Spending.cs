using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Economy;

// What the player buys, and where the fish live.
partial class Player
{
    const int FishForCoins = 1, RareFish = 2;

    /// <summary>Coins that the player keeps to buy help in the next deals.</summary>
    const int CoinReserve = 200;

    /// <summary>While the player saves for something new, one coin in this many is spent on more fish of kinds that they already have.</summary>
    const int PocketMoneyDivisor = 3;

    sealed record Offer(int Price, FishConfig? Fish = null, WinAniPathConfig? Dance = null);

    /// <summary>The win dances that the player doesn't own yet.</summary>
    static IEnumerable<Offer> DanceOffers => ConfigManager.GetCardAniConfigData().Where(static dance => !Purse.IsCardAniUnLock(dance.Id))
        .Select(static dance => new Offer(dance.Cost, Dance: dance));

    static Offer? FindCheapestNewOffer() => Fish(FishForCoins, isNew: true).Concat(DanceOffers).MinBy(static offer => offer.Price);

    /// <param name="type">FishForCoins or RareFish.</param>
    /// <param name="isNew">True: kinds that were never bought. False: those that were bought and aren't sold out.</param>
    /// <param name="isOpen">Leaves out fish that still need a higher level or another tank.</param>
    static IEnumerable<Offer> Fish(int type, bool isNew, bool isOpen = true) => Sea.GetFishDatas()
        .Where(fish => fish.config.FishType == type && fish.config.Order > 0 && (!isOpen || fish.state == FishState.eUnlocked)
            && Sea.GetBoughtFromShopNum(fish.config.ID) is var bought && bought == 0 == isNew && bought < fish.config.MaxNum)
        .Select(static fish => new Offer(Sea.GetCurrentBoughtPrice(fish.config.ID), fish.config));

    static Offer? FindCheapestFish(int type, bool isNew) =>
        Fish(type, isNew).Where(static offer => FindTankFor(offer.Fish!.ID) > 0).MinBy(static offer => offer.Price);

    /// <summary>Returns a tank that has room for a fish, preferably the current one. 0 if there is none.</summary>
    static int FindTankFor(int fish) => Sea.GetAquariumDatas().SelectMany(static row => row).Select(static tank => tank.config?.ID ?? 0)
        .Where(tank => tank > 0 && Sea.IsAquariumUnlocked(tank) && Sea.CanAddFishInAquarium(fish, tank))
        .OrderByDescending(static tank => tank == Sea.CurrentAquariumID).FirstOrDefault();

    void MakePurchases()
    {
        for (; FindCheapestNewOffer() is { } next && next.Price <= Coins - CoinReserve; boughtCount++) Buy(next);
        if (FindCheapestNewOffer() == null) pocketMoney = Coins;
        while (FindCheapestFish(FishForCoins, isNew: false) is { } more && more.Price <= Math.Min(pocketMoney, Coins - CoinReserve))
        {
            pocketMoney -= more.Price;
            Buy(more);
        }
        if (!Sea.CheckDiamondFishEnabled(onlyLevelRequire: false)) return;
        while ((FindCheapestFish(RareFish, isNew: true) ?? FindCheapestFish(RareFish, isNew: false)) is { } rare && rare.Price <= Diamonds) Buy(rare);
    }

    void Buy(Offer offer)
    {
        var isRare = offer.Fish?.FishType == RareFish;
        if (!Purse.UseItem(isRare ? ItemConst.Diamond : ItemConst.GoldID, offer.Price, ItemUsedSourceType.unknown,
            offer.Dance == null ? SpendCoinTargetType.Fish : SpendCoinTargetType.WinAni, isCanUseTemp: true))
            throw new InvalidOperationException($"Not enough for {offer}");
        if (offer.Dance is { } dance)
        {
            Purse.UnlockAni(dance.Id);
            news.Add($"win dance {dance.Id}");
            return;
        }
        if (FindTankFor(offer.Fish!.ID) is var tank && tank != Sea.CurrentAquariumID) Sea.SwitchAquarium(tank);
        Sea.GetNewFish(offer.Fish.ID, isRare ? FishGotSourceType.from_fishshop_unique : FishGotSourceType.from_fishshop);
        PlaceNewFish();
    }

    /// <summary>Puts new fish into their tank, and claims the goals of the ocean tour that are reached with them.</summary>
    void PlaceNewFish()
    {
        Sea.CleanFishCache(Sea.CurrentAquariumID, -1);
        news.AddRange(Sea.GetAllOwnedFishes(Sea.CurrentAquariumID).Where(fishKinds.Add).Select(static fish => $"fish {fish}"));
        var tour = Root.OceanTourCtrl;
        tour.OnBuyNewFish();
        foreach (var goal in tour.GetStateDataList().Where(tour.Claim).Select(static goal => goal.config!.RewardID).ToList())
        {
            var isTank = ItemHelper.GetItemClass(goal) == ItemClass.eAquarium;
            news.Add($"{(isTank ? "tank" : "decoration")} {goal}");
            if (!isTank) continue;
            Sea.OnAquarStressOver(goal);
            Sea.SwitchAquarium(goal);
        }
    }
}
