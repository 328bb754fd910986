using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;

namespace Coralby.Game.Screens;

// The rounds of the fish clash: announced, played, lost and won.
partial class GameViewController
{
    bool AnnounceFishClash(HomeUI home) => TryShowBigEatSmallEnableUI();

    /// <summary>Seconds after which everything that flies has landed.</summary>
    const float MaxFlightTime = 1.2f;

    FishClashCtrl Clash => GetGameCtrl().FishClashCtrl;

    /// <summary>Called by the home screen's button. Opens the announcement, the board or the reward, depending on the round's state.</summary>
    public void ShowFishClash()
    {
        if (!Clash.IsEnabled()) ShowFishClashIntro();
        else if (Clash.CurColumnId > Clash.ColumnCount) ShowFishClashReward();
        else ShowFishClashBoard();
    }

    /// <summary>Announces a new round after a deal, once. Returns whether there is one to announce.</summary>
    public bool TryShowBigEatSmallEnableUI()
    {
        if (!Clash.IsNeedShowGuide) return false;
        if (FlyItemMgr.Instance.FlyState == FlyState.None) AnnounceRound();
        else RunAfter(MaxFlightTime, AnnounceRound);
        return true;

        void AnnounceRound()
        {
            if (!Clash.IsNeedShowGuide || Home is not { CanContinueWithOneByOne: true }) return;
            Clash.IsNeedShowGuide = false;
            ShowFishClashIntro();
        }
    }

    public void ShowFishClashIntro() => showUIController.Show(GameViewConfigEnum.BigEatSmallEnableUI,
        new BigEatSmallEnableUIData(Clash.IsEnabled(), Clash.NeedDeal, Clash.EndTime, ShowFishClash));

    public void ShowFishClashBoard() => showUIController.Show(GameViewConfigEnum.BigEatSmallMainUI,
        new BigEatSmallMainUIData(Clash, ShowFishClashReward, ShowFishClashFail));

    public void ShowFishClashFail() => showUIController.Show(GameViewConfigEnum.BigEatSmallFailUI, (Action)ShowFishClash);

    public void ShowFishClashReward()
    {
        Clash.IsRewardShown = true;
        showUIController.Show(GameViewConfigEnum.BigEatSmallRewardUI, new BigEatSmallRewardUIData(Clash.GetConfig(0)!.reward, prize =>
        {
            var coins = Clash.ClaimReward();
            if (coins > 0) FlyCoins(prize, coins, null);
        }, () => Clash.IsRewardShown = false));
    }
}
