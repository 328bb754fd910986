using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// How the cards look.
partial class GameViewController
{
    public void ShowCollectionInGameUI()
    {
        var own = GetPlayerPropertyCtrl();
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
            GetNew = () => (own.CurUnCompleteAniFace(), own.CurUnCompleteAniBack()),
            NewIsSeen = () =>
            {
                own.UnlockFaceAni();
                own.UnlockBackAni();
            },
            OnClickCoinBar = ShowShopUI,
        });
    }

    /// <summary>All themes on one page. Backgrounds that the player's level has opened are added first.</summary>
    public void ShowCollectionUI()
    {
        var (root, own) = (GetGameCtrl(), GetPlayerPropertyCtrl());
        var level = root.PlayerInfoCtrl.GetPlayerLevel();
        foreach (var sea in own.GetAllBackgroundDatas())
            if (!sea.IsOwn && sea.configData!.UnlockLv <= level) own.AddItem(sea.BackgroundId, 1, ItemGotSourceType.player_levelup, isAddTemp: false);
        showUIController.Show(GameViewConfigEnum.CollectionUI, new CollectionUIData
        {
            GetAllOwnCardDeckDatas = own.GetAllOwnCardDeckDatas,
            GetAllCardBackDatas = own.GetAllCardBackDatas,
            GetAllBackgroundDatas = own.GetAllBackgroundDatas,
            UseCardDeck = own.UseCardDeck,
            UseCardBack = own.UseCardBack,
            ShowShopUIAction = ShowShopUI,
            ShowSettingUI = ShowSettingUI,
            NeedsHelp = () => root.OneOffEventCtrl.TriggerOnce(OneOffEventType.GuideShowBackpackHelp),
        });
    }

    bool BuyCardAni(WinAniPathConfig dance)
    {
        var own = GetPlayerPropertyCtrl();
        if (own.IsCardAniUnLock(dance.Id)) return false;
        if (!own.UseItem(ItemConst.GoldID, dance.Cost, ItemUsedSourceType.coin, SpendCoinTargetType.WinAni, isCanUseTemp: true))
        {
            CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, "FishStore_fish_detailPage_NotEnoughCoins_tips");
            ShowShopUI();
            return false;
        }
        own.UnlockAni(dance.Id);
        own.UseCardAni(dance.Id);
        return true;
    }
}
