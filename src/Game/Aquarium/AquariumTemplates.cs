using Coralby.Engine;
using Coralby.Game.Art.Sea;

namespace Coralby.Game.Aquarium;

/// <summary>The templates of the aquarium's subsystem.</summary>
public static class AquariumTemplates
{
    public static void AddTo(Assets assets)
    {
        foreach (var tank in TankTable.All) assets.Add($"scene_{tank.Id}", parent => AquariumUI.Build(parent, tank.Id));
        assets.Add("AquariumListUI", AquariumListMainUI.Build);
        assets.Add("AquariumListLockUI", AquariumListLockUI.Build);
        assets.Add("AquariumSwitchUI", AquariumSwitchUI.Build);
        assets.Add("AquariumListFishListUI", AquariumListFishListUI.Build);
        assets.Add("AquariumSellFishConfirmUI", AquariumSellFishUI.Build);
        assets.Add("AquariumMoveFishConfirmUI", AquariumMoveFishConfirmUI.Build);
        assets.Add("OceanTourMainUI", OceanTourMainUI.Build);
        assets.Add("OceanTourLockUI", OceanTourLockUI.Build);
        assets.Add("OceanTourClaimUI", OceanTourClaimUI.Build);
        assets.Add("FishShopUI", FishShopMainUI.Build);
        assets.Add("FishShopBuyUI", FishShopBuyUI.Build);
        assets.Add("DiamondFishUnlockUI", DiamondFishUnlockUI.Build);
        assets.Add("FishUnlockClaimUI", FishUnlockClaimUI.Build);
        assets.Add("DailyRewardFishUI", DailyRewardFishUIController.Build);
        foreach (var fish in FishTable.All) assets.Add($"fish_skeleton_move_{fish.Id}", parent => FishBehaviour.Build(parent, fish.Id));
    }
}
