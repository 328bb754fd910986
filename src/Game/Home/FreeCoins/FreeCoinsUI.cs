using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Shows the coins that a video has paid, and offers more for another one.</summary>
public sealed partial class FreeCoinsUI : UIWindowBase<FreeCoinsUIData>
{
    protected override void InitExternalData(FreeCoinsUIData data)
    {
        (coinCount.Value, moreCoinCount.Value) = (ItemHelper.GetItemCountWithPlus(data.Coins), ItemHelper.GetItemCountWithPlus(data.MoreCoins));
        collectBtn.Init(CollectBtnClick);
        watchAdBtn.Init(WatchAdsClick);
    }

    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState) CollectBtnClick();
    }

    void CollectBtnClick()
    {
        LockAllButton();
        CloseView();
        Data.onCollectBtn();
    }

    /// <summary>Locked until the result of the video is known.</summary>
    void WatchAdsClick()
    {
        LockAllButton();
        Data.onMoreCoin(UnLockAllButton);
    }
}

/// <param name="Coins">Paid already.</param>
/// <param name="MoreCoins">The sum of both videos.</param>
/// <param name="onMoreCoin">Calls back when the player may choose again.</param>
public sealed record FreeCoinsUIData(int Coins, int MoreCoins, Action onCollectBtn, Action<Action> onMoreCoin);
