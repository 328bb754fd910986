using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;

namespace Coralby.Game.Screens;

// Opens the windows of the fish clash: announcement, board, defeat and reward.
partial class GameViewController
{
    /// <summary>Seconds for which the announcement waits if rewards are flying.</summary>
    const float MaxFlightTime = 1.2f;

    FishClashCtrl FishClash => GetGameCtrl().FishClashCtrl;

    /// <summary>Called by the home screen's button. Opens the announcement, the game or the reward, depending on the round's state.</summary>
    public void ShowFishClash()
    {
        if (!FishClash.IsEnabled()) ShowFishClashIntro();
        else if (FishClash.CurColumnId > FishClash.ColumnCount) ShowFishClashReward();
        else ShowFishClashGame();
    }

    /// <summary>Announces a new round of the fish clash, once per round. Returns whether there is one to announce.</summary>
    public bool TryShowBigEatSmallEnableUI()
    {
        if (!FishClash.IsNeedShowGuide) return false;
        if (FlyItemMgr.Instance.FlyState == FlyState.None) AnnounceRound();
        else RunAfter(MaxFlightTime, AnnounceRound);
        return true;

        void AnnounceRound()
        {
            if (!FishClash.IsNeedShowGuide || Home is not { CanContinueWithOneByOne: true }) return;
            FishClash.IsNeedShowGuide = false;
            ShowFishClashIntro();
        }
    }

    public void ShowFishClashIntro() => showUIController.Show(GameViewConfigEnum.BigEatSmallEnableUI,
        new BigEatSmallEnableUIData(FishClash.IsEnabled(), FishClash.NeedDeal, FishClash.EndTime, ShowFishClash));

    public void ShowFishClashGame() => showUIController.Show(GameViewConfigEnum.BigEatSmallMainUI,
        new BigEatSmallMainUIData(FishClash, ShowFishClashReward, ShowFishClashFail));

    public void ShowFishClashFail() => showUIController.Show(GameViewConfigEnum.BigEatSmallFailUI, (Action)ShowFishClash);

    public void ShowFishClashReward()
    {
        FishClash.IsShowingReward = true;
        showUIController.Show(GameViewConfigEnum.BigEatSmallRewardUI, new BigEatSmallRewardUIData(FishClash.GetConfig(0)!.reward, prize =>
        {
            var coins = FishClash.ClaimReward();
            if (coins > 0) FlyCoins(prize, coins, null);
        }, () => FishClash.IsShowingReward = false));
    }
}
