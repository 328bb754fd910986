using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Events;

/// <summary>
/// The weekly challenge: seven days with three deals each. Solved days pay coins first, then the fish of the week.
/// A new week starts each Monday.
/// </summary>
public sealed class WeeklyChallengeCtrl : BaseRecordCtrl<WeeklyChallengeSaveData>
{
    public const int LevelsPerDay = 3;

    const int DaysInWeek = 7;

    /// <summary>Monday, 5 January 1970, in Unix seconds.</summary>
    const int FirstMondayTimestamp = 4 * TimeUtil.INTERVAL_DAY;

    DailyChallengeCtrl DailyChallenge => gameCtrl.DailyChallengeCtrl;

    public override string SaveContentKey => SaveModleName.WEEKLY_CHALLENGE;

    /// <summary>Number of solved days needed for the coins.</summary>
    public int SmallRewardCost => gameCtrl.GetValueByKey<int>(WeeklyChallenge_SmallRewardCost);

    /// <summary>Number of solved days needed for the fish.</summary>
    public int FinalRewardCost => gameCtrl.GetValueByKey<int>(WeeklyChallenge_FinalRewardCost);

    public bool HasClaimedSmallReward => saveData.hasClaimSmallReward;
    public bool HasClaimedFinalReward => saveData.hasClaimFinalReward;

    /// <summary>
    /// Whether a new week is due. It starts when the player next opens the weekly challenge or starts the game.
    /// Until then the old week stays, but none of its deals can be played.
    /// </summary>
    public bool IsOver
    {
        get
        {
            var week = CalculateActivityCycleId();
            if (saveData.activityCycleId <= week) return saveData.activityCycleId < week;
            // This week began while the clock was ahead. It ends on the Monday after the player's last visit.
            return GetCycleId(saveData.lasterEnterWeeklyChallengeTime) < week;
        }
    }

