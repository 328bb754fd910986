using Coralby.Game.Aquarium;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// The player's tanks: visiting another one, and what becomes of the fish in them.
partial class GameViewController
{
    /// <summary>Seconds until the home screen has appeared.</summary>
    const float DelayBeforePackedFishFly = .35f;

    public void ClickShowAquaiumListUI()
    {
        FinishLesson(GuideEventType.EnterAquarium);
        Tour.CleanBubbleCacheFromAquariumList();
        ShowAquariumListUI();
    }

    public void ShowAquariumListUI()
    {
        AddNewFishToTank(-1);
        var (page, data) = GetAquariumPage();
        if (page == GameViewConfigEnum.AquariumListUI) GameLogController.LogNewbieStep(NewbieStep.guide_enter_aquarium);
        showUIController.Show(page, data);
    }

    (GameViewConfigEnum Page, object? Data) GetAquariumPage()
    {
        if (GetLeftFishCountToUnlockAquariumList() is > 0 and var missing) return (GameViewConfigEnum.AquariumListLockUI, missing);
        var data = new AquariumListUIData(AquariumController.GetAquariumDatas(), id => AquariumController.GetOwnedFishCount(id, withCache: true),
            ClickAquarium, SwitchAquarium);
        return (GameViewConfigEnum.AquariumListUI, data);
    }

    public int GetLeftFishCountToUnlockAquariumList() =>
        GetGameCtrl().GetValueByKey<int>(FeatureConfigEnum.AquariumList_UnlockFishNeed) - AquariumController.GetHistoryMaxFishCount();

    /// <summary>Shows the fish of a tank.</summary>
    public void ClickAquarium(AquariumListItemData tank)
    {
        if (tank.config is { } config && CanEnterTank(tank))
            showUIController.Show(GameViewConfigEnum.AquariumListFishListUI, new AquariumListFishListUIData
            {
                config = config, getDataList = GetFishList, clickSell = ShowConfirmSellFish, clickMove = ShowConfirmMoveFish, onClickFlyCoinBar = ShowShopUI,
            });
    }

    public List<FishConfig> GetFishList(AquariumsConfig tank) =>
        [.. GetGameCtrl().GetAllOwnedFishes(tank.ID).Order().Select(AquariumController.GetFishConfig).OfType<FishConfig>()];

    /// <summary>Moves the player to another tank. Choosing the current one only leads home.</summary>
    public void SwitchAquarium(AquariumListItemData tank)
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        if (tank.config is not { } config || !CanEnterTank(tank) || AquariumController.GetCurrentAquariumConfig() is not { } old) return;
        AquariumController.SwitchAquarium(config.ID);
        GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SWITCH_READY);
        // The tank is there already: the news on the home screen need not wait for it.
        if (config == old) GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SWITCH_OVER, false);
        ShowHomeUI();
        ShowAquariumSwitchUI(old, config);
    }

    public void ShowAquariumSwitchUI(AquariumsConfig old, AquariumsConfig next)
    {
        GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SWITCH_START);
        CommonBgRoot.Instance?.LoadFishScene(next, () =>
        {
            showUIController.Show(GameViewConfigEnum.AquariumSwitchUI, new AquariumSwitchUIData(old, next,
                isShown => Home?.SetCleanThemeState(isShown ? CleanThemeState.NotCleanTheme : CleanThemeState.CleanTheme)));
            GetGameCtrl().OneOffEventCtrl.TriggerEvent(OneOffEventType.ExchangeNewAquarium, true);
        });
    }

    public void ShowConfirmSellFish(List<FishConfig> fish, AquariumsConfig tank) =>
        showUIController.Show(GameViewConfigEnum.AquariumSellFishConfirmUI, new AquariumSellFishUIData
        {
            fishConfig = fish, onConfirmed = () => OnConfirmSellFish(fish, tank), afterCloseConfirmSellFish = AfterCloseConfirmSellFish,
        });

    /// <summary>Sells the fish that are still there, and pays for them in the same step. The counters only show it when the coins arrive.</summary>
    public void OnConfirmSellFish(List<FishConfig> fish, AquariumsConfig tank)
    {
        var sold = AquariumController.RemoveFish(fish, tank);
        PayForSoldFish(1, ItemConst.GoldID, KvUIMgr.Instance?.GetLatestFlyCoinBar());
        PayForSoldFish(2, ItemConst.Diamond, KvUIMgr.Instance?.GetLatestFlyDiamondBar());
        if (AquariumController.GetOwnedFishCount(tank.ID, withCache: true) <= 0) showUIController.Close(GameViewConfigEnum.AquariumListFishListUI);
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_RESTART, tank.ID);
        foreach (var row in sold) GameLogController.LogSellFish(row.ID, tank.ID);

        void PayForSoldFish(int fishType, int itemId, FlyItemBarBase? bar)
        {
            var total = sold.Where(row => row.FishType == fishType).Sum(static row => row.SellPrice);
            if (total <= 0) return;
            (bar as CurrencyBar)?.HideAmountUntilRewardLands(total);
            GetPlayerPropertyCtrl().AddItem(itemId, total, ItemGotSourceType.fish_sell, isAddTemp: false);
            MarkRewardsAsShown();
        }
    }

    /// <summary>Lets the coins and diamonds for the sold fish fly to their counters.</summary>
    public void AfterCloseConfirmSellFish(int coins, int diamonds)
    {
        if (coins > 0) FlyCoins(null, coins, null);
        if (diamonds > 0) FlyDiamond(null, null, diamonds, null);
    }

    public void ShowConfirmMoveFish(List<FishConfig> fish, AquariumsConfig tank) =>
        showUIController.Show(GameViewConfigEnum.AquariumMoveFishConfirmUI, new AquariumMoveFishUIData(fish, () => OnMoveFishToBag(fish, tank)));

    /// <summary>Packs fish, and shows on the home screen that they now wait in the fish shop.</summary>
    public void OnMoveFishToBag(List<FishConfig> fish, AquariumsConfig tank)
    {
        AquariumController.MoveFishToBag(fish, tank);
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_RESTART, tank.ID);
        showUIController.Close(GameViewConfigEnum.AquariumListFishListUI);
        ShowHomeUI();
        RunAfter(DelayBeforePackedFishFly, () => FlyFish(null, NavigationBtnType.FishShop, 0,
            static () => GameMain.Event.Broadcast(MessageEventName.FISH_MOVE_TO_BAG_OVER), FlyItemType.Fly_FishSimpleToShop, fish.Count));
    }

    /// <summary>Whether a tank can be entered. If not, a message tells the player that the ocean tour leads to it.</summary>
    bool CanEnterTank(AquariumListItemData tank)
    {
        if (tank.state is AquariumState.eUnlocked or AquariumState.eCurrentSelected) return true;
        var isWon = GetGameCtrl().OceanTourCtrl.IsClaimable(tank.config?.ID ?? 0);
        CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, isWon ? "Aquariums_Page_unlock_tips1" : "Aquariums_Page_unlock_tips");
        return false;
    }
}
