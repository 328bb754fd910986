namespace Coralby.Game.MiniGames;

// What the game itself doesn't call.
partial class MiniGameSaveFishCtrl
{
    public long GetActivityEndTimeAsSecond() => saveData.endTime;

    public MiniGameState GetMiniGameState() => saveData.miniGameState;

    public int GetScissorCountTotal() => saveData.scissorTotalCount;
}
