using Coralby.Game.Config;

namespace Coralby.Game.Aquarium;

public enum AquariumState { eNone, eUnlocked, eCurrentSelected, eLocked }

public enum FishState { eNone, eUnlocked, eLocked }

/// <summary>Where a fish came from.</summary>
public enum FishGotSourceType
{
    from_save_data, from_fishshop, from_fishshop_unique, from_dailyreward, from_minigame_merge, from_minigame_puzzle, from_minigame_savefish,
    from_minigame_oceanpass, from_weekly_challenge, from_minigame_dice, from_backdoor, from_endlessRV, from_minigame_bingo,
}

/// <summary>Saved data of the aquarium.</summary>
public sealed class AquariumArchiveData
{
    public int version;

    /// <summary>The owned tanks.</summary>
    public List<AquariumFish> ownedSceneFishesList = [new()];

    /// <summary>Fish that the shop offers.</summary>
    public List<int> unlockFishList = [];

    public List<FishCountInfo> fishCountListFromFishShop = [];

    /// <summary>New fish from older saved data, which could hold only one; -1 = none.</summary>
    public int needStressNewUnlockedFish = -1;

    /// <summary>Fish that the shop still has to highlight as new.</summary>
    public List<int> needStressNewUnlockedFishList = [];

    public int currentAquariumID = AquariumController.DEFAULT_AQUARIUM_ID;

    /// <summary>Tanks that the player has won but not visited yet.</summary>
    public List<int> cachedAquariumsRedPoint = [];

    /// <summary>The last tank won, until the list of tanks has highlighted it; -1 = none.</summary>
    public int lastAquaIDNeedStress = -1;

    public bool diamondFishEnabled;

    public List<int> needShowUnlockDiamondFishList = [];

    /// <summary>Unlocked fish that the player has not seen. Only filled in older saved data.</summary>
    public List<int> cachedFishList = [];

    /// <summary>Number of stored fish, by fish id.</summary>
    public Dictionary<int, int> fishBag = [];

    public List<int> fishGotFromOther = [];

    /// <summary>Number of fish that have ever been in the tanks; -1 = not counted yet.</summary>
    public int historyMaxFishNum = -1;
}

/// <summary>An owned tank: its fish and decorations, and the new ones that haven't appeared yet.</summary>
public sealed class AquariumFish
{
    public int aquariumID = AquariumController.DEFAULT_AQUARIUM_ID;
    public List<int> fishes = [], decos = [], newFishCache = [], cachedDecos = [];
}

/// <summary>How many fish of one kind were bought in the shop.</summary>
public sealed class FishCountInfo
{
    public int fishId, count;
}

/// <summary>A fish in the shop, with its prices and the number in the bag.</summary>
public sealed class FishShopItemData(FishConfig config, Func<int, AquariumsConfig?> getAquariumConfig)
{
    public FishConfig config = config;
    public FishState state = FishState.eLocked;
    public int indexInRow;

    /// <summary>The prices of the first, the second and each further purchase.</summary>
    public IReadOnlyList<int> prices = config.Cost;

    /// <summary>Number of these fish in the bag. Set when the fish shop builds its list, and not updated afterwards.</summary>
    public int storedNum;

    public readonly Func<int, AquariumsConfig?> GetAquariumConfig = getAquariumConfig;

    public int GetCurPrice(int index) => prices.Count == 0 ? int.MaxValue : prices[Math.Clamp(index, 0, prices.Count - 1)];
}

/// <summary>A tank in the list of tanks; without a config, the "coming soon" entry.</summary>
public sealed class AquariumListItemData
{
    public AquariumsConfig? config;
    public AquariumState state;

    /// <summary>Returns the last decoration that waits to appear in a tank; null if there is none.</summary>
    public Func<int, DecoConfig?>? newDecoConfig;

    public Func<int, bool>? isNew, isNeedStress;
    public Action<int>? onStressOver;
}
