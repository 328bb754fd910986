using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The star chest. The stars are counted with every deal; no button leads here yet.
partial class GameViewController
{
    /// <param name="isAutoOpenOnReward">Whether the last star was won just now: its arrival is animated.</param>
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

    /// <summary>Flies a fish from the star chest to a tab at the bottom of the screen.</summary>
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
