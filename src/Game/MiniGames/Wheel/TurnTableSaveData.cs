namespace Coralby.Game.MiniGames;

public sealed class TurnTableSaveData
{
    public int Version = 1;

    /// <summary>Number of spins so far. Determines the next prize.</summary>
    public int WheelTimes;

    /// <summary>Spins left today.</summary>
    public int RetainTimes;

    /// <summary>When the daily spins were last granted, in ticks of local time.</summary>
    public long LastTimeStamp;
}
