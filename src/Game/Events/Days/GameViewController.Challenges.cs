/*
 * Turns a chosen challenge day into a deal on the table, and the finished deal into a summary
 * screen. StartDailyChallenge either has GameCtrl pay the deal at once and goes home, or gives
 * StartDeal a callback that opens the table and shows the game screen. That screen's data carries
 * ShowDailyCompleteUI as a delegate, which is how the result comes back here.
 */
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Events;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Starts the deals of the daily and the weekly challenge, and shows their results.
partial class GameViewController
{
    /// <summary>Starts the selected deal of a day.</summary>
    public void StartDailyChallenge(DailyChallengeDayData dailyLevelData)
    {
        var root = GetGameCtrl();
        // Weekly deals skip this shortcut: WinChallengeWithoutPlaying passes the day to
        // DailyChallengeCtrl alone, so the weekly record would not advance.
        if (BackDoorCtrl.Instance.GetIsDCRapidPass() && !dailyLevelData.isWeeklyChallenge)
        {
            var reward = root.WinChallengeWithoutPlaying(dailyLevelData);
            GameMain.Event.Broadcast(MessageEventName.BD_DAILYCHALLENGE_DATACHANGED);
            ShowHomeUI(reward);
            return;
        }
        StartDeal(() =>
        {
            GoToTable(SolitaireMode.DailyChallenge);
            // The diamond flag is fixed here, when the callback runs, and needs both an enabled
            // diamond fish and a first attempt.
            var data = new DailyChallengeGameUIData
            {
                DailyChallengeCtrl = root.GetDailyChallengePlayCtrl(), dailyLevelData = dailyLevelData, gameStartType = GameStartType.Calendar,
                withDiamondReward = root.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false) && IsFirstAttempt(dailyLevelData),
                ShowDailyCompleteUI = ShowDailyCompleteUI,
            };
            FillBaseGameUIData(data);
            showUIController.Show(GameViewConfigEnum.MainGameUI, data);
            root.OneOffEventCtrl.TriggerEvent(OneOffEventType.EnterDailyChallenge, true);
            GameMain.Event.Broadcast(MessageEventName.UI_LEVEL_START_DAILY_CHALLENGE);
            root.OceanTourCtrl.CleanLastReachGoal();
        });
    }

    /// <summary>Whether a deal is one of today's and is started for the first time, which pays diamonds.</summary>
    bool IsFirstAttempt(DailyChallengeDayData day)
    {
        var root = GetGameCtrl();
        if (!day.isWeeklyChallenge) return root.DailyChallengeCtrl.CheckFirstEnter(day);
        // The weekly record is looked up by day and level index, so the calendar day is converted
        // first.
        var level = root.WeeklyChallengeCtrl.GetWeeklyChallengeDayLevelData(day);
        return root.WeeklyChallengeCtrl.CheckFirstEnter(level.dayIndex, level.levelIndex);
    }

    void ShowDailyCompleteUI(DailyChallengeCompleteUIData completeData) =>
        showUIController.Show(GameViewConfigEnum.LevelSummaryUI, FillBaseCompleteData(completeData));
}
