using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

/// <summary>Shows the coins that a video has paid, and offers more for a second video.</summary>
public sealed partial class FreeCoinsUI : UIWindowBase<FreeCoinsUIData>
{
    protected override void InitExternalData(FreeCoinsUIData data)
    {
        coinCount.Value = ItemHelper.GetItemCountWithPlus(data.Coins);
        moreCoinCount.Value = ItemHelper.GetItemCountWithPlus(data.CoinsAfterSecondVideo);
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

    /// <summary>Plays the second video. The buttons stay locked until its result is known.</summary>
    void WatchAdsClick()
    {
        LockAllButton();
        Data.onMoreCoin(UnLockAllButton);
    }
}

/// <param name="Coins">The coins of the first video, which are paid already.</param>
/// <param name="CoinsAfterSecondVideo">The coins of both videos together.</param>
/// <param name="onMoreCoin">Shows the second video. Its argument is called if that fails, so that the player may choose again.</param>
public sealed record FreeCoinsUIData(int Coins, int CoinsAfterSecondVideo, Action onCollectBtn, Action<Action> onMoreCoin);
