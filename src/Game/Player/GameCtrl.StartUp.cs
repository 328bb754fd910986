/*
 * Lists the work of starting the game's logic as tables of named delegates, with the small static
 * helpers that some of them call. InitNecessaryData runs the first table in one frame; InitData
 * then spreads the main table over many frames and runs the final one, or only restartSteps if it
 * completed before, and ends both paths with startupAndRestartSteps. Array order is execution
 * order, and a name is also the text that appears in error logs. StartWithoutPictures skips the
 * step called "preload" by that exact name, so renaming it would start the pictures in previews.
 * The percentages climb to 90, where WaitForPreload takes over.
 */
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Debug;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// The order in which the game's logic starts. Each step can use the saved state of those before it.
// A new feature adds its controller in a partial file of its own, and a line here that starts it.
partial class GameCtrl
{
    /// <summary>The first steps of startup. Startup fails if a needed step fails; the game runs without the others.</summary>
    static readonly (string Name, Action<GameCtrl> Run, bool IsNeeded)[] firstStartupSteps =
    [
        ("tools", static _ => InitToolController(), true),
        ("log", static _ => InitLogSetting(), false),
        ("LoadConfigData", static _ => LoadConfigData(), true),
        ("back-end client", static root => root.StartBackEndClient(), false),
        ("application record", static root => root.AppService.Init(root), true),
        ("PlayerProfileCtrl", static root => root.PlayerInfoCtrl.Init(root), true),
        ("propertyCtrl", static root => root.PlayerPropertyCtrl.Init(root), true),
        ("privacy", static root => root.GDPRCtrl.Init(root), false),
        ("InitBaseMgr", static _ => InitBaseMgr(), true),
        ("first launch", static root => root.constCtrl.Init(root), false),
        ("one-off marks", static root => root.OneOffEventCtrl.Init(root), false),
        ("mainProgressCtrl", static root => root.MainProgressCtrl.Init(root), true),
        ("daily challenge", static root => root.DailyChallengeCtrl.Init(root), false),
        ("bet progress", static root => root.betProgressCtrl.Init(root), false),
        ("weekly challenge", static root => root.WeeklyChallengeCtrl.Init(root), false),
        ("player settings", static root => root.PlayerSettingCtrl.Init(root), true),
        ("ABTestController", static root => root.InitAbTest(), false),
        ("shop", static root => root.ShopCtrl.Init(root), false),
        ("star chest", static root => root.StarChestCtrl.Init(root), false),
        ("daily missions", static root => root.dailyMisisonCtrl.Init(root), false),
        ("collect missions", static root => root.collectMissionCtrl.Init(root), false),
        ("aquarium", static root => root.StartAquarium(), false),
        ("ocean tour", static root => root.StartOceanTour(), false),
        ("endless treasure", static root => root.endlessRVCtrl.Init(root), false),
        ("newer settings", static root => root.InitFeatureConfigOta(), false),
        ("groups of this device", static root => root.AbTestCtrl.UpdateABTest(fromOta: false), false),
        ("analytics", static root => root.StartAnalytics(), false),
    ];

    /// <summary>
    /// The main steps of startup. When a step is done and IsReady returns true, the loading bar shows the percentages in Done, one per frame.
    /// </summary>
    static readonly (string Name, Action<GameCtrl> Run, int[] Done, Func<bool>? IsReady)[] mainStartupSteps =
    [
        ("preload", static root => root.StartPreloading(), [50, 55, 60, 62, 65], null),
        ("developer tools", static root => BackDoorCtrl.Instance.Init(root), [], null),
        ("request of newer settings", static root => root.FeatureConfigOtaMgr.RequestFromNet(), [67], null),
        ("videos", static root => root.AdsCtrl.Init(root), [], null),
        ("return to the game", static root => root.InitResumeCtrl(), [], null),
        ("revenue of videos", static root => root.AdsRevenueCtrl.Init(root), [68, 70, 72], null),
        ("analytics of the launch", static _ => GameLogController.AppLaunch(), [73], null),
        ("scores", static root => root.InitScoreControllers(), [74, 75, 76, 77], null),
        ("daily reward", static root => root.dailyRewardCtrl.Init(root), [79], null),
        ("tutorial", static root => GuideCtrl.Instance.Init(root), [80, 81, 82], null),
        ("notifications", static root => root.NotificationCtrl.Init(root), [83, 84], null),
        ("pending rewards", static root => root.cacheRewardCtrl.Init(root), [85], null),
        ("lucky wheel", static root => root.luckWheelCtrl.Init(root), [], null),
        ("multiplied rewards", static root => root.MultiTimesRvInLevelController.Init(root), [], null),
        ("fish clash", static root => root.FishClashCtrl.Init(root), [86], null),
        ("rotation of the mini-games", static root => root.MiniGameOneByOneCtrl.Init(root), [], null),
        ("merge game", static root => root.MiniGameMergeCtrl.Init(root), [], null),
        ("puzzle", static root => root.MiniGamePuzzleCtrl.Init(root), [], null),
        ("ocean pass", static root => root.MiniGameOceanPassCtrl.Init(root), [], null),
        ("save the fish", static root => root.MiniGameSaveFishCtrl.Init(root), [], null),
        ("dice", static root => root.MiniGameDiceCtrl.Init(root), [], null),
        ("bingo", static root => root.MiniGameBingoCtrl.Init(root), [], null),
        ("piggy bank", static root => root.MiniGamePigCtrl.Init(root), [87], null),
        ("support by mail", static root => root.CustomerService.Init(), [], null),
        ("notes on new versions", static root => root.UserSystemSettingsCtrl.Init(root), [], null),
        ("starting amounts", static root => root.InitAfterAppLaunchEvent(), [], null),
        // The loading screen stays until the aquarium behind it is ready.
        ("animation speed", static root => AnimationSpeedCtrl.Instance.RegisinInfoController(root), [90], static () => CommonBgRoot.Instance?.IsAquariumReady != false),
        ("tournament", static root => root.StarRankCtrl.Init(root), [], null),
    ];

