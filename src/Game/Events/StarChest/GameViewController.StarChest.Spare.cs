using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The star chest. Stars are counted with every deal, but no button opens the chest yet.
partial class GameViewController
{
    /// <param name="isAutoOpenOnReward">Whether to animate the arrival of the star that was just won and completes the cycle.</param>
    public void ShowStarRewardCycleUI(bool isAutoOpenOnReward)
    {
        var chest = GetGameCtrl().StarChestCtrl;
        showUIController.Show(GameViewConfigEnum.StarRewardCycleUI, new StarRewardCycleUIData
        {
            rewards = chest.GetCurrenTargetRewards(), cost = chest.GetStarCostOfCurrentSegment(), isAutoOpenOnReward = isAutoOpenOnReward,
            unClaimedStarCount = chest.GetUnClaimStarCount(includeCache: true), claimAction = ClaimStarChest,
            currentSegment = chest.GetCurrentSegment(),
        });
    }

    /// <summary>Makes a fish fly from the star chest to a tab of the navigation bar.</summary>
    public void StarRewardFlyFish(Node? start, NavigationBtnType target, int fishId, Action? onFinished) =>
        FlyFish(start, target, fishId, onFinished, Effects.FlyItemType.Fly_FishSimple);

    void ClaimStarChest()
    {
        var rewards = GetGameCtrl().StarChestCtrl.GetCurrenTargetRewards();
        if (!GetGameCtrl().StarChestCtrl.ClaimCurrentRewards()) return;
        if (rewards is [var fish] && ItemHelper.GetItemClass(fish.ID) == ItemClass.eFish) StarRewardFlyFish(null, NavigationBtnType.FishShop, fish.ID, null);
        else ShowClaimUI(ItemGotSourceType.star_chest, rewards);
    }
}
