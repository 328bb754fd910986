/*
 * Holds the fish rescue's controller and grants one pair of scissors per won deal while the rescue
 * is active.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameSaveFishCtrl MiniGameSaveFishCtrl { get; } = new();

    void AddScissors(BaseCompleteData winData) =>
        winData.addSaveFishScissorCount = MiniGameSaveFishCtrl.CheckInActivity(activeRequired: true) ? 1 : 0;
}
