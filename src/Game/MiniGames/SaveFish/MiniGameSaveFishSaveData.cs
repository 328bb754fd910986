namespace Coralby.Game.MiniGames;

public sealed class MiniGameSaveFishSaveData
{
    public int version;
    public MiniGameState miniGameState;

    /// <summary>Unix seconds.</summary>
    public long startTime, endTime;

    /// <summary>The fish that is next to be freed; 0 again after the last.</summary>
    public int curSegmentIndex;
    public int scissorCount;

    /// <summary>Won, but not yet seen to arrive.</summary>
    public int scissorCountInCache;
    public int scissorTotalCount;
    public int savedFishCount;
    public bool hasLogActivityEnd;
    public bool hasPopUpToday;
}

/// <summary>A fish in its net and the scissors that free it.</summary>
public sealed record MiniGameSaveFishRewardData(int scissorCost, int fishReward);
