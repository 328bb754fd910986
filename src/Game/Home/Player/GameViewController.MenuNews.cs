using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Of the windows that the home screen leads to: what opens by itself.
partial class GameViewController
{
    partial void OpenShop() => ShowShopUI();

    partial void TellLevelUp(HomeUI home, ref bool isTold)
    {
        if (!GetGameCtrl().PlayerInfoCtrl.CheckCanLevelUp()) return;
        ShowPlayerLevelRewardUI();
        isTold = true;
    }

    partial void TellRating(HomeUI home, ref bool isTold) => isTold = TryShowRateUs();

    partial void TellDailyReward(HomeUI home, ref bool isTold) => isTold = TryShowDailyReward();
}
