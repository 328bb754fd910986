/*
 * Gives GameCtrl its progress record for the dive's map.
 */
using Coralby.Game.Events;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public BetProgressCtrl betProgressCtrl { get; } = new();
}
