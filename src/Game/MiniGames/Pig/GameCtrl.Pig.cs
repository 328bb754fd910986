/*
 * Creates the piggy bank's controller together with the GameCtrl and keeps it.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGamePigCtrl MiniGamePigCtrl { get; } = new();
}
