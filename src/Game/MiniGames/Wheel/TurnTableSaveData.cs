namespace Coralby.Game.MiniGames;

public sealed class TurnTableSaveData
{
    public int Version = 1;

    /// <summary>All spins of this player: the next one's place in the order of prizes.</summary>
    public int WheelTimes;

    /// <summary>Spins left today.</summary>
    public int RetainTimes;

    /// <summary>When they were last given out, by the player's own clock, in ticks.</summary>
    public long LastTimeStamp;
}
