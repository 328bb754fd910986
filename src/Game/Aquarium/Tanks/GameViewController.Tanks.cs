using Coralby.Game.Aquarium;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// The player's tanks: switching between them, and selling or storing their fish.
partial class GameViewController
{
    /// <summary>Seconds to wait until the home screen has appeared.</summary>
    const float DelayBeforePackedFishFly = .35f;

    /// <summary>Distance of the coins and of the diamonds from the centre of the screen if both are shown there.</summary>
    const float SaleRewardOffset = 140;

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

    /// <summary>Moves the player to another tank. Choosing the current one only returns to the home screen.</summary>
    public void SwitchAquarium(AquariumListItemData tank)
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        if (tank.config is not { } config || !CanEnterTank(tank) || AquariumController.GetCurrentAquariumConfig() is not { } old) return;
        AquariumController.SwitchAquarium(config.ID);
        GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SWITCH_READY);
        // The tank is already there, so announcements on the home screen needn't wait for it.
        if (config == old) GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SWITCH_OVER, false);
        ShowHomeUI();
        ShowAquariumSwitchUI(old, config);
    }

    public void ShowAquariumSwitchUI(AquariumsConfig old, AquariumsConfig next)
    {
        GameMain.Event.Broadcast(MessageEventName.FISH_SCENE_SWITCH_START);
        CommonBgRoot.Instance?.LoadFishScene(next, () =>
        {
            showUIController.Show(GameViewConfigEnum.AquariumSwitchUI, new AquariumSwitchUIData(old, next));
            GetGameCtrl().OneOffEventCtrl.TriggerEvent(OneOffEventType.ExchangeNewAquarium, true);
        });
    }

    public void ShowConfirmSellFish(List<FishConfig> fish, AquariumsConfig tank) =>
        showUIController.Show(GameViewConfigEnum.AquariumSellFishConfirmUI, new AquariumSellFishUIData
        {
            fishConfig = fish, onConfirmed = () => OnConfirmSellFish(fish, tank), afterCloseConfirmSellFish = AfterCloseConfirmSellFish,
        });

    /// <summary>Sells the fish that are still there, and pays the player immediately.</summary>
    public void OnConfirmSellFish(List<FishConfig> fish, AquariumsConfig tank)
    {
        var sold = AquariumController.RemoveFish(fish, tank);
        PayForSoldFish(1, ItemConst.GoldID);
        PayForSoldFish(2, ItemConst.Diamond);
        if (AquariumController.GetOwnedFishCount(tank.ID, withCache: true) <= 0) showUIController.Close(GameViewConfigEnum.AquariumListFishListUI);
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_RESTART, tank.ID);
        foreach (var row in sold) GameLogController.LogSellFish(row.ID, tank.ID);

        void PayForSoldFish(int fishType, int itemId)
        {
            var total = sold.Where(row => row.FishType == fishType).Sum(static row => row.SellPrice);
            if (total <= 0) return;
            GetPlayerPropertyCtrl().AddItem(itemId, total, ItemGotSourceType.fish_sell, isAddTemp: false);
            MarkRewardsAsShown();
        }
    }

    /// <summary>Shows the coins and diamonds for the sold fish, side by side.</summary>
    public void AfterCloseConfirmSellFish(int coins, int diamonds)
    {
        var offset = coins > 0 && diamonds > 0 ? SaleRewardOffset : 0;
        if (coins > 0) FlyItemMgr.Instance.FlyAddItem(new(offset, 0), new(ItemConst.GoldID, coins), null, 0);
        if (diamonds > 0) FlyItemMgr.Instance.FlyAddItem(new(-offset, 0), new(ItemConst.Diamond, diamonds), null, 0);
    }

    public void ShowConfirmMoveFish(List<FishConfig> fish, AquariumsConfig tank) =>
        showUIController.Show(GameViewConfigEnum.AquariumMoveFishConfirmUI, new AquariumMoveFishUIData(fish, () => OnMoveFishToBag(fish, tank)));

    /// <summary>Moves fish to the bag, and shows on the home screen that they are now in the fish shop.</summary>
    public void OnMoveFishToBag(List<FishConfig> fish, AquariumsConfig tank)
    {
        AquariumController.MoveFishToBag(fish, tank);
        GameMain.Event.Broadcast(MessageEventName.AQUARIUM_RESTART, tank.ID);
        showUIController.Close(GameViewConfigEnum.AquariumListFishListUI);
        ShowHomeUI();
        RunAfter(DelayBeforePackedFishFly, () =>
        {
            // A player who has moved on meanwhile sees no flight, because it would cross the cards or another page.
            if (Home is not { CanContinueWithOneByOne: true }) ReportArrival();
            else FlyFish(null, NavigationBtnType.FishShop, 0, ReportArrival, FlyItemType.Fly_FishSimpleToShop, fish.Count);
        });

        static void ReportArrival() => GameMain.Event.Broadcast(MessageEventName.FISH_MOVE_TO_BAG_OVER);
    }

    /// <summary>Whether the player can enter a tank. If not, a message refers them to the ocean tour, where they can win it.</summary>
    bool CanEnterTank(AquariumListItemData tank)
    {
        if (tank.state is AquariumState.eUnlocked or AquariumState.eCurrentSelected) return true;
        var isWon = GetGameCtrl().OceanTourCtrl.IsClaimable(tank.config?.ID ?? 0);
        CommonTipMgr.Instance?.ShowTipByKey(CommonTipType.Normal, isWon ? "Aquariums_Page_unlock_tips1" : "Aquariums_Page_unlock_tips");
        return false;
    }
}
