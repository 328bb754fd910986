using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>
/// The root of the game's logic. Controllers reach one another through it; each subsystem adds its own in a partial file.
/// It starts in two stages: first what the loading screen and the saved games need, then the rest behind the loading bar.
/// </summary>
public sealed partial class GameCtrl
{
    const int maxStep = 100;

    /// <summary>Percentage from which the loading bar shows the progress of the preload. The preload itself begins much earlier.</summary>
    const int LoadingPercentAfterSteps = 90;

    /// <summary>Seconds without progress after which startup continues regardless, before the loading screen reports a problem.</summary>
    const float StartupStepTimeout = 8;

    bool isInitNecessaryData, isInitData;

    /// <summary>Null if no game is running, as in the preview of a single window. Only for code that can run without a game.</summary>
    public static GameCtrl? Instance => World.Current.FindService<GameCtrl>();

    public void Init()
    {
        if (Instance == null) World.Current.SetService(this);
    }

    /// <summary>Runs the first startup steps in one frame. Later calls only stop the music.</summary>
    public void InitNecessaryData()
    {
        if (!isInitNecessaryData)
            foreach (var (name, action, isNeeded) in firstStartupSteps)
            {
                if (isNeeded) Start(name, action);
                else RunAndLogErrors(name, action);
                Debugger.LogD($"{name} init");
            }
        isInitNecessaryData = true;
        PlayerSettingCtrl.StopMusic();
    }

    /// <summary>
    /// Runs the second stage of startup over many frames and reports the progress. If this stage was completed before, restarts the running game
    /// instead, within one frame.
    /// </summary>
    public IEnumerator<Wait> InitData(Action<int, int>? updateProgressCallback = null)
    {
        if (isInitData) RunAndLogErrors(restartSteps);
        else
        {
            foreach (var (name, action, done, isReady) in mainStartupSteps)
            {
                RunAndLogErrors(name, action);
                if (isReady != null) yield return Wait.Until(isReady, StartupStepTimeout);
                foreach (var part in done) yield return Wait.For(WaitTime(updateProgressCallback, part, maxStep));
            }
            yield return Wait.For(WaitForPreload(updateProgressCallback));
            updateProgressCallback?.Invoke(maxStep, maxStep);
            RunAndLogErrors(finalStartupSteps);
            isInitData = true;
        }
        RunAndLogErrors(startupAndRestartSteps);
    }

    /// <summary>
    /// Returns the result of a call, or the default value if it throws. Used where a failed feature must not block the home screen or a deal.
    /// </summary>
    public static T? CallOrDefault<T>(Func<T> call)
    {
        try { return call(); }
        catch (Exception error)
        {
            World.Current.Log.Error("A call into a feature failed; the game goes on with the default value", error);
            return default;
        }
    }

    /// <summary>Returns a setting from <see cref="FeatureConfigMgr"/>.</summary>
    public T GetValueByKey<T>(FeatureConfigEnum key) => FeatureConfigMgr.GetValueByKey<T>(key);

    static IEnumerator<Wait> WaitTime(Action<int, int>? callback, int cur, int max)
    {
        yield return Wait.Frame;
        callback?.Invoke(cur, max);
    }

    /// <summary>Waits for the preload. The loading bar stays below 100 percent until then, because a full bar opens the game.</summary>
    IEnumerator<Wait> WaitForPreload(Action<int, int>? callback)
    {
        var (reached, since) = (0f, World.Current.RealTime);
        while (preLoadStep is { IsFinished: false } step && World.Current.RealTime - since < StartupStepTimeout)
        {
            if (step.GetProgress() > reached) (reached, since) = (step.GetProgress(), World.Current.RealTime);
            callback?.Invoke(Math.Min(maxStep - 1, LoadingPercentAfterSteps + (int)MathF.Ceiling(reached * (maxStep - LoadingPercentAfterSteps))),
                maxStep);
            yield return Wait.Frame;
        }
    }

    void Start(string name, Action<GameCtrl> action)
    {
        try { action(this); }
        catch (Exception error) { throw new InvalidOperationException($"The game's logic stopped at its part \"{name}\".", error); }
    }

    /// <summary>Runs a part without which the game can still be played: an error is only logged.</summary>
    void RunAndLogErrors(string name, Action<GameCtrl> action)
    {
        try { action(this); }
        catch (Exception error) { World.Current.Log.Error($"The game goes on without its part \"{name}\"", error); }
    }

    void RunAndLogErrors((string Name, Action<GameCtrl> Run)[] steps)
    {
        foreach (var (name, action) in steps) RunAndLogErrors(name, action);
    }
}
