/*
 * Connects the daily gifts window to the controller that keeps the saved gift data.
 * GetDailyRewardUIData hands the window a set of callbacks, so that it reads the state anew at
 * each call. A claim comes back through ClaimDailyReward, which lets ClaimToday pay and then
 * broadcasts the paid amounts through FlyDailyRewardItem. A fish takes a path of its own, since
 * ClaimToday only reports it and the aquarium must add it.
 */
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Opens the daily gifts window, and claims the gifts.
partial class GameViewController
{
    public DailyRewardUIData GetDailyRewardUIData()
    {
        var gifts = GetGameCtrl().dailyRewardCtrl;
        // The game itself notices a new day only some seconds after midnight.
        gifts.OnEnterNewLocalDay();
        // Properties such as TodayClaimState are wrapped in lambdas, so each call reads them
        // again. Passed as plain values, they would still show the state from before the claim. If
        // the table lacks the current round, the window gets an empty list, not null.
        return new()
        {
            getConfigList = () => gifts.GetCurrentRoundData() ?? [],
            dailyRewardClaimState = () => gifts.TodayClaimState,
            getState = gifts.GetDayState,
            isToday = gifts.DailyRewardIsToday,
            recieveDailyReward = ClaimDailyReward,
            onFlyCoin = (start, count, onFinished) => FlyCoins(start, null, count, onFinished, kind: FlyItemType.Fly_DailyRewardCoin),
            onFlyDiamond = (start, count, onFinished) => FlyDiamond(start, null, count, onFinished),
            showFishUI = ShowFishDetailUI,
            claimFishReward = ClaimFishByDailyReward,
            hasFish = GetGameCtrl().AquariumController.IsHaveFish,
            isFirstDailyReward = () => gifts.IsFirstDailyReward,
            onCorssDay = gifts.OnDailyReawrdCrossDay,
            repairDailyRewardData = gifts.FixSaveWhenTodayItemIsNull,
            canShowDailyReward = () => gifts.CanShowDailyReward,
            canShowDailyRewardBtn = () => gifts.CanShowDailyRewardBtn,
            getDay7FishIcon = gifts.GetDay7FishIcon,
        };
    }

    public void ShowDailyRewardUI()
    {
        showUIController.Show(GameViewConfigEnum.DailyRewardUI, GetDailyRewardUIData());
        GameLogController.LogNewbieStep(NewbieStep.guide_daily_reward_open);
        GameLogController.OnRvActionInSpecialPos(RvAdsSpecialPos.daily_rewards, RvAdsAction.open);
    }

    /// <summary>Opens the gifts window if today's gift can be claimed, and returns whether it can.</summary>
    public bool TryShowDailyReward()
    {
        // This is also false once the free part is claimed, although the video part may still be
        // open; the window then opens only by the button.
        if (!GetGameCtrl().dailyRewardCtrl.CanShowDailyReward) return false;
        RunAfterRewardFlights(ShowDailyRewardUI);
        return true;
    }

    /// <summary>Claims today's gift, doubled if the player watches a video. A fish is given once, without a video.</summary>
    public void ClaimDailyReward(bool byRvAds)
    {
        var gifts = GetGameCtrl().dailyRewardCtrl;
        if (gifts.TodayClaimState == DailyRewardClaimProgress.Both) return;
        // The id must be read before the claim: ClaimToday moves the progress away from Init, and
        // GetTodayFishRewardId returns 0 from then on.
        if (gifts.GetTodayFishRewardId() is > 0 and var fish)
        {
            // Passing true takes the progress from Init straight to Both, so this one claim uses
            // up the gift. The result is empty if the clock is behind or today has no gift, and
            // then no fish is given.
            if (gifts.ClaimToday(byRvAds: true).Count > 0) GetGameCtrl().AquariumController.GetNewFish(fish, FishGotSourceType.from_dailyreward);
            return;
        }
        MarkRewardsAsShown();
        if (!byRvAds) FlyDailyRewardItem(gifts.ClaimToday(byRvAds: false));
        else
        {
            GameLogController.OnRvActionInSpecialPos(RvAdsSpecialPos.daily_rewards, RvAdsAction.watch);
            ShowRewardVideoAd(RVAdsSourceType.daily_reward, status =>
            {
                // Nothing is claimed until the video has succeeded, so a failed one leaves the
                // gift open.
                if (status != RewardVideoStatus.Successful) return;
                // For a gift of 100 coins, a first claim by video pays 100 twice and lets 200 fly.
                // After a free claim it pays only the second 100.
                FlyDailyRewardItem(gifts.ClaimToday(byRvAds: true));
                GameLogController.OnRvActionInSpecialPos(RvAdsSpecialPos.daily_rewards, RvAdsAction.reward);
            });
        }
        GameLogController.LogNewbieStep(NewbieStep.guide_daily_reward_claim);
    }

    /// <summary>Makes claimed coins and diamonds fly to the counters of the open window.</summary>
    public static void FlyDailyRewardItem(Dictionary<int, CommonRewardItemData> rewards)
    {
        // Each count is what this claim has paid. Other ids are passed over, and an empty result
        // broadcasts nothing.
        foreach (var (id, reward) in rewards)
            if (id == ItemConst.Diamond) GameMain.Event.Broadcast(MessageEventName.UI_DAILY_REWARD_FLY_DIAMOND, reward.Count);
            else if (id == ItemConst.GoldID) GameMain.Event.Broadcast(MessageEventName.UI_DAILY_REWARD_FLY_COIN, reward.Count);
    }
}
