using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Delayed calls. They belong to no node, so they run even if the caller has been destroyed meanwhile.</summary>
public static partial class TimeUtil
{
    /// <summary>Calls back again and again, with a delay in seconds of game time before each call; iterations 0 = until the routine is stopped.</summary>
    public static Routine WaitForSeconds(float delay, Action callback, int iterations) =>
        RoutineStarter.StartRoutine(WaitForSecondsEnumerator(delay, callback, iterations));

    /// <summary>Calls back like WaitForSeconds, but after real seconds, whatever the speed of the game. Neither runs while the game is paused.</summary>
    public static Routine WaitForSecondsRealtime(float delay, Action callback, int iterations) =>
        RoutineStarter.StartRoutine(WaitForSecondsRealtimeEnumerator(delay, callback, iterations));

    public static Routine WaitForFrames(int delayFrame, Action? callback) => RoutineStarter.StartRoutine(WaitForFramesEnumerator(delayFrame, callback));

    public static IEnumerator<Wait> WaitForSecondsEnumerator(float delay, Action callback, int iterations) =>
        Repeat(Wait.Seconds(delay), callback, iterations);

    public static IEnumerator<Wait> WaitForSecondsRealtimeEnumerator(float delay, Action callback, int iterations) =>
        Repeat(Wait.RealSeconds(delay), callback, iterations);

    public static IEnumerator<Wait> WaitForFramesEnumerator(int delayFrame, Action? callback)
    {
        if (delayFrame > 0) yield return Wait.Frames(delayFrame);
        callback?.Invoke();
    }

    static IEnumerator<Wait> Repeat(Wait wait, Action callback, int iterations)
    {
        for (var i = 0; iterations <= 0 || i < iterations; i++)
        {
            yield return wait;
            callback();
        }
    }
}
