using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Events;

/// <summary>
/// The treasure hunt: some cards carry a small item, and enough of these items pay a reward. A mission has several rewards and ends at four
/// in the morning. After a deal, the home screen reads a copy of the saved data, because it has yet to animate what the deal changed.
/// </summary>
public sealed partial class CollectMissionCtrl : BaseRecordCtrl<CollectMissionRecordData>, IGameEvent
{
    /// <summary>Missions saved up to this version are replaced on loading.</summary>
    const int LastVersionWithOldMissions = 115;

    static readonly NewbieStep[] rewardClaimSteps =
        [NewbieStep.guide_collect_mission_claim_first, NewbieStep.guide_collect_mission_claim_second, NewbieStep.guide_collect_mission_claim_third];

    readonly Dictionary<int, CollectMissionConfigEasy> missionCycleDataMap = [];
    CollectMissionRecordData? saveDataInViewForAni;
    List<CommonRewardItemData>? rewardsForView;
    int itemCountInLevelCache;

    public override string SaveContentKey => SaveModleName.COLLECT_MISSION;

    static long Now => TimeUtil.GetUtcDtSec();

    public override void Init(GameCtrl gameController)
    {
        foreach (var row in ConfigManager.GetCollectMissionConfigData()) missionCycleDataMap[row.ID] = new(row);
        Debugger.LogD($"The table has {missionCycleDataMap.Count} treasure hunts.");
        base.Init(gameController);
    }

    /// <param name="forView">True for the state that the home screen still shows, false for the actual one.</param>
    public CollectMissionRecordData GetSaveData(bool forView) => forView && saveDataInViewForAni != null ? saveDataInViewForAni : saveData;

    public bool IsSaveDataInViewAvailable() => saveDataInViewForAni != null;

    public int GetEnableLevel() => gameCtrl.GetValueByKey<int>(FeatureConfigEnum.CollectMission_EnableLevel);

    public bool CheckEnabled() => gameCtrl.AllFinishedLevelCount >= GetEnableLevel();

    /// <param name="endTimeSensitive">Whether to treat an expired mission as none.</param>
    public bool CheckInMission(bool forView, bool endTimeSensitive)
    {
        var record = GetSaveData(forView);
        return record.missionId > 0 && (!endTimeSensitive || Now < record.endTime);
    }

    public DateTime GetEndLocalTime() => TimeUtil.GetLocalTimeFromUtc(TimeUtil.SecToDateTime(GetSaveData(forView: true).endTime));

    public CollectMissionConfigEasy? GetCurrentEasyConfig(bool forView) => missionCycleDataMap.GetValueOrDefault(GetSaveData(forView).missionId);

    /// <summary>Returns the rewards of the current segment. A card back or deck is replaced by the next one that the player doesn't own.</summary>
    public List<CommonRewardItemData> GetCurrentTargetReward(bool forView)
    {
        if (forView && rewardsForView != null) return rewardsForView;
        if (GetCurrentEasyConfig(forView) is not { } mission) return [];
        return [.. mission.segmentRewardList[mission.ClampSegmentIndex(GetSaveData(forView).segmentIndex)].Select(Choose).OfType<CommonRewardItemData>()];
    }

    /// <summary>Returns the coins or diamonds of the last segment; null without a mission or if that segment has neither.</summary>
    public CommonRewardItemData? GetFinalSegmentReward(bool forView) =>
        GetCurrentEasyConfig(forView)?.segmentRewardList[^1].Find(static reward => reward.ID is ItemConst.GoldID or ItemConst.Diamond);

    /// <summary>Returns how many items the current reward needs; 0 without a mission.</summary>
    public int GetCurrentTargetCollectCount(bool forView) =>
        GetCurrentEasyConfig(forView) is { } mission ? mission.config.SegmentCostInfo[mission.ClampSegmentIndex(GetSaveData(forView).segmentIndex)]
        : 0;

    /// <param name="includeCache">Whether to add the items of the last deal that are not counted yet.</param>
    /// <param name="forView"><inheritdoc cref="GetSaveData" path="/param"/></param>
    public int GetUnClaimItemCount(bool includeCache, bool forView) => GetSaveData(forView).unClaimedCount + (includeCache ? GetItemCountOfCache(forView) : 0);

    public int GetItemCountOfCache(bool forView) => GetSaveData(forView).unClaimedCountCache;

