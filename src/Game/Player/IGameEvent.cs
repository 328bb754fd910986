namespace Coralby.Game.Player;

/// <summary>A limited-time event alongside the deals.</summary>
public interface IGameEvent
{
    /// <summary>Called when a deal is about to be played, whether the event runs or not.</summary>
    void OnLevelStart() { }

    /// <summary>
    /// Corrects times that lie in the future, because the clock was ahead. Otherwise the event would not run, or not end, until then. Called only after
    /// a win, before its rewards are paid: when a computer starts, its clock may be behind for a moment, and all times would seem to lie in the future.
    /// </summary>
    void CorrectFutureTimes() { }

    /// <summary>Called when the reward for a won deal has been paid, whether the event runs or not.</summary>
    void OnLevelPass() { }

    /// <summary>Called when a new day begins in local time.</summary>
    void OnNewDay() { }
}
