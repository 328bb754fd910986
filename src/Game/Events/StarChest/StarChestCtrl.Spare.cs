using Coralby.Game.Player;

namespace Coralby.Game.Events;

partial class StarChestCtrl
{
    public int GetUnClaimStarCount(bool includeCache) => saveData.unClaimedStarCount + (includeCache ? saveData.unClaimedStarCountCache : 0);

    public int GetStarCostOfCurrentSegment() => GetCurrentCycleRewardEasyConfig().config.LevelCost;

    public bool CanClaimCurrentReward(bool includeCache) => GetUnClaimStarCount(includeCache) >= GetStarCostOfCurrentSegment();

    /// <summary>Returns the rewards of the current cycle: the content of its chest, or its fish.</summary>
    public List<CommonRewardItemData> GetCurrenTargetRewards() => GetCurrentCycleRewardEasyConfig() switch
    {
        { rewardBoxes: [var box, ..] } => box,
        { config.FishReward: > 0 and var fish } => [new(fish, 1)],
        _ => [],
    };

    /// <summary>Returns the progress towards the fish of this cycle; all 0 if it has none.</summary>
    public NextUnlockFishInfo GetNextFishUnlockProgress() => GetCurrentCycleRewardEasyConfig().config is { FishReward: > 0 } cycle
        ? new(GetUnClaimStarCount(includeCache: true), cycle.LevelCost, 0, cycle.FishReward) : default;

    /// <summary>For developers: the cycle, and how many parts of it are paid.</summary>
    public (int Cycle, int Segment) GetCurrentSegment() => (GetCurrentCycleRewardEasyConfig().config.ID, saveData.rewardSegmentIndex);

    /// <summary>Pays the cycle's reward and starts the next cycle. Returns false if there are too few stars.</summary>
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
        return true;
    }
}
