/*
 * Decides whether a deal can be won by searching for a winning play on the simulator, then
 * replaying it on the rules engine. Only a game finished there counts as a win.
 */
using Coralby.Game.Solitaire;

namespace Coralby.SeedGrader;

/// <summary>Wins deals through SolitaireController, move by move as a player would.</summary>
public static class DealSolver
{
    const int MaxRandomPlays = 10000, MaxMoves = 2000;

    public static bool CanWin(int seed, bool isDraw3)
    {
        if (FindMoves(seed, isDraw3) is not { } moves) return false;
        var game = new SolitaireController(new(0));
        game.Init(new() { curSeed = seed, isDraw3 = isDraw3 });
        game.GenerateSolitaire();
        // A refused move means that the simulator and the engine disagree, so the deal fails.
        foreach (var move in moves)
            if (!game.ExecuteMoveCardsByStep(move, SolitaireMoveType.Tap))
                return false;
        // From here on no choice can spoil the deal.
        for (var i = 0; i < MaxMoves && !game.IsLevelFinished(); i++)
            game.ExecuteMoveCardsByStep(game.GetHintStep(SolitaireHintType.AnalyzeForRunTime), SolitaireMoveType.Tap);
        return game.IsLevelFinished();
    }

    static List<SolitaireStep>? FindMoves(int seed, bool isDraw3)
    {
        var deal = new DealSimulator(isDraw3);
        deal.Shuffle(seed);
        var moves = new List<SolitaireStep>();
        if (deal.Play(madeMoves: moves).IsWon) return moves;
        // Uses the same play seeds as the grading, so a win counted there turns up again here if
        // its index is below MaxRandomPlays.
        for (var playIndex = 0; playIndex < MaxRandomPlays; playIndex++)
        {
            moves.Clear();
            if (deal.Play(SeedGrade.GetPlaySeed(seed, playIndex), moves).IsWon) return moves;
        }
        return null;
    }
}
