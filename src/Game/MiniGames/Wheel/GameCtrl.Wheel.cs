/*
 * Holds one lucky wheel controller, shared by home button and windows.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public TurnTableCtrl luckWheelCtrl { get; } = new();
}
