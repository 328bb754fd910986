/*
 * Turns the saved days of the daily challenge into the months that the calendar shows.
 * GetMonthData does the main work: it collects the days, chooses the one to select first, tells
 * whether there are months on either side, and gets the rewards from GetRewards. Stepping to
 * another month goes through AddMonths and builds that month anew. Two methods write back what the
 * player has seen: RefreshAndSaveViewDisplayDayData for a day's crown and EnterDailyChallenge for
 * the time of the visit.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

// Provides the months of the calendar with their crowns.
partial class DailyChallengeCtrl
{
    public DailyChallengeMonthData GetMonthData(int year, int month)
    {
        var current = GetCurrentDay();
        var earliest = saveData.earliestTimeForView;
        var id = ToolDateTime.GetMonthID(year, month);
        var days = Enumerable.Range(1, DateTime.DaysInMonth(year, month)).Select(day => GetDayData(year, month, day)).ToList();
        var isThisMonth = id == ToolDateTime.GetMonthID(current.Year, current.Month);
        // The last day that can be open: today in the current month, otherwise the month's final
        // day. On the 10th this is days[9], and unopendDay becomes 11; in a past month of 30 days
        // it becomes 31, which is beyond the month.
        var last = isThisMonth ? days[current.Day - 1] : days[^1];
        // The comparisons need month ids that grow with time. In a past month the latest unsolved
        // day is selected, or the final day if all are solved.
        return new()
        {
            Year = year, Month = month, allDays = days, unopendDay = last.Day + 1,
            hasNextMonth = id < ToolDateTime.GetMonthID(current.Year, current.Month),
            hasPreviousMonth = id > ToolDateTime.GetMonthID(earliest.Year, earliest.Month),
            defaultChooseDay = isThisMonth ? last : days.FindLast(static day => !day.IsAllLevelFinish()) ?? last,
            monthRewardDatas = GetRewards(id, days.Sum(static day => day.FinishedLevelCount())),
        };
    }

    /// <summary>
    /// Doesn't look at hasPreviousMonth, so a caller that must stay within the calendar checks it
    /// first.
    /// </summary>
    public DailyChallengeMonthData GetPerMonthData(DailyChallengeMonthData month) => AddMonths(month, -1);

    public DailyChallengeMonthData GetNextMonthData(DailyChallengeMonthData month) => AddMonths(month, 1);

    /// <summary>Returns the first day that the calendar shows: the first of last month, or of the month of installation if that is later.</summary>
    public CustomDayData GetEarliestDayDataForView()
    {
        var registered = saveData.registerTime.GetFirstDayOfMonth();
        var lastMonth = GetLastMonthFirstDayData();
        return registered.Id < lastMonth.Id ? lastMonth : registered;
    }

    public CustomDayData GetLastMonthFirstDayData() => GetCurrentDay().GetFirstDayOfMonth(-1);

    /// <summary>Records that the calendar has shown a day's new crown.</summary>
    public void RefreshAndSaveViewDisplayDayData(DailyChallengeDayData day)
    {
        if (day.needRefreshLevelReward == NeedRefreshLevelReward.NoNeedRefresh) return;
        day.needRefreshLevelReward = NeedRefreshLevelReward.NoNeedRefresh;
        SaveDay(day);
    }

    /// <summary>Whether the calendar is opened for the first time today. Compares only the day of the month.</summary>
    public bool IsTodayFirstEnter() => TimeUtil.TicksToDateTime(saveData.lastEnterTimeStamp).Day != Today.Day;

    /// <summary>
    /// Overwrites the time that IsTodayFirstEnter compares with, so ask that first.
    /// </summary>
    public void EnterDailyChallenge()
    {
        saveData.lastEnterTimeStamp = World.Current.Clock.Local.Ticks;
    }

    DailyChallengeMonthData AddMonths(DailyChallengeMonthData month, int months)
    {
        // Going through a date carries the year: one month before January is December of the year
        // before.
        var date = new DateTime(month.Year, month.Month, 1).AddMonths(months);
        return GetMonthData(date.Year, date.Month);
    }

    List<DailyChallengeRewardData> GetRewards(int monthId, int crownCount)
    {
        var claimed = saveData.monthGetRewardLevelData.GetValueOrDefault(monthId) ?? [];
        var needs = FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.DailyChallenge_CrownArray);
        var pays = FeatureConfigMgr.GetValueListByKey<int>(FeatureConfigEnum.DailyChallenge_CoinRewardArray);
        // Needs and coins are paired by position, and entries without a partner are dropped.
        return [.. needs.Zip(pays, (neededCrowns, coins) => new DailyChallengeRewardData(neededCrowns, coins, StateOf(neededCrowns)))];

        // A claim is remembered by the crowns it needed, not by its position. If that number
        // changes in the config, the reward counts as unclaimed again.
        RewardClaimState StateOf(int neededCrowns) =>
            RewardClaimStates.GetState(claimed.Contains(neededCrowns), isReached: crownCount >= neededCrowns);
    }
}
