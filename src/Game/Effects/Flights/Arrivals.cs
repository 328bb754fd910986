using Coralby.Engine;

namespace Coralby.Game.Effects;

/// <summary>
/// Reports the arrivals of one flight, from 1 to their number, each once. Whatever becomes of the flight, the last one is
/// reported when this is disposed: rewards wait for it.
/// </summary>
public sealed class Arrivals(int count, Action<int, int>? finishFly) : IDisposable
{
    int cur;

    public int Count => count;

    public bool IsOver => cur >= count;

    public void Report()
    {
        if (IsOver) return;
        cur++;
        try { finishFly?.Invoke(cur, count); }
        catch (Exception error) { World.Current.Log.Error($"Arrival {cur} of {count}", error); }
    }

    public void Dispose()
    {
        while (!IsOver) Report();
    }
}
