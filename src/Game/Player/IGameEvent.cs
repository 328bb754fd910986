namespace Coralby.Game.Player;

/// <summary>A limited-time event alongside the deals.</summary>
public interface IGameEvent
{
    /// <summary>Called when a deal is about to be played, whether the event runs or not.</summary>
    void OnLevelStart() { }

    /// <summary>Called when the reward for a won deal has been paid, whether the event runs or not.</summary>
    void OnLevelPass() { }

    /// <summary>Called when a new day begins in local time.</summary>
    void OnNewDay() { }
}
