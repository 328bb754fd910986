/*
 * Leads from the splash picture to the main scene in two stages. Created shows the bar, and after
 * its fade BeginLoading starts the requirements. A PROGRESS_LOADING message starts the second
 * stage, which runs through StartBeforeLoading and StartLoading to ReadyStartGame. Progress from
 * both stages meets in UpdateLoadingProgress, and the full bar calls FinishLoading.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Home;

namespace Coralby.Game;

/// <summary>The loading screen. Starts the framework, fills the loading bar and enters the game.</summary>
public sealed partial class LaunchLoading : Component, IEventObserver
{
    const int max = 100;
    const float BarFadeTime = .15f;

    LoadingUIData? loadingUIData;
    /// <summary>
    /// Set once and not reset, so that a second message or a repeated answer to the terms can't
    /// start the game's loading twice.
    /// </summary>
    bool loadingBegin;

    public IReadOnlyList<string> ListEventInterests() =>
        [MessageEventName.PROGRESS_CHANGED, MessageEventName.PROGRESS_LOADING, MessageEventName.PRELOAD_FINISHED_IN_LOADING];

    public void HandleEvent(EventData e)
    {
        if (e.Name == MessageEventName.PROGRESS_CHANGED) UpdateLoadingProgress((int)e.Body!, max);
        else if (e.Name == MessageEventName.PROGRESS_LOADING) DoRealLoading(e.Body as LoadingUIData);
    }

    /// <summary>Called when the game's logic exists. Starts the second stage of loading.</summary>
    public void DoRealLoading(LoadingUIData? data)
    {
        loadingUIData = data;
        Run(StartBeforeLoading());
    }

    public void UpdateLoadingProgress(int cur, int max)
    {
        loadingProcessItem.SetTarget(cur, max);
        // The target is read after SetTarget, so the monitor gets the new value.
        monitor.ReportProgress(loadingProcessItem.target);
    }

    /// <summary>Called when the loading bar is full.</summary>
    public void FinishLoading()
    {
        World.Input.ReleaseLocks();
        Node.Attach<LoadingPictureFade>();
        TimeUpdateMgr.Instance.AddWaitSecondToPlay(0.1f, () => World.GetService<StartUp>().Presenter!.EnterScene(KvSceneType.MAIN));
    }

    protected override void Created()
    {
        loadingProcessItem.Init(FinishLoading);
        loadingProcessItem.Node.Attach(new AlphaGroup { Alpha = 0 }).FadeTo(1, BarFadeTime);
        UpdateLoadingProgress(5, max);
        _ = SceneSwitcher.Instance;
        // Registered before BeginLoading, so that messages sent while the requirements begin
        // arrive here.
        GameMain.Event.RegisterObserver(this);
        // The long work would halt the fade.
        RunAfter(BarFadeTime, BeginLoading);
    }

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    void BeginLoading()
    {
        foreach (var requirement in World.GetService<StartUp>().Requirements)
        {
            // One that fails is logged, and the others still begin. The bar goes to 30 in either
            // case, as it counts what was begun, not what is done.
            try { requirement.Begin(); }
            catch (Exception error) { World.Log.Error($"Loading of the {requirement.Name} failed", error); }
        }
        UpdateLoadingProgress(30, max);
    }

    IEnumerator<Wait> StartBeforeLoading()
    {
        yield return Wait.Frames(2);
        loadingUIData?.AfterInitNecessary?.Invoke();
        yield return Wait.Frame;
        // The notice gets StartLoading as its continuation, so loading waits until that is called.
        // Without data or a notice it starts at once.
        if (loadingUIData?.ShowTermsNotices is { } showTerms) showTerms(StartLoading);
        else StartLoading();
    }

    void StartLoading()
    {
        if (loadingBegin) return;
        loadingBegin = true;
        loadingUIData?.ReadyStartGame?.Invoke(UpdateLoadingProgress);
    }
}
