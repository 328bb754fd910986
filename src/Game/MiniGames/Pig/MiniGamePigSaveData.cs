namespace Coralby.Game.MiniGames;

public sealed class MiniGamePigSaveData
{
    public int version;
    public MiniGameState miniGameState;

    /// <summary>Unix seconds.</summary>
    public long startTime, endTime;
    public int coinCount;

    /// <summary>All coins that this pig was fed, even those it couldn't hold.</summary>
    public int coinTotalCount;

    /// <summary>Coins that were won but whose arrival hasn't been shown yet.</summary>
    public int coinCountInCache;
    public bool hasLogActivityEnd;
    public bool hasPopUpToday;

    /// <summary>Whether the window has opened by itself for this pig, and again when it was full.</summary>
    public bool hasPopFirst, hasPopFillFirst;
}
