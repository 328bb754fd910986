using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Aquarium;

/// <summary>The ocean tour: a series of goals, each reached by getting new fish and rewarded with a decoration or a tank.</summary>
public sealed partial class OceanTourCtrl : BaseRecordCtrl<OceanTourRecord>
{
    /// <summary>The progress is recalculated for saved data that is older than this version.</summary>
    const int Version = 115;

    readonly AquariumController aquarium;
    readonly OceanTourItemData[] goals;
    readonly List<OceanTourItemData> currentStateDataList;

    public OceanTourCtrl(GameCtrl root)
    {
        aquarium = root.AquariumController;
        goals = [.. ConfigManager.GetOceanTourConfig().OrderBy(static row => row.ID).Select(CreateGoal)];
        currentStateDataList = [.. goals, new()];
    }

    public override string SaveContentKey => SaveModleName.OCEAN_TOUR;

    /// <summary>Null when all goals are reached.</summary>
    public OceanTourItemData? GetCurrentGoal() => goals.ElementAtOrDefault(saveData.curUnlockingIndex);

    public OceanTourItemData? GetLastGoal() => goals.ElementAtOrDefault(saveData.curUnlockingIndex - 1);

    /// <summary>Returns all goals in their current states, followed by a "more to come" entry.</summary>
    public List<OceanTourItemData> GetStateDataList()
    {
        UpdateAllStateNew();
        return currentStateDataList;
    }

    /// <summary>Updates the progress with the fish that have arrived since the last call.</summary>
    public void OnBuyNewFish()
    {
        var all = aquarium.GetHistoryMaxFishCount();
        if (GetCurrentGoal()?.config is not { } before)
        {
            // All goals are reached. The tour still replays the last one when it opens, unless more fish have come since.
            if (all > saveData.maxFishNum) ResetShownProgress();
            return;
        }
        var context = saveData.lastReachContext;
        // The total is lower than before if the aquarium's saved data was lost.
        saveData.curFishNum += Math.Max(0, all - saveData.maxFishNum);
        saveData.maxFishNum = all;
        while (GetCurrentGoal()?.config is { } goal && saveData.curFishNum >= goal.UnlockCurFishNum)
        {
            saveData.curFishNum -= goal.UnlockCurFishNum;
            saveData.curUnlockingIndex++;
        }
        UpdateAllStateNew();
        var now = GetCurrentGoal()?.config;
        if (now != before) context.lastReachGoal = before.ID;
        // The replay begins at most one goal before the current one.
        var oldest = now == null ? before.ID : now.ID - 1;
        if (context.oldGoalID != -1 && context.oldGoalID < oldest)
        {
            context.oldGoalID = oldest;
            context.oldGoalCur = 0;
            context.oldGoalNeed = goals[oldest - 1].config!.UnlockCurFishNum;
        }
    }

    /// <summary>Claims the reward of a reached goal. False if the goal isn't reached or was claimed before.</summary>
    public bool Claim(OceanTourItemData goal)
    {
        if (goal is not { config: { } row, state: OceanTourState.eClaimable }) return false;
        saveData.claimedIds.Add(row.ID);
        saveData.cachedBubbleIds.Add(row.RewardID);
        aquarium.AddCacheFromOceanTour(goal);
        UpdateAllStateNew();
        return true;
    }

    /// <summary>Whether a reward has been claimed.</summary>
    public bool IsUnlocked(int rewardId) => FindGoal(rewardId)?.state == OceanTourState.eClaimed;

    public bool IsClaimable(int rewardId) => FindGoal(rewardId)?.state == OceanTourState.eClaimable;

    /// <summary>Whether anything can be claimed.</summary>
    public bool IsNeedSomethingToTip() => Array.Exists(goals, static goal => goal.state == OceanTourState.eClaimable);

    /// <summary>
    /// Returns the progress towards the current goal, from 0 to 1. Also returns 1 while a reward can be claimed, or if a goal has been reached
    /// since the player last opened the tour or started a deal.
    /// </summary>
    public float GetCurrentGoalProgress()
    {
        if (saveData.lastReachContext.lastReachGoal > 0 || IsNeedSomethingToTip()) return 1;
        if (GetCurrentGoal()?.config is not { } goal) return 0;
        return goal.UnlockCurFishNum == 0 ? 1 : (float)saveData.curFishNum / goal.UnlockCurFishNum;
    }

    public int GetCurFishNum() => saveData.curFishNum;

    /// <summary>Returns the number of fish needed from the first goal to the one with this reward.</summary>
    public int GetOceanTourTotalNeedFishes(int rewardId) =>
        goals.Take(Array.FindIndex(goals, goal => goal.config!.RewardID == rewardId) + 1).Sum(static goal => goal.config!.UnlockCurFishNum);

