namespace Coralby.Game.MiniGames;

public sealed class FishClashSaveData
{
    /// <summary>0 before the first round.</summary>
    public int curRoundId;

    /// <summary>0 at the start, then the column of what was eaten last; the shark's is one behind the others.</summary>
    public int curColumnId;
    public int curRowId;

    /// <summary>0 when no round is in play: it was lost, or waits for won deals.</summary>
    public float curValue;

    /// <summary>What was eaten in this column.</summary>
    public List<int> curRowSolved = [];

    /// <summary>Unix seconds; 0 = no time runs.</summary>
    public long endTime;

    /// <summary>The next round begins when the player has won this many deals in all; 0 = at once.</summary>
    public int nextDeal;

    /// <summary>Whether this round was announced.</summary>
    public bool isGuided;

    /// <summary>The end that a clock behind the time has moved forward.</summary>
    public long trueEndTime;

    /// <summary>The round before this one, if its time was over, until this one begins.</summary>
    public FishClashSaveData? left;
}
