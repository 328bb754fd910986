namespace Coralby.Game.MiniGames;

// The game doesn't use these members.
partial class MiniGameSaveFishCtrl
{
    public long GetActivityEndTimeAsSecond() => saveData.endTime;

    public MiniGameState GetMiniGameState() => saveData.miniGameState;

    public int GetScissorCountTotal() => saveData.scissorTotalCount;
}
