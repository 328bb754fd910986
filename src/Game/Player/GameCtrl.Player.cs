using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

// Holds the controllers for the player's data and deals.
partial class GameCtrl
{
    MainLevelPlayCtrl? mainLevelPlayCtrl;
    PreloadCtrl? preloadCtrl;
    PreloadStep? preLoadStep;

    public AppServiceController AppService { get; } = new();
    public PlayerInfoCtrl PlayerInfoCtrl { get; } = new();
    public PlayerPropertyCtrl PlayerPropertyCtrl { get; } = new();
    public PlayerSettingCtrl PlayerSettingCtrl { get; } = new();
    public OneOffEventCtrl OneOffEventCtrl { get; } = new();
    public MainProgressCtrl MainProgressCtrl { get; } = new();
    public ABTestController AbTestCtrl { get; private set; } = null!;
    public FeatureConfigOtaMgr FeatureConfigOtaMgr { get; private set; } = null!;

    /// <summary>Mode of the current deal.</summary>
    public SolitaireMode CurGameMode { get; private set; }

    /// <summary>The main level to play next: one more than were won.</summary>
    public int MainMaxLevel => MainMaxFinishedLevelId + 1;

    public int MainMaxFinishedLevelId => PlayerInfoCtrl.GetGameWinTimesByMode(SolitaireMode.Main);

    /// <summary>Number of all won deals, which unlocks features.</summary>
    public int AllFinishedLevelCount => PlayerInfoCtrl.GetGameWinTimes(isDraw1: false) + PlayerInfoCtrl.GetGameWinTimes(isDraw1: true);

    public int MaxEnteredLevelId => MainProgressCtrl.MaxEnteredLevelId;

    /// <summary>Highest unlocked level at the start of the last deal.</summary>
    public int LastPlayMaxLevelId => MainProgressCtrl.LastPlayMaxLevelId;

    /// <summary>Called when a deal starts, and when the player returns to the home screen.</summary>
    public void SetCurGameMode(SolitaireMode mode) => CurGameMode = mode;

    public MainLevelPlayCtrl GetMainLevelPlayCtrl()
    {
        if (mainLevelPlayCtrl != null) return mainLevelPlayCtrl;
        mainLevelPlayCtrl = new();
        mainLevelPlayCtrl.Init(this);
        HardLevelConfigMgr.Instance.Init();
        MainLevelConfigMgr.Instance.WinCountToday = PlayerInfoCtrl.GetWinCountToday;
        return mainLevelPlayCtrl;
    }

    /// <summary>Returns the controller of a mode; null if the mode has no deals.</summary>
    public BasePlayCtrl? GetCurPlayCtrl(SolitaireMode mode) => mode switch
    {
        SolitaireMode.Main => GetMainLevelPlayCtrl(),
        SolitaireMode.DailyChallenge => GetDailyChallengePlayCtrl(),
        _ => null,
    };

    /// <summary>Creates objects before they are needed. Does nothing before the main startup steps.</summary>
    public void Preload(PreloadType type) => preloadCtrl?.Preload(type);

    /// <summary>Restarts the running game after a long absence, but not while it is still loading.</summary>
    void InitResumeCtrl() => new ResumeCtrl(this, () =>
    {
        if (isInitData && KvUIMgr.Instance?.GetTopShowView() != null) GameViewController.Instance.ShowLoadingWindowUI();
    }).Init();

    void StartPreloading()
    {
        preloadCtrl = new();
        preloadCtrl.Init(this);
        preLoadStep = preloadCtrl.Preload(PreloadType.InLoading);
    }

    void InitAbTest()
    {
        AbTestCtrl = new(new(AppService.GetClientId, () => AppService.InstallVersion, () => AllFinishedLevelCount, AquariumController.ABTestUpdateFishPrice,
            () => GameLogController.ABTextTakeEffect(AbTestCtrl.GetGroupDataForLog())));
        AbTestCtrl.Init();
    }

    void InitFeatureConfigOta()
    {
        FeatureConfigOtaMgr = new(() => AppService.Version, AbTestCtrl);
        FeatureConfigOtaMgr.Init();
    }

    /// <summary>Discards the unclaimed level rewards of the last run.</summary>
    public void CleanLevelRewardMark() => MainProgressCtrl.MardReward(hasAdd: true);

    /// <summary>Grants the starting gifts, once per player.</summary>
    void InitAfterAppLaunchEvent()
    {
        if (OneOffEventCtrl.TriggerOnce(OneOffEventType.SendInitCoin)) PlayerPropertyCtrl.InitPlayerData();
        if (OneOffEventCtrl.TriggerOnce(OneOffEventType.SendInitDiamond)) PlayerPropertyCtrl.InitDiamondPropertyData();
        CleanLevelRewardMark();
    }
}
