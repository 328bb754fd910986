/*
 * Creates the dice game's controller along with GameCtrl; its CurDiceConfig is null until its Init
 * has run.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameDiceCtrl MiniGameDiceCtrl { get; } = new();
}
