using Coralby.Game.Table;
using static Coralby.Game.Config.FeatureConfigEnum;

namespace Coralby.Game.Player;

// What a won deal pays, and what it adds to mini-games and events.
partial class GameCtrl
{
    /// <summary>By how much a video after this won deal multiplies its coins.</summary>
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

    void PayWinRewards(BaseCompleteData complete, BaseGameUIData uiData, ItemGotSourceType source)
    {
        complete.addStarCount = GetValueByKey<int>(CommonLevel_RewardStar);
        complete.addGoldCount = GetValueByKey<int>(CommonLevel_RewardGold);
        complete.addExpCount = GetValueByKey<int>(CommonLevel_RewardExp);
        if (uiData.withDiamondReward)
        {
            complete.diamondRewardTimesByRv = 1;
            complete.addDiamondCount = GetValueByKey<int>(CommonLevel_RewardDiamond);
            MultiplyDiamonds(complete);
        }
        TryRun(
        [
            ("puzzle pieces", root => root.AddPuzzleFragments(complete)),
            ("scissors", root => root.AddScissors(complete)),
            ("bingo balls", root => root.AddBingoBalls(complete)),
        ]);
        complete.rewardTimesByRv = GetLevelEndRewardTimesByRvAds();
        PlayerPropertyCtrl.AddItem(ItemConst.Star, complete.addStarCount, source, isAddTemp: true);
        PlayerPropertyCtrl.AddItem(ItemConst.GoldID, complete.addGoldCount, source, isAddTemp: true);
        PlayerPropertyCtrl.AddItem(ItemConst.Diamond, complete.addDiamondCount, source, isAddTemp: false);
        PlayerInfoCtrl.AddExpOnLevelPass(complete.addExpCount);
        TryRun("star chest", root => root.AddStarsToChest(complete.addStarCount));
        TryRun("tournament", root => root.AddStarsToTournament(complete.addStarCount));
        // Together with the deal's own rewards, so that a player who quits now doesn't lose progress in the events.
        NotifyEvents("won deal", static one => one.OnLevelPass());
    }
}
