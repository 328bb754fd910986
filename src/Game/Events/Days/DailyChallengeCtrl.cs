using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>The daily challenge: three deals for each date, the same for all players and every year. The weekly challenge plays them, too.</summary>
public sealed partial class DailyChallengeCtrl : BaseRecordCtrl<DailyChallengeSaveData>
{
    const int DEFAULT_YEAR = 2021, DEFAULT_MONTH = 1, DEFAULT_DAY = 1;

    /// <summary>The calendar shows only two months. More days are kept so that no crowns are lost when the clock was ahead for a while.</summary>
    const int MaxSavedDays = 200;

    /// <summary>Up to this version, months and seeds were saved in another format.</summary>
    const int LastVersionWithOldMonthFormat = 109;

    readonly Dictionary<int, DailyChallengeLevelConfig> allLevelDatas = [];

    /// <summary>Days with solved deals, by day id.</summary>
    readonly Dictionary<int, DailyChallengeDayData> allOpenedDatas = [];

    public override string SaveContentKey => SaveModleName.DAILY_CHALLENGE;

    static DateTime Today => World.Current.Clock.Today;

    public override void Init(GameCtrl gameController)
    {
        base.Init(gameController);
        foreach (var row in ConfigManager.GetDailyChallengeLevelConfigData()) allLevelDatas[row.Id] = row;
    }

    public bool IsDailyChallengeUnlocked() => gameCtrl.AllFinishedLevelCount >= gameCtrl.GetValueByKey<int>(FeatureConfigEnum.DailyChallenge_UnlockLevel);

    /// <summary>Returns today's date, or the day of installation if the clock shows an earlier date.</summary>
    public CustomDayData GetCurrentDay()
    {
        var today = new CustomDayData(Today);
        return today.Id < saveData.registerTime.Id ? saveData.registerTime : today;
    }

    /// <summary>Returns the seed of one of a date's three deals (0 to 2). The last one is played as draw three.</summary>
    public int GetLevelSeed(int monthDayId, int levelIndex)
    {
        if (!allLevelDatas.TryGetValue(monthDayId, out var row))
        {
            Debugger.LogDError($"There are no deals for the day {monthDayId}.");
            return 0;
        }
        return levelIndex switch { 0 => row.Seed1, 1 => row.Seed2, 2 => row.Seed3ForDraw3, _ => 0 };
    }

    public int GetLevelSeed(int month, int day, int levelIndex) => GetLevelSeed(ToolDateTime.GetMonthDayId(month, day), levelIndex);

    /// <summary>Returns the seed of the day's selected deal; 0 if none is selected.</summary>
    public int GetLevelSeed(DailyChallengeDayData dayData)
    {
        if (dayData.enterLevel == DailyChallengeEnterLevel.NotEnter)
            Debugger.LogDError("The seed of the day's chosen deal was requested, but none was chosen.");
        return dayData.enterLevel switch
        {
            DailyChallengeEnterLevel.LevelOne => dayData.firstLevelSeed,
            DailyChallengeEnterLevel.LevelTwo => dayData.secondLevelSeed,
            DailyChallengeEnterLevel.LevelThree => dayData.thirdLevelSeed,
            _ => 0,
        };
    }

    /// <summary>Sets the seeds of the day's three deals. Returns the day.</summary>
    public DailyChallengeDayData FillInSeeds(DailyChallengeDayData day)
    {
        var id = ToolDateTime.GetMonthDayId(day.Month, day.Day);
        day.firstLevelSeed = GetLevelSeed(id, 0);
        day.secondLevelSeed = GetLevelSeed(id, 1);
        day.thirdLevelSeed = GetLevelSeed(id, 2);
        return day;
    }

    /// <summary>Returns a day with its seeds and no deal chosen. If the day has solved deals, this is the saved record itself, not a copy.</summary>
    public DailyChallengeDayData GetDayData(int year, int month, int day)
    {
        var data = allOpenedDatas.GetValueOrDefault(ToolDateTime.GetDayID(year, month, day)) ?? new(new DateTime(year, month, day));
        data.enterLevel = DailyChallengeEnterLevel.NotEnter;
        return FillInSeeds(data);
    }

    public bool CheckCurrentDay(DailyChallengeDayData dayData) => dayData.Id == GetCurrentDay().Id;

    /// <summary>Whether the chosen deal is one of today's and has not been started yet.</summary>
    public bool CheckFirstEnter(DailyChallengeDayData dayData) => CheckCurrentDay(dayData) && !saveData.enteredSeedsOfToday.Contains(GetLevelSeed(dayData));

    /// <summary>Called when a deal of the daily or weekly challenge begins. Remembers which of today's deals were started.</summary>
    public void OnLevelStart(DailyChallengeDayData dayData)
    {
        if (!CheckCurrentDay(dayData)) return;
        saveData.enteredSeedsOfToday.RemoveAll(seed => !dayData.HasSeed(seed));
        if (!CheckFirstEnter(dayData)) return;
        saveData.enteredSeedsOfToday.Add(GetLevelSeed(dayData));
    }

    /// <summary>Called when a deal of the daily or weekly challenge is won. A deal that was solved before doesn't count again.</summary>
    public void OnLevelPass(DailyChallengeDayData? dayData)
    {
        if (dayData?.FinishEnteredLevel() != true) return;
        SaveDay(dayData);
        saveData.finishedLevelCount++;
        GameMain.Event.Broadcast(MessageEventName.DAILYCHALLENGE_PASSLEVEL, dayData);
    }

    protected override DailyChallengeSaveData InitRecord()
    {
        saveData = new() { version = gameCtrl.AppService.Version, registerTime = GetInstallDay() };
        saveData.earliestTimeForView = GetEarliestDayDataForView();
        return saveData;
    }

    protected override bool LoadProfile(string recordContent)
    {
        allOpenedDatas.Clear();
        if (!base.LoadProfile(recordContent)) return false;
        if (recordContent == "") return true;
        if (saveData.registerTime.Id == 0) saveData.registerTime = GetInstallDay();
        if (saveData.version <= LastVersionWithOldMonthFormat)
        {
            saveData.enteredSeedsOfToday.Clear();
            saveData.monthGetRewardLevelData.Clear();
        }
        saveData.version = gameCtrl.AppService.Version;
        var earliest = GetEarliestDayDataForView();
        saveData.earliestTimeForView = earliest;
        var days = saveData.openedData.OrderBy(static day => day.Key).TakeLast(MaxSavedDays).ToArray();
        saveData.openedData.Clear();
        foreach (var (_, text) in days)
        {
            var day = new DailyChallengeDayData();
            if (!day.ParseData(text)) Debugger.LogDError($"A day of the daily challenge cannot be read and is left out: {text}");
            else SaveDay(day);
        }
        return true;
    }

    /// <summary>Saves a day. Must be called whenever a day with solved deals has changed.</summary>
    void SaveDay(DailyChallengeDayData day)
    {
        allOpenedDatas[day.Id] = day;
        saveData.openedData[day.Id] = day.ToSaveData();
    }

    CustomDayData GetInstallDay()
    {
        var installed = TimeUtil.SecToDateTime(gameCtrl.AppService.GetAppServiceData().installUtcTime);
        return installed.Year < DEFAULT_YEAR ? new(DEFAULT_YEAR, DEFAULT_MONTH, DEFAULT_DAY) : new(installed);
    }
}
