/*
 * Gives read access to the saved end time, state and total scissor count.
 */
namespace Coralby.Game.MiniGames;

partial class MiniGameSaveFishCtrl
{
    public long GetActivityEndTimeAsSecond() => saveData.endTime;

    public MiniGameState GetMiniGameState() => saveData.miniGameState;

    public int GetScissorCountTotal() => saveData.scissorTotalCount;
}
