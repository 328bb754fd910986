using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens the home screen, and starts deals from it.
partial class GameViewController
{
    /// <summary>Seconds within which the card table of a new deal must open.</summary>
    const float CardTableOpeningTimeout = 1.5f;

    HomeUI? Home => KvUIMgr.Instance?.GetTargetUICtrl(GameViewConfigEnum.HomeUI) as HomeUI;

    /// <summary>Opens the home screen with the rewards of the last deal. If it is open already, only brings it to the top.</summary>
    public void ShowHomeUI(LevelRewardFromGame? rewardFromGame = null, bool isFromLaunch = false)
    {
        ShowNavigationUI();
        GetGameCtrl().PlayerInfoCtrl.OnEnterHome();
        GetGameCtrl().SetCurGameMode(SolitaireMode.None);
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_home);
        if (rewardFromGame != null) Home?.SetRewards(rewardFromGame);
        showUIController.Show(GameViewConfigEnum.HomeUI, GetHomeUI(isFromLaunch, rewardFromGame));
    }

    public void LockNavigationViewButton() => showUIController.LockNavigationViewsButton();

    public void UnlockNavigationViewButton() => showUIController.UnlockNavigationViewButton();

    /// <summary>Called by the Play button.</summary>
    public void StartMainGameFromHome() => StartMainGame(GameStartType.Home, isReplaySameLevel: false);

    /// <summary>Starts a deal at once, or when the buttons of the home screen have moved away.</summary>
    void StartDeal(Action openTable)
    {
        if (Home is { IsTop: true } home) home.EnterLevel(openTable);
        else openTable();
    }

    /// <summary>Starts a deal. If the card table doesn't open, the home screen returns, so that the player isn't left with an empty tank.</summary>
    void GoToTable(SolitaireMode mode)
    {
        RunAfter(CardTableOpeningTimeout, () =>
        {
            // Either the card table has opened, which replaces the home screen, or the player has already left the deal again.
            if (KvUIMgr.Instance?.GetTopShowView() != null && (Home == null || GetGameCtrl().CurGameMode == SolitaireMode.None)) return;
            ShowHomeUI();
            Home?.CancelEnteringLevel();
        });
        GetGameCtrl().SetCurGameMode(mode);
        isFromLoading = false;
    }

    HomeUIData GetHomeUI(bool isFromLaunch, LevelRewardFromGame? rewardFromGame) => new()
    {
        gameCtrl = GetGameCtrl(),
        IsFromLaunch = isFromLaunch,
        RewardFromGame = rewardFromGame,
        TryOneByOne = HomeUIOneByOne,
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

    /// <summary>Opens the home screen; for a new player, the first deal.</summary>
    void ShowFirstScreen()
    {
        if (GetGameCtrl().MainMaxLevel <= GamePlayConst.LEVEL_ID_FIRST_MAIN_LEVEL) StartMainGame(GameStartType.Home, isReplaySameLevel: false);
        else ShowHomeUI(isFromLaunch: true);
    }
}
