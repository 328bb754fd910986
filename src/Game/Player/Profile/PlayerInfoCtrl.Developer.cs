namespace Coralby.Game.Player;

// For developers, to reach levels without playing.
partial class PlayerInfoCtrl
{
    public void BD_SetPlayerLevel(int level)
    {
        saveData.PlayerCurLevel = level;
    }

    /// <summary>Sets the statistics as if all main levels up to this one had been won.</summary>
    public void BD_GotoLevel_MainLevel(int levelId)
    {
        (saveData.mainLevelDraw1.winTimes, saveData.mainLevelDraw3.winTimes) = (levelId, 0);
    }

    public void BD_AddMainGameLevelDraw3Count(int count)
    {
        saveData.mainLevelDraw3.winTimes = count;
    }
}
