using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>Collects all won stars towards the rewards of a cycle. So far the game only counts them.</summary>
public sealed partial class StarChestCtrl : BaseRecordCtrl<StarChestRecordData>
{
    const int LastVersionWithSegments = 107;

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
        if (recordContent == "" || saveData.version > LastVersionWithSegments || gameCtrl.AppService.InstallVersion > LastVersionWithSegments) return true;
        // A cycle was paid in several parts. One that was begun now needs a single star more.
        saveData.rewardSegmentIndex = 0;
        if (saveData.rewardCycleId > 1 && saveData.rewardCycleId < rewardCycleDataMap.Count
            && rewardCycleDataMap.TryGetValue(saveData.rewardCycleId, out var cycle)) saveData.unClaimedStarCount = cycle.config.LevelCost - 1;
        return true;
    }

    /// <param name="num">Won stars.</param>
    /// <param name="addTmp">They have still to be shown.</param>
    public void AddStarChestSelfStarNum(int num, bool addTmp)
    {
        saveData.totalClaimStar += num;
        if (addTmp) saveData.unClaimedStarCountCache += num;
        else saveData.unClaimedStarCount += num;
    }

    /// <summary>The stars of the last deal have arrived.</summary>
    public void CleanStarRewardCache()
    {
        saveData.unClaimedStarCount += saveData.unClaimedStarCountCache;
        saveData.unClaimedStarCountCache = 0;
    }

    /// <summary>For developers: goes on with another cycle.</summary>
    public void BD_SetCycleId(int cycleId)
    {
        saveData.rewardCycleId = cycleId;
    }

    /// <summary>A cycle that the table holds no more counts as its last one.</summary>
    public StarRewardConfigEasy GetCurrentCycleRewardEasyConfig() =>
        rewardCycleDataMap.GetValueOrDefault(saveData.rewardCycleId) ?? rewardCycleDataMap[rewardCycleDataMap.Keys.Max()];
}
