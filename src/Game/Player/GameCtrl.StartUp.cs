using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

// The order in which the logic comes to life. Each part finds those before it with their saved state.
// A feature brings its controller in a file of its own beside it, together with the hook that starts it here.
partial class GameCtrl
{
    /// <summary>Without the needed parts there is no game; it goes on without any of the others.</summary>
    static readonly (string Name, Action<GameCtrl> Run, bool IsNeeded)[] firstStage =
    [
        ("tools", static _ => InitToolController(), true),
        ("log", static _ => InitLogSetting(), false),
        ("LoadConfigData", static _ => LoadConfigData(), true),
        ("back-end client", static root => root.StartBackEnd(), false),
        ("application record", static root => root.AppService.Init(root), true),
        ("PlayerProfileCtrl", static root => root.PlayerInfoCtrl.Init(root), true),
        ("propertyCtrl", static root => root.PlayerPropertyCtrl.Init(root), true),
        ("privacy", static root => root.StartPrivacy(), false),
        ("InitBaseMgr", static _ => InitBaseMgr(), true),
        ("first launch", static root => root.StartFirstLaunch(), false),
        ("one-off marks", static root => root.OneOffEventCtrl.Init(root), false),
        ("mainProgressCtrl", static root => root.MainProgressCtrl.Init(root), true),
        ("daily challenge", static root => root.StartDailyChallenge(), false),
        ("bet progress", static root => root.StartBetMode(), false),
        ("weekly challenge", static root => root.StartWeeklyChallenge(), false),
        ("player settings", static root => root.PlayerSettingCtrl.Init(root), true),
        ("ABTestController", static root => root.InitAbTest(), false),
        ("shop", static root => root.StartShop(), false),
        ("star chest", static root => root.StartStarChest(), false),
        ("daily missions", static root => root.StartDailyMissions(), false),
        ("collect missions", static root => root.StartCollectMissions(), false),
        ("aquarium", static root => root.StartAquarium(), false),
        ("ocean tour", static root => root.StartOceanTour(), false),
        ("endless treasure", static root => root.StartEndlessTreasure(), false),
        ("newer settings", static root => root.InitFeatureConfigOta(), false),
        ("groups of this device", static root => root.AbTestCtrl.UpdateABTest(fromOta: false), false),
        ("analytics", static root => root.StartAnalytics(), false),
    ];

    /// <summary>With the percentages of the loading bar that follow a part, one a frame, and what to wait for before.</summary>
    static readonly (string Name, Action<GameCtrl> Run, int[] Done, Func<bool>? IsReady)[] secondStage =
    [
        ("preload", static root => root.StartPreload(), [50, 55, 60, 62, 65], null),
        ("developer tools", static root => root.StartDeveloperTools(), [], null),
        ("request of newer settings", static root => root.FeatureConfigOtaMgr.RequestFromNet(), [67], null),
        ("videos", static root => root.StartVideos(), [], null),
        ("return to the game", static root => root.InitResume(), [], null),
        ("revenue of videos", static root => root.StartVideoRevenue(), [68, 70, 72], null),
        ("analytics of the launch", static root => root.TellLaunch(), [73], null),
        ("scores", static root => root.StartScores(), [74, 75, 76, 77], null),
        ("daily reward", static root => root.StartDailyReward(), [79], null),
        ("tutorial", static root => root.StartTutorial(), [80, 81, 82], null),
        ("notifications", static root => root.StartNotifications(), [83, 84], null),
        ("pending rewards", static root => root.StartPendingRewards(), [85], null),
        ("news", static root => root.News.Init(root), [], null),
        ("lucky wheel", static root => root.StartLuckyWheel(), [], null),
        ("multiplied rewards", static root => root.StartMultipliedRewards(), [], null),
        ("fish clash", static root => root.StartFishClash(), [86], null),
        ("rotation of the mini-games", static root => root.StartMiniGameOneByOne(), [], null),
        ("merge game", static root => root.StartMergeGame(), [], null),
        ("puzzle", static root => root.StartPuzzle(), [], null),
        ("ocean pass", static root => root.StartOceanPass(), [], null),
        ("save the fish", static root => root.StartSaveFish(), [], null),
        ("dice", static root => root.StartDice(), [], null),
        ("bingo", static root => root.StartBingo(), [], null),
        ("piggy bank", static root => root.StartPig(), [87], null),
        ("support by mail", static root => root.StartSupportMail(), [], null),
        ("notes on new versions", static root => root.StartVersionNotes(), [], null),
        ("starting amounts", static root => root.InitAfterAppLaunchEvent(), [], null),
        // The loading picture stays until the sea behind it stands.
        ("animation speed", static root => root.StartAnimationSpeed(), [90], static () => CommonBgRoot.Instance?.IsAquariumReady != false),
        ("tournament", static root => root.StartStarRank(), [], null),
    ];

