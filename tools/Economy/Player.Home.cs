/*
 * Collects what the home screen offers and plays the mini-games to their end, through the game's
 * own controllers. SimulateDay calls VisitHomeScreen at the start of each session and after each
 * deal, so every step has to cope with finding nothing to do. Most steps run inside
 * RunAndCountCoins, which books the change in coins under the given source. The treasure gifts are
 * claimed after a deal and the video for coins at the end of the day. Both share the day's video
 * limit with the ocean pass.
 */
using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Economy;

// Visits the home screen after a deal, with its gifts, events and mini-games.
partial class Player
{
    void VisitHomeScreen()
    {
        RunAndCountCoins("daily gift", ClaimDailyGift);
        Logic.collectMissionCtrl.OnCollectMissionAniFinishedInHome();
        RunAndCountCoins("week", static () =>
        {
            var week = Logic.WeeklyChallengeCtrl;
            week.EnterWeeklyChallenge();
            week.ClearLevelPassCacheData();
            week.ClaimSmallReward();
            week.ClaimFinalFishReward();
        });
        RunAndCountCoins("wheel", SpinWheel);
        RunAndCountCoins("shop", static () =>
        {
            // The list is copied first, so that granting a pack can't disturb the loop over the
            // shop's data.
            foreach (var pack in Logic.ShopCtrl.GetAllShopItemData().Where(static pack => pack.IsOnce).ToList()) Logic.ShopCtrl.Grant(pack);
        });
        RunAndCountCoins("puzzle, dice, bingo", PlayMiniGames);
        RunAndCountCoins("ocean pass", ClaimPassRewards);
        RunAndCountCoins("pig", BreakPig);
        RunAndCountCoins("save the fish", RescueFish);
        RunAndCountCoins("clash", BeatShark);
        // Comes last, so that a fish from the daily gift is also placed and counted for the ocean
        // tour.
        PlaceNewFish();
    }

    static void ClaimDailyGift()
    {
        var gifts = Logic.dailyRewardCtrl;
        if (!gifts.CanShowDailyReward) return;
        // Read before the claim, which may change what today's gift is.
        var fish = gifts.GetTodayFishRewardId();
        gifts.ClaimToday(byRvAds: fish > 0);
        if (fish > 0) AquariumController.GetNewFish(fish, FishGotSourceType.from_dailyreward);
    }

    static void SpinWheel()
    {
        var wheel = Logic.luckWheelCtrl;
        if (Logic.AllFinishedLevelCount < GetSetting(FeatureConfigEnum.LuckyWheel_EnableLevel)) return;
        while (wheel.GetRetainTimes() > 0)
        {
            wheel.Reset();
            var field = wheel.StartRoll();
            // Moves the roll on by 10 before its field is paid out.
            wheel.Update(10);
            wheel.WheelReward(field);
        }
    }

    static void PlayMiniGames()
    {
        // Each loop ends only because its call uses something up: a puzzle reward, a roll of the
        // dice or a bingo ball. A roll of 0 or a null ball means that none is left.
        var (puzzle, dice, bingo) = (Logic.MiniGamePuzzleCtrl, Logic.MiniGameDiceCtrl, Logic.MiniGameBingoCtrl);
        while (puzzle.CheckCanClaimReward()) puzzle.ClaimCurReward();
        while (dice.CheckInActivity() && dice.RollDice(out _) > 0) dice.CheckTempMove();
        dice.CleanTemp();
        for (var box = 1; box <= MiniGameDiceCtrl.MAX_BOX_COUNT; box++) dice.ClaimFinalReward(box);
        bingo.CleanTemp();
        while (bingo.CheckInActivity() && bingo.NextBall() != null) bingo.FixBingoState();
    }

    void ClaimPassRewards()
    {
        var pass = Logic.MiniGameOceanPassCtrl;
        pass.CalcAndUnlockMostReward();
        foreach (var tier in pass.CurPassConfig.RewardIds) pass.ClaimFreeReward(tier);
        // The order matters: TryWatchVideo counts a video as soon as it is called, so it may run
        // only when the final reward is ready.
        if (pass.CanGetFinalReward() && TryWatchVideo()) pass.ClaimFinalReward();
    }

    static void BreakPig()
    {
        var pig = Logic.MiniGamePigCtrl;
        pig.CleanCoinCache();
        // A pig that isn't full is kept with 25 hours left, but broken with 23, before the event
        // ends.
        if (pig.isFull() || pig.GetActivityFinishLocalTime() - World.Current.Clock.Local < TimeSpan.FromDays(1)) pig.AddReward();
    }

    static void RescueFish()
    {
        var game = Logic.MiniGameSaveFishCtrl;
        if (game.CheckCanClaim(withCache: true)) game.ClaimCurReward();
    }

    /// <summary>Wins the round at once, since players can try it until they win.</summary>
    static void BeatShark()
    {
        var clash = Logic.FishClashCtrl;
        if (!clash.IsEnabled()) return;
        // With 5 columns this sets 6, one past the last, so the claim finds the round won.
        clash.CurColumnId = clash.ColumnCount + 1;
        clash.ClaimReward();
    }

    /// <summary>Claims the gifts that are ready, one after the other, until one costs a video and today's videos are used up.</summary>
    void ClaimTreasureGifts()
    {
        var treasure = Logic.endlessRVCtrl;
        // 1 and 3 mean that the treasure is open.
        if (treasure.IsOpenActive() is not (1 or 3)) return;
        // The current gift is looked up again in each pass, since a claim moves on to the next. A
        // cooldown or a missing gift ends the loop.
        while (treasure.IsItemCoolDownTimeEnd() && treasure.GetItemConfig(treasure.GetCurItemId()) is { } gift)
        {
            var isForVideo = gift.config.IsRVLevel;
            // Stops instead of skipping, because the gifts come in a fixed order and a free one
            // behind this can't be reached yet.
            if (isForVideo && !TryWatchVideo()) break;
            treasure.ClaimItem(treasure.GetCurItemId(), isForVideo);
        }
    }

    void WatchVideoForCoins()
    {
        var offers = Logic.AdsCtrl;
        // The unlock check comes first, so that a locked offer doesn't use up a video.
        if (!offers.IsHomeRVUnlock() || !TryWatchVideo()) return;
        Inventory.AddItem(ItemConst.GoldID, offers.GetRewardVideoCoin(), ItemGotSourceType.rv_home, isAddTemp: true);
    }
}
