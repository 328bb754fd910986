using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

/// <summary>The tabs of the fish shop.</summary>
public enum FishShopState { eNone, normalFish, diamondFish }

/// <summary>Data for the fish shop.</summary>
public sealed class FishShopMainUIData
{
    /// <summary>The tab that is seen first.</summary>
    public FishShopState showState = FishShopState.normalFish;

    /// <summary>Deals to win until there are fish for diamonds.</summary>
    public int levelToUnlockDiamondFish;

    public required List<FishShopItemData> dataList;
    public required FishShopItemDelegates delegates;
}

/// <summary>Callbacks of the shop, its rows and cells. Numbers are ids of fish.</summary>
public sealed class FishShopItemDelegates
{
    public required Action<FishShopItemData> onClick;
    public required Func<int, bool> isNeedStressFish;
    public required Action<int> onAfterStressFish;
    public required Func<int, int> getBoughtNum, getBagNum;

    /// <summary>Fish in the bag that the shop doesn't sell, by the type of fish.</summary>
    public required Func<int, List<FishShopItemData>?> getNotInShopStoredFishList;

    /// <summary>Returns the level that brings a fish for coins.</summary>
    public required Func<int, int> getFishUnlockLv;

    /// <summary>Returns which fish for coins comes next, and how far the player is on the way to it.</summary>
    public required Func<NextUnlockFishInfo> getNextFishUnlockInfo;

    public required Func<int, AquariumsConfig?> getAquariumConfig;
    public required Action clearUnlockTipDiamondFishIDs;
    public required Func<bool> isDiamondFishNeedShowRedPoint, checkDiamondEnable;
    public Action? onClickCoinBar, onDiamondFishHelpBtn;

    /// <summary>Whether the rare fish were never explained.</summary>
    public Func<bool> isFirstLookAtDiamondFish = static () => false;

    /// <summary>Whether a hand should point at the second fish.</summary>
    public Func<bool> needTipSecondFishBuy = static () => false;

    /// <summary>Called when a hand points at the second fish.</summary>
    public Action afterTipSecondFishBuy = static () => { };

    /// <summary>Whether a lesson is about to point at the first fish.</summary>
    public Func<bool> isLessonAboutFirstFish = static () => false;

    /// <summary>Called when the shop has opened, so that lessons may begin.</summary>
    public Action afterShowCheckGuide = static () => { };
}

/// <summary>Data for the popup of one fish in the shop.</summary>
public sealed class FishShopBuyUIData
{
    public required FishShopItemData fishData;

    /// <summary>The price of the fish; 0 if one waits in the bag.</summary>
    public int price;

    /// <summary>Buys or places the fish. False: it was refused, and the popup stays.</summary>
    public required Func<FishShopItemData, bool> onBuyClick;

    public required Action onCancelClick;
    public required Func<int, bool> getIsNew;
    public Action? onClickCoinBar;

    /// <summary>Called when the popup has opened, so that lessons may begin.</summary>
    public Action afterShoeCheckGuide = static () => { };
}
