using Coralby.Engine;
using Coralby.Game.Aquarium;
using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Economy;

// What the player does on the home screen after a deal: gifts, events and mini-games.
partial class Player
{
    void ComeHome()
    {
        Take("daily gift", TakeGiftOfTheDay);
        Root.collectMissionCtrl.OnCollectMissionAniFinishedInHome();
        Take("week", static () =>
        {
            var week = Root.WeeklyChallengeCtrl;
            week.EnterWeeklyChallenge();
            week.ClearLevelPassCacheData();
            week.ClaimSmallReward();
            week.ClaimFinalFishReward();
        });
        Take("wheel", SpinWheel);
        Take("shop", static () =>
        {
            foreach (var pack in Root.ShopCtrl.GetAllShopItemData().Where(static pack => pack.IsOnce).ToList()) Root.ShopCtrl.Grant(pack);
        });
        Take("puzzle, dice, bingo", PlayGames);
        Take("ocean pass", TakePass);
        Take("pig", BreakPig);
        Take("save the fish", SaveFish);
        Take("clash", BeatShark);
        SeeFishArrive();
    }

    static void TakeGiftOfTheDay()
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
        if (Root.AllFinishedLevelCount < Setting(FeatureConfigEnum.LuckyWheel_EnableLevel)) return;
        while (wheel.GetRetainTimes() > 0)
        {
            wheel.Reset();
            var field = wheel.StartRoll();
            wheel.Update(10);
            wheel.WheelReward(field);
        }
    }

    static void PlayGames()
    {
        var (puzzle, dice, bingo) = (Root.MiniGamePuzzleCtrl, Root.MiniGameDiceCtrl, Root.MiniGameBingoCtrl);
        while (puzzle.CheckCanClaimReward()) puzzle.ClaimCurReward();
        while (dice.CheckInActivity() && dice.RollDice(out _) > 0) dice.CheckTempMove();
        dice.CleanTemp();
        for (var box = 1; box <= MiniGameDiceCtrl.MAX_BOX_COUNT; box++) dice.ClaimFinalReward(box);
        bingo.CleanTemp();
        while (bingo.CheckInActivity() && bingo.NextBall() != null) bingo.FixBingoState();
    }

    void TakePass()
    {
        var pass = Root.MiniGameOceanPassCtrl;
        pass.CalcAndUnlockMostReward();
        foreach (var tier in pass.CurPassConfig.RewardIds) pass.ClaimFreeReward(tier);
        if (pass.CanGetFinalReward() && Watch()) pass.ClaimFinalReward();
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
    void LiftTreasure()
    {
        var treasure = Root.endlessRVCtrl;
        // 1 and 3 mean that the treasure is open.
        if (treasure.IsOpenActive() is not (1 or 3)) return;
        while (treasure.IsItemCoolDownTimeEnd() && treasure.GetItemConfig(treasure.GetCurItemId()) is { } gift)
        {
            var isForVideo = gift.config.IsRVLevel;
            if (isForVideo && !Watch()) break;
            treasure.ClaimItem(treasure.GetCurItemId(), isForVideo);
        }
    }

    void WatchForCoins()
    {
        var offers = Root.AdsCtrl;
        if (!offers.IsHomeRVUnlock() || !offers.IsHomeVideoPauseOver() || !Watch()) return;
        Purse.AddItem(ItemConst.GoldID, offers.GetRewardVideoCoin(), ItemGotSourceType.rv_home, isAddTemp: true);
        offers.StartHomeVideoPause();
    }
}
