using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Home;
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

    void TellCollectMission(HomeUI home, ref bool isTold) => isTold = Tell(
        GameNews.Hunt, GetGameCtrl().collectMissionCtrl.CheckInMission(forView: false, endTimeSensitive: true), home.Introduce);
}
