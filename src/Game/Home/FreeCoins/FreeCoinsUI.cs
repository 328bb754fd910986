using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>The coins that a video has paid, and the way to more of them.</summary>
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

    /// <summary>Nothing can be touched until the video has told how it ended.</summary>
    void WatchAdsClick()
    {
        LockAllButton();
        Data.onMoreCoin(UnLockAllButton);
    }
}

/// <param name="Coins">Paid already.</param>
/// <param name="MoreCoins">What it will have been after another video.</param>
/// <param name="onMoreCoin">Calls back when the player may choose again.</param>
public sealed record FreeCoinsUIData(int Coins, int MoreCoins, Action onCollectBtn, Action<Action> onMoreCoin);
