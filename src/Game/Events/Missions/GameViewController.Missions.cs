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

    /// <summary>Shows what a mission has paid. Its coins wait for that.</summary>
    public void ShowMissionReward(List<CommonRewardItemData> rewards) => ShowClaimUI(ItemGotSourceType.collect_mission, rewards, () =>
    {
        GetPlayerPropertyCtrl().CleanCollectMissionTempProperty();
        Commit();
    });

    partial void TellCollectMission(HomeUI home, ref bool isTold) => isTold = home.TryProcessCollectMission();
}
