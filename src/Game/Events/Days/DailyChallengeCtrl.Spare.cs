/*
 * Offers short queries about single days and records which monthly rewards were claimed.
 */
using Coralby.Game.Framework;

namespace Coralby.Game.Events;

partial class DailyChallengeCtrl
{
    public bool IsDailyChallengeCurDayHaveUnsolvedLevel() => !GetDayData(GetCurrentDay()).IsAllLevelFinish();

    public CustomDayData GetRegisterDay() => saveData.registerTime;

    public DailyChallengeDayData GetDayData(CustomDayData day) => GetDayData(day.Year, day.Month, day.Day);

    /// <summary>Records that a reward was claimed. The caller has to pay the reward.</summary>
    public void RefreshAndSaveMonthGetRewardData(int year, int month, DailyChallengeRewardData reward)
    {
        var id = ToolDateTime.GetMonthID(year, month);
        // The month's first claim creates its list and stores it at once, so the line below adds
        // to the saved data. The check there keeps a repeated call from adding a duplicate.
        if (!saveData.monthGetRewardLevelData.TryGetValue(id, out var claimed)) saveData.monthGetRewardLevelData[id] = claimed = [];
        if (!claimed.Contains(reward.NeededFinishCount)) claimed.Add(reward.NeededFinishCount);
    }
}
