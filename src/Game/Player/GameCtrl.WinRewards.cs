using Coralby.Engine;
using Coralby.Game.Table;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Player;

// Grants the rewards for a won deal, and adds to the progress in mini-games and events.
partial class GameCtrl
{
    /// <summary>Returns the factor by which a video multiplies the coins, unless the summary has a row of multipliers.</summary>
    public int GetLevelEndRewardTimesByRvAds()
    {
        var times = MainProgressCtrl.levelEndRewardTimesByRvAdsArray;
        return times.Count == 0 ? 1 : times[AllFinishedLevelCount % times.Count];
    }

    /// <summary>Fills up the coins after the first won deal, so that the player can always buy a first fish.</summary>
    void TopUpCoins()
    {
        var missing = GetValueByKey<int>(CommonConst_InitCoin) - PlayerPropertyCtrl.GetItemCount(ItemConst.GoldID, isAddTemp: true);
        if (missing > 0) PlayerPropertyCtrl.AddItem(ItemConst.GoldID, missing, ItemGotSourceType.init, isAddTemp: false);
    }

    void PayWinRewards(BaseCompleteData winData, BaseGameUIData uiData, ItemGotSourceType source)
    {
        // A clock that shows a time before this game was made is certainly wrong, and will be set right.
        if (World.Current.Clock.Utc.Year >= 2025) RunForEachGameEvent("times of events", static gameEvent => gameEvent.CorrectFutureTimes());
        winData.addStarCount = GetValueByKey<int>(CommonLevel_RewardStar);
        winData.addGoldCount = GetValueByKey<int>(CommonLevel_RewardGold);
        winData.addExpCount = GetValueByKey<int>(CommonLevel_RewardExp);
        if (uiData.withDiamondReward)
        {
            winData.diamondRewardTimesByRv = 1;
            winData.addDiamondCount = GetValueByKey<int>(CommonLevel_RewardDiamond);
            MultiplyDiamonds(winData);
        }
        RunAndLogErrors(
        [
            ("puzzle pieces", root => root.AddPuzzleFragments(winData)),
            ("scissors", root => root.AddScissors(winData)),
            ("bingo balls", root => root.AddBingoBalls(winData)),
        ]);
        winData.rewardTimesByRv = GetLevelEndRewardTimesByRvAds();
        PlayerPropertyCtrl.AddItem(ItemConst.Star, winData.addStarCount, source, isAddTemp: true);
        PlayerPropertyCtrl.AddItem(ItemConst.GoldID, winData.addGoldCount, source, isAddTemp: true);
        PlayerPropertyCtrl.AddItem(ItemConst.Diamond, winData.addDiamondCount, source, isAddTemp: false);
        PlayerInfoCtrl.AddExpOnLevelPass(winData.addExpCount);
        RunAndLogErrors("star chest", root => root.AddStarsToChest(winData.addStarCount));
        RunAndLogErrors("tournament", root => root.AddStarsToTournament(winData.addStarCount));
        // Runs together with the deal's own rewards, so that a player who quits now doesn't lose progress in the events.
        RunForEachGameEvent("won deal", static gameEvent => gameEvent.OnLevelPass());
    }
}
