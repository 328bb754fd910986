using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>
/// Reports each arrival of a flight once, numbered from 1. Rewards wait for the last one, so Dispose reports all that are still missing,
/// whatever has become of the flight.
/// </summary>
public sealed class RewardArrivalReporter(int count, Action<int, int>? finishFly) : IDisposable
{
    int cur;

    public int Count => count;

    public bool IsOver => cur >= count;

    public void ReportArrival()
    {
        if (IsOver) return;
        cur++;
        try { finishFly?.Invoke(cur, count); }
        catch (Exception error) { World.Current.Log.Error($"Arrival {cur} of {count}", error); }
    }

    public void Dispose()
    {
        while (!IsOver) ReportArrival();
    }
}
