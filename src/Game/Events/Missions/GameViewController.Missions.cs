using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// The mission of the day.
partial class GameViewController
{
    /// <summary>Tells about the mission, if there is one.</summary>
    public void ShowCollectMissionDesUI()
    {
        var missions = GetGameCtrl().collectMissionCtrl;
        if (!missions.CheckInMission(forView: false, endTimeSensitive: true)) return;
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_collect_mission_desc_ui);
        showUIController.Show(GameViewConfigEnum.CollectMissionDesUI,
            new CollectMissionUIData(missions, () => StartMainGame(GameStartType.CollectMission, isReplaySameLevel: false)));
    }

    /// <summary>The goals of the day. No button leads here yet.</summary>
    public void ShowDailyMisisonUI() => showUIController.Show(GameViewConfigEnum.DailyMissionUI,
        new DailyMissionUIData(GetGameCtrl().dailyMisisonCtrl, DailyMissionOnGoClick, OpenBoxOfTheDay));

    void DailyMissionOnGoClick(int mission)
    {
        if (mission == DailyMissionCtrl.MISSION_ID_DAILY_CHALLENGE) ShowDailyChallengeUI();
        else StartMainGame(GameStartType.DailyMission, isReplaySameLevel: false);
    }

    void OpenBoxOfTheDay(int box)
    {
        var goals = GetGameCtrl().dailyMisisonCtrl;
        if (goals.ClaimProgressReward(box)) ShowClaimUI(ItemGotSourceType.daily_mission, [new(ItemConst.GoldID, goals.GetProgressConfig()[box].Coins)]);
    }

    partial void TellCollectMission(HomeUI home, ref bool isTold) => isTold = Tell(
        GameNews.Hunt, GetGameCtrl().collectMissionCtrl.CheckInMission(forView: false, endTimeSensitive: true), home.Introduce);
}
