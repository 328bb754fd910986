using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Runs delayed callbacks. No node owns them, so they run even if the caller has been destroyed meanwhile.</summary>
public static partial class TimeUtil
{
    /// <summary>Calls back repeatedly, each time after a delay in seconds of game time; 0 iterations = until the routine is stopped.</summary>
    public static Routine WaitForSeconds(float delay, Action callback, int iterations) =>
        RoutineStarter.StartRoutine(WaitForSecondsEnumerator(delay, callback, iterations));

    /// <summary>Like WaitForSeconds, but in real seconds, whatever the speed of the game. Neither method calls back while the game is paused.</summary>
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
