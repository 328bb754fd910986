namespace Coralby.Game.Player;

/// <summary>A limited-time event alongside the deals. It starts, pays rewards and ends by itself, even if its window is never opened.</summary>
public interface IGameEvent
{
    /// <summary>
    /// Ends the event if its time is over or nothing is left to collect, and pays unclaimed rewards. Does nothing for an event that only ends when
    /// the next one begins.
    /// </summary>
    void EndIfDue() { }

    /// <summary>Begins the event if it is due. Does nothing if the game doesn't offer the event.</summary>
    void BeginIfDue() { }

    /// <summary>Called when a deal is about to be played, whether the event runs or not.</summary>
    void OnLevelStart() { }

    /// <summary>Called when the reward for a won deal has been paid, whether the event runs or not.</summary>
    void OnLevelPass() { }

    /// <summary>Called when a new day begins in local time.</summary>
    void OnNewDay() { }
}
