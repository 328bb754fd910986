using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Shares waits, so that not every routine makes its own.</summary>
public static class Yielders
{
    sealed class State
    {
        public readonly Dictionary<int, Wait> _waitForSecondsYielders = [];
    }

    static Dictionary<int, Wait> Waits => World.Current.Service<State>()._waitForSecondsYielders;

    public static Wait EndOfFrame => Wait.EndOfFrame;

    /// <summary>Durations that are equal to a hundred-thousandth of a second share a wait.</summary>
    public static Wait GetWaitForSeconds(float seconds)
    {
        var key = (int)MathF.Round(seconds * 100_000);
        if (!Waits.TryGetValue(key, out var wait)) Waits[key] = wait = Wait.Seconds(seconds);
        return wait;
    }

    public static void ClearWaitForSeconds() => Waits.Clear();
}
