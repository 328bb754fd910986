using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>The star chest: won stars count towards the rewards of a cycle. Players can't claim these yet.</summary>
public sealed partial class StarChestCtrl : BaseRecordCtrl<StarChestRecordData>
{
    const int LastVersionWithSplitRewards = 107;

    readonly Dictionary<int, StarRewardConfigEasy> rewardCycleDataMap = [];

    public override string SaveContentKey => SaveModleName.STAR_CHEST;

    public override void Init(GameCtrl gameController)
    {
        foreach (var row in ConfigManager.GetPlayerLevelRewardConfigData()) rewardCycleDataMap[row.ID] = new(row);
        Debugger.LogD($"The star chest has {rewardCycleDataMap.Count} cycles.");
        base.Init(gameController);
        saveData.version = gameCtrl.AppService.Version;
        CleanStarRewardCache();
    }

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        if (recordContent == "" || saveData.version > LastVersionWithSplitRewards
            || gameCtrl.AppService.InstallVersion > LastVersionWithSplitRewards) return true;
        // Earlier versions paid a cycle in several parts. A cycle that was begun there now needs only one more star.
        saveData.rewardSegmentIndex = 0;
        if (saveData.rewardCycleId > 1 && saveData.rewardCycleId < rewardCycleDataMap.Count
            && rewardCycleDataMap.TryGetValue(saveData.rewardCycleId, out var cycle)) saveData.unClaimedStarCount = cycle.config.LevelCost - 1;
        return true;
    }

    /// <param name="num">Number of stars won.</param>
    /// <param name="addTmp">True if the stars have not been shown to the player yet.</param>
    public void AddStarChestSelfStarNum(int num, bool addTmp)
    {
        saveData.totalClaimStar += num;
        if (addTmp) saveData.unClaimedStarCountCache += num;
        else saveData.unClaimedStarCount += num;
    }

    /// <summary>Counts the stars of the last deal towards the reward.</summary>
    public void CleanStarRewardCache()
    {
        saveData.unClaimedStarCount += saveData.unClaimedStarCountCache;
        saveData.unClaimedStarCountCache = 0;
    }

    /// <summary>For developers: switches to another cycle.</summary>
    public void BD_SetCycleId(int cycleId)
    {
        saveData.rewardCycleId = cycleId;
    }

    /// <summary>Returns the current cycle, or the last one if the config table doesn't have it.</summary>
    public StarRewardConfigEasy GetCurrentCycleRewardEasyConfig() =>
        rewardCycleDataMap.GetValueOrDefault(saveData.rewardCycleId) ?? rewardCycleDataMap[rewardCycleDataMap.Keys.Max()];
}
