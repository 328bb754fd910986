/*
 * Gives the game controller its tournament controller and passes won stars on to it.
 */
using Coralby.Game.Events;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public StarRankCtrl StarRankCtrl { get; } = new();

    void AddStarsToTournament(int stars) => StarRankCtrl.AddSelfStarNum(stars);
}
