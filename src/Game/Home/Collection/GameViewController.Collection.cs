/*
 * Opens the window for choosing decks, card backs and win animations, and handles the purchase of
 * an animation. The window works through callbacks to the player's property controller; only
 * buying goes through BuyWinAnimation here, because it combines payment, unlocking and selection.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the window in which the player chooses how the cards look.
partial class GameViewController
{
    public void ShowCollectionInGameUI()
    {
        var own = GetPlayerPropertyCtrl();
        // The new theme ids are read anew at each call of the lambda, so the window sees the state
        // at that time.
        showUIController.Show(GameViewConfigEnum.CollectionInGameUI, new CollectionInGameUIData
        {
            GetAllOwnCardDeckDatas = own.GetAllOwnCardDeckDatas,
            GetAllCardBackDatas = own.GetAllCardBackDatas,
            UseCardDeck = own.UseCardDeck,
            UseCardBack = own.UseCardBack,
            cardFrontConfig = own.GetCurrentDeckConfig,
            cardBackConfig = own.GetCurUseBackSourceConfig,
            IsCardAniUnLock = own.IsCardAniUnLock,
            GetAllChooseAnis = own.GetAllChooseAnis,
            UseCardAni = own.UseCardAni,
            CancelCardAni = own.CancelCardAni,
            BuyWinAnimation = BuyWinAnimation,
            GetNewThemeIds = () => (own.CurUnCompleteAniFace(), own.CurUnCompleteAniBack()),
            UnlockFaceAni = own.UnlockFaceAni,
            UnlockBackAni = own.UnlockBackAni,
            OnClickCoinBar = ShowShopUI,
        });
    }

    /// <summary>
    /// Returns true only if the animation was paid for, unlocked and put to use.
    /// </summary>
    bool BuyWinAnimation(WinAniPathConfig winAnimation)
    {
        var own = GetPlayerPropertyCtrl();
        // Checked before paying, so an owned animation costs nothing again.
        if (own.IsCardAniUnLock(winAnimation.Id)) return false;
        // If the payment fails, nothing is unlocked; the player is shown free offers instead.
        if (!own.UseItem(ItemConst.GoldID, winAnimation.Cost, ItemUsedSourceType.coin, SpendCoinTargetType.WinAni, isCanUseTemp: true))
        {
            ShowFreeOffers("FishStore_fish_detailPage_NotEnoughCoins_tips");
            return false;
        }
        own.UnlockAni(winAnimation.Id);
        own.UseCardAni(winAnimation.Id);
        return true;
    }
}
