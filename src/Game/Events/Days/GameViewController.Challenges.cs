using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Events;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Deals of the calendar and of the week.
partial class GameViewController
{
    /// <summary>Starts the deal that the day has entered.</summary>
    public void StartDailyChallenge(DailyChallengeDayData dailyLevelData)
    {
        var root = GetGameCtrl();
        if (BackDoorCtrl.Instance.GetIsDCRapidPass() && !dailyLevelData.isWeeklyChallenge)
        {
            var reward = root.PassDailyChallengeWithoutDeal(dailyLevelData);
            GameMain.Event.Broadcast(MessageEventName.BD_DAILYCHALLENGE_DATACHANGED);
            ShowHomeUI(reward);
            return;
        }
        BeginDeal(() =>
        {
            // Midnight may have passed while a gift or a new level was told: the win would go down with the old week.
            if (Home is { } home && dailyLevelData.isWeeklyChallenge && root.WeeklyChallengeCtrl.IsOver)
            {
                home.ComeBack();
                ShowWeeklyChallengeUI();
                return;
            }
            GoToTable(SolitaireMode.DailyChallenge);
            var data = new DailyChallengeGameUIData
            {
                DailyChallengeCtrl = root.GetDailyChallengePlayCtrl(), dailyLevelData = dailyLevelData, gameStartType = GameStartType.Calendar,
                withDiamondReward = root.AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false) && IsFirstEnter(dailyLevelData),
                ShowDailyCompleteUI = ShowDailyCompleteUI,
            };
            FillBaseGameUIData(data);
            showUIController.Show(GameViewConfigEnum.MainGameUI, data);
            root.OneOffEventCtrl.TriggerEvent(OneOffEventType.EnterDailyChallenge, true);
            GameMain.Event.Broadcast(MessageEventName.UI_LEVEL_START_DAILY_CHALLENGE);
            root.OceanTourCtrl.CleanLastReachGoal();
        });
    }

    /// <summary>Each of today's deals pays diamonds when it is begun for the first time.</summary>
    bool IsFirstEnter(DailyChallengeDayData day)
    {
        var root = GetGameCtrl();
        if (!day.isWeeklyChallenge) return root.DailyChallengeCtrl.CheckFirstEnter(day);
        var level = root.WeeklyChallengeCtrl.GetWeeklyChallengeDayLevelData(day);
        return root.WeeklyChallengeCtrl.CheckFirstEnter(level.dayIndex, level.levelIndex);
    }

    void ShowDailyCompleteUI(DailyChallengeCompleteUIData completeData) =>
        showUIController.Show(GameViewConfigEnum.LevelSummaryUI, FillBaseCompleteData(completeData));
}
