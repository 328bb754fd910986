namespace Coralby.Game.MiniGames;

// Members that only previews or planned features need.
partial class MiniGameSaveFishCtrl
{
    public long GetActivityEndTimeAsSecond() => saveData.endTime;

    public MiniGameState GetMiniGameState() => saveData.miniGameState;

    public int GetScissorCountTotal() => saveData.scissorTotalCount;
}
