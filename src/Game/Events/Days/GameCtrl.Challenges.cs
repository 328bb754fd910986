using Coralby.Game.Config;
using Coralby.Game.Events;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// Counts the deals of the daily and the weekly challenge, and pays their rewards.
partial class GameCtrl
{
    DailyChallengePlayCtrl? dailyChallengePlayCtrl;

    public DailyChallengeCtrl DailyChallengeCtrl { get; } = new();
    public WeeklyChallengeCtrl WeeklyChallengeCtrl { get; } = new();

    public DailyChallengePlayCtrl GetDailyChallengePlayCtrl()
    {
        if (dailyChallengePlayCtrl != null) return dailyChallengePlayCtrl;
        dailyChallengePlayCtrl = new();
        dailyChallengePlayCtrl.Init(this);
        return dailyChallengePlayCtrl;
    }

    public void DailyChallengeProgressStart(DailyChallengeDayData dayData)
    {
        DailyChallengeCtrl.OnLevelStart(dayData);
        WeeklyChallengeCtrl.OnLevelStart(WeeklyChallengeCtrl.GetWeeklyChallengeDayLevelData(dayData));
        PlayerInfoCtrl.OnLevelStart(SolitaireMode.DailyChallenge, GetDailyChallengePlayCtrl().solitaireParam.isDraw3);
        StarChestCtrl.CleanStarRewardCache();
        PlayerPropertyCtrl.OnLevelStart();
    }

    /// <summary>
    /// For developers: marks the selected deal of the calendar as solved. Pays its stars and coins, and counts the stars for the star chest.
    /// The deal doesn't count for statistics, levels or other events.
    /// </summary>
    public LevelRewardFromGame WinChallengeWithoutPlaying(DailyChallengeDayData dayData)
    {
        DailyChallengeCtrl.OnLevelPass(dayData);
        var reward = new LevelRewardFromGame
        {
            star = GetValueByKey<int>(FeatureConfigEnum.CommonLevel_RewardStar), gold = GetValueByKey<int>(FeatureConfigEnum.CommonLevel_RewardGold),
        };
        PlayerPropertyCtrl.AddItem(ItemConst.Star, reward.star, ItemGotSourceType.daily_challenge_level_pass_reward, isAddTemp: true);
        PlayerPropertyCtrl.AddItem(ItemConst.GoldID, reward.gold, ItemGotSourceType.daily_challenge_level_pass_reward, isAddTemp: true);
        AddStarsToChest(reward.star);
        return reward;
    }

    /// <summary>
    /// Counts a won deal of the daily or weekly challenge and pays the reward for it. The play controller calls this once for each deal.
    /// </summary>
    public DailyChallengeCompleteUIData DailyChallengePassLevel(SolitaireParam levelParam, BaseGameUIData uiData, LevelSummaryBaseData summaryData,
        DailyChallengeDayData dayData)
    {
        var complete = new DailyChallengeCompleteUIData { playMode = SolitaireMode.DailyChallenge, DailyLevelData = dayData };
        RecordResult(complete, levelParam.isDraw3, summaryData);
        HandleWin(complete, uiData);
        complete.addCrownCount = GetValueByKey<int>(FeatureConfigEnum.DailyChallengeLevel_RewardCrown);
        PayWinRewards(complete, uiData, ItemGotSourceType.daily_challenge_level_pass_reward);
        RunAndLogErrors("daily missions", root => root.AddDailyMissionProgress(complete));
        // The weekly challenge comes first because it needs the chosen deal, which the calendar resets.
        WeeklyChallengeCtrl.OnLevelPass(WeeklyChallengeCtrl.GetWeeklyChallengeDayLevelData(dayData));
        DailyChallengeCtrl.OnLevelPass(dayData);
        return complete;
    }
}
