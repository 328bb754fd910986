using Coralby.Game.Aquarium;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Buying fish: the player pays and gets the fish in one step. It falls into the tank on the home screen, and then counts for the ocean tour.
partial class GameViewController
{
    AquariumController AquariumController => GetGameCtrl().AquariumController;

    public void ClickShowFishShopUI()
    {
        FinishLesson(GuideEventType.EnterFishShop, GuideEventType.EnterFishShopForSecondTime);
        ShowFishShopUI();
    }

    public void ShowFishShopUI() => ShowFishShopUI(FishShopState.normalFish);

    public void ShowFishShopUI(FishShopState tab)
    {
        // If the tutorial's saved data was lost, the player may already have all fish of this kind, and couldn't buy one in the lesson.
        if (AquariumController.IsHaveFish(AquariumController.DEFAULT_FISH_ID)
            || AquariumController.GetBoughtFromShopNum(AquariumController.DEFAULT_FISH_ID) > 0)
            Guide.SkipShopLessons();
        showUIController.Show(GameViewConfigEnum.FishShopUI, GetFishShopMainUIData(tab));
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_fish_shop);
    }

    /// <summary>Tells the player that fish can now be bought for diamonds. The button of the message opens the fish shop.</summary>
    public void ShowDiamonFishUnlockUI() => showUIController.Show(GameViewConfigEnum.DiamondFishUnlockUI, new DiamondFishUnlockUIData(ShowFishShopUI));

    public void ShowDiamondFishDesUI()
    {
        GetGameCtrl().OneOffEventCtrl.TriggerEvent(OneOffEventType.GuideShowDiamondDesUI, true);
        showUIController.Show(GameViewConfigEnum.CommonSystemFlowUI, new CommonSystemFlowUIData(
            [AAConst.GetUIAddress("ui_course_1"), AAConst.GetUIAddress("ui_course_3"), AAConst.GetUIAddress("ui_course_4")],
            ["FishsStore_page_instructions_step1", "FishsStore_page_instructions_step2", "FishsStore_page_instructions_step3"]));
    }

    /// <summary>Whether the fish recommended as the second purchase is unlocked, but hasn't been pointed out yet.</summary>
    public bool CheckSecondunlockFishTipped() =>
        !GetGameCtrl().OneOffEventCtrl.CheckEventTriggered(OneOffEventType.GuideBuy2ndFish)
            && AquariumController.IsFishUnlocked(AquariumController.DEFAULT_GUIDE_SECOND_FISH_ID);

    public void AfterSecondUnlockFishTipped() => GetGameCtrl().OneOffEventCtrl.TriggerEvent(OneOffEventType.GuideBuy2ndFish, true);

    public void ClickFish(FishShopItemData fish)
    {
        FinishLesson(GuideEventType.EnterFishShopBuyUI);
        showUIController.Show(GameViewConfigEnum.FishShopBuyUI, new FishShopBuyUIData
        {
            fishData = fish, price = fish.storedNum > 0 ? 0 : AquariumController.GetCurrentBoughtPrice(fish.config.ID),
            onBuyClick = OnBuyFishClick, onCancelClick = OnCancelBuyFishClick, onClickCoinBar = ShowShopUI,
            getIsNew = AquariumController.IsFishNeedShowNewTag, afterShoeCheckGuide = () => TryShowGuideUI(GameViewConfigEnum.FishShopBuyUI),
        });
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_buy_fish_ui);
    }

    /// <summary>Puts a fish from the bag into the tank, or buys one. If that is refused, tells the player why and returns false.</summary>
    public bool OnBuyFishClick(FishShopItemData item)
    {
        FinishLesson(GuideEventType.BuyFish);
        var fish = item.config;
        if (!AquariumController.CanAddFishInAquarium(fish.ID))
        {
            ShowTankFullMessage();
            return false;
        }
        if (AquariumController.GetFishBagCount(fish.ID) > 0)
        {
            AquariumController.PlaceFish(fish.ID, AquariumController.CurrentAquariumID);
            ShowFishArrival(MessageEventName.FISH_PLACE_FISH, fish.ID);
            return true;
        }
        GameLogController.LogNewbieStep(NewbieStep.guide_buy_cancel_fish);
        var (isRare, price) = (fish.FishType != 1, AquariumController.GetCurrentBoughtPrice(fish.ID));
        var currency = isRare ? ItemConst.Diamond : ItemConst.GoldID;
        if (!GetPlayerPropertyCtrl().UseItem(currency, price, ItemUsedSourceType.unknown, SpendCoinTargetType.Fish, isCanUseTemp: true))
        {
            ShowFreeOffers(isRare ? "FishStore_fish_detailPage_NotEnoughDiamonds_tips" : "FishStore_fish_detailPage_NotEnoughCoins_tips");
            return false;
        }
        AquariumController.GetNewFish(fish.ID, isRare ? FishGotSourceType.from_fishshop_unique : FishGotSourceType.from_fishshop);
        ShowFishArrival(MessageEventName.FISH_GOT_NEW, fish.ID);
        return true;
    }

    public void OnCancelBuyFishClick()
    {
        FinishLesson(GuideEventType.BuyFish);
        GameLogController.LogNewbieStep(NewbieStep.guide_buy_cancel_fish);
    }

    FishShopMainUIData GetFishShopMainUIData(FishShopState tab)
    {
        var root = GetGameCtrl();
        return new()
        {
            showState = tab,
            dataList = AquariumController.GetFishDatas(),
            // Not below 1: after the last of these wins, the rare fish come only once the home screen has announced them.
            levelToUnlockDiamondFish = Math.Max(1, root.GetValueByKey<int>(FeatureConfigEnum.DiamondFish_EnableLevel) - root.AllFinishedLevelCount),
            delegates = new()
            {
                onClick = ClickFish,
                afterShowCheckGuide = () => TryShowGuideUI(GameViewConfigEnum.FishShopUI),
                onClickCoinBar = ShowShopUI,
                onDiamondFishHelpBtn = ShowDiamondFishDesUI,
                isNeedStressFish = AquariumController.IsNeedStressFish,
                onAfterStressFish = AquariumController.OnAfterStressAfish,
                getBoughtNum = AquariumController.GetBoughtFromShopNum,
                getBagNum = AquariumController.GetFishBagCount,
                getNotInShopStoredFishList = AquariumController.GetNotInShopStoredFishList,
                getFishUnlockLv = root.PlayerInfoCtrl.GetPlayerLevelForUnlockCoinFish,
                getNextFishUnlockInfo = root.PlayerInfoCtrl.GetNextFishUnlockProgress,
                getAquariumConfig = AquariumController.GetAquariumConfig,
                clearUnlockTipDiamondFishIDs = () =>
                {
                    FinishLesson(GuideEventType.EnterDiamondFishTab);
                    AquariumController.ClearUnlockTipDiamondFishIDs();
                },
                isDiamondFishNeedShowRedPoint = AquariumController.IsDiamondFishNeedShowRedPoint,
                checkDiamondEnable = () => AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false),
                isFirstLookAtDiamondFish = () => !root.OneOffEventCtrl.CheckEventTriggered(OneOffEventType.GuideShowDiamondDesUI),
                isLessonAboutFirstFish = static () => Guide.GetEventTypeInFishShop() == GuideEventType.EnterFishShopBuyUI,
                needTipSecondFishBuy = CheckSecondunlockFishTipped,
                afterTipSecondFishBuy = AfterSecondUnlockFishTipped,
            },
        };
    }

    /// <summary>Says that the tank has no room for a fish. The button leads to the home screen.</summary>
    void ShowTankFullMessage()
    {
        var tank = TextConfigManager.GetText(AquariumController.GetCurrentAquariumConfig()?.AquariumsName ?? "");
        showUIController.Show(GameViewConfigEnum.MessageUI, new MessageDialogUIData
        {
            OwnCloseButton = false,
            TitleInfo = TextConfigManager.GetText("FishStore_fish_Limit_title"),
            ContentInfo = TextConfigManager.GetText("FishStore_fish_Limit_desc", tank),
            ButtonInfo = [new(TextConfigManager.GetText("FishStore_fish_Limit_btn_ok"), () => ShowHomeUI())],
        });
    }

    /// <summary>Opens the home screen, where the fish arrives in the tank.</summary>
    void ShowFishArrival(string arrivalEventName, int fishId)
    {
        showUIController.Close(GameViewConfigEnum.FishShopBuyUI);
        GameMain.Event.Broadcast(arrivalEventName, fishId);
        ShowHomeUI();
    }
}
