using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Economy;

// What the player does on the home screen after a deal: gifts, events and mini-games.
partial class Player
{
    void VisitHomeScreen()
    {
        RunAndCountCoins("daily gift", ClaimDailyGift);
        Root.collectMissionCtrl.OnCollectMissionAniFinishedInHome();
        RunAndCountCoins("week", static () =>
        {
            var week = Root.WeeklyChallengeCtrl;
            week.EnterWeeklyChallenge();
            week.ClearLevelPassCacheData();
            week.ClaimSmallReward();
            week.ClaimFinalFishReward();
        });
        RunAndCountCoins("wheel", SpinWheel);
        RunAndCountCoins("shop", static () =>
        {
            foreach (var pack in Root.ShopCtrl.GetAllShopItemData().Where(static pack => pack.IsOnce).ToList()) Root.ShopCtrl.Grant(pack);
        });
        RunAndCountCoins("puzzle, dice, bingo", PlayMiniGames);
        RunAndCountCoins("ocean pass", ClaimPassRewards);
        RunAndCountCoins("pig", BreakPig);
        RunAndCountCoins("save the fish", SaveFish);
        RunAndCountCoins("clash", BeatShark);
        PlaceNewFish();
    }

    static void ClaimDailyGift()
    {
        var gifts = Root.dailyRewardCtrl;
        if (!gifts.CanShowDailyReward) return;
        var fish = gifts.GetTodayFishRewardId();
        gifts.ClaimToday(byRvAds: fish > 0);
        if (fish > 0) Sea.GetNewFish(fish, FishGotSourceType.from_dailyreward);
    }

    static void SpinWheel()
    {
        var wheel = Root.luckWheelCtrl;
        if (Root.AllFinishedLevelCount < GetSetting(FeatureConfigEnum.LuckyWheel_EnableLevel)) return;
        while (wheel.GetRetainTimes() > 0)
        {
            wheel.Reset();
            var field = wheel.StartRoll();
            wheel.Update(10);
            wheel.WheelReward(field);
        }
    }

    static void PlayMiniGames()
    {
        var (puzzle, dice, bingo) = (Root.MiniGamePuzzleCtrl, Root.MiniGameDiceCtrl, Root.MiniGameBingoCtrl);
        while (puzzle.CheckCanClaimReward()) puzzle.ClaimCurReward();
        while (dice.CheckInActivity() && dice.RollDice(out _) > 0) dice.CheckTempMove();
        dice.CleanTemp();
        for (var box = 1; box <= MiniGameDiceCtrl.MAX_BOX_COUNT; box++) dice.ClaimFinalReward(box);
        bingo.CleanTemp();
        while (bingo.CheckInActivity() && bingo.NextBall() != null) bingo.FixBingoState();
    }

    void ClaimPassRewards()
    {
        var pass = Root.MiniGameOceanPassCtrl;
        pass.CalcAndUnlockMostReward();
        foreach (var tier in pass.CurPassConfig.RewardIds) pass.ClaimFreeReward(tier);
        if (pass.CanGetFinalReward() && WatchVideo()) pass.ClaimFinalReward();
    }

    static void BreakPig()
    {
        var pig = Root.MiniGamePigCtrl;
        pig.CleanCoinCache();
        if (pig.isFull() || pig.GetActivityFinishLocalTime() - World.Current.Clock.Local < TimeSpan.FromDays(1)) pig.AddReward();
    }

    static void SaveFish()
    {
        var game = Root.MiniGameSaveFishCtrl;
        if (game.CheckCanClaim(withCache: true)) game.ClaimCurReward();
    }

    /// <summary>Wins the round at once, since players can try it until they win.</summary>
    static void BeatShark()
    {
        var clash = Root.FishClashCtrl;
        if (!clash.IsEnabled()) return;
        clash.CurColumnId = clash.ColumnCount + 1;
        clash.ClaimReward();
    }

    /// <summary>Takes the free gifts, and those that cost a video while the player still watches any today.</summary>
    void ClaimTreasureGifts()
    {
        var treasure = Root.endlessRVCtrl;
        // 1 and 3 mean that the treasure is open.
        if (treasure.IsOpenActive() is not (1 or 3)) return;
        while (treasure.IsItemCoolDownTimeEnd() && treasure.GetItemConfig(treasure.GetCurItemId()) is { } gift)
        {
            var isForVideo = gift.config.IsRVLevel;
            if (isForVideo && !WatchVideo()) break;
            treasure.ClaimItem(treasure.GetCurItemId(), isForVideo);
        }
    }

    void WatchVideoForCoins()
    {
        var offers = Root.AdsCtrl;
        if (!offers.IsHomeRVUnlock() || !offers.IsHomeVideoCooldownOver() || !WatchVideo()) return;
        Purse.AddItem(ItemConst.GoldID, offers.GetRewardVideoCoin(), ItemGotSourceType.rv_home, isAddTemp: true);
        offers.StartHomeVideoCooldown();
    }
}