    static readonly (string Name, Action<GameCtrl> Run)[] endOfSecondStage =
    [
        ("session", static root => root.AppService.OnLoadingBarFinished()),
        ("developer panel", static root => root.ShowDeveloperPanel()),
        ("saving while the game runs", static _ => SaveLoadMgr.Instance.InitFinish()),
    ];

    /// <summary>In place of the second stage when the running game starts afresh.</summary>
    static readonly (string Name, Action<GameCtrl> Run)[] freshStart =
    [
        ("analytics of the launch", static root => root.TellFreshStart()),
        ("lessons that were left half-way", static _ => GuideCtrl.Instance.TakeBackHalfLessons()),
        ("multiplied rewards", static root => root.ResetMultipliedRewards()),
        ("session", static root => root.AppService.OnLoadingBarFinished()),
    ];

    static readonly (string Name, Action<GameCtrl> Run)[] everyStart =
    [
        ("collect missions of the last run", static root => root.CleanCollectMissions()),
        ("rewards that were on their way", static root => root.PlayerPropertyCtrl.CleanTempPropertyDic(CleanPropertyCacheType.init)),
        ("music", static root => root.PlayerSettingCtrl.UpdateOnFinishedLoading()),
        ("events", static root => root.StartEvents()),
    ];

    /// <summary>The game stands before the player.</summary>
    public void FinishLoadingBar()
    {
        TryStart("weekly challenge of the day", static root => root.FinishLoadingOfWeeklyChallenge());
        TryStart("mini-game of the day", static root => root.FinishLoadingOfMiniGames());
    }

    // Each feature fills its own.
    partial void FinishLoadingOfWeeklyChallenge();
    partial void FinishLoadingOfMiniGames();
    partial void StartBackEnd();
    partial void StartPrivacy();
    partial void StartFirstLaunch();
    partial void StartDailyChallenge();
    partial void StartBetMode();
    partial void StartWeeklyChallenge();
    partial void StartShop();
    partial void StartStarChest();
    partial void StartDailyMissions();
    partial void StartCollectMissions();
    partial void StartAquarium();
    partial void StartOceanTour();
    partial void StartEndlessTreasure();
    partial void StartAnalytics();
    partial void StartDeveloperTools();
    partial void StartVideos();
    partial void StartVideoRevenue();
    partial void TellLaunch();
    partial void StartScores();
    partial void StartDailyReward();
    partial void StartTutorial();
    partial void StartNotifications();
    partial void StartPendingRewards();
    partial void StartLuckyWheel();
    partial void StartMultipliedRewards();
    partial void StartFishClash();
    partial void StartMiniGameOneByOne();
    partial void StartMergeGame();
    partial void StartPuzzle();
    partial void StartOceanPass();
    partial void StartSaveFish();
    partial void StartDice();
    partial void StartBingo();
    partial void StartPig();
    partial void StartSupportMail();
    partial void StartVersionNotes();
    partial void StartAnimationSpeed();
    partial void StartStarRank();
    partial void ShowDeveloperPanel();
    partial void TellFreshStart();
    partial void ResetMultipliedRewards();
    partial void CleanCollectMissions();

    static void InitToolController() => SaveLoadMgr.Instance.Init(SaveModleName.GetImpontPoint(), SaveModleName.GetAllPoint());

    static void InitLogSetting()
    {
        if (GameBuildSettings.IsDebug) Debugger.SetLogEnable(LogTag.All, true);
    }

    static void LoadConfigData()
    {
        FeatureConfigMgr.LoadDictData(false);
        SolitaireArtConfigMgr.LoadDictData(false);
        WhiteListMgr.LoadDictData();
        GuideConfigMgr.Instance.LoadDictConfig();
        NameLibraryMgr.LoadDictData();
        HeadLibraryMgr.LoadDictData();
        ItemConfigMgr.Init();
    }

    static void InitBaseMgr()
    {
        SoundConfigManager.Init();
        AASoundMgr.Instance.Init();
        TextConfigManager.Init();
        FontMaterialManager.CreateInstance();
    }
}
