using Coralby.Game.Events;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public StarRankCtrl StarRankCtrl { get; } = new();

    partial void StartStarRank() => StarRankCtrl.Init(this);
    partial void CountStarsForTournament(int stars) => StarRankCtrl.AddSelfStarNum(stars);
}
