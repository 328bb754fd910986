/*
 * Answers queries about fish, and takes new tanks and fish off the lists in the save data that
 * mark them as new.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Aquarium;

partial class AquariumController
{
    public FishShopItemData? GetFishShopItemData(int fishId)
    {
        if (fishStateDataMap.TryGetValue(fishId, out var fish)) return fish;
        Debugger.LogDError($"The shop has no fish {fishId}.");
        return null;
    }

    /// <summary>
    /// Fish still in newFishCache don't count until CleanFishCache moves them.
    /// </summary>
    public bool IsFishOwn(int fishId, int aquariumId) => GetAllOwnedFishes(aquariumId).Contains(fishId);

    public int GetBoughtFishNum() => saveData.fishCountListFromFishShop.Sum(static fish => fish.count);

    public bool IsFishCanBuy(int fishId, int aquariumId) => true;

    /// <param name="aquariumId">-1 = all new tanks.</param>
    public void CleanCachedAqua(int aquariumId)
    {
        // ToList copies the matches first, because the loop removes from the list it reads.
        foreach (var id in saveData.cachedAquariumsRedPoint.Where(id => aquariumId == -1 || id == aquariumId).ToList())
        {
            Open(id);
            saveData.cachedAquariumsRedPoint.Remove(id);
        }
    }

    public void SetOwnedFish(int aquariumId, List<int> fish)
    {
        // The tank keeps this very list, so RemoveFish and CleanFishCache later change the
        // caller's list too.
        GetOrAddTankContents(aquariumId).fishes = fish;
    }

    public bool IsNewUnlockedFish(int fishId) => saveData.cachedFishList.Contains(fishId);

    public void CleanGlobalUnlockCache(int fishId)
    {
        // Only an id that was cached goes on to unlockFishList.
        if (!saveData.cachedFishList.Remove(fishId)) return;
        saveData.unlockFishList.Add(fishId);
    }
}
