namespace Coralby.Game.Player;

/// <summary>Something that runs for a time beside the deals: it begins, pays and ends by itself, whether the player looks at it or not.</summary>
public interface IGameEvent
{
    /// <summary>Ends it if its time is over, and pays what the player has reached in it but not taken. Nothing, if it ends only as the next one begins.</summary>
    void TryEnd() { }

    /// <summary>Begins it if it is due. Nothing, if it isn't offered.</summary>
    void TryBegin() { }

    /// <summary>A deal is about to be played, whether the event runs or not.</summary>
    void OnLevelStart() { }

    /// <summary>A deal is won and paid, whether the event runs or not.</summary>
    void OnLevelPass() { }

    /// <summary>A new day begins by the player's own clock.</summary>
    void OnNewDay() { }
}
