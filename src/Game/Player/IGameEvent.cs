namespace Coralby.Game.Player;

/// <summary>Something that runs for a time beside the deals: it begins, pays and ends by itself, whether the player looks at it or not.</summary>
public interface IGameEvent
{
    /// <summary>Ends it if its time is over, and pays what the player has reached in it but not taken. Nothing, if it ends only as the next one begins.</summary>
    void TryEnd() { }

    /// <summary>Begins it if it is due.</summary>
    void TryBegin();
}
