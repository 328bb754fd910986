/*
 * Pays the coins of a first video as soon as it succeeds, then opens a window that offers more for
 * a second. Collecting only lets the paid coins fly. The window locks its buttons before it asks
 * for the second video, so WatchVideoForMore must end either by calling chooseAgain or by closing
 * the window.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Grants coins for a video, and more for a second one.
partial class GameViewController
{
    /// <param name="start">Where the coins fly from.</param>
    public void WatchVideoForFreeCoins(Node? start) => ShowRewardVideoAd(RVAdsSourceType.home_free_coin, status =>
    {
        if (status != RewardVideoStatus.Successful) return;
        var root = GetGameCtrl();
        var coins = root.GetRewardVideoCoin();
        var moreCoins = root.GetValueByKey<int>(FeatureConfigEnum.RVAds_Double_Reward);
        GetPlayerPropertyCtrl().AddItem(ItemConst.GoldID, coins, ItemGotSourceType.rv_home, isAddTemp: true);
        showUIController.Show(GameViewConfigEnum.FreeCoinsUI, new FreeCoinsUIData(coins, moreCoins,
            onCollectBtn: () => FlyCoins(start, coins, null), onMoreCoin: WatchVideoForMore));

        void WatchVideoForMore(Action chooseAgain) => ShowRewardVideoAd(RVAdsSourceType.home_free_coin_more_coin, second =>
        {
            if (second != RewardVideoStatus.Successful)
            {
                chooseAgain();
                return;
            }
            // The larger amount is the total of both videos: with 100 and 300, this adds 200. The
            // flight shows all 300, because the first 100 haven't flown yet.
            GetPlayerPropertyCtrl().AddItem(ItemConst.GoldID, moreCoins - coins, ItemGotSourceType.rv_double_home, isAddTemp: true);
            showUIController.Close(GameViewConfigEnum.FreeCoinsUI);
            FlyCoins(start, moreCoins, null);
        });
    });
}
