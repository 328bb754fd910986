using Coralby.Game.Aquarium;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.MiniGames;

// Pays the rewards for merges, and for the first sweet of each kind.
partial class MiniGameMergeCtrl
{
    public int GetCurrentMergeTimeRewardIndex() => Math.Min(saveData.mergeTimesClaimedRewardCount, MERGE_TIME_REWARD_COUNT - 1);

    public CommonRewardItemData GetMergeTimeReward(int index) => Config.RewardsForMerges[index];

    /// <summary>Whether there were enough merges for the next box.</summary>
    public bool CheckMergeTimeReward() =>
        saveData.mergeTimesClaimedRewardCount < MERGE_TIME_REWARD_COUNT
            && saveData.mergeTimes >= Config.RequiredMergeCounts[saveData.mergeTimesClaimedRewardCount];

    /// <summary>Pays out the reward of the next box and returns it, or null if the box isn't reached yet.</summary>
    public CommonRewardItemData? ClaimMergeTimeReward()
    {
        if (!CheckMergeTimeReward())
        {
            Debugger.LogDError("There are too few merges for the gift; nothing is paid.");
            return null;
        }
        var reward = GetMergeTimeReward(saveData.mergeTimesClaimedRewardCount++);
        if (ItemHelper.GetItemClass(reward.ID) == ItemClass.eFish) gameCtrl.AquariumController.GetNewFish(reward.ID, FishGotSourceType.from_minigame_merge);
        else Inventory.AddItem(reward.ID, reward.Count, ItemGotSourceType.minigame_merge, isAddTemp: true);
        return reward;
    }

    public bool CheckIfUnlocked(MiniGameMergeCellContent content) => saveData.unlockCellRewards.Contains(content);

    public RewardClaimState GetUnlockCellClaimState(MiniGameMergeCellContent content)
    {
        if (Config.GetUpgradeLineReward(content) <= 0) return RewardClaimState.None;
        if (!CheckIfUnlocked(content)) return RewardClaimState.Lock;
        return saveData.claimedCellRewards.Contains(content) ? RewardClaimState.Claimed : RewardClaimState.Unlock;
    }

    public bool CheckUnclaimedUnlockReward() => saveData.unlockCellRewards.Exists(content => GetUnlockCellClaimState(content) == RewardClaimState.Unlock);

    /// <summary>Pays the coins for the first sweet of a kind. Returns their number; 0 if there is nothing to claim.</summary>
    public int ClaimUnlockCellReward(MiniGameMergeCellContent content)
    {
        if (GetUnlockCellClaimState(content) != RewardClaimState.Unlock) return 0;
        var coins = Config.GetUpgradeLineReward(content);
        Inventory.AddItem(ItemConst.GoldID, coins, ItemGotSourceType.minigame_merge, isAddTemp: true);
        saveData.claimedCellRewards.Add(content);
        GameLogController.MiniMergeClaimUnlockReward(content);
        return coins;
    }

    void UnlockCellContent(MiniGameMergeCellContent content)
    {
        if (!CheckIfUnlocked(content)) saveData.unlockCellRewards.Add(content);
    }
}
