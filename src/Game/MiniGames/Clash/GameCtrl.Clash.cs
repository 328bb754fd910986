/*
 * Creates the fish clash's controller along with GameCtrl; it knows no rounds until its Init has
 * run.
 */
using Coralby.Game.MiniGames;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public FishClashCtrl FishClashCtrl { get; } = new();
}
