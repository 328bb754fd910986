using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>Collects all won stars towards the rewards of a cycle. So far the game only counts them.</summary>
public sealed class StarChestCtrl : BaseRecordCtrl<StarChestRecordData>
{
    readonly Dictionary<int, StarRewardConfigEasy> rewardCycleDataMap = [];

    public override string SaveContentKey => SaveModleName.STAR_CHEST;

    public override void Init(GameCtrl gameController)
    {
        foreach (var row in ConfigManager.GetPlayerLevelRewardConfigData()) rewardCycleDataMap[row.ID] = new(row);
        base.Init(gameController);
        saveData.version = gameCtrl.AppService.Version;
        CleanStarRewardCache();
    }

    /// <param name="num">Won stars.</param>
    /// <param name="addTmp">They have still to be shown.</param>
    public void AddStarChestSelfStarNum(int num, bool addTmp)
    {
        saveData.totalClaimStar += num;
        if (addTmp) saveData.unClaimedStarCountCache += num;
        else saveData.unClaimedStarCount += num;
        IsNeedSave = true;
    }

    /// <summary>The stars of the last deal have arrived.</summary>
    public void CleanStarRewardCache()
    {
        saveData.unClaimedStarCount += saveData.unClaimedStarCountCache;
        saveData.unClaimedStarCountCache = 0;
        IsNeedSave = true;
    }

    /// <summary>For developers: goes on with another cycle.</summary>
    public void BD_SetCycleId(int cycleId)
    {
        saveData.rewardCycleId = cycleId;
        IsNeedSave = true;
    }

    public int GetUnClaimStarCount(bool includeCache) => saveData.unClaimedStarCount + (includeCache ? saveData.unClaimedStarCountCache : 0);

    /// <summary>A cycle that the table holds no more counts as its last one.</summary>
    public StarRewardConfigEasy GetCurrentCycleRewardEasyConfig() =>
        rewardCycleDataMap.GetValueOrDefault(saveData.rewardCycleId) ?? rewardCycleDataMap[rewardCycleDataMap.Keys.Max()];

    public int GetStarCostOfCurrentSegment() => GetCurrentCycleRewardEasyConfig().config.LevelCost;

    public bool CanClaimCurrentReward(bool includeCache) => GetUnClaimStarCount(includeCache) >= GetStarCostOfCurrentSegment();

    /// <summary>What the present cycle brings: what lies in its chest, or else its fish.</summary>
    public List<CommonRewardItemData> GetCurrenTargetRewards() => GetCurrentCycleRewardEasyConfig() switch
    {
        { rewardBoxes: [var box, ..] } => box,
        { config.FishReward: > 0 and var fish } => [new(fish, 1)],
        _ => [],
    };

    /// <summary>Pays the cycle and begins the next. False: there are too few stars.</summary>
    public bool ClaimCurrentRewards()
    {
        if (!CanClaimCurrentReward(includeCache: true)) return false;
        var (cycle, rewards) = (GetCurrentCycleRewardEasyConfig(), GetCurrenTargetRewards());
        saveData.unClaimedStarCount = saveData.unClaimedStarCountCache = 0;
        saveData.rewardCycleId = Math.Min(cycle.config.ID + 1, rewardCycleDataMap.Keys.Max());
        foreach (var reward in rewards)
        {
            if (ItemHelper.GetItemClass(reward.ID) == ItemClass.eFish) gameCtrl.AquariumController.UnlockAFish(reward.ID);
            else gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.star_chest, isAddTemp: true);
        }
        return IsNeedSave = true;
    }
}
