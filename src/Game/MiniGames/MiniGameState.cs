namespace Coralby.Game.MiniGames;

/// <summary>Where a mini-game's cycle stands. The numbers are saved.</summary>
public enum MiniGameState
{
    NotStart = 0,

    /// <summary>Lasts from the start of a run until the pause after it is over.</summary>
    InProgress = 10,

    /// <summary>Ended early: only the last reward waits.</summary>
    WaitForClaim = 15,
    InCDForNextCycle = 20,
    HasFinished = 30,
}
