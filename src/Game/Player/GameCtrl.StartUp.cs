using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Player;

// The order in which the logic comes to life. Each part finds those before it with their saved state.
// A line without an action keeps the place of a part that is not in the game yet.
partial class GameCtrl
{
    static readonly (string Name, Action<GameCtrl>? Run)[] firstStage =
    [
        ("saves", static _ => SaveLoadMgr.Instance.Init(SaveModleName.GetImpontPoint(), SaveModleName.GetAllPoint())),
        ("log", static _ => { if (GameBuildSettings.IsDebug) Debugger.SetLogEnable(LogTag.All, true); }),
        ("settings", static _ => FeatureConfigMgr.LoadDictData(false)),
        ("table settings", static _ => SolitaireArtConfigMgr.LoadDictData(false)),
        ("known devices", static _ => WhiteListMgr.LoadDictData()),
        ("tutorial steps", static _ => GuideConfigMgr.Instance.LoadDictConfig()),
        ("names", static _ => NameLibraryMgr.LoadDictData()),
        ("heads", static _ => HeadLibraryMgr.LoadDictData()),
        ("items", static _ => ItemConfigMgr.Init()),
        ("application record", static root => root.AppService.Init(root)),
        ("profile", static root => root.PlayerInfoCtrl.Init(root)),
        ("inventory", static root => root.PlayerPropertyCtrl.Init(root)),
        ("privacy", null),
        ("sounds", static _ => SoundConfigManager.Init()),
        ("texts", static _ => TextConfigManager.Init()),
        ("first launch", null),
        ("one-off marks", static root => root.OneOffEventCtrl.Init(root)),
        ("main progress", static root => root.MainProgressCtrl.Init(root)),
        ("daily challenge", null),
        ("bet progress", null),
        ("weekly challenge", null),
        ("player settings", static root => root.PlayerSettingCtrl.Init(root)),
        ("test groups", static root => root.InitAbTest()),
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

    /// <summary>With the percentage that is reached when the part is there, and what to wait for.</summary>
    static readonly (int Done, string Name, Action<GameCtrl>? Run, Func<GameCtrl, bool>? IsReady)[] secondStage =
    [
        (50, "preload", static root => root.StartPreload(), null),
        (67, "developer tools, request of newer settings, combos", static root => root.FeatureConfigOtaMgr.RequestFromNet(), null),
        (68, "videos, return to the game", static root => root.resumeCtrl.Init(), null),
        (70, "application parameters", null, null),
        (73, "analytics of the launch", null, null),
        (74, "scores", null, null),
        (79, "daily reward", null, null),
        (80, "tutorial", null, null),
        (83, "notifications", null, null),
        (85, "pending rewards", null, null),
        (86, "wheel, multiplied rewards, fish clash", null, null),
        (87, "mini-games", null, null),
        (90, "starting amounts, aquarium scene", static root => root.InitAfterAppLaunchEvent(), null),
        (91, "tournament", null, null),
        (99, "end of the preload", null, static root => root.preloadStep?.IsFinished != false),
        (99, "session", static root => root.AppService.OnLoadingBarFinished(), null),
        (99, "saving while the game runs", static _ => SaveLoadMgr.Instance.InitFinish(), null),
    ];

    static readonly (string Name, Action<GameCtrl>? Run)[] everyStart =
    [
        ("launch from a notification", null),
        ("collect missions of the last run", null),
        ("rewards that were on their way", static root => root.PlayerPropertyCtrl.CleanTempPropertyDic(CleanPropertyCacheType.init)),
        ("music", static root => root.PlayerSettingCtrl.UpdateOnFinishedLoading()),
    ];
}