    static List<int> Fish => FeatureConfigMgr.GetValueListByKey<int>(WeeklyChallenge_FinalRewardFishIds);

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        saveData.version = gameCtrl.AppService.Version;
    }

    /// <summary>Called when the game has loaded. The very first call starts the first week.</summary>
    public void OnLoadingBarFinished()
    {
        ClearLevelPassCacheData();
        if (saveData.installUtcTime <= 0)
        {
            saveData.installUtcTime = TimeUtil.GetUtcDtSec();
            saveData.installWeekMondayLocalTime = TimeUtil.DateTimeToSec(GetDate(0));
            saveData.rewardCycleIndex = Fish.Count - 1;
            StartNewCycle();
        }
        else
        {
            // Older versions couldn't store a Monday after January 2038 and saved a Tuesday instead. This moves it back to its Monday.
            saveData.installWeekMondayLocalTime -= (saveData.installWeekMondayLocalTime - FirstMondayTimestamp) % TimeUtil.INTERVAL_WEEK;
            if (IsOver) StartNewCycle();
        }
    }

    public void EnterWeeklyChallenge()
    {
        if (IsOver) StartNewCycle();
        saveData.lasterEnterWeeklyChallengeTime = TimeUtil.GetLocalDtSec();
    }

    public int CalculateActivityCycleId() => GetCycleId(TimeUtil.GetLocalDtSec());

    /// <summary>Starts a new week. Rewards of the old one that were not claimed are lost.</summary>
    public void StartNewCycle()
    {
        ClearLevelPassCacheData();
        saveData.activityCycleId = CalculateActivityCycleId();
        saveData.rewardCycleIndex = (saveData.rewardCycleIndex + 1) % Fish.Count;
        saveData.dayProgressInWeek = [.. Enumerable.Range(0, DaysInWeek).Select(static day => new WeeklyChallengeDayData { dayIndexInWeek = day })];
        saveData.hasClaimSmallReward = saveData.hasClaimFinalReward = false;
    }

    public WeeklyChallengeDayData? GetDayData(int dayIndex)
    {
        if (saveData.dayProgressInWeek.Count == DaysInWeek) return saveData.dayProgressInWeek[dayIndex];
        Debugger.LogDError($"The saved week has {saveData.dayProgressInWeek.Count} days instead of 7; day {dayIndex} is not available.");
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
        return DailyChallenge.GetLevelSeed(date.Month, date.Day, levelIndex);
    }

    /// <summary>Whether a deal is one of today's and has not been started yet.</summary>
    public bool CheckFirstEnter(int dayIndex, int levelIndex) =>
        CheckCurrentDay(dayIndex) && !saveData.enteredSeedsOfToday.Contains(GetLevelSeed(dayIndex, levelIndex));

    /// <summary>Converts a day to the data format of the daily challenge, and selects its next deal.</summary>
    public DailyChallengeDayData GetDailyChallengeDayData(WeeklyChallengeDayData dayData)
    {
        var solved = dayData.finishedLevelCount;
        if (dayData.HasFinishedAllLevel()) Debugger.LogDError($"No deal is left on this day of the weekly challenge: all {solved} are won.");
        return DailyChallenge.FillInSeeds(new(GetDate(dayData.dayIndexInWeek))
        {
            isWeeklyChallenge = true, isFinishFirstLevel = solved > 0, isFinishSecondLevel = solved > 1, isFinishThirdLevel = solved > 2,
            enterLevel = (DailyChallengeEnterLevel)Math.Min(solved + 1, LevelsPerDay),
        });
    }

    public WeeklyChallengeDayLevelData GetWeeklyChallengeDayLevelData(DailyChallengeDayData dayData) =>
        new() { dayIndex = TimeUtil.GetDayIndexInWeek(dayData.DayOfWeek), levelIndex = dayData.FinishedLevelCount(),
            seed = DailyChallenge.GetLevelSeed(dayData) };

    public void OnLevelStart(WeeklyChallengeDayLevelData level)
    {
        ClearLevelPassCacheData();
        if (!CheckCurrentDay(level.dayIndex)) return;
        var today = Enumerable.Range(0, LevelsPerDay).Select(index => GetLevelSeed(level.dayIndex, index)).ToList();
        saveData.enteredSeedsOfToday.RemoveAll(seed => !today.Contains(seed));
        if (!CheckFirstEnter(level.dayIndex, level.levelIndex)) return;
        saveData.enteredSeedsOfToday.Add(GetLevelSeed(level.dayIndex, level.levelIndex));
    }

    /// <summary>Called when a deal is won. It is added to its day when its medal is shown, or when the next deal or the game starts.</summary>
    public void OnLevelPass(WeeklyChallengeDayLevelData level)
    {
        saveData.levelPassDataInCache = level;
        saveData.finishedLevelCount++;
    }

    /// <summary>Counts a won deal whose medal has not been shown yet, and marks the medal as shown.</summary>
    public void ClearLevelPassCacheData()
    {
        var level = saveData.levelPassDataInCache;
        if (!level.IsAvailable()) return;
        if (GetDayData(level.dayIndex) is { } day)
        {
            if (day.HasFinishedAllLevel()) Debugger.LogDError("A won deal of the week doesn't count: its day was complete before.");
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
        return Math.Min(LevelsPerDay, (GetDayData(today)?.finishedLevelCount ?? 0) + (waiting.IsAvailable() && waiting.dayIndex == today ? 1 : 0));
    }

    /// <summary>Unlocks a missed day after a video.</summary>
    public void SetHasPlayedRv(int dayIndex)
    {
        if (dayIndex >= saveData.dayProgressInWeek.Count) Debugger.LogDError($"The week has no day {dayIndex}; the video opens none.");
        else if (saveData.dayProgressInWeek[dayIndex].hasPlayedRv) Debugger.LogDError($"Day {dayIndex} of the week was opened by a video before.");
        else saveData.dayProgressInWeek[dayIndex].hasPlayedRv = true;
    }

    /// <summary>Whether the weekly challenge is opened for the first time today. Call this before <see cref="EnterWeeklyChallenge"/>.</summary>
    public bool IsTodayFirstEnter() => TimeUtil.DiffDays(World.Current.Clock.Local, TimeUtil.SecToDateTime(saveData.lasterEnterWeeklyChallengeTime)) > 0;

    public bool CanClaimSmallReward() => !saveData.hasClaimSmallReward && HasSolvedEnoughDays(SmallRewardCost);

    public List<CommonRewardItemData> GetSmallRewardData() => [new(ItemConst.GoldID, gameCtrl.GetValueByKey<int>(WeeklyChallenge_SmallRewardGoldCount))];

    /// <summary>Pays the reward, once a week. Returns false if there is nothing to claim.</summary>
    public bool ClaimSmallReward()
    {
        if (!CanClaimSmallReward()) return false;
        saveData.hasClaimSmallReward = true;
        saveData.smallRewardClaimTimes++;
        foreach (var reward in GetSmallRewardData())
            gameCtrl.PlayerPropertyCtrl.AddItem(reward.ID, reward.Count, ItemGotSourceType.weekly_challenge, isAddTemp: true);
        return true;
    }

    public bool CanClaimFinalFishReward() => !saveData.hasClaimFinalReward && HasSolvedEnoughDays(FinalRewardCost);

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
        (day.finishedLevelCount, day.hasPlayedRv) = (LevelsPerDay, true);
    }

    bool HasSolvedEnoughDays(int requiredDayCount) => saveData.dayProgressInWeek.Count > 0 && GetFinishedDayCountInWeek() >= requiredDayCount;

    int GetCycleId(long localTimestamp) => (int)((localTimestamp - saveData.installWeekMondayLocalTime) / TimeUtil.INTERVAL_WEEK) + 1;

    /// <summary>Returns the date of a day in the current week.</summary>
    DateTime GetDate(int dayIndex) => World.Current.Clock.Today.AddDays(dayIndex - GetCurDayIndexInWeek());
}
