using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Home;
using Coralby.Game.Player;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Grants new player levels, and shows their rewards.
partial class GameViewController
{
    bool TryShowLevelUp()
    {
        if (!GetGameCtrl().PlayerInfoCtrl.CheckCanLevelUp()) return false;
        ShowPlayerLevelRewardUI();
        return true;
    }

    /// <summary>Turns experience into levels, and shows their rewards.</summary>
    public void ShowPlayerLevelRewardUI()
    {
        var profile = GetGameCtrl().PlayerInfoCtrl;
        var levelBefore = profile.GetPlayerLevel();
        if (profile.ProcessExpForLevelUp(isOnlyCheckLevelUp: false)) GameMain.Event.Broadcast(MessageEventName.PLAYER_LEVEL_CHANGED);
        if (GetGameCtrl().AquariumController.GetUnlockedFishCount(fishType: 1) <= 1)
            GameLogController.LogNewbieStep(NewbieStep.guide_enter_player_level_reward_ui_1);
        // Only a damaged record can bring more new levels than this at once. Then only the last ones are shown.
        const int MaxLevels = 20;
        var levelAfter = profile.GetPlayerLevel();
        var road = GetLevelRewardProgress(Math.Max(levelBefore, levelAfter - MaxLevels), levelAfter);
        if (road.next != null) WithholdCoins(road);
        showUIController.Show(GameViewConfigEnum.PlayerLevelRewardUI, road);
    }

    /// <summary>Credits the coins of all new levels at once, but keeps each level's coins out of the counter until they fly in.</summary>
    void WithholdCoins(PlayerLevelRewardUIData? levelReward)
    {
        MarkRewardsAsShown();
        var bar = KvUIMgr.Instance!.GetLatestFlyCoinBar() as CurrencyBar;
        for (; levelReward != null; levelReward = levelReward.next)
            if (GetCoins(levelReward) is > 0 and var coins) bar?.HideAmountUntilRewardLands(coins);
    }

    /// <summary>Returns the coins of a level reward: those in the chest, or those that come with the fish. 0 if its level isn't reached.</summary>
    static int GetCoins(PlayerLevelRewardUIData levelReward)
    {
        if (!levelReward.willGetRewardThisTime) return 0;
        return levelReward.isFinalFishReward ? levelReward.bonusCoins : levelReward.rewardItemData.Count;
    }

    /// <summary>
    /// Shows the arrival of a level reward: a fish flies to the shop's tab, and its bonus coins to the coin counter. A chest opens in its own window.
    /// </summary>
    public void ClaimPlayerLevelReward(Node? start, PlayerLevelRewardUIData levelReward)
    {
        if (!levelReward.isFinalFishReward)
        {
            ShowClaimUI(ItemGotSourceType.star_chest, [levelReward.rewardItemData]);
            return;
        }
        var fish = levelReward.rewardItemData.ID;
        Debugger.LogD($"Fish {fish} is unlocked and flies to the shop.");
        DelayShopLesson();
        NewbieLogOnUnlockFish();
        FlyFish(start, NavigationBtnType.FishShop, fish, () => GameMain.Event.Broadcast(MessageEventName.FISH_UNLOCK, fish), FlyItemType.Fly_FishSimple);
        if (GetCoins(levelReward) is > 0 and var coins) FlyCoins(start, coins, null);
    }

    /// <summary>Keeps the shop's lesson from covering the new fish and its coins while they fly.</summary>
    static void DelayShopLesson()
    {
        if (!Guide.CheckFinishedByEventType(GuideEventType.EnterFishShop) || !Guide.CheckFinishedByEventType(GuideEventType.EnterFishShopForSecondTime))
            Guide.DelayBeforeShowGuide = 1.4f;
    }

    /// <summary>Reports to analytics when a new player unlocks one of the first four fish.</summary>
    public void NewbieLogOnUnlockFish() => GameLogController.LogNewbieStep(GetGameCtrl().AquariumController.GetUnlockedFishCount(fishType: 1) switch
    {
        1 => NewbieStep.guide_unlock_fish_first,
        2 => NewbieStep.guide_unlock_fish_second,
        3 => NewbieStep.guide_unlock_fish_third,
        4 => NewbieStep.guide_unlock_fish_fourth,
        _ => NewbieStep.none,
    });

    /// <summary>
    /// Returns the progress towards the first reward above the old level. If the new level is beyond that reward, <c>next</c> has the progress towards
    /// the following one.
    /// </summary>
    PlayerLevelRewardUIData GetLevelRewardProgress(int levelBefore, int levelAfter)
    {
        var profile = GetGameCtrl().PlayerInfoCtrl;
        var id = profile.GetRewardIdByPlayerLevelAsTarget(levelBefore);
        var length = profile.PlayerLevelRewardLevelCostCount(id);
        var target = id > 0 ? profile.GetLevelReward(id).LevelCost : levelBefore + length;
        var level = Math.Min(levelAfter, target);
        var exp = level < levelAfter ? 0 : profile.GetPlayerExp(withCache: true);
        var reward = profile.GetLevelRewardByLevelRewardId(id);
        var missing = Enumerable.Range(level + 1, target - level).Sum(profile.GetExpCost) - exp;
        var coins = id > 0 ? GetGameCtrl().AquariumController.GetFishConfig(reward.ID)?.UnlockCoinReward ?? 0 : 0;
        // Progress towards the next level, now and before the deal.
        var part = Math.Min(1, exp / (float)Math.Max(1, profile.GetExpCost(level + 1)));
        var partBefore = Math.Max(0, 1 - ExpPerWin / (float)Math.Max(1, profile.GetExpCost(levelBefore + 1)));
        var road = new PlayerLevelRewardUIData
        {
            isAutoEnterAfterLevelUp = levelAfter > levelBefore,
            levelBefore = levelBefore,
            level = level,
            mostLeftLevelId = target - length,
            targetLevel = target,
            isFinalFishReward = id > 0,
            rewardItemData = reward,
            bonusCoins = coins,
            progress = (level - target + length + part) / length,
            progressBeforeDeal = (levelBefore - target + length + partBefore) / length,
            moreDealsCount = ExpPerWin <= 0 ? 0 : (Math.Max(0, missing) + ExpPerWin - 1) / ExpPerWin,
            next = level < levelAfter ? GetLevelRewardProgress(level, levelAfter) : null,
        };
        return road with { claim = start => ClaimPlayerLevelReward(start, road) };
    }

    /// <summary>Experience for a won deal.</summary>
    int ExpPerWin => GetGameCtrl().GetValueByKey<int>(FeatureConfigEnum.CommonLevel_RewardExp);
}
