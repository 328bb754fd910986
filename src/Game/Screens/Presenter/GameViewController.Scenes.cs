using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Enters the game after loading, and restarts it after a long absence.
partial class GameViewController
{
    /// <summary>Whether windows are closing because the game restarts. They must not open others then.</summary>
    bool isRestarting;

    public void EnterScene(KvSceneType sceneType)
    {
        SceneSwitcher.Instance.Change(sceneType);
        if (sceneType == KvSceneType.MAIN) GameLogController.FinishedLoading();
    }

    public void FinishEnterScene(KvSceneType sceneType)
    {
        if (sceneType == KvSceneType.LOADING)
        {
            CloseNavigationUIImmediately();
            ShowBackground();
            ShowLaunchLoading();
        }
        else if (sceneType == KvSceneType.MAIN) EnterGame();
    }

    public void CloseNavigationUIImmediately() => showUIController.CloseImmediately(GameViewConfigEnum.NavigationUI);

    /// <summary>Preloads assets while the player is busy with something else.</summary>
    public void PreloadByType(PreloadType type) => gameCtrl?.Preload(type);

    /// <summary>Runs the second stage of start-up, and reports its progress.</summary>
    public void StartLoadData(Action<int, int> updateProgressCallback)
    {
        loadingRoutine?.Stop();
        if (gameCtrl != null) loadingRoutine = Run(gameCtrl.InitData(updateProgressCallback), "second stage of the start");
    }

    /// <summary>Restarts the game behind a loading window. A deal in play is lost.</summary>
    public void ShowLoadingWindowUI()
    {
        isRestarting = true;
        GameMain.Event.Broadcast(MessageEventName.APP_FAKE_REBOOT);
        isRestarting = false;
        showUIController.Show(GameViewConfigEnum.LoadingWindowUI, new LoadingWindowUIData(
            onStart: () => Run(GetGameCtrl().InitData(), "fresh start"),
            onFinish: () =>
            {
                GlobalGraphicRaycasterMask.Reset();
                EnterGame();
                // A deal may have hidden the navigation bar.
                GameMain.Event.Broadcast(MessageEventName.UI_HOME_APPEAR_FROM_GAME);
            }));
    }

    void ShowLaunchLoading() =>
        GameMain.Event.Broadcast(MessageEventName.PROGRESS_LOADING,
            new LoadingUIData { AfterInitNecessary = GetGameCtrl().AfterInitNecessary, ShowTermsNotices = ShowTermsNoticeUI, ReadyStartGame = StartLoadData });

    void EnterGame()
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_loading);
        isFromLoading = true;
        if (SaveLoadMgr.Instance.TakeDataLossFlag()) ReportLostSaveData(ShowFirstScreen);
        else ShowFirstScreen();
    }
}

/// <summary>Callbacks that run when the loading window has opened, and just before it closes.</summary>
public sealed record LoadingWindowUIData(Action onStart, Action onFinish);
