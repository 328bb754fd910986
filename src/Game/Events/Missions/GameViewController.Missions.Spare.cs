/*
 * Opens the daily goals window and supplies its two callbacks, one to play a mission and one to
 * claim a box. The window passes back only ids and indexes, so navigation and the display of coins
 * stay here.
 */
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Player;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    /// <summary>Opens the daily goals. No button calls this yet.</summary>
    public void ShowDailyMisisonUI() => showUIController.Show(GameViewConfigEnum.DailyMissionUI,
        new DailyMissionUIData(GetGameCtrl().dailyMisisonCtrl, DailyMissionOnGoClick, ClaimDailyMissionBox));

    void DailyMissionOnGoClick(int missionId)
    {
        // Missions other than the daily challenge, including the star goal, lead to a main game.
        if (missionId == DailyMissionCtrl.MISSION_ID_DAILY_CHALLENGE) ShowDailyChallengeUI();
        else StartMainGame(GameStartType.DailyMission, isReplaySameLevel: false);
    }

    void ClaimDailyMissionBox(int boxIndex)
    {
        var goals = GetGameCtrl().dailyMisisonCtrl;
        if (goals.ClaimProgressReward(boxIndex))
            ShowClaimUI(ItemGotSourceType.daily_mission, [new(ItemConst.GoldID, goals.GetProgressConfig()[boxIndex].Coins)]);
    }
}
