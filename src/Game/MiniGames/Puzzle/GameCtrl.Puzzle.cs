/*
 * Holds the puzzle's controller and writes the pieces won in a deal into its result data.
 */
using Coralby.Game.MiniGames;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

partial class GameCtrl
{
    public MiniGamePuzzleCtrl MiniGamePuzzleCtrl { get; } = new();

    /// <summary>Factor by which a video multiplies this deal's puzzle pieces.</summary>
    public int PuzzlePieceMultiplier => MultiTimesRvInLevelController.GetMultiplier(MultiTimesRvInLevelRewardType.PuzzleFragment);

    /// <summary>
    /// The count is capped at the missing pieces: 2 picked up times 3 with 34 owned gives 2. It has
    /// to be read before OnLevelPass, which resets the picked-up pieces.
    /// </summary>
    void AddPuzzleFragments(BaseCompleteData winData) =>
        winData.addPuzzleFragmentCount = MiniGamePuzzleCtrl.GetPieceCountInDeal(PuzzlePieceMultiplier);
}
