using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

/// <summary>
/// The root of the game's logic. Controllers reach one another through it; each subsystem adds its own to this class.
/// It comes to life in two stages: all that the loading picture and the saves need, then the rest behind the loading bar.
/// </summary>
public sealed partial class GameCtrl
{
    const int maxStep = 100;

    /// <summary>Where the preload begins on the loading bar.</summary>
    const int PreloadStart = 90;

    /// <summary>Seconds without progress after which the start goes on. The loading picture would soon speak of trouble.</summary>
    const float LongestWait = 8;

    bool isInitNecessaryData, isInitData;

    /// <summary>For what is also seen where no game runs, as in previews. There it is null.</summary>
    public static GameCtrl? Instance => World.Current.KnownService<GameCtrl>();

    public void Init()
    {
        if (Instance == null) World.Current.SetService(this);
    }

    /// <summary>The first stage, in one frame. A second call only stops the music.</summary>
    public void InitNecessaryData()
    {
        if (!isInitNecessaryData)
            foreach (var (name, run, isNeeded) in firstStage)
            {
                if (isNeeded) Start(name, run);
                else TryStart(name, run);
                Debugger.LogD($"{name} init");
            }
        isInitNecessaryData = true;
        PlayerSettingCtrl.StopMusic();
    }

    /// <summary>
    /// The second stage, step by step with a picture between them; it reports how far it is. Once it has run to its end, the
    /// same routine starts the running game afresh, within one frame.
    /// </summary>
    public IEnumerator<Wait> InitData(Action<int, int>? updateProgressCallback = null)
    {
        if (isInitData) TryStart(freshStart);
        else
        {
            foreach (var (name, run, done, isReady) in secondStage)
            {
                TryStart(name, run);
                if (isReady != null) yield return Wait.Until(isReady, LongestWait);
                foreach (var part in done) yield return Wait.For(WaitTime(updateProgressCallback, part, maxStep));
            }
            yield return Wait.For(WaitForPreload(updateProgressCallback));
            updateProgressCallback?.Invoke(maxStep, maxStep);
            TryStart(endOfSecondStage);
            isInitData = true;
        }
        TryStart(everyStart);
    }

    /// <summary>
    /// What a feature answers, or nothing when it fails. For questions on the way to the home screen and to the cards, where no feature may stand in it.
    /// </summary>
    public static T? Ask<T>(Func<T> question)
    {
        try { return question(); }
        catch (Exception error)
        {
            World.Current.Log.Error("The game goes on without the answer of a part", error);
            return default;
        }
    }

    /// <summary>A setting, as <see cref="FeatureConfigMgr"/> has it.</summary>
    public T GetValueByKey<T>(FeatureConfigEnum key) => FeatureConfigMgr.GetValueByKey<T>(key);

    static IEnumerator<Wait> WaitTime(Action<int, int>? callback, int cur, int max)
    {
        yield return Wait.Frame;
        callback?.Invoke(cur, max);
    }

    /// <summary>The bar is full only when all is there, for a full bar leads into the game.</summary>
    IEnumerator<Wait> WaitForPreload(Action<int, int>? callback)
    {
        var (reached, since) = (0f, World.Current.RealTime);
        while (preLoadStep is { IsFinished: false } step && World.Current.RealTime - since < LongestWait)
        {
            if (step.GetProgress() > reached) (reached, since) = (step.GetProgress(), World.Current.RealTime);
            callback?.Invoke(Math.Min(maxStep - 1, PreloadStart + (int)MathF.Ceiling(reached * (maxStep - PreloadStart))), maxStep);
            yield return Wait.Frame;
        }
    }

    void Start(string name, Action<GameCtrl> run)
    {
        try { run(this); }
        catch (Exception error) { throw new InvalidOperationException($"The game's logic stopped at its part \"{name}\".", error); }
    }

    /// <summary>For parts without which the game can still be played.</summary>
    void TryStart(string name, Action<GameCtrl> run)
    {
        try { run(this); }
        catch (Exception error) { World.Current.Log.Error($"The game goes on without its part \"{name}\"", error); }
    }

    void TryStart((string Name, Action<GameCtrl> Run)[] parts)
    {
        foreach (var (name, run) in parts) TryStart(name, run);
    }
}
