using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class HomeUI
{
    void ShowFreeCoins(ViewUpdateType type)
    {
        if (type == ViewUpdateType.Init) freeCoinBtn.Init(() => GameViewController.Instance.WatchForFreeCoins(flyItemStartPoint));
        freeCoinBtn.Node.Active = Data.gameCtrl.IsCanPlayHomeRewardAd();
        freeCoinBtn.btnName?.Say(Data.gameCtrl.GetRewardVideoCoin());
    }
}
