using Coralby.Game.Events;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public StarRankCtrl StarRankCtrl { get; } = new();

    void CountStarsForTournament(int stars) => StarRankCtrl.AddSelfStarNum(stars);
}
