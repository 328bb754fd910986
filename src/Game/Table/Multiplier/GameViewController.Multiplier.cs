/*
 * Opens the multiplier window and links it to the offer of the current deal. The reward type
 * selects the ad source, the multipliers and the item. The window reports back through callbacks,
 * which store the result in the controller, where GameUIMultiTimesRvLayer.OnReveal and
 * GetMultiplier read it.
 */
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens the window that offers to multiply a reward of a deal.
partial class GameViewController
{
    void ShowMuliTimesRewardRvInLevelUI()
    {
        var offer = GetGameCtrl().MultiTimesRvInLevelController;
        var source = offer.RewardType switch
        {
            MultiTimesRvInLevelRewardType.CollectMission => RVAdsSourceType.multi_inlevel_collectmission,
            MultiTimesRvInLevelRewardType.PuzzleFragment => RVAdsSourceType.multi_inlevel_puzzle,
            _ => RVAdsSourceType.multi_inlevel_diamond,
        };
        showUIController.Show(GameViewConfigEnum.MultiTimesRewardRvInLevelUI, new MultiTimesRewardRvInLevelUIData
        {
            rewardList = offer.GetCurrentRewardTimesForView(),
            rewardItemId = offer.GetRewardItemId(),
            onVideoRequested = offer.OnClickShowRv,
            showRewardVideoAd = onStatus => ShowRewardVideoAd(source, onStatus),
            onFinishRv = index =>
            {
                // The index counts in the same list that the window got as rewardList, so both
                // must keep the same order.
                var times = offer.GetCurrentRewardTimesForView()[index];
                // A value below 1 leaves the earlier multiplier in place, but the reward is still
                // reported below.
                if (times >= 1) offer.RewardTimes = times;
                else Debugger.LogDError($"Field {index} of the dial has no multiplier.");
                GameLogController.OnRvActionInSpecialPos(offer.GetRvInLevelSpecialPos(), RvAdsAction.reward);
            },
            onCloseWithoutRV = () => offer.CloseWithoutRvInLevel = true,
        });
    }
}
