using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// The aquarium on the home screen: its tabs in the navigation bar, and announcements of diamond fish.
partial class GameViewController
{
    void FillAquariumTab(NavigationUIData data)
    {
        data.OnAquariumClicked = ClickShowAquaiumListUI;
        data.Pages[NavigationBtnType.Aquarium] = () => GetAquariumPage();
        data.isAquaTabNeedRedPoint = AquariumController.IsNeedSomethingToTip;
    }

    void FillFishShopTab(NavigationUIData data)
    {
        data.OnFishShopClicked = ClickShowFishShopUI;
        data.Pages[NavigationBtnType.FishShop] = () => (GameViewConfigEnum.FishShopUI, GetFishShopMainUIData(FishShopState.normalFish));
        data.isFishShopTabNeedRedPoint = () => AquariumController.IsFishShopNavigationBarShowRedPoint()
            || AquariumController.CheckNeedStressByFishId(0);
        data.OwnsAnyFish = () => AquariumController.GetTotalFishCountIncludeCache() > 0;
    }

    void FillOceanTourTab(NavigationUIData data)
    {
        data.OnDrawClicked = ClickShowOceanTourUI;
        data.Pages[NavigationBtnType.OceanTour] = () => GetOceanTourPage();
        data.isOceanTourTabNeedRedPoint = Tour.IsNeedSomethingToTip;
        data.getOceanTourProgress = Tour.GetCurrentGoalProgress;
        data.getCurReachGoalReward = Tour.GetLastReachGoalRewardID;
    }

    /// <summary>Announces diamond fish the first time, and later each one that a new tank unlocks. Returns false if there is nothing new.</summary>
    bool TryProcessDiamondFishInHome()
    {
        if (AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: true) && !AquariumController.CheckDiamondFishEnabled(onlyLevelRequire: false))
        {
            AquariumController.SetDiamondFishEnabled(true);
            ShowDiamonFishUnlockUI();
            return true;
        }
        if (AquariumController.GetNextShowUnlockTipDiamondFishID() is not (> 0 and var fish)) return false;
        ShowFishUnlockClaimUI(fish);
        return true;
    }
}
