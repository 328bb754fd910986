using Coralby.Game.Framework;
using Coralby.Game.Home;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Aquarium;

// Which fish the shop offers, and which of them it highlights as new. In names, this highlight is called "stress".
partial class AquariumController
{
    public bool IsFishUnlocked(int fishId) => saveData.unlockFishList.Contains(fishId);

    /// <param name="fishType">0 = all.</param>
    public int GetUnlockedFishCount(int fishType) =>
        fishType <= 0 ? saveData.unlockFishList.Count : saveData.unlockFishList.Count(id => IsOfType(id, fishType));

    public void UnlockAFish(int fishId)
    {
        if (GetFishConfig(fishId) is not { } fish) return;
        if (IsFishUnlocked(fishId)) Debugger.LogDError($"Fish {fishId} was unlocked before.");
        else
        {
            saveData.unlockFishList.Add(fishId);
            if (fish.Order > 0) AddStressFish(fishId);
            fishStateDataMap[fishId].state = FishState.eUnlocked;
        }
    }

    /// <summary>Unlocks the diamond fish that come with a new tank.</summary>
    public void CheakUnlockDiamondFish(int aquariumId)
    {
        foreach (var fish in GetLockedDiamondFish(aquariumId))
        {
            UnlockAFish(fish);
            if (CheckDiamondFishEnabled(onlyLevelRequire: false)) saveData.needShowUnlockDiamondFishList.Add(fish);
        }
    }

    /// <summary>Whether the shop sells fish for diamonds. onlyLevelRequire checks only whether the player has won enough deals.</summary>
    public bool CheckDiamondFishEnabled(bool onlyLevelRequire) =>
        gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(DiamondFish_EnableLevel) && (onlyLevelRequire || saveData.diamondFishEnabled);

    public void SetDiamondFishEnabled(bool isEnabled)
    {
        saveData.diamondFishEnabled = isEnabled;
    }

    /// <summary>Returns the next diamond fish that a new tank has unlocked and that the player hasn't been told about yet; 0 if there is none.</summary>
    public int GetNextShowUnlockTipDiamondFishID() => saveData.needShowUnlockDiamondFishList.FirstOrDefault();

    public void OnShowDiamondFishUnlockTip(int fishId) => saveData.needShowUnlockDiamondFishList.Remove(fishId);

    public void ClearUnlockTipDiamondFishIDs()
    {
        saveData.needShowUnlockDiamondFishList.Clear();
    }

    public void AddStressFish(int fishId)
    {
        if (IsNeedStressFish(fishId)) return;
        saveData.needStressNewUnlockedFishList.Add(fishId);
    }

    public bool IsNeedStressFish(int fishId) => saveData.needStressNewUnlockedFishList.Contains(fishId);

    /// <summary>Called when the shop highlights the fish, which happens only once.</summary>
    public void OnAfterStressAfish(int fishId) => saveData.needStressNewUnlockedFishList.Remove(fishId);

    public bool IsFishTypeNeedStress(int fishType) => saveData.needStressNewUnlockedFishList.Exists(id => IsOfType(id, fishType));

    /// <param name="fishId">0 = any fish that the shop offers now.</param>
    public bool CheckNeedStressByFishId(int fishId)
    {
        if (fishId > 0) return IsNeedStressFish(fishId);
        return CheckDiamondFishEnabled(onlyLevelRequire: false) ? saveData.needStressNewUnlockedFishList.Count > 0 : IsFishTypeNeedStress(1);
    }

    /// <summary>Whether the player can buy the fish but never has.</summary>
    public bool IsFishNeedShowNewTag(int fishId) => IsFishUnlocked(fishId) && GetBoughtFromShopNum(fishId) == 0;

    /// <summary>Returns the diamond fish that come with a tank and aren't in the shop yet.</summary>
    List<int> GetLockedDiamondFish(int aquariumId) => [.. fishStateDataList
        .Where(fish => aquariumId > 0 && fish.config is { FishType: 2 } row && row.UnlockAquarium == aquariumId && !IsFishUnlocked(row.ID))
        .Select(static fish => fish.config.ID)];
}
