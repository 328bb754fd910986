using Coralby.Game.Config;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Aquarium;

// Tanks and their decorations.
partial class AquariumController
{
    public int GetOwnAquariumCount() => ownedSceneFishsMap.Count;

    public bool IsAquariumUnlocked(int aquariumId) => ownedSceneFishsMap.ContainsKey(aquariumId);

    public void SwitchAquarium(int aquariumId)
    {
        if (!aquariumStateDataMap.TryGetValue(aquariumId, out var next)) return;
        aquariumStateDataMap[CurrentAquariumID].state = AquariumState.eUnlocked;
        saveData.currentAquariumID = aquariumId;
        next.state = AquariumState.eCurrentSelected;
        saveData.cachedAquariumsRedPoint.Remove(aquariumId);
    }

    /// <summary>
    /// Adds the reward of a claimed goal. A decoration appears when its tank is next shown. A tank is unlocked when the list of tanks highlights it.
    /// </summary>
    public void AddCacheFromOceanTour(OceanTourItemData goal)
    {
        if (goal.config is not { } row) return;
        switch (ItemHelper.GetItemClass(row.RewardID))
        {
            case ItemClass.eDecoration when GetDecoConfig(row.RewardID) is { } decoration:
                GetOrAddTankContents(decoration.AQuariumID).cachedDecos.Add(row.RewardID);
                break;
            case ItemClass.eAquarium:
                if (saveData.lastAquaIDNeedStress > 0) OnAquarStressOver(saveData.lastAquaIDNeedStress);
                saveData.cachedAquariumsRedPoint.Add(row.RewardID);
                saveData.lastAquaIDNeedStress = row.RewardID;
                CheakUnlockDiamondFish(row.RewardID);
                break;
        }
    }

    /// <summary>Opens a new tank, so that fish can live there. Called when the list of tanks highlights it, or earlier if another tank is won.</summary>
    public void OnAquarStressOver(int aquariumId)
    {
        saveData.lastAquaIDNeedStress = -1;
        Open(aquariumId);
    }

    public bool IsNewAqua(int aquariumId) => saveData.cachedAquariumsRedPoint.Contains(aquariumId);

    public bool IsNeedStress(int aquariumId) => saveData.lastAquaIDNeedStress == aquariumId;

    /// <summary>Whether a claimed decoration hasn't appeared in its tank yet.</summary>
    public bool IsCachedDeco(int aquariumId, int decoId) => ownedSceneFishsMap.TryGetValue(aquariumId, out var tank) && tank.cachedDecos.Contains(decoId);

    public DecoConfig? GetLastCachedDecoConfig(int aquariumId) =>
        ownedSceneFishsMap.TryGetValue(aquariumId, out var tank) && tank.cachedDecos.Count > 0 ? GetDecoConfig(tank.cachedDecos[^1]) : null;

    /// <summary>Moves new decorations into their tank. Called when they have appeared there.</summary>
    /// <param name="decoId">-1 = all new decorations of the tank.</param>
    public void CleanCachedDecos(int aquariumId, int decoId)
    {
        if (!ownedSceneFishsMap.TryGetValue(aquariumId, out var tank)) return;
        Move(tank.cachedDecos, tank.decos, decoId);
    }

    /// <summary>Returns the ids of all tanks and decorations that the player owns, including those that haven't been shown yet.</summary>
    public List<int> GetAllUnlockDecoID() =>
        [.. ownedSceneFishsMap.Values.SelectMany(static tank => tank.decos.Prepend(tank.aquariumID).Concat(tank.cachedDecos)),
            .. saveData.cachedAquariumsRedPoint];

    /// <summary>Whether the list of tanks has something new to show.</summary>
    public bool IsNeedSomethingToTip() =>
        IsAquariumListUnlocked() && (saveData.cachedAquariumsRedPoint.Count > 0 || ownedSceneFishsMap.Values.Any(static tank => tank.cachedDecos.Count > 0));

    public bool IsAquariumListUnlocked() => gameCtrl.GetValueByKey<int>(AquariumList_UnlockFishNeed) <= GetHistoryMaxFishCount();

    AquariumFish GetOrAddTankContents(int aquariumId)
    {
        if (!ownedSceneFishsMap.TryGetValue(aquariumId, out var tank)) ownedSceneFishsMap[aquariumId] = tank = new() { aquariumID = aquariumId };
        return tank;
    }

    void Open(int aquariumId)
    {
        GetOrAddTankContents(aquariumId);
        if (aquariumStateDataMap.TryGetValue(aquariumId, out var tank) && aquariumId != CurrentAquariumID) tank.state = AquariumState.eUnlocked;
    }
}
