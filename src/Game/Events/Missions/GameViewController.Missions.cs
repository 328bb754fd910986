using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Announces and explains the treasure hunt.
partial class GameViewController
{
    /// <summary>Opens the window that explains the current mission. Does nothing if none is running.</summary>
    public void ShowCollectMissionDesUI()
    {
        var missions = GetGameCtrl().collectMissionCtrl;
        if (!missions.CheckInMission(forView: false, endTimeSensitive: true)) return;
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_collect_mission_desc_ui);
        showUIController.Show(GameViewConfigEnum.CollectMissionDesUI,
            new CollectMissionUIData(missions, () => StartMainGame(GameStartType.CollectMission, isReplaySameLevel: false)));
    }

    /// <summary>Announces the player's first mission, which a lesson then explains. Returns false if there is none to announce.</summary>
    bool AnnounceFirstCollectMission(HomeUI home)
    {
        if (GetGameCtrl().collectMissionCtrl.GetFinishedMissionCount(forView: false) > 0 || !AnnounceCollectMission(home)) return false;
        followUpLesson = GuideEventType.ShowInfoAfterUnlockCollectMission;
        return true;
    }

    /// <summary>Announces a new mission: the first one, or one that has not paid a reward yet. Returns false if there is none.</summary>
    bool AnnounceCollectMission(HomeUI home)
    {
        var missions = GetGameCtrl().collectMissionCtrl;
        var isKnown = missions.GetFinishedMissionCount(forView: false) > 0 && missions.HasFinishedSegment;
        return ShowNewsOnce(GameNews.Hunt, missions.CheckInMission(forView: false, endTimeSensitive: true) && !isKnown, home.IntroduceMission);
    }
}
