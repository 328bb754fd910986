using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

// Turns experience into player levels, and grants their rewards.
partial class PlayerInfoCtrl
{
    List<PlayerLevelConfig> allPlayerLevelConfig = [];
    List<PlayerLevelRewardConfig> allPlayerLevelRewardConfig = [];

    /// <summary>Above this level, the rewards are coins instead of fish.</summary>
    public int MaxPlayerLevelWithFishReward => allPlayerLevelRewardConfig[^1].LevelCost;

    /// <summary>
    /// Unlocks a fish in the aquarium and returns whether it was new there.
    /// If the aquarium failed to start, the fish is unlocked at the next start of the game.
    /// </summary>
    public Func<int, bool> UnlockAFish { get; set; } = static _ => false;

    public int GetPlayerLevel() => saveData.PlayerCurLevel;

    public int GetPlayerExp(bool withCache) => saveData.PlayerExp + (withCache ? saveData.PlayerExpCache : 0);

    /// <summary>Returns the experience that it takes to reach a level from the one below.</summary>
    public int GetExpCost(int targetLevel) => targetLevel < 2 ? 0 : GetPlayerLevelConfig(targetLevel).ExpCost;

    /// <summary>Returns the config row of a level. Levels beyond the table need as much experience as its last one.</summary>
    public PlayerLevelConfig GetPlayerLevelConfig(int level) =>
        level >= 1 && level <= allPlayerLevelConfig.Count ? allPlayerLevelConfig[level - 1] : new(level, allPlayerLevelConfig[^1].ExpCost);

    public void AddExp(int count, bool addToCache)
    {
        if (addToCache) saveData.PlayerExpCache += count;
        else saveData.PlayerExp += count;
    }

    public void AddExpOnLevelPass(int count)
    {
        // For developers who want to gain a level with each deal.
        if (BackDoorCtrl.Instance.GetIsRapidLevelUp()) count = Math.Max(count, GetExpCost(GetPlayerLevel() + 1) - GetPlayerExp(withCache: true));
        AddExp(count, addToCache: true);
    }

    /// <summary>Called when new experience has been shown: adds it to the total. Returns whether there was any.</summary>
    public bool CleanExpCache()
    {
        if (saveData.PlayerExpCache <= 0) return false;
        saveData.PlayerExp += saveData.PlayerExpCache;
        saveData.PlayerExpCache = 0;
        return true;
    }

    public bool CheckCanLevelUp() => ProcessExpForLevelUp(isOnlyCheckLevelUp: true);

    /// <summary>Grants new levels and their rewards, or only checks for them. Returns whether there is enough experience for one.</summary>
    public bool ProcessExpForLevelUp(bool isOnlyCheckLevelUp)
    {
        var rest = GetPlayerExp(withCache: true);
        var canLevelUp = rest >= GetExpCost(GetPlayerLevel() + 1);
        if (isOnlyCheckLevelUp) return canLevelUp;
        // A level that costs nothing would lead to an endless loop.
        while (GetExpCost(GetPlayerLevel() + 1) is > 0 and var cost && cost <= rest)
        {
            rest -= cost;
            ClaimLevelUpReward(++saveData.PlayerCurLevel);
        }
        (saveData.PlayerExp, saveData.PlayerExpCache) = (rest, 0);
        return canLevelUp;
    }

    /// <summary>Returns the progress towards the next level, from 0 to 1.</summary>
    public float CalculatePlayerLevelProgress(bool withExpCache) =>
        Math.Min(1, GetPlayerExp(withExpCache) / (float)Math.Max(1, GetExpCost(GetPlayerLevel() + 1)));

    public CommonRewardItemData? GetLevelRewardByPlayerLevelOnLevelUp(int newLevel)
    {
        if (newLevel > MaxPlayerLevelWithFishReward) return Coins();
        return allPlayerLevelRewardConfig.Find(row => row.LevelCost == newLevel) is { } row ? new(row.FishReward, 1) : null;
    }

