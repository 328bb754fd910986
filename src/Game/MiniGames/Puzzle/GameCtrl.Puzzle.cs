using Coralby.Game.MiniGames;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGamePuzzleCtrl MiniGamePuzzleCtrl { get; } = new();

    /// <summary>By how much a video multiplies the pieces of this deal.</summary>
    public int PuzzlePieceMultiplier => MultiTimesRvInLevelController.GetMultiplier(MultiTimesRvInLevelRewardType.PuzzleFragment);

    void AddPuzzleFragments(BaseCompleteData winData) =>
        winData.addPuzzleFragmentCount = MiniGamePuzzleCtrl.GetPieceCountInDeal(PuzzlePieceMultiplier);
}
