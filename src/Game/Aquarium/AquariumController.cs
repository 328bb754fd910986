using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

/// <summary>
/// Keeps track of the player's fish and tanks, and of the fish that the shop sells. GameViewController handles payments and opens windows.
/// </summary>
public sealed partial class AquariumController : BaseRecordCtrl<AquariumArchiveData>
{
    /// <summary>Ids of the first and the second fish that a new player buys.</summary>
    public const int DEFAULT_FISH_ID = 40001, DEFAULT_GUIDE_SECOND_FISH_ID = 40002;

    /// <summary>Ids of a new player's tank and of the first tank that is won.</summary>
    public const int DEFAULT_AQUARIUM_ID = ItemConst.DefaultAquariumId, DEFAULT_GUIDE_AQUARIUM_ID = 41002;

    public const int DEFAULT_GUIDE_DECO_ID = 42001;

    const int TanksPerRow = 2;

    readonly Dictionary<int, FishShopItemData> fishStateDataMap = [];
    readonly Dictionary<int, AquariumListItemData> aquariumStateDataMap = [];
    readonly Dictionary<int, DecoConfig> decoConfig = [];

    /// <summary>The owned tanks by their ids.</summary>
    readonly Dictionary<int, AquariumFish> ownedSceneFishsMap = [];

    /// <summary>Number of fish owned, by fish id. Fish that were sold or stored are still included until the game restarts.</summary>
    readonly Dictionary<int, int> fishIDNumMap = [];

    /// <summary>All fish, coin fish first.</summary>
    public List<FishShopItemData> fishStateDataList { get; } = [];

    /// <summary>All tanks in rows of two, followed by a "coming soon" entry.</summary>
    public List<List<AquariumListItemData>> aquariumStateDataList { get; } = [];

    public override string SaveContentKey => SaveModleName.AQUARIUM;

    public int CurrentAquariumID => saveData.currentAquariumID;

    public override void Init(GameCtrl gameController)
    {
        GetConfigData();
        base.Init(gameController);
    }

    public FishConfig? GetFishConfig(int fishId)
    {
        if (fishStateDataMap.TryGetValue(fishId, out var fish)) return fish.config;
        Debugger.LogError("GetFishConfig", $"There is no fish {fishId}.");
        return null;
    }

    public AquariumsConfig? GetAquariumConfig(int aquariumId) => aquariumStateDataMap.GetValueOrDefault(aquariumId)?.config;

    public AquariumsConfig? GetCurrentAquariumConfig()
    {
        if (GetAquariumConfig(CurrentAquariumID) is { } config) return config;
        Debugger.LogDError($"There is no tank {CurrentAquariumID}.");
        return null;
    }

    /// <param name="decoId">The item id of the decoration, not the id of its row.</param>
    public DecoConfig? GetDecoConfig(int decoId)
    {
        if (decoConfig.TryGetValue(decoId, out var config)) return config;
        Debugger.LogError("GetDecoConfig", $"There is no decoration {decoId}.");
        return null;
    }

    public List<FishShopItemData> GetFishDatas() => fishStateDataList;

    public List<List<AquariumListItemData>> GetAquariumDatas() => aquariumStateDataList;

    protected override string SaveProfile()
    {
        saveData.ownedSceneFishesList = [.. ownedSceneFishsMap.Values];
        return base.SaveProfile();
    }

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        if (GetAquariumConfig(saveData.currentAquariumID) == null) saveData.currentAquariumID = DEFAULT_AQUARIUM_ID;
        LoadTanks();
        foreach (var fish in fishStateDataList) fish.state = IsFishUnlocked(fish.config.ID) ? FishState.eUnlocked : FishState.eLocked;
        UpdateTankStates();
        if (saveData.historyMaxFishNum == -1) saveData.historyMaxFishNum = GetTotalFishCount();
        foreach (var tank in ownedSceneFishsMap.Keys) CleanFishCache(tank, -1);
        FillMissingPurchaseCounts();
        foreach (var fish in ownedSceneFishsMap.Keys.SelectMany(GetLockedDiamondFish).ToList()) UnlockAFish(fish);
        if (saveData.needStressNewUnlockedFish > 0) AddStressFish(saveData.needStressNewUnlockedFish);
        saveData.needStressNewUnlockedFish = -1;
        return true;
    }

    void GetConfigData()
    {
        foreach (var row in ConfigManager.GetFishConfig().OrderBy(static row => row.Order + row.FishType * 10000))
            fishStateDataList.Add(fishStateDataMap[row.ID] = new(row, GetAquariumConfig));
        foreach (var row in ConfigManager.GetAquariumConfig())
            aquariumStateDataMap[row.ID] = new()
            {
                config = row, newDecoConfig = GetLastCachedDecoConfig, isNew = IsNewAqua, isNeedStress = IsNeedStress, onStressOver = OnAquarStressOver,
            };
        aquariumStateDataList.AddRange(aquariumStateDataMap.Values.Append(new()).Chunk(TanksPerRow).Select(static row => row.ToList()));
        foreach (var row in ConfigManager.GetDecoConfig()) decoConfig[row.RewardID] = row;
    }

    void LoadTanks()
    {
        ownedSceneFishsMap.Clear();
        fishIDNumMap.Clear();
        GetOrAddTankContents(DEFAULT_AQUARIUM_ID);
        foreach (var tank in saveData.ownedSceneFishesList) ownedSceneFishsMap[tank.aquariumID] = tank;
        foreach (var fish in ownedSceneFishsMap.Values.SelectMany(static tank => tank.fishes.Concat(tank.newFishCache))) IncrementFishCount(fish);
    }

    void UpdateTankStates()
    {
        foreach (var (id, tank) in aquariumStateDataMap)
        {
            if (id == CurrentAquariumID) tank.state = AquariumState.eCurrentSelected;
            else tank.state = IsAquariumUnlocked(id) ? AquariumState.eUnlocked : AquariumState.eLocked;
        }
    }

    /// <summary>Adds the purchase counts that older saved data lacks: every owned fish that the shop sells counts as bought.</summary>
    void FillMissingPurchaseCounts()
    {
        if (saveData.fishCountListFromFishShop.Count > 0) return;
        foreach (var (id, count) in fishIDNumMap)
            if (fishStateDataMap.TryGetValue(id, out var fish) && fish.prices.Count > 0)
                saveData.fishCountListFromFishShop.Add(new() { fishId = id, count = count });
    }

    void IncrementFishCount(int fishId) => fishIDNumMap[fishId] = GetTotalFishCountByFishId(fishId) + 1;
}
