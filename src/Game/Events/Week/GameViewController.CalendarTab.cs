/*
 * Connects the calendar tab to the weekly challenge through callbacks, so that red point, page and
 * progress follow its current state.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    void FillCalendarTab(NavigationUIData data)
    {
        var week = GetGameCtrl().WeeklyChallengeCtrl;
        data.OnChallengeClicked = ShowWeeklyChallengeUI;
        data.IsDailyChallengeUnlocked = GetGameCtrl().DailyChallengeCtrl.IsDailyChallengeUnlocked;
        // Opening the challenge after its week is over starts a new week and drops unclaimed
        // rewards, so they get no red point.
        data.doesCalendarTabNeedRedPoint = () => week.IsRedPointUnlocked() && !week.IsOver
            && (week.CanClaimSmallReward() || week.CanClaimFinalFishReward());
        data.Pages[NavigationBtnType.Calendar] = () => week.IsUnlocked() ? (GameViewConfigEnum.WeeklyChallengeUI, GetWeeklyChallengeUIData(false)) : null;
        data.GetCalendarProgress = () => week.IsUnlocked() ? (week.GetCurDayIndexInWeek(), week.GetTodayFinishedLevelCountForView()) : null;
    }
}
