/*
 * Gives each GameCtrl its own ocean pass controller, created along with it.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameOceanPassCtrl MiniGameOceanPassCtrl { get; } = new();
}
