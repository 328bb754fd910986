namespace Coralby.Game.MiniGames;

public sealed class FishClashSaveData
{
    /// <summary>0 before the first round.</summary>
    public int curRoundId;

    /// <summary>Column of the item eaten most recently; 0 at the start. The shark's column comes after all others.</summary>
    public int curColumnId;
    public int curRowId;

    /// <summary>Strength of the player's fish; 0 if it was eaten, or until the round starts.</summary>
    public float curValue;

    /// <summary>Rows of the current column whose items were eaten.</summary>
    public List<int> curRowSolved = [];

    /// <summary>End of the round in Unix seconds; 0 = no time is running.</summary>
    public long endTime;

    /// <summary>The next round begins when the player has won this many deals in all; 0 = at once.</summary>
    public int nextDeal;

    /// <summary>Whether this round was announced.</summary>
    public bool isGuided;
}
