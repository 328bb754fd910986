namespace Coralby.Game.MiniGames;

public sealed class MiniGameSaveFishSaveData
{
    public int version;
    public MiniGameState miniGameState;

    /// <summary>Unix seconds.</summary>
    public long startTime, endTime;

    /// <summary>Index of the next fish to free; 0 again after the last.</summary>
    public int curSegmentIndex;
    public int scissorCount;

    /// <summary>Scissors that were won but whose arrival hasn't been shown yet.</summary>
    public int scissorCountInCache;
    public int scissorTotalCount;
    public int savedFishCount;
    public bool hasLogActivityEnd;
    public bool hasPopUpToday;
}

/// <summary>A fish in its net, and the number of scissors needed to free it.</summary>
public sealed record MiniGameSaveFishRewardData(int scissorCost, int fishReward);
