using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

/// <param name="challenges">Provides the months and their days.</param>
/// <param name="PlayDailyChallengeLevel">Starts the selected deal of a day.</param>
/// <param name="ShowDailyChallengeQuestionTip">Explains what the crowns are.</param>
/// <param name="showShopUI">Opens the shop. Called when the player taps the coins.</param>
/// <param name="showSettingUI">Opens the settings.</param>
public sealed record DailyChallengeUIData(DailyChallengeCtrl challenges, Action<DailyChallengeDayData> PlayDailyChallengeLevel,
    Action ShowDailyChallengeQuestionTip, Action showShopUI, Action showSettingUI);

/// <summary>
/// Calendar of the daily challenge, with a crown on each day that has solved deals.
/// Players can't reach it: they have the weekly challenge instead.
/// </summary>
public sealed partial class DailyChallengeUI : UIWindowBase<DailyChallengeUIData>
{
    const float MaxFlightTime = 3, PauseBeforeCrown = .2f, FadeTime = .1f, PauseBeforeTip = .5f;

    DailyChallengeMonthData month = null!;
    DailyChallengeDayData day = null!;

    public override void AfterOpen()
    {
        base.AfterOpen();
        Run(RevealMonth(), "news of the calendar");
    }

    protected override void InitExternalData(DailyChallengeUIData data)
    {
        var today = data.challenges.GetCurrentDay();
        Show(data.challenges.GetMonthData(today.Year, today.Month));
        flyCoinBar.Init(data.showShopUI, null);
        settingBtn.Init(data.showSettingUI);
        previousMonthBtn.Init(() => ChangeMonth(month.hasPreviousMonth, "DailyChallenge_Tips_PreBtn", data.challenges.GetPerMonthData));
        nextMonthBtn.Init(() => ChangeMonth(month.hasNextMonth, "DailyChallenge_Tips_NextBtn", data.challenges.GetNextMonthData));
        helpBtn.Init(data.ShowDailyChallengeQuestionTip);
        playBtn.Init(Play);
        allSolvedBtn.Init(static () => CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "DailyChallenge_Tips_Solved"));
        levelBtns[^1].button.Init(() =>
        {
            if (!day.IsAllLevelFinish()) ShowDrawThreeTip();
        });
    }

    void ChangeMonth(bool canChange, string tip, Func<DailyChallengeMonthData, DailyChallengeMonthData> getAdjacentMonth)
    {
        if (!canChange)
        {
            CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, tip);
            return;
        }
        Show(getAdjacentMonth(month));
        calendarDays.Alpha = 0;
        Run(RevealMonth(), "news of the calendar");
    }

    void Show(DailyChallengeMonthData newMonth)
    {
        month = newMonth;
        // Only the selected day animates its new crown, and only in the current month. All other new crowns count as shown.
        foreach (var other in month.allDays.Where(other => month.hasNextMonth || other != month.defaultChooseDay))
            Data.challenges.RefreshAndSaveViewDisplayDayData(other);
        monthText.SetText(FormattableString.Invariant($"DailyChallenge_Month_{month.Month}"), month.Year);
        Choose(month.defaultChooseDay);
    }

    void Choose(DailyChallengeDayData chosenDay)
    {
        day = chosenDay;
        var today = Data.challenges.GetCurrentDay().Id;
        for (var i = 0; i < cells.Length; i++)
        {
            var index = i - month.firstDayOfWeek;
            cells[i].Node.Active = index >= 0 && index < month.totalDayInMonth;
            if (!cells[i].Node.Active) continue;
            var record = month.allDays[index];
            cells[i].Show(record, record.Id == today, record.Day < month.unopendDay, record == day, Choose);
        }
        var solved = day.GetDisplayFinishedLevelCount();
        for (var i = 0; i < levelBtns.Length; i++) levelBtns[i].Show(i < solved, i == solved);
        dayText.SetText(FormattableString.Invariant($"DailyChallenge_MonthS_{day.Month}"), day.Day);
        (playBtn.Node.Active, allSolvedBtn.Node.Active) = (!day.IsAllLevelFinish(), day.IsAllLevelFinish());
    }

    void Play()
    {
        day.enterLevel = (DailyChallengeEnterLevel)(day.FinishedLevelCount() + 1);
        CloseView();
        Data.PlayDailyChallengeLevel(day);
    }

    void ShowDrawThreeTip() =>
        GlobalRewardsTip.Instance?.ShowTextContent(levelBtns[^1].Node.WorldPosition, TextConfigManager.GetText("DailyChallenge_Tips_Draw3"), null,
            float.PositiveInfinity);

    /// <summary>
    /// Fades in the days, shows a new crown and, on the first visit of a day, the tip on the third deal.
    /// The lock keeps a double tap from skipping a month.
    /// </summary>
    IEnumerator<Wait> RevealMonth()
    {
        using (GlobalGraphicRaycasterMask.AddLockToView(this))
        {
            yield return Wait.For(calendarDays.FadeTo(1, FadeTime).Ease(Ease.InQuart));
            if (month.needRefreshRewardDay is { } crowned) yield return Wait.For(ShowCrown(crowned));
            yield return Wait.Seconds(PauseBeforeTip);
        }
        if (Data.challenges.IsTodayFirstEnter() && !day.IsAllLevelFinish()) ShowDrawThreeTip();
        Data.challenges.EnterDailyChallenge();
    }

    IEnumerator<Wait> ShowCrown(DailyChallengeDayData crownedDay)
    {
        yield return Wait.Seconds(PauseBeforeCrown);
        var solved = (int)crownedDay.needRefreshLevelReward;
        var level = levelBtns[solved - 1];
        yield return Wait.For(level.PlaySolveAnimation());
        var hasArrived = false;
        GameViewController.Instance.FlyCrown(level.icon.Node, cells[month.firstDayOfWeek + crownedDay.Day - 1].Node,
            DailyChallengeDayCell.GetCrownPictureName(solved), () => hasArrived = true);
        yield return Wait.Until(() => hasArrived, MaxFlightTime);
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_DailyChallenge_MedalGot);
        Data.challenges.RefreshAndSaveViewDisplayDayData(crownedDay);
        Choose(day);
        if (solved < levelBtns.Length) yield return Wait.For(levelBtns[solved].PlayUnLockAni());
    }
}
