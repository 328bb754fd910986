/*
 * Passes the results of won deals to the treasure hunt and the daily goals, and puts hunt items on
 * the cards of a deal. GameCtrl owns both controllers, and BasePlayCtrl reaches the hunt through
 * it.
 */
using Coralby.Game.Events;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// Connects deals with the treasure hunt and the daily goals.
partial class GameCtrl
{
    public CollectMissionCtrl collectMissionCtrl { get; } = new();
    public DailyMissionCtrl dailyMisisonCtrl { get; } = new();

    void AddCollectMissionProgress(BaseGameUIData uiData)
    {
        if (!uiData.withCollectMission) return;
        collectMissionCtrl.AddProgress(MultiTimesRvInLevelController.GetMultiplier(MultiTimesRvInLevelRewardType.CollectMission));
        collectMissionCtrl.OnLevelPass();
    }

    void AddDailyMissionProgress(BaseCompleteData winData)
    {
        // Any mode other than Main counts as the daily challenge. The progress goes to the cache
        // and joins the mission's count when the window opens or the mission is claimed.
        dailyMisisonCtrl.AddMissionProgress(winData.playMode == SolitaireMode.Main
            ? DailyMissionCtrl.MISSION_ID_MAIN_LEVEL : DailyMissionCtrl.MISSION_ID_DAILY_CHALLENGE, 1);
        dailyMisisonCtrl.AddMissionProgress(DailyMissionCtrl.MISSION_ID_COLLECT_STAR, winData.addStarCount);
    }
}

partial class BasePlayCtrl
{
    void PutMissionItemsOnCards(BaseGameUIData uiData)
    {
        var missions = gameCtrl.collectMissionCtrl;
        // The count is asked for only in deals with a mission; at 0, no items are placed.
        if (uiData.withCollectMission && missions.GetRandomItemCountInLevel() is > 0 and var count)
            CreateBonusRewardData(count, missions.GetSaveData(forView: false).missionId);
    }
}
