using Coralby.Game.Events;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// The mission on the cards and the goals of the day.
partial class GameCtrl
{
    public CollectMissionCtrl collectMissionCtrl { get; } = new();
    public DailyMissionCtrl dailyMisisonCtrl { get; } = new();

    partial void StartCollectMissions() => collectMissionCtrl.Init(this);

    partial void BeginCollectMission() => collectMissionCtrl.OnLevelStart();

    partial void CleanCollectMissions() => collectMissionCtrl.CleanCollectMissionCacheOnInit();

    partial void PassCollectMission(BaseCompleteData complete, BaseGameUIData uiData)
    {
        if (!uiData.withCollectMission) return;
        var times = 1;
        MultiplyMissionItems(ref times);
        collectMissionCtrl.AddProgress(times);
        collectMissionCtrl.OnLevelPass();
    }

    partial void StartDailyMissions() => dailyMisisonCtrl.Init(this);

    partial void CountForDailyMissions(BaseCompleteData complete)
    {
        dailyMisisonCtrl.AddMissionProgress(complete.playMode == SolitaireMode.Main
            ? DailyMissionCtrl.MISSION_ID_MAIN_LEVEL : DailyMissionCtrl.MISSION_ID_DAILY_CHALLENGE, 1);
        dailyMisisonCtrl.AddMissionProgress(DailyMissionCtrl.MISSION_ID_COLLECT_STAR, complete.addStarCount);
    }

    /// <summary>By how much a video during the deal multiplies what was picked up.</summary>
    partial void MultiplyMissionItems(ref int times);
}

partial class BasePlayCtrl
{
    partial void PutMissionItems(BaseGameUIData uiData)
    {
        var missions = gameCtrl.collectMissionCtrl;
        if (uiData.withCollectMission && missions.GetRandomItemCountInLevel() is > 0 and var count)
            CreateBonusRewardData(count, missions.GetSaveData(forView: false).missionId);
    }
}
