using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// The home screen with its navigation bar.
partial class GameViewController
{
    /// <summary>Seconds after which the table of a new deal is open, or has failed to open.</summary>
    const float CardTableOpeningTimeout = 1.5f;

    HomeUI? Home => KvUIMgr.Instance?.GetTargetUICtrl(GameViewConfigEnum.HomeUI) as HomeUI;

    /// <summary>Opens the home screen, with what the last deal paid. If it is open already, it only comes to the top.</summary>
    public void ShowHomeUI(LevelRewardFromGame? rewardFromGame = null, bool isFromLaunch = false)
    {
        ShowNavigationUI();
        GetGameCtrl().PlayerInfoCtrl.OnEnterHome();
        GetGameCtrl().OnReturnHome();
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_home);
        if (rewardFromGame != null) Home?.SetRewards(rewardFromGame);
        showUIController.Show(GameViewConfigEnum.HomeUI, GetHomeUI(isFromLaunch, rewardFromGame));
    }

    public void LockNavigationViewButton() => showUIController.LockNavigationViewsButton();

    public void UnlockNavigationViewButton() => showUIController.UnlockNavigationViewButton();

    /// <summary>What the Play button does.</summary>
    public void StartMainGameFromHome() => StartMainGame(GameStartType.Home, isReplaySameLevel: false);

    /// <summary>Starts a deal. If its table doesn't open, the home screen comes back, so that the player isn't left with an empty tank.</summary>
    void GoToTable(SolitaireMode mode)
    {
        RunAfter(CardTableOpeningTimeout, () =>
        {
            // An open table has replaced the home screen and all windows above it. Without a mode, the player has already left the deal.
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
        AnnounceNewsBeforeDeal = AnnounceNewsBeforeDeal,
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
