namespace Coralby.Game.MiniGames;

/// <summary>State of a mini-game's cycle. The numbers are saved.</summary>
public enum MiniGameState
{
    NotStart = 0,

    /// <summary>From the start of an event period to its end. Puzzle, dice and bingo also stay in this state during the pause that follows.</summary>
    InProgress = 10,

    /// <summary>Ended early; only the last reward is still to be claimed.</summary>
    WaitForClaim = 15,

    /// <summary>Not used by any mini-game.</summary>
    InCDForNextCycle = 20,

    HasFinished = 30,
}
