using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Opens the shop or a dialog when something costs more coins than the player has.
partial class GameViewController
{
    /// <summary>Above this main level, a dialog opens instead of the shop.</summary>
    const int LastLevelWithShop = 99998;

    public void ShowNotEnoughCoinUI()
    {
        if (GetGameCtrl().MainMaxLevel <= LastLevelWithShop) ShowShopUI();
        else ShowNotEnoughCoinDialog();
    }

    /// <summary>Offers coins for watching a video, or a way to the shop.</summary>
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
