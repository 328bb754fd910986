namespace Coralby.Game.MiniGames;

public sealed class MiniGamePigSaveData
{
    public int version;
    public MiniGameState miniGameState;

    /// <summary>Unix seconds.</summary>
    public long startTime, endTime;
    public int coinCount;

    /// <summary>All that this pig was fed, also what it could not hold.</summary>
    public int coinTotalCount;

    /// <summary>Won, but not yet seen to arrive.</summary>
    public int coinCountInCache;
    public bool hasLogActivityEnd;
    public bool hasPopUpToday;

    /// <summary>Whether this pig has shown itself: at all, and full.</summary>
    public bool hasPopFirst, hasPopFillFirst;
}
