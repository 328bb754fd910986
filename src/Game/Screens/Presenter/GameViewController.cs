using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>
/// Stands between the game's logic and its windows: it opens the windows, and fills their data with values and callbacks, so that most windows need
/// no controller. Each subsystem adds its own methods to this class.
/// </summary>
public sealed partial class GameViewController : HostSingleton<GameViewController>, IGamePresenter, IEventObserver
{
    readonly List<int> levelCompleteRandomAdsIds = [];
    GameCtrl? gameCtrl;
    Routine? loadingRoutine;

    /// <summary>Opens and closes windows.</summary>
    public ShowUIController showUIController { get; } = new();

    /// <summary>Whether no deal has been started since the game was last loaded.</summary>
    public bool isFromLoading { get; private set; } = true;

    public GameCtrl GetGameCtrl() => gameCtrl ?? throw new InvalidOperationException("The game's logic has not started yet.");

    /// <summary>Returns what the player owns.</summary>
    public PlayerPropertyCtrl GetPlayerPropertyCtrl() => GetGameCtrl().PlayerPropertyCtrl;

    public bool HasOpenWindow => KvUIMgr.Instance?.GetTopShowView() != null;

    public bool IsControllerNull() => gameCtrl == null;

    public void CreateGameCtrl()
    {
        var controller = new GameCtrl();
        controller.Init();
        InitController(controller);
        controller.InitNecessaryData();
    }

    public void InitController(GameCtrl gameController)
    {
        gameCtrl = gameController;
        GameMain.Event.RegisterObserver(this);
    }

    public void CleanLevelCompleteRandomAdsIds() => levelCompleteRandomAdsIds.Clear();

    public IReadOnlyList<string> ListEventInterests() =>
        [MessageEventName.APP_FAKE_REBOOT, MessageEventName.APP_LOW_MEMORY, MessageEventName.THEME_BG_CHANGE, MessageEventName.SAVE_FAILED];

    public void HandleEvent(EventData e)
    {
        if (e.Name == MessageEventName.THEME_BG_CHANGE && e.TryGet(out BackgroundSourceConfig? background)) UseBackground(background);
        if (e.Name == MessageEventName.SAVE_FAILED) ReportFailedSave(isNew: e.Body is true);
        if (e.Name == MessageEventName.APP_LOW_MEMORY) OnLowMemory();
        if (e.Name != MessageEventName.APP_FAKE_REBOOT) return;
        // After a long absence, an old lesson must not cover the new screen, and a deal that was about to start must not start.
        CancelLesson();
        leaveRoutine?.Stop();
    }

    /// <summary>Destroys the idle instances in the pool, except those of templates that are in use. They are built again when needed.</summary>
    void OnLowMemory() => World.Pool.ClearUnused();

    protected override void Created() => World.Lifecycle.OnLowMemory(static () => GameMain.Event.Broadcast(MessageEventName.APP_LOW_MEMORY));

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);
}
