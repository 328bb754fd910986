using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Player;

/// <summary>
/// The root of the game's logic. Controllers reach one another through it; each subsystem adds its own to this class.
/// It comes to life in two stages: all that the loading picture and the saves need, then the rest behind the loading bar.
/// </summary>
public sealed partial class GameCtrl
{
    /// <summary>Seconds after which the start goes on without what did not get ready.</summary>
    const double LongestWait = 8;

    bool isInitNecessaryData, isInitData;

    /// <summary>The first root of this run.</summary>
    public static GameCtrl? Instance => World.Current.KnownService<GameCtrl>();

    public void Init()
    {
        if (Instance == null) World.Current.SetService(this);
    }

    /// <summary>The first stage, in one frame. A second call only stops the music.</summary>
    public void InitNecessaryData()
    {
        if (!isInitNecessaryData)
            foreach (var (name, run) in firstStage) Start(name, run);
        isInitNecessaryData = true;
        PlayerSettingCtrl.StopMusic();
    }

    /// <summary>
    /// The second stage, one step a frame; it reports how far it is. Once it has run to its end, the same routine
    /// starts the running game afresh.
    /// </summary>
    public IEnumerator<Wait> InitData(Action<int, int>? progress = null)
    {
        if (!isInitData)
        {
            foreach (var (done, name, run, isReady) in secondStage)
            {
                Start(name, run);
                yield return Wait.Frame;
                for (var end = World.Current.RealTime + LongestWait; isReady?.Invoke(this) == false && World.Current.RealTime < end;) yield return Wait.Frame;
                progress?.Invoke(done, 100);
            }
            isInitData = true;
        }
        foreach (var (name, run) in everyStart) Start(name, run);
        progress?.Invoke(100, 100);
    }

    public T GetValueByKey<T>(FeatureConfigEnum key) => FeatureConfigMgr.GetValueByKey<T>(key);

    void Start(string name, Action<GameCtrl>? run)
    {
        try { run?.Invoke(this); }
        catch (Exception error) { throw new InvalidOperationException($"The game's logic stopped at its part \"{name}\".", error); }
    }
}
