using Coralby.Game.Table;

namespace Coralby.Game.Debug;

// Commands that change other parts of the game.
partial class BackDoorCtrl
{
    public void SetGroupId(int groupId) => gameCtrl.AbTestCtrl.BD_SetDeviceGroupId(groupId);

    public void ClearAllMark() => gameCtrl.BD_ClearAllMark();

    public void AddStarChestStar(int count) => gameCtrl.StarChestCtrl.AddStarChestSelfStarNum(count, addTmp: false);

    public void AddMissionProgress(int missionId, int count) => gameCtrl.dailyMisisonCtrl.AddMissionProgress(missionId, count);

    /// <summary>Wins a main level without a deal. All levels before it then count as won, too.</summary>
    public void BD_EndMainGame(int levelId)
    {
        gameCtrl.MainLevelProgressStart(levelId);
        gameCtrl.MainLevelPassLevel(new(), new MainGameUIData(), new());
        gameCtrl.PlayerInfoCtrl.BD_GotoLevel_MainLevel(levelId);
    }
}
