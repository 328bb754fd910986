namespace Coralby.Game.Solitaire;

/// <summary>The deal in play: its piles, score, counters and move history.</summary>
public sealed class SolitaireGameData
{
    /// <summary>0 for a fixed layout.</summary>
    public int seed;

    /// <summary>How often the waste may still be turned over.</summary>
    public int leftFlipTimes;

    public int move;
    public int score;
    public float scoreTimer;
    public int scoreWithoutTimeLoss;

    /// <summary>How often the waste was turned over while nothing useful could be moved.</summary>
    public int gameOverTimes;

    public int hintTimes;
    public int undoTimes;
    public int magicTimes;
    public int reShuffleTimes;
    public SolitaireDeskData deskData = new();
    public Stack<SolitaireStep> moveHistory = new();

    public void Clear()
    {
        seed = leftFlipTimes = move = score = scoreWithoutTimeLoss = 0;
        gameOverTimes = hintTimes = undoTimes = magicTimes = reShuffleTimes = 0;
        deskData.Clear();
        ClearUndo();
    }

    public void ClearUndo() => moveHistory.Clear();
}
