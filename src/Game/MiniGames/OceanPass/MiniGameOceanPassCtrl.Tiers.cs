using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

// Keys unlock tiers, and each unlocked tier has two gifts: one free, one for a video.
partial class MiniGameOceanPassCtrl
{
    public int TierCount => CurPassConfig.RewardIds.Count;

    public int CurPassRewardIndex => saveData.curRewardIndex;

    /// <summary>The next tier to unlock; null after the last.</summary>
    public MiniGameOceanPassRewardConfig? CurRewardConfig => HasReachedFinalReward() ? null : TierAt(saveData.curRewardIndex);

    bool HasAllKeys => TotalKeyCount >= GetCurPassNeedKeys();

    int TotalKeyCount => saveData.keyCount + saveData.keyTempCount;

    /// <summary>Numbers of keys: available ones, newly won ones whose arrival hasn't been shown yet, and those that the bar shows.</summary>
    public (int Credited, int Temp, int Shown) GetKey() => (saveData.keyCount, saveData.keyTempCount, saveData.keyUiShown);

    public bool HasUiTempKeys() => saveData.keyUiShown < TotalKeyCount;

    /// <summary>Adds the newly won keys to the available ones.</summary>
    public void CleanTempKey() => MakeKeysAvailable(saveData.keyTempCount);

    /// <summary>Records that the progress bar shows all available keys.</summary>
    public void CleanKeyUiShowed()
    {
        saveData.keyUiShown = saveData.keyCount;
    }

    public bool CanEnterNextReward() => CurRewardConfig is { } tier && TotalKeyCount >= tier.KeyNum;

    /// <summary>Spends keys on the next tier. Does nothing if there are too few.</summary>
    public void UnlockNextReward()
    {
        if (CurRewardConfig is not { } tier || saveData.keyCount < tier.KeyNum) return;
        saveData.keyCount -= tier.KeyNum;
        saveData.curRewardIndex++;
        saveData.keyUiShown = saveData.keyCount;
    }

    /// <summary>Unlocks all tiers for which there are enough keys, without animation.</summary>
    public void CalcAndUnlockMostReward()
    {
        CleanTempKey();
        CleanKeyUiShowed();
        while (CanEnterNextReward()) UnlockNextReward();
    }

    /// <summary>Unlocks all tiers for which there are enough keys, except the last, which the player sees open.</summary>
    public void FixUnlockReward()
    {
        var (last, keys) = (saveData.curRewardIndex, 0);
        while (last + 1 < TierCount && keys + TierAt(last).KeyNum + TierAt(last + 1).KeyNum <= TotalKeyCount)
        {
            keys += TierAt(last).KeyNum;
            last++;
        }
        if (last == saveData.curRewardIndex) return;
        MakeKeysAvailable(keys - saveData.keyCount);
        for (var tier = saveData.curRewardIndex; tier < last; tier++) UnlockNextReward();
        saveData.keyUiShown = 0;
    }

    /// <summary>Number of keys needed to unlock all remaining tiers.</summary>
    public int GetCurPassNeedKeys() => CurPassConfig.RewardIds.Skip(saveData.curRewardIndex).Sum(id => tiers[id].KeyNum);

    public float GetCurRewardProgress(bool withTemp = false) =>
        CurRewardConfig is { } tier ? (saveData.keyCount + (withTemp ? saveData.keyTempCount : 0)) / (float)tier.KeyNum : 1;

    public float GetCurRewardUiProgress() => CurRewardConfig is { } tier ? saveData.keyUiShown / (float)tier.KeyNum : 1;

    public string GetCurRewardProgressStr() =>
        CurRewardConfig is { } tier ? $"{saveData.keyUiShown}/{tier.KeyNum}" : $"{TierAt(TierCount - 1).KeyNum}/{TierAt(TierCount - 1).KeyNum}";

    public bool ReachedRewardIndex(int position) => position < saveData.curRewardIndex;

    public bool HasGotFreeReward(int tierId) => saveData.freeRewardState.GetValueOrDefault(tierId);

    public bool HasGotRvReward(int tierId) => saveData.rvRewardState.GetValueOrDefault(tierId);

    /// <summary>Grants the free gift of a tier. Returns false if the tier is locked or the gift was already claimed.</summary>
    public bool ClaimFreeReward(int tierId)
    {
        if (!IsUnlocked(tierId) || HasGotFreeReward(tierId)) return false;
        GrantItem(tiers[tierId].FreeRewardId, tiers[tierId].FreeRewardNum, ItemGotSourceType.minigame_pass);
        saveData.freeRewardState[tierId] = true;
        return true;
    }

    /// <summary>Grants a tier's gifts for watching a video. Returns false if the tier is locked or the gifts were already claimed.</summary>
    public bool ClaimRvReward(int tierId)
    {
        if (!IsUnlocked(tierId) || HasGotRvReward(tierId)) return false;
        GrantItem(tiers[tierId].RVRewardId1, tiers[tierId].RVRewardNum1, ItemGotSourceType.minigame_pass_rv);
        GrantItem(tiers[tierId].RVRewardId2, tiers[tierId].RVRewardNum2, ItemGotSourceType.minigame_pass_rv);
        saveData.rvRewardState[tierId] = true;
        return true;
    }

    public bool HasGotFinalReward() => saveData.finalRewardState;

    public bool HasReachedFinalReward() => saveData.curRewardIndex >= TierCount;

    public bool CanGetFinalReward() => !HasGotFinalReward() && HasReachedFinalReward();

    /// <summary>Pays the final reward after a video. Returns the id of its fish, or 0 if there is none.</summary>
    public int ClaimFinalReward()
    {
        if (!CanGetFinalReward()) return 0;
        GrantItem(CurPassConfig.FinalRewardId1, CurPassConfig.FinalRewardNum1, ItemGotSourceType.minigame_pass_rv);
        GrantItem(CurPassConfig.FinalRewardId2, CurPassConfig.FinalRewardNum2, ItemGotSourceType.minigame_pass_rv);
        if (CurPassConfig.FinalRewardId3 > 0) gameCtrl.AquariumController.GetNewFish(CurPassConfig.FinalRewardId3, FishGotSourceType.from_minigame_oceanpass);
        saveData.finalRewardState = true;
        return Math.Max(0, CurPassConfig.FinalRewardId3);
    }

    public bool HasClaimAllReward() => HasGotFinalReward() && saveData.freeRewardState.Count >= TierCount && saveData.rvRewardState.Count >= TierCount;

    /// <summary>Returns the index of the first tier with an unclaimed gift, locked or not; 0 if there is none.</summary>
    public int GetFirstCanClaimIndex() => Math.Max(0, CurPassConfig.RewardIds.ToList().FindIndex(id => !HasGotFreeReward(id) || !HasGotRvReward(id)));

    public List<OceanPassRewardItemData> GetCurPassRewardItemData() =>
        [.. CurPassConfig.RewardIds.Select((id, index) => new OceanPassRewardItemData(index, tiers[id]))];

    MiniGameOceanPassRewardConfig TierAt(int position) => tiers[CurPassConfig.RewardIds[position]];

    bool IsUnlocked(int tierId) => CurPassConfig.RewardIds.Take(saveData.curRewardIndex).Contains(tierId);

    void MakeKeysAvailable(int keys)
    {
        if (keys <= 0) return;
        saveData.keyCount += keys;
        saveData.keyTempCount -= keys;
    }

    void GrantItem(int itemId, int count, ItemGotSourceType source)
    {
        if (itemId > 0) gameCtrl.PlayerPropertyCtrl.AddItem(itemId, count, source, isAddTemp: false);
    }
}