    /// <summary>Returns the reward id of the goal reached since the tour was last opened; -1 if there is none, or if it has been claimed.</summary>
    public int GetLastReachGoalRewardID() =>
        goals.ElementAtOrDefault(saveData.lastReachContext.lastReachGoal - 1) is { state: OceanTourState.eClaimable, config: { } row } ? row.RewardID : -1;

    public LastReachContext GetLastUnlockContextInfo() => saveData.lastReachContext;

    /// <summary>Marks the current progress as seen. Called when the tour has shown it.</summary>
    public void BackupState()
    {
        var context = saveData.lastReachContext;
        if (GetCurrentGoal()?.config is { } goal)
        {
            context.oldGoalID = goal.ID;
            context.oldGoalCur = saveData.curFishNum;
            context.oldGoalNeed = goal.UnlockCurFishNum;
        }
        else ResetShownProgress();
    }

    public void CleanLastReachGoal()
    {
        saveData.lastReachContext.lastReachGoal = -1;
    }

    /// <summary>Whether today's hint about the next reward still has to be shown.</summary>
    public bool NeedPopBubble() => saveData.lastBubbleDate != Today;

    public void AfterPopBubble()
    {
        saveData.lastBubbleDate = Today;
    }

    public void CleanBubbleCacheFromAquariumList()
    {
        saveData.cachedBubbleIds.Clear();
    }

    public void CleanBubbleDecoCacheFromHome(int decoId)
    {
        saveData.cachedBubbleIds.RemoveAll(id => id == decoId);
    }

    protected override OceanTourRecord InitRecord() =>
        new() { lastReachContext = { oldGoalID = goals[0].config!.ID, oldGoalNeed = goals[0].config!.UnlockCurFishNum } };

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        if (saveData.version < Version) RecalculateProgress();
        if (saveData.maxFishNum < aquarium.GetHistoryMaxFishCount()) ResetShownProgress();
        UpdateAllStateNew();
        RestoreLostRewards();
        OnBuyNewFish();
        return true;
    }

    static string Today => TimeUtil.GetDateStringYear_Month_Day(World.Current.Clock.Local);

    OceanTourItemData? FindGoal(int rewardId) => Array.Find(goals, goal => goal.config!.RewardID == rewardId);

    /// <summary>Works out the player's progress from their fish and from the rewards that they own.</summary>
    void RecalculateProgress()
    {
        var all = aquarium.GetHistoryMaxFishCount();
        saveData.curUnlockingIndex = goals.Count(goal => goal.config!.UnlockFishNum <= all);
        foreach (var row in aquarium.GetAllUnlockDecoID().Select(FindGoal).Select(static goal => goal?.config).OfType<OceanTourConfig>())
        {
            if (!saveData.claimedIds.Contains(row.ID)) saveData.claimedIds.Add(row.ID);
            saveData.curUnlockingIndex = Math.Max(saveData.curUnlockingIndex, row.ID);
        }
        saveData.curFishNum = all - (GetLastGoal()?.config?.UnlockFishNum ?? 0);
        saveData.maxFishNum = all;
        saveData.version = Version;
        ResetShownProgress();
    }

    /// <summary>Restores claimed rewards that are missing from the aquarium's saved data, since they can't be claimed again.</summary>
    void RestoreLostRewards()
    {
        var there = aquarium.GetAllUnlockDecoID();
        foreach (var goal in goals)
            if (goal is { state: OceanTourState.eClaimed, config: { } row } && !there.Contains(row.RewardID)) aquarium.AddCacheFromOceanTour(goal);
    }

    void ResetShownProgress()
    {
        saveData.lastReachContext.lastReachGoal = saveData.lastReachContext.oldGoalID = -1;
    }

    void UpdateAllStateNew()
    {
        for (var i = 0; i < goals.Length; i++) goals[i].state = GetGoalState(i);
        if (saveData.lastReachContext.oldGoalID == -1) BackupState();
    }

    OceanTourState GetGoalState(int index)
    {
        if (saveData.claimedIds.Contains(goals[index].config!.ID)) return OceanTourState.eClaimed;
        if (index < saveData.curUnlockingIndex) return OceanTourState.eClaimable;
        return index == saveData.curUnlockingIndex ? OceanTourState.eCurrent : OceanTourState.eFuture;
    }

    OceanTourItemData CreateGoal(OceanTourConfig row)
    {
        var kind = ItemHelper.GetItemClass(row.RewardID);
        return new()
        {
            config = row,
            decoConfig = kind == ItemClass.eDecoration ? aquarium.GetDecoConfig(row.RewardID) : null,
            aquariumConfig = kind == ItemClass.eAquarium ? aquarium.GetAquariumConfig(row.RewardID) : null,
        };
    }
}
