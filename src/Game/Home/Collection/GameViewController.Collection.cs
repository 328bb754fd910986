using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The window in which the player chooses how the cards look.
partial class GameViewController
{
    public void ShowCollectionInGameUI()
    {
        var own = GetPlayerPropertyCtrl();
        AddPrizesToCounter();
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
            BuyCardAni = BuyCardAni,
            GetNewThemes = () => (own.CurUnCompleteAniFace(), own.CurUnCompleteAniBack()),
            MarkNewThemesSeen = () =>
            {
                own.UnlockFaceAni();
                own.UnlockBackAni();
            },
            OnClickCoinBar = ShowShopUI,
        });
    }

    bool BuyCardAni(WinAniPathConfig dance)
    {
        var own = GetPlayerPropertyCtrl();
        if (own.IsCardAniUnLock(dance.Id)) return false;
        if (!own.UseItem(ItemConst.GoldID, dance.Cost, ItemUsedSourceType.coin, SpendCoinTargetType.WinAni, isCanUseTemp: true))
        {
            ShowWaysToGetCoins();
            return false;
        }
        own.UnlockAni(dance.Id);
        own.UseCardAni(dance.Id);
        return true;
    }
}