    public int GetFinishedMissionCount(bool forView) => GetSaveData(forView).finishedMissionCount;

    public bool CanClaimCurrentReward(bool includeCache, bool forView) =>
        GetCurrentTargetCollectCount(forView) is > 0 and var target && GetUnClaimItemCount(includeCache, forView) >= target;

    /// <summary>Whether the home screen has yet to show the rewards of the last deal. Until then, the mission bar shows them.</summary>
    public bool HasRewardToShow() => rewardsForView != null;

    /// <summary>Picks a random number of items for the cards of a new deal.</summary>
    public int GetRandomItemCountInLevel() =>
        GetCurrentEasyConfig(forView: false)?.config.CountInLevelInfo is [var least, var most] ? World.Current.Random.Next(least, most + 1) : 0;

    public int GetItemCountCacheInLevel() => itemCountInLevelCache;

    /// <summary>Called when the player picks up items.</summary>
    public void AddItemCountInLevel(int count) => itemCountInLevelCache += count;

    public void OnLevelStart()
    {
        itemCountInLevelCache = 0;
        rewardsForView = null;
        saveDataInViewForAni = saveData.missionId > 0 ? saveData.Clone() : null;
    }

    /// <summary>Called when a deal is won: counts the items that were picked up.</summary>
    /// <param name="times">Factor by which a video has multiplied the items.</param>
    public void AddProgress(int times)
    {
        if (saveData.missionId == 0) return;
        var count = itemCountInLevelCache * Math.Max(1, times);
        if (BackDoorCtrl.Instance.GetIsRapidFinishCollectMission()) count = GetCurrentTargetCollectCount(forView: false);
        saveData.unClaimedCountCache += count;
        itemCountInLevelCache = 0;
    }

    /// <summary>Pays the next reward if enough items are collected. Call <see cref="AddProgress"/> first.</summary>
    public void OnLevelPass()
    {
        if (saveData.missionId > 0) saveDataInViewForAni = saveData.Clone();
        CleanCollectMissionCache(forView: false);
        ClaimCurrentRewards();
    }

    /// <summary>Does nothing: the items of a won deal have already been counted when this is called.</summary>
    void IGameEvent.OnLevelPass() { }

    /// <summary>A mission ends within a day, which may have 25 hours.</summary>
    void IGameEvent.CorrectFutureTimes() => saveData.endTime = Math.Min(saveData.endTime, Now + TimeUtil.INTERVAL_DAY + TimeUtil.INTERVAL_HOUR);

    /// <summary>Starts the next mission with an empty bar. Unfinished progress of the last one is dropped.</summary>
    public void StartNewCollectMission(EnterNewCollectMissionType enterType)
    {
        var isFirst = saveData.missionId == 0;
        if (isFirst) saveData.missionId = ItemConst.CollectMissionId_Default;
        else
        {
            saveData.missionId = missionCycleDataMap.ContainsKey(saveData.missionId + 1) ? saveData.missionId + 1 : ItemConst.CollectMissionId_Default;
            saveData.finishedMissionCount++;
        }
        saveData.segmentIndex = saveData.finishedSegmentCountInCurMission = saveData.unClaimedCount = saveData.unClaimedCountCache = 0;
        saveData.hasFinishedAllSegment = false;
        saveData.startTime = Now;
        // Missions end at 4 a.m. One that starts at exactly that time lasts a whole day.
        saveData.endTime = saveData.startTime + (TimeUtil.GetSecondsToTomorrowVeryMorning() is > 0 and var seconds ? seconds : TimeUtil.INTERVAL_DAY);
        if (enterType == EnterNewCollectMissionType.UpgradeApp) return;
        if (isFirst) GameLogController.LogNewbieStep(NewbieStep.guide_enable_collect_mission);
        GameLogController.StartCollectMissionSegment(saveData.missionId, saveData.segmentIndex);
    }

    /// <summary>Starts a mission if one is due. Returns whether a new one has started.</summary>
    public bool TryStartMission()
    {
        if (!CheckEnabled() || CheckInMission(forView: false, endTimeSensitive: true)) return false;
        var reason = EnterNewCollectMissionType.TimeOverOnInit;
        if (saveData.missionId == 0) reason = EnterNewCollectMissionType.UnlockForFirstTime;
        else if (IsSaveDataInViewAvailable()) reason = EnterNewCollectMissionType.TimeOverFromLevel;
        StartNewCollectMission(reason);
        OnCollectMissionAniFinishedInHome();
        return true;
    }

