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

/// <summary>All that is saved of the aquarium.</summary>
public sealed class AquariumArchiveData
{
    public int version;

    /// <summary>The owned tanks.</summary>
    public List<AquariumFish> ownedSceneFishesList = [new()];

    /// <summary>Fish that the shop offers.</summary>
    public List<int> unlockFishList = [];

    public List<FishCountInfo> fishCountListFromFishShop = [];

    /// <summary>From older records, which had room for only one; -1 = none.</summary>
    public int needStressNewUnlockedFish = -1;

    /// <summary>Fish that the shop is still to highlight as new.</summary>
    public List<int> needStressNewUnlockedFishList = [];

    public int currentAquariumID = AquariumController.DEFAULT_AQUARIUM_ID;

    /// <summary>Tanks won and not looked at yet.</summary>
    public List<int> cachedAquariumsRedPoint = [];

    /// <summary>The last tank won, until the list of tanks has highlighted it; -1 = none.</summary>
    public int lastAquaIDNeedStress = -1;

    public bool diamondFishEnabled;

    public List<int> needShowUnlockDiamondFishList = [];

    /// <summary>From older records: unlocked fish that the player has not seen.</summary>
    public List<int> cachedFishList = [];

    /// <summary>Stored fish: how many of each.</summary>
    public Dictionary<int, int> fishBag = [];

    public List<int> fishGotFromOther = [];

    /// <summary>How many fish ever came into a tank; -1 = to be counted.</summary>
    public int historyMaxFishNum = -1;
}

/// <summary>One owned tank. Fish and decorations stand in it, or wait to appear.</summary>
public sealed class AquariumFish
{
    public int aquariumID = AquariumController.DEFAULT_AQUARIUM_ID;
    public List<int> fishes = [], decos = [], newFishCache = [], cachedDecos = [];
}

/// <summary>How many of a fish were bought in the shop.</summary>
public sealed class FishCountInfo
{
    public int fishId, count;
}

/// <summary>A fish as the shop shows it.</summary>
public sealed class FishShopItemData(FishConfig config, Func<int, AquariumsConfig?> getAquariumConfig)
{
    public FishConfig config = config;
    public FishState state = FishState.eLocked;
    public int indexInRow;

    /// <summary>The prices of the first, the second and each further purchase.</summary>
    public IReadOnlyList<int> prices = config.Cost;

    /// <summary>How many of this fish lie in the bag. Set when the fish shop builds its list, and not updated afterwards.</summary>
    public int storedNum;

    public readonly Func<int, AquariumsConfig?> GetAquariumConfig = getAquariumConfig;

    public int GetCurPrice(int index) => prices.Count == 0 ? int.MaxValue : prices[Math.Clamp(index, 0, prices.Count - 1)];
}

/// <summary>A tank in the list of tanks. Without a config, it stands for those still to come.</summary>
public sealed class AquariumListItemData
{
    public AquariumsConfig? config;
    public AquariumState state;

    /// <summary>Returns the last decoration that waits to appear in a tank; null if there is none.</summary>
    public Func<int, DecoConfig?>? newDecoConfig;

    public Func<int, bool>? isNew, isNeedStress;
    public Action<int>? onStressOver;
}
