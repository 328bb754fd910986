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

    /// <summary>The first is explained by a lesson at its bar.</summary>
    void TellFirstCollectMission(HomeUI home, ref bool isTold)
    {
        if (GetGameCtrl().collectMissionCtrl.GetFinishedMissionCount(forView: false) > 0) return;
        TellCollectMission(home, ref isTold);
        if (isTold) promisedLesson = GuideEventType.ShowInfoAfterUnlockCollectMission;
    }

    /// <summary>Later ones need no word once they have paid.</summary>
    void TellCollectMission(HomeUI home, ref bool isTold)
    {
        var missions = GetGameCtrl().collectMissionCtrl;
        var isKnown = missions.GetFinishedMissionCount(forView: false) > 0 && missions.HasPaid;
        isTold = Tell(GameNews.Hunt, missions.CheckInMission(forView: false, endTimeSensitive: true) && !isKnown, home.Introduce);
    }
}