    /// <summary>Counts the items of the last deal towards the reward.</summary>
    public void CleanCollectMissionCache(bool forView)
    {
        var record = GetSaveData(forView);
        record.unClaimedCount += record.unClaimedCountCache;
        record.unClaimedCountCache = 0;
    }

    /// <summary>Drops the home screen's copy of the saved data if the last deal brought nothing to show. Returns whether it was dropped.</summary>
    public bool CleanEmptySaveDataForView()
    {
        if (saveDataInViewForAni is not { unClaimedCountCache: 0 } || HasRewardToShow()) return false;
        saveDataInViewForAni = null;
        return true;
    }

    /// <summary>Called when the home screen has shown the changes of the last deal. Drops the home screen's copy of the saved data.</summary>
    public void OnCollectMissionAniFinishedInHome() => (saveDataInViewForAni, rewardsForView) = (null, null);

    /// <summary>Called when the game starts: credits the items that the last run did not show, without an animation.</summary>
    public void CleanCollectMissionCacheOnInit()
    {
        CleanCollectMissionCache(forView: false);
        ClaimCurrentRewards();
        if (saveData.hasFinishedAllSegment) StartNewCollectMission(EnterNewCollectMissionType.FinishAllSegment);
        OnCollectMissionAniFinishedInHome();
    }

    /// <summary>For debugging and tests only.</summary>
    public void BD_AddUnClaimItemCount(int count) => AddItemCountInLevel(count);

    /// <inheritdoc cref="BD_AddUnClaimItemCount"/>
    public void BD_SetSegmentIndex(int index)
    {
        saveData.segmentIndex = index;
    }

    protected override bool LoadProfile(string recordContent)
    {
        if (!base.LoadProfile(recordContent)) return false;
        if (saveData.missionId > 0 && !missionCycleDataMap.ContainsKey(saveData.missionId)) saveData.missionId = 0;
        if (saveData.version <= LastVersionWithOldMissions && saveData.missionId > 0)
        {
            saveData.missionId = 0;
            StartNewCollectMission(EnterNewCollectMissionType.UpgradeApp);
        }
        saveData.version = gameCtrl.AppService.Version;
        return true;
    }

    /// <summary>
    /// Pays the current segment's rewards and moves on to the next, if enough items are collected. Items left over count for the next
    /// segment, but pay it only after another deal or start.
    /// </summary>
    void ClaimCurrentRewards()
    {
        if (!CanClaimCurrentReward(includeCache: false, forView: false)) return;
        var rewards = GetCurrentTargetReward(forView: false);
        var target = GetCurrentTargetCollectCount(forView: false);
        if (rewards.Count == 0)
        {
            Debugger.LogDError("The goal has no rewards; it stays open.");
            return;
        }
        foreach (var reward in rewards)
            gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.collect_mission, isAddTemp: true);
        rewardsForView = rewards;
        GameLogController.EndCollectMissionSegment(saveData.missionId, saveData.segmentIndex);
        saveData.unClaimedCount -= target;
        saveData.finishedSegmentCount++;
        saveData.finishedSegmentCountInCurMission++;
        var next = missionCycleDataMap[saveData.missionId].ClampSegmentIndex(saveData.segmentIndex + 1);
        if (next > saveData.segmentIndex) GameLogController.StartCollectMissionSegment(saveData.missionId, next);
        saveData.segmentIndex = next;
        if (saveData.finishedSegmentCount <= rewardClaimSteps.Length)
            GameLogController.LogNewbieStep(rewardClaimSteps[saveData.finishedSegmentCount - 1]);
    }

    CommonRewardItemData? Choose(CommonRewardItemData reward) => ItemHelper.GetItemClass(reward.ID) switch
    {
        ItemClass.eCardBack => gameCtrl.PlayerPropertyCtrl.GetNextUnOwnedCardBack() is { } back ? new(back.Id, 1) : null,
        ItemClass.eCardDeck => gameCtrl.PlayerPropertyCtrl.GetNextUnOwnedCardDeck() is { } deck ? new(deck.Id, 1) : null,
        _ => reward,
    };
}
