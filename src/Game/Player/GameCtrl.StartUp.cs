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
        ("application record", null),
        ("profile", null),
        ("inventory", null),
        ("privacy", null),
        ("sounds", static _ => SoundConfigManager.Init()),
        ("texts", static _ => TextConfigManager.Init()),
        ("first launch", null),
        ("one-off marks", null),
        ("main progress", null),
        ("daily challenge", null),
        ("bet progress", null),
        ("weekly challenge", null),
        ("player settings", null),
        ("test groups", null),
        ("shop", null),
        ("star chest", null),
        ("daily missions", null),
        ("collect missions", null),
        ("aquarium", null),
        ("ocean tour", null),
        ("endless treasure", null),
        ("newer settings", null),
        ("groups of this device", null),
        ("analytics", null),
    ];

    /// <summary>With the percentage that is reached when the part is there, and what to wait for.</summary>
    static readonly (int Done, string Name, Action<GameCtrl>? Run, Func<GameCtrl, bool>? IsReady)[] secondStage =
    [
        (50, "preload", null, null),
        (67, "developer tools, request of newer settings, combos", null, null),
        (68, "videos, return to the game", null, null),
        (70, "application parameters", null, null),
        (73, "analytics of the launch", null, null),
        (74, "scores", null, null),
        (79, "daily reward", null, null),
        (80, "tutorial", null, null),
        (83, "notifications", null, null),
        (85, "pending rewards", null, null),
        (86, "wheel, multiplied rewards, fish clash", null, null),
        (87, "mini-games", null, null),
        (90, "starting amounts, aquarium scene", null, null),
        (91, "tournament", null, null),
        (99, "end of the preload", null, null),
        (99, "saving while the game runs", static _ => SaveLoadMgr.Instance.InitFinish(), null),
    ];

    static readonly (string Name, Action<GameCtrl>? Run)[] everyStart =
    [
        ("launch from a notification", null),
        ("collect missions of the last run", null),
        ("rewards that were on their way", null),
        ("music", null),
    ];
}
