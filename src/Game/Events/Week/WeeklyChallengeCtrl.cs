using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Events;

/// <summary>A week of seven days with three deals each. Solved days bring coins first and then the fish of the week; each Monday begins anew.</summary>
public sealed partial class WeeklyChallengeCtrl : BaseRecordCtrl<WeeklyChallengeSaveData>
{
    public const int LevelsInDay = 3;

    const int DaysInWeek = 7;

    /// <summary>5 January 1970.</summary>
    const int SomeMonday = 4 * TimeUtil.INTERVAL_DAY;

    DailyChallengeCtrl Daily => gameCtrl.DailyChallengeCtrl;

    public override string SaveContentKey => SaveModleName.WEEKLY_CHALLENGE;

    /// <summary>Solved days for the coins and for the fish.</summary>
    public int SmallRewardCost => gameCtrl.GetValueByKey<int>(WeeklyChallenge_SmallRewardCost);

    /// <inheritdoc cref="SmallRewardCost"/>
    public int FinalRewardCost => gameCtrl.GetValueByKey<int>(WeeklyChallenge_FinalRewardCost);

    public bool HasClaimedSmallReward => saveData.hasClaimSmallReward;
    public bool HasClaimedFinalReward => saveData.hasClaimFinalReward;

    /// <summary>A new week is due. It begins with the next entry; until then the old one stands, but nothing of it can be won any more.</summary>
    public bool IsOver => saveData.activityCycleId < CalculateActivityCycleId();

    /// <summary>It is over, but its wins brought what the player has not seen or not taken yet. It stays until it has been opened once more.</summary>
    public bool IsEndUnseen => IsOver && saveData.hasUnseenWins && (saveData.levelPassDataInCache.IsAvailable() || HasGift);

    /// <summary>Whether there is a gift to take, also one that the won deal brings whose medal still waits.</summary>
    public bool HasGift => !saveData.hasClaimSmallReward && DaysWithWaiting >= SmallRewardCost || HasFish;

    bool HasFish => !saveData.hasClaimFinalReward && DaysWithWaiting >= FinalRewardCost;

    int DaysWithWaiting
    {
        get
        {
            var (days, waiting) = (GetFinishedDayCountInWeek(), saveData.levelPassDataInCache);
            return waiting.IsAvailable() && GetDayData(waiting.dayIndex)?.finishedLevelCount == LevelsInDay - 1 ? days + 1 : days;
        }
    }

