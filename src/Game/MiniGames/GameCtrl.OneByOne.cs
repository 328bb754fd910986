/*
 * Creates the MiniGameOneByOneCtrl together with its GameCtrl, which keeps that instance.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGameOneByOneCtrl MiniGameOneByOneCtrl { get; } = new();
}
