namespace Coralby.Game.MiniGames;

public sealed class TurnTableSaveData
{
    public int Version = 1;

    /// <summary>All spins of this player. Determines the next prize.</summary>
    public int WheelTimes;

    /// <summary>Spins left today.</summary>
    public int RetainTimes;

    /// <summary>When the spins of the day were last given out, as ticks of the local time.</summary>
    public long LastTimeStamp;
}
