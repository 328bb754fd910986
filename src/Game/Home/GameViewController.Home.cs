using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// The home screen with its navigation bar.
partial class GameViewController
{
    /// <summary>Seconds after which a table that was asked for stands open, or never will.</summary>
    const float UntilTable = 1.5f;

    HomeUI? Home => KvUIMgr.Instance?.GetTargetUICtrl(GameViewConfigEnum.HomeUI) as HomeUI;

    /// <summary>Opens the home screen, with what the last deal paid. If it is open already, it only comes to the top.</summary>
    public void ShowHomeUI(LevelRewardFromGame? rewardFromGame = null, bool isFromLaunch = false)
    {
        ShowNavigationUI();
        GetGameCtrl().PlayerInfoCtrl.OnEnterHome();
        GetGameCtrl().ComeHome();
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_home);
        if (rewardFromGame != null) Home?.Bring(rewardFromGame);
        showUIController.Show(GameViewConfigEnum.HomeUI, GetHomeUI(isFromLaunch, rewardFromGame));
    }

    public void LockNavigationViewButton() => showUIController.LockNavigationViewsButton();

    public void UnlockNavigationViewButton() => showUIController.UnlockNavigationViewButton();

    /// <summary>Starts the next deal. If the home screen is open, its buttons move away first, and its news waits.</summary>
    public void StartMainGameFromHome()
    {
        isDealWaiting = false;
        if (Home is { } home) home.EnterLevel(Deal);
        else Deal();

        void Deal() => StartMainGame(GameStartType.Home, isReplaySameLevel: false);
    }

    /// <summary>Before a deal is started: if it can't be, the player finds the home screen again, not an empty tank.</summary>
    void ComeBackWithoutDeal() => After(UntilTable, () =>
    {
        if (KvUIMgr.Instance?.GetTopShowView() is not (null or HomeUI { WillEnterLevel: true })) return;
        ShowHomeUI();
        Home?.ComeBack();
    });

    HomeUIData GetHomeUI(bool isFromLaunch, LevelRewardFromGame? rewardFromGame) => new()
    {
        gameCtrl = GetGameCtrl(),
        IsFromLaunch = isFromLaunch,
        RewardFromGame = rewardFromGame,
        TryOneByOne = HomeUIOneByOne,
        TellBeforeDeal = TellBeforeDeal,
        TellBeforePage = TellBeforePage,
        StartMainGame = StartMainGameFromHome,
        AndroidBackAction = ShowQuitGame,
        OnClickCoinBar = ShowShopUI,
        ShowSettingUI = ShowSettingUI,
        FlyCoinAction = FlyCoins,
        FlyDiamondAction = FlyDiamond,
        FlyExpAction = FlyExps,
        LockNavigationButton = LockNavigationViewButton,
        UnlockNavigationButton = UnlockNavigationViewButton,
        JustPassLevelViewRefresed = GetGameCtrl().PlayerInfoCtrl.JustPassLevelViewRefreshed,
        afterOpen = () => PreloadByType(PreloadType.Home),
    };

    bool TellBeforeDeal()
    {
        // The player owns what has not flown to its counter yet, too.
        GetGameCtrl().PlayerInfoCtrl.CleanExpCache();
        FinishFlights();
        if (TellBeforePage()) return true;
        if (Home is not { } home || !home.HasRoomFor(1)) return false;
        if (Guide.GetEventTypeInHome(static lesson => lesson == GuideEventType.EnterFishShop) == GuideEventType.None) return false;
        return isDealWaiting = TellLesson(home);
    }

    /// <summary>Shows today's gift or a new level.</summary>
    bool TellBeforePage() => Home is { } home && (TellDailyReward(home) || home.HasRoomFor(1) && TellLevelUp(home));

    /// <summary>Whether <see cref="TellBeforePage"/> has something to show.</summary>
    bool HasNewsBeforePage => Home is { } home
        && (GetGameCtrl().dailyRewardCtrl.CanShowDailyReward || home.HasRoomFor(1) && GetGameCtrl().PlayerInfoCtrl.CheckCanLevelUp());

    /// <summary>A new player goes straight to the cards.</summary>
    void ShowFirstScreen()
    {
        if (GetGameCtrl().MainMaxLevel <= GamePlayConst.LEVEL_ID_FIRST_MAIN_LEVEL) StartMainGame(GameStartType.Home, isReplaySameLevel: false);
        else ShowHomeUI(isFromLaunch: true);
    }
}
