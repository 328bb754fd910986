/*
 * Holds one endless treasure controller, which Events notifies of days and deals.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public EndlessRVCtrl endlessRVCtrl { get; } = new();
}
