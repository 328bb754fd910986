namespace Coralby.Game.Solitaire;

/// <summary>The settings of a deal.</summary>
public sealed class SolitaireParam
{
    public SolitaireHardLevel hareLevel;
    public int curSeed;

    /// <summary>A fixed layout of 52 card codes in place of the seed's shuffle.</summary>
    public List<string>? cardArray;

    public bool isReplaySameLevel;
    public bool isDraw3;
    public bool isAnalyzeSeedForEditor;

    /// <summary>Whether the waste may be turned over without limit, as in every deal of the game. Only the analysis of deals sets a limit.</summary>
    public bool isInfiniteFlip = true;

    /// <summary>Whether undo is limited: each turn of the waste and each undo make all earlier moves final.</summary>
    public bool limitedUndo;

    public bool isLevelConfigSeed;

    /// <summary>If above 0, this seed is dealt, whatever the other settings say.</summary>
    public int debugForceSeed;

    public bool debugRapidStuck;
    public bool debugRapidPass;
}

/// <summary>Seed and difficulty of a new deal.</summary>
public sealed class SolitaireInitResult
{
    public SolitaireHardLevel hardLevel;
    public int seed;

    /// <summary>Whether the caller gave the seed; otherwise it was searched for.</summary>
    public bool isSeedFromLib;

    public bool isSuccess;
}

/// <summary>Result of a deal that was played automatically.</summary>
public sealed class SolitaireInitResultForEditor
{
    public int seed;
    public bool isDraw3;
    public bool isSolvable;
    public int dealStepCount;
    public int stepCount;
    public int collectCardCount;
    public List<SolitaireStep> historySteps = [];
}
