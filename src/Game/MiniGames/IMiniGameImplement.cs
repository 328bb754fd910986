using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

/// <summary>A mini-game that runs for a limited time and progresses with won deals. All but the fish rescue come back after a pause.</summary>
public interface IMiniGameImplement : IGameEvent
{
    /// <summary>When the mini-game ends, in local time.</summary>
    DateTime GetActivityFinishLocalTime();

    bool StartNewMiniGameCycle();

    bool FinishCurMiniGameCycle();
}
