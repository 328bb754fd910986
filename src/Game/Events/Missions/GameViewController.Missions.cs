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
    bool TellFirstCollectMission(HomeUI home)
    {
        if (GetGameCtrl().collectMissionCtrl.GetFinishedMissionCount(forView: false) > 0 || !TellCollectMission(home)) return false;
        promisedLesson = GuideEventType.ShowInfoAfterUnlockCollectMission;
        return true;
    }

    /// <summary>Later ones need no word once they have paid.</summary>
    bool TellCollectMission(HomeUI home)
    {
        var missions = GetGameCtrl().collectMissionCtrl;
        var isKnown = missions.GetFinishedMissionCount(forView: false) > 0 && missions.HasPaid;
        return Tell(GameNews.Hunt, missions.CheckInMission(forView: false, endTimeSensitive: true) && !isKnown, home.Introduce);
    }
}
