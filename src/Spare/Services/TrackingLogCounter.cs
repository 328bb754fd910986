using System.Globalization;
using Coralby.Engine;

namespace Coralby.Game.Services;

/// <summary>Numbers the events of the log consecutively, across all runs of the game.</summary>
public sealed class TrackingLogCounter
{
    const string Key = "trackinglogindex";

    uint seqIndex = uint.TryParse(World.Current.Preferences.Get(Key, ""), CultureInfo.InvariantCulture, out var kept) ? kept : 0;

    public TrackingLogRecord AssignNumber(TrackingLogRecord record)
    {
        record.SeqNum = ++seqIndex;
        return record;
    }

    public void SaveLogIndex() => World.Current.Preferences.Set(Key, seqIndex.ToString(CultureInfo.InvariantCulture));
}
