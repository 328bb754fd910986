namespace Coralby.Game.Player;

/// <summary>An event that runs for some time beside the deals. It begins, pays and ends by itself, even if its window is never opened.</summary>
public interface IGameEvent
{
    /// <summary>
    /// Ends the event if its time is over or nothing is left to collect, and pays what was reached but not claimed. Empty if only the next event
    /// ends this one.
    /// </summary>
    void EndIfDue() { }

    /// <summary>Begins the event if it is due. Empty if the game doesn't offer the event.</summary>
    void BeginIfDue() { }

    /// <summary>Called when a deal is about to be played, whether the event runs or not.</summary>
    void OnLevelStart() { }

    /// <summary>Called when a deal is won and paid, whether the event runs or not.</summary>
    void OnLevelPass() { }

    /// <summary>Called when a new day begins in local time.</summary>
    void OnNewDay() { }
}