    /// <summary>
    /// InitData runs these without a pause between them, after it has reported 100 of 100 and
    /// before it sets isInitData. They also run when the preload has made no progress for 8
    /// seconds, so a step here can't take the pictures for granted. An error in one is logged and
    /// the next still runs. A restart skips this table, which is why the session step appears again
    /// in restartSteps.
    /// </summary>
    static readonly (string Name, Action<GameCtrl> Run)[] finalStartupSteps =
    [
        ("session", static root => root.AppService.OnLoadingBarFinished()),
        ("developer panel", static _ => BackDoorCtrl.Instance.OnLoadingFinished()),
        ("saving while the game runs", static _ => SaveLoadMgr.Instance.InitFinish()),
    ];

    /// <summary>The steps that run instead of the main and final startup steps when the running game restarts.</summary>
    static readonly (string Name, Action<GameCtrl> Run)[] restartSteps =
    [
        ("analytics of the launch", static _ => GameLogController.FakeReboot()),
        ("multiplied rewards", static root => root.MultiTimesRvInLevelController.OnFakeReboot()),
        ("session", static root => root.AppService.OnLoadingBarFinished()),
    ];

    /// <summary>
    /// Last part of InitData on both paths, so the controllers used here have already been through
    /// their Init step. InitNecessaryData stops the music on every call, even a repeated one, so
    /// the music step has to be reached after a restart too. StartWithoutPictures doesn't run this
    /// table.
    /// </summary>
    static readonly (string Name, Action<GameCtrl> Run)[] startupAndRestartSteps =
    [
        ("collect missions of the last run", static root => root.collectMissionCtrl.CleanCollectMissionCacheOnInit()),
        ("rewards that were on their way", static root => root.PlayerPropertyCtrl.CleanTempPropertyDic(CleanPropertyCacheType.init)),
        ("music", static root => root.PlayerSettingCtrl.UpdateOnFinishedLoading()),
    ];

    /// <summary>Called when the loading bar is full.</summary>
    public void FinishLoadingBar()
    {
        // Each call has its own error handling, so a failure in the weekly challenge doesn't keep
        // the mini-game from being told.
        RunAndLogErrors("weekly challenge of the day", static root => root.WeeklyChallengeCtrl.OnLoadingBarFinished());
        // MiniGameOneByOneCtrl gets its Init in the main steps, not in the first ones as the
        // weekly challenge does, so this relies on InitData having come that far.
        RunAndLogErrors("mini-game of the day", static root => root.MiniGameOneByOneCtrl.OnLoadingBarFinished());
    }

    /// <summary>
    /// Comes first because later steps load saved state. If it throws, Start wraps the error with
    /// the step's name and the remaining first steps don't run.
    /// </summary>
    static void InitToolController() => SaveLoadMgr.Instance.Init(SaveModleName.GetImpontPoint(), SaveModleName.GetAllPoint());

    /// <summary>
    /// Placed right after the save system, so that the setting already applies while the
    /// configuration loads.
    /// </summary>
    static void InitLogSetting()
    {
        // Other builds leave the log switches as they are.
        if (GameBuildSettings.IsDebug) Debugger.SetLogEnable(LogTag.All, true);
    }

    /// <summary>
    /// A needed step made of several loaders: an exception in one skips those below it and ends
    /// startup. The tables are static but isInitNecessaryData belongs to the instance, so a new
    /// GameCtrl loads them again.
    /// </summary>
    static void LoadConfigData()
    {
        // GetValueByKey reads from here, so steps placed before "LoadConfigData" can't count on
        // settings.
        FeatureConfigMgr.LoadDictData(false);
        SolitaireArtConfigMgr.LoadDictData(false);
        WhiteListMgr.LoadDictData();
        // Must precede the "tutorial" step, because GuideCtrl looks up the step ids of lessons
        // here while it loads its saved state. A lesson for which the lookup gives an empty list
        // counts as finished.
        GuideConfigMgr.Instance.LoadDictConfig();
        NameLibraryMgr.LoadDictData();
        HeadLibraryMgr.LoadDictData();
        // Has to be done before "propertyCtrl", which starts the controller that counts the
        // player's items by id.
        ItemConfigMgr.Init();
    }

    /// <summary>
    /// Runs after the record, profile, property and privacy controllers, so their Init can't rely
    /// on sounds, texts or fonts being ready; steps from "first launch" on can.
    /// </summary>
    static void InitBaseMgr()
    {
        SoundConfigManager.Init();
        AASoundMgr.Instance.Init();
        TextConfigManager.Init();
        FontMaterialManager.CreateInstance();
    }
}
