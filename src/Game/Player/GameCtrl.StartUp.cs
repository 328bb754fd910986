using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

// The order in which the logic comes to life. Each part finds those before it with their saved state.
//
// Parts that are not in the game yet are lines without an action.
// Deals will tell of themselves, each time in this order:
// - what lies on the cards: merge jars before the puzzle's pieces, mission items and bingo balls after them;
// - begun: merge game, collect missions, multiplied rewards, puzzle, ocean pass, save the fish, piggy bank, and between
//   the statistics and the inventory the star chest;
// - won: after the results the star chest; after the progress collect missions, multiplied rewards and scores; before the
//   rewards are granted the offer of a video, multiplied diamonds, puzzle pieces, scissors and bingo balls; after it star
//   chest and tournament with the stars, and the daily missions.
partial class GameCtrl
{
    static readonly (string Name, Action<GameCtrl>? Run)[] firstStage =
    [
        ("tools", static _ => InitToolController()),
        ("log", static _ => InitLogSetting()),
        ("LoadConfigData", static _ => LoadConfigData()),
        ("application record", static root => root.AppService.Init(root)),
        ("PlayerProfileCtrl", static root => root.PlayerInfoCtrl.Init(root)),
        ("propertyCtrl", static root => root.PlayerPropertyCtrl.Init(root)),
        ("privacy", null),
        ("InitBaseMgr", static _ => InitBaseMgr()),
        ("first launch", null),
        ("one-off marks", static root => root.OneOffEventCtrl.Init(root)),
        ("mainProgressCtrl", static root => root.MainProgressCtrl.Init(root)),
        ("daily challenge", null),
        ("bet progress", null),
        ("weekly challenge", null),
        ("player settings", static root => root.PlayerSettingCtrl.Init(root)),
        ("ABTestController", static root => root.InitAbTest()),
        ("shop", null),
        ("star chest", null),
        ("daily missions", null),
        ("collect missions", null),
        ("aquarium", null),
        ("ocean tour", null),
        ("endless treasure", null),
        ("newer settings", static root => root.InitFeatureConfigOta()),
        ("groups of this device", static root => root.AbTestCtrl.UpdateABTest(fromOta: false)),
        ("analytics", null),
    ];

    /// <summary>With the percentages of the loading bar that follow a part, one a frame, and what to wait for before.</summary>
    static readonly (string Name, Action<GameCtrl>? Run, int[] Done, Func<bool>? IsReady)[] secondStage =
    [
        ("preload", static root => root.StartPreload(), [50, 55, 60, 62, 65], null),
        ("developer tools, combos", null, [], null),
        ("request of newer settings", static root => root.FeatureConfigOtaMgr.RequestFromNet(), [67], null),
        ("videos and their revenue", null, [], null),
        ("return to the game", static root => root.InitResume(), [68, 70, 72], null),
        ("analytics of the launch", null, [73], null),
        ("scores", null, [74], null),
        ("support chat, recovery", null, [75, 76, 77], null),
        ("daily reward", null, [79], null),
        ("tutorial", null, [80, 81, 82], null),
        ("notifications", null, [83, 84], null),
        ("pending rewards", null, [85], null),
        ("lucky wheel, multiplied rewards, fish clash", null, [86], null),
        ("mini-games", null, [87], null),
        ("support by mail, notes on new versions", null, [], null),
        ("starting amounts", static root => root.InitAfterAppLaunchEvent(), [], static () => CommonBgRoot.Instance?.IsAquariumReady != false),
        ("animation speed", null, [90], null),
        ("tournament", null, [], null),
    ];

    static readonly (string Name, Action<GameCtrl>? Run)[] endOfSecondStage =
    [
        ("session", static root => root.AppService.OnLoadingBarFinished()),
        ("developer panel", null),
        ("saving while the game runs", static _ => SaveLoadMgr.Instance.InitFinish()),
    ];

    /// <summary>In place of the second stage when the running game starts afresh.</summary>
    static readonly (string Name, Action<GameCtrl>? Run)[] freshStart =
    [
        ("relaunch", static root => root.AppService.FakeReboot()),
        ("analytics of the launch, multiplied rewards", null),
        ("session", static root => root.AppService.OnLoadingBarFinished()),
    ];

    static readonly (string Name, Action<GameCtrl>? Run)[] everyStart =
    [
        ("launch from a notification", null),
        ("collect missions of the last run", null),
        ("rewards that were on their way", static root => root.PlayerPropertyCtrl.CleanTempPropertyDic(CleanPropertyCacheType.init)),
        ("music", static root => root.PlayerSettingCtrl.UpdateOnFinishedLoading()),
    ];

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
