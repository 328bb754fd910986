using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Something costs more than the player has.
partial class GameViewController
{
    /// <summary>Up to here the shop has something for the player.</summary>
    const int LastLevelWithShop = 99998;

    public void ShowNotEnoughCoinUI()
    {
        if (GetGameCtrl().MainMaxLevel <= LastLevelWithShop) ShowShopUI();
        else ShowNotEnoughCoinDialog();
    }

    /// <summary>Coins for a video, or the way to the shop.</summary>
    public void ShowNotEnoughCoinDialog()
    {
        var reward = GetGameCtrl().GetValueByKey<int>(FeatureConfigEnum.RVAds_Reward);
        showUIController.Show(GameViewConfigEnum.NotEnoughCoinsUI, new NotEnoughCoinsUIData(reward,
            WatchVideoCallback: chooseAgain => ShowRewardVideoAd(RVAdsSourceType.not_enough_money, status =>
            {
                if (status != RewardVideoStatus.Successful)
                {
                    chooseAgain();
                    return;
                }
                GetPlayerPropertyCtrl().AddItem(ItemConst.GoldID, reward, ItemGotSourceType.not_enough_coins, isAddTemp: true);
                showUIController.Close(GameViewConfigEnum.NotEnoughCoinsUI, () => FlyCoins(null, reward, null));
            }),
            ClickShopCallback: () => showUIController.Close(GameViewConfigEnum.NotEnoughCoinsUI, ShowShopUI)));
    }
}
