namespace Coralby.Game.MiniGames;

// Unused by the game itself.
partial class MiniGameSaveFishCtrl
{
    public long GetActivityEndTimeAsSecond() => saveData.endTime;

    public MiniGameState GetMiniGameState() => saveData.miniGameState;

    public int GetScissorCountTotal() => saveData.scissorTotalCount;
}
