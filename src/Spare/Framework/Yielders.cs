using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Caches waits, so that routines don't create a new one each time.</summary>
public static class Yielders
{
    sealed class State
    {
        public readonly Dictionary<double, Wait> _waitForSecondsYielders = [];
    }

    sealed class StepCounter : Component, IFixedUpdate
    {
        public long Count { get; private set; }

        public void FixedUpdate() => Count++;
    }

    static Dictionary<double, Wait> CachedWaits => World.Current.GetService<State>()._waitForSecondsYielders;

    public static Wait EndOfFrame => Wait.EndOfFrame;

    /// <summary>Waits until the next fixed step. Can't be reused: get a new one for each step.</summary>
    public static Wait NextFixedUpdate
    {
        get
        {
            var steps = RoutineStarter.HostComponent.Node.GetOrAttach<StepCounter>();
            var before = steps.Count;
            return Wait.Until(() => steps.Count > before);
        }
    }

    /// <summary>Returns a cached wait. Durations that are equal to five decimal places share one.</summary>
    public static Wait GetWaitForSeconds(float seconds)
    {
        var key = Math.Round(seconds, 5);
        if (!CachedWaits.TryGetValue(key, out var wait)) CachedWaits[key] = wait = Wait.Seconds(seconds);
        return wait;
    }

    public static void ClearWaitForSeconds() => CachedWaits.Clear();
}