    public void ClaimLevelUpReward(int newLevel)
    {
        if (GetLevelRewardByPlayerLevelOnLevelUp(newLevel) is not { } reward) return;
        if (ItemHelper.GetItemClass(reward.ID) != ItemClass.eFish)
        {
            gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.player_levelup, isAddTemp: true);
            return;
        }
        UnlockAFish(reward.ID);
        // Paid together with the fish, so that a player who quits before the coins fly doesn't lose them.
        if (ConfigManager.GetFishConfig().Find(row => row.ID == reward.ID)?.UnlockCoinReward is > 0 and var coins)
            gameCtrl.PlayerPropertyCtrl.AddItem(ItemConst.GoldID, coins, ItemGotSourceType.unlock_fish, isAddTemp: true);
    }

    /// <summary>Unlocks the fish of all levels up to this one. Returns the last new fish; 0 = none.</summary>
    public int UnlockCoinFishByPlayerLevel(int level)
    {
        var last = 0;
        foreach (var row in allPlayerLevelRewardConfig)
            if (row.LevelCost <= level && UnlockAFish(row.FishReward)) last = row.FishReward;
        return last;
    }

    /// <summary>Returns the 1-based number of the first fish reward above a level; 0 if there is none.</summary>
    public int GetRewardIdByPlayerLevelAsTarget(int level) =>
        level <= 0 || level >= MaxPlayerLevelWithFishReward ? 0 : allPlayerLevelRewardConfig.FindIndex(row => row.LevelCost > level) + 1;

    public PlayerLevelRewardConfig GetLevelReward(int rewardId) => IsRewardId(rewardId) ? allPlayerLevelRewardConfig[rewardId - 1] : new(0, 0, [], 0);

    public CommonRewardItemData GetLevelRewardByLevelRewardId(int rewardId) => IsRewardId(rewardId) ? new(GetLevelReward(rewardId).FishReward, 1)
        : Coins();

    /// <summary>Returns the number of levels between a reward and the previous one.</summary>
    public int PlayerLevelRewardLevelCostCount(int rewardId)
    {
        if (!IsRewardId(rewardId)) return gameCtrl.GetValueByKey<int>(FeatureConfigEnum.PlayerLevelReward_LevelCost);
        return GetLevelReward(rewardId).LevelCost - (rewardId == 1 ? 1 : GetLevelReward(rewardId - 1).LevelCost);
    }

    public NextUnlockFishInfo GetNextFishUnlockProgress()
    {
        var id = GetRewardIdByPlayerLevelAsTarget(GetPlayerLevel());
        if (id <= 0) return default;
        var row = GetLevelReward(id);
        return new(GetPlayerLevel(), row.LevelCost, PlayerLevelRewardLevelCostCount(id), row.FishReward);
    }

    /// <summary>Returns the player level that unlocks a fish; 0 if none does.</summary>
    public int GetPlayerLevelForUnlockCoinFish(int fishId)
    {
        if (allPlayerLevelRewardConfig.Find(row => row.FishReward == fishId) is { } row) return row.LevelCost;
        Debugger.LogDError($"No player level brings fish {fishId}.");
        return 0;
    }

    /// <summary>
    /// Sets the player's level by the number of fish they have unlocked, to the level that unlocks the next one. The caller then unlocks that fish.
    /// </summary>
    void SetLevelByFishCount()
    {
        if (gameCtrl.AquariumController.GetUnlockedFishCount(fishType: 1) is not (> 0 and var fish)) return;
        saveData.PlayerCurLevel = IsRewardId(fish + 1) ? GetLevelReward(fish + 1).LevelCost : MaxPlayerLevelWithFishReward;
        (saveData.PlayerExp, saveData.PlayerExpCache) = (0, 0);
    }

    bool IsRewardId(int rewardId) => rewardId >= 1 && rewardId <= allPlayerLevelRewardConfig.Count;

    CommonRewardItemData Coins() => new(ItemConst.GoldID, gameCtrl.GetValueByKey<int>(FeatureConfigEnum.PlayerLevelReward_GoldCount));

    void LoadLevelConfig()
    {
        allPlayerLevelConfig = [.. ConfigManager.GetPlayerlevelConfigData().OrderBy(row => row.LevelId)];
        allPlayerLevelRewardConfig = [.. ConfigManager.GetPlayerLevelRewardConfigData().OrderBy(row => row.ID)];
        if (allPlayerLevelConfig.Count == 0 || allPlayerLevelRewardConfig.Count == 0)
            throw new InvalidOperationException("The tables of player levels and of their rewards need at least one row each.");
    }
}