    static List<int> Fish => FeatureConfigMgr.GetValueListByKey<int>(WeeklyChallenge_FinalRewardFishIds);

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        saveData.version = gameCtrl.AppService.Version;
    }

    /// <summary>The first week is the one in which the game was loaded for the first time.</summary>
    public void OnLoadingBarFinished()
    {
        if (saveData.installUtcTime <= 0)
        {
            (saveData.installUtcTime, saveData.installWeekMondayLocalTime) = (TimeUtil.GetUtcDtSec(), GetMonday());
            saveData.rewardCycleIndex = Fish.Count - 1;
            StartNewCycle();
        }
        else
        {
            // Older programs knew no Monday beyond January 2038, and counted from a Tuesday.
            saveData.installWeekMondayLocalTime -= (saveData.installWeekMondayLocalTime - SomeMonday) % TimeUtil.INTERVAL_WEEK;
            CheckCycle();
        }
    }

    public void EnterWeeklyChallenge()
    {
        CheckCycle();
        // Who leaves the fish there sees it once more when the week is over. The coins come by themselves.
        if (IsOver || !HasFish) saveData.hasUnseenWins = false;
        saveData.lasterEnterWeeklyChallengeTime = TimeUtil.GetLocalDtSec();
    }

    public int CalculateActivityCycleId() => (int)((TimeUtil.GetLocalDtSec() - saveData.installWeekMondayLocalTime) / TimeUtil.INTERVAL_WEEK) + 1;

    /// <summary>What the player saw and did not claim is lost.</summary>
    public void StartNewCycle()
    {
        ClearLevelPassCacheData();
        saveData.activityCycleId = CalculateActivityCycleId();
        saveData.rewardCycleIndex = (saveData.rewardCycleIndex + 1) % Fish.Count;
        saveData.dayProgressInWeek = [.. Enumerable.Range(0, DaysInWeek).Select(static day => new WeeklyChallengeDayData { dayIndexInWeek = day })];
        saveData.hasClaimSmallReward = saveData.hasClaimFinalReward = saveData.hasUnseenWins = false;
    }

    public WeeklyChallengeDayData? GetDayData(int dayIndex)
    {
        if (saveData.dayProgressInWeek.Count == DaysInWeek) return saveData.dayProgressInWeek[dayIndex];
        Debugger.LogDError($"The week has {saveData.dayProgressInWeek.Count} days; day {dayIndex} can't be had.");
        return null;
    }

    public int GetFinishedDayCountInWeek() => saveData.dayProgressInWeek.Count(static day => day.HasFinishedAllLevel());

    public bool IsUnlocked() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(WeeklyChallenge_UnlockLevel);

    public bool IsRedPointUnlocked() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(WeeklyChallenge_RedPoint_UnlockDeal);

    public int GetCurDayIndexInWeek() => TimeUtil.GetDayIndexInWeek((int)World.Current.Clock.Today.DayOfWeek);

    public bool CheckCurrentDay(int dayIndex) => dayIndex == GetCurDayIndexInWeek();

    public int GetLevelSeed(int dayIndex, int levelIndex)
    {
        var date = GetDate(dayIndex);
        return Daily.GetLevelSeed(date.Month, date.Day, levelIndex);
    }

    /// <summary>Whether this deal of today has not been begun yet.</summary>
    public bool CheckFirstEnter(int dayIndex, int levelIndex) =>
        CheckCurrentDay(dayIndex) && !saveData.enteredSeedsOfToday.Contains(GetLevelSeed(dayIndex, levelIndex));

    /// <summary>The day as a deal carries it, with its next deal entered.</summary>
    public DailyChallengeDayData GetDailyChallengeDayData(WeeklyChallengeDayData dayData)
    {
        var solved = dayData.finishedLevelCount;
        if (dayData.HasFinishedAllLevel()) Debugger.LogDError($"A deal of the week was asked for, but all {solved} of the day are won.");
        return Daily.WithSeeds(new(GetDate(dayData.dayIndexInWeek))
        {
            isWeeklyChallenge = true, isFinishFirstLevel = solved > 0, isFinishSecondLevel = solved > 1, isFinishThirdLevel = solved > 2,
            enterLevel = (DailyChallengeEnterLevel)Math.Min(solved + 1, LevelsInDay),
        });
    }

    public WeeklyChallengeDayLevelData GetWeeklyChallengeDayLevelData(DailyChallengeDayData dayData) =>
        new() { dayIndex = TimeUtil.GetDayIndexInWeek(dayData.DayOfWeek), levelIndex = dayData.FinishedLevelCount(), seed = Daily.GetLevelSeed(dayData) };

    public void OnLevelStart(WeeklyChallengeDayLevelData level)
    {
        ClearLevelPassCacheData();
        if (!CheckCurrentDay(level.dayIndex)) return;
        var today = Enumerable.Range(0, LevelsInDay).Select(index => GetLevelSeed(level.dayIndex, index)).ToList();
        saveData.enteredSeedsOfToday.RemoveAll(seed => !today.Contains(seed));
        if (!CheckFirstEnter(level.dayIndex, level.levelIndex)) return;
        saveData.enteredSeedsOfToday.Add(GetLevelSeed(level.dayIndex, level.levelIndex));
    }

    /// <summary>The medal waits until the player sees the week.</summary>
    public void OnLevelPass(WeeklyChallengeDayLevelData level)
    {
        saveData.levelPassDataInCache = level;
        saveData.hasUnseenWins = true;
        saveData.finishedLevelCount++;
    }

    /// <summary>The won deal that waits now counts for its day.</summary>
    public void ClearLevelPassCacheData()
    {
        var level = saveData.levelPassDataInCache;
        if (!level.IsAvailable()) return;
        if (GetDayData(level.dayIndex) is { } day)
        {
            if (day.HasFinishedAllLevel()) Debugger.LogDError("A won deal of the week doesn't count: all of its day were won before.");
            else day.finishedLevelCount++;
        }
        saveData.levelPassDataInCache = new();
    }

    public WeeklyChallengeDayLevelData GetLevelPassCacheData() => saveData.levelPassDataInCache;

    public int GetTodayFinishedLevelCountForView()
    {
        if (IsOver) return 0;
        var today = GetCurDayIndexInWeek();
        var waiting = saveData.levelPassDataInCache;
        return Math.Min(LevelsInDay, (GetDayData(today)?.finishedLevelCount ?? 0) + (waiting.IsAvailable() && waiting.dayIndex == today ? 1 : 0));
    }

    /// <summary>A missed day can be played after a video.</summary>
    public void SetHasPlayedRv(int dayIndex)
    {
        if (dayIndex >= saveData.dayProgressInWeek.Count) Debugger.LogDError($"The week has no day {dayIndex}; the video opens none.");
        else if (saveData.dayProgressInWeek[dayIndex].hasPlayedRv) Debugger.LogDError($"Day {dayIndex} of the week was opened by a video before.");
        else saveData.dayProgressInWeek[dayIndex].hasPlayedRv = true;
    }

    /// <summary>Ask before <see cref="EnterWeeklyChallenge"/>.</summary>
    public bool IsTodayFirstEnter() => TimeUtil.DiffDays(World.Current.Clock.Local, TimeUtil.SecToDateTime(saveData.lasterEnterWeeklyChallengeTime)) > 0;

    public bool CanClaimSmallReward() => !saveData.hasClaimSmallReward && IsSolved(SmallRewardCost);

    public List<CommonRewardItemData> GetSmallRewardData() => [new(ItemConst.GoldID, gameCtrl.GetValueByKey<int>(WeeklyChallenge_SmallRewardGoldCount))];

    /// <summary>Pays once a week. False: there is nothing to claim.</summary>
    public bool ClaimSmallReward()
    {
        if (!CanClaimSmallReward()) return false;
        saveData.hasClaimSmallReward = true;
        saveData.smallRewardClaimTimes++;
        foreach (var reward in GetSmallRewardData())
            gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.weekly_challenge, isAddTemp: true);
        return true;
    }

    public bool CanClaimFinalFishReward() => !saveData.hasClaimFinalReward && IsSolved(FinalRewardCost);

    public int GetFinalRewardFishId() => Fish[saveData.rewardCycleIndex % Fish.Count];

    /// <inheritdoc cref="ClaimSmallReward"/>
    public bool ClaimFinalFishReward()
    {
        if (!CanClaimFinalFishReward()) return false;
        saveData.hasClaimFinalReward = true;
        saveData.finalRewardClaimTimes++;
        gameCtrl.AquariumController.GetNewFish(GetFinalRewardFishId(), FishGotSourceType.from_weekly_challenge);
        return true;
    }

    /// <summary>For developers: the whole day counts as solved.</summary>
    public void BD_PassAllLevel(int dayIndex)
    {
        if (GetDayData(dayIndex) is not { } day) return;
        (day.finishedLevelCount, day.hasPlayedRv) = (LevelsInDay, true);
    }

    bool IsSolved(int days) => saveData.dayProgressInWeek.Count > 0 && GetFinishedDayCountInWeek() >= days;

    long GetMonday() => TimeUtil.DateTimeToSec(GetDate(0));

    /// <summary>The date of a day in the present week.</summary>
    DateTime GetDate(int dayIndex) => World.Current.Clock.Today.AddDays(dayIndex - GetCurDayIndexInWeek());
}
