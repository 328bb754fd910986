using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

/// <summary>The tabs of the fish shop.</summary>
public enum FishShopState { eNone, normalFish, diamondFish }

public sealed class FishShopMainUIData
{
    /// <summary>The tab that is shown first.</summary>
    public FishShopState showState = FishShopState.normalFish;

    /// <summary>Number of deals still to be won before the shop sells fish for diamonds.</summary>
    public int levelToUnlockDiamondFish;

    public required List<FishShopItemData> dataList;
    public required FishShopItemDelegates delegates;
}

/// <summary>Callbacks of the shop, its rows and cells. Most integer arguments are fish ids.</summary>
public sealed class FishShopItemDelegates
{
    public required Action<FishShopItemData> onClick;
    public required Func<int, bool> isNeedStressFish;
    public required Action<int> onAfterStressFish;
    public required Func<int, int> getBoughtNum, getBagNum;

    /// <summary>Returns the fish of a given type that are in the bag but aren't sold by the shop.</summary>
    public required Func<int, List<FishShopItemData>?> getNotInShopStoredFishList;

    /// <summary>Returns the player level that unlocks a coin fish.</summary>
    public required Func<int, int> getFishUnlockLv;

    /// <summary>Returns the next coin fish to be unlocked, and the progress towards it.</summary>
    public required Func<NextUnlockFishInfo> getNextFishUnlockInfo;

    public required Func<int, AquariumsConfig?> getAquariumConfig;
    public required Action clearUnlockTipDiamondFishIDs;
    public required Func<bool> isDiamondFishNeedShowRedPoint, checkDiamondEnable;
    public Action? onClickCoinBar, onDiamondFishHelpBtn;

    /// <summary>Whether the diamond fish still have to be explained.</summary>
    public Func<bool> isFirstLookAtDiamondFish = static () => false;

    /// <summary>Whether a hand should point at the fish recommended as the second purchase.</summary>
    public Func<bool> needTipSecondFishBuy = static () => false;

    /// <summary>Called when a hand points at the fish recommended as the second purchase.</summary>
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

    /// <summary>Buys or places the fish. Returns false if that was refused; the popup then stays open.</summary>
    public required Func<FishShopItemData, bool> onBuyClick;

    public required Action onCancelClick;
    public required Func<int, bool> getIsNew;
    public Action? onClickCoinBar;

    /// <summary>Called when the popup has opened, so that lessons may begin.</summary>
    public Action afterShoeCheckGuide = static () => { };
}
