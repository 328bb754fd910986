/*
 * Registers the Build methods of the event screens under their names; they are passed as
 * delegates, so nothing is built during AddTo.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Events;

/// <summary>The templates of the week, the cup and the hunt.</summary>
public static class EventTemplates
{
    public static void AddTo(Assets assets)
    {
        assets.Add(nameof(WeeklyChallengeUI), WeeklyChallengeUI.Build);
        assets.Add(nameof(WeeklyChallengeDetailsUI), WeeklyChallengeDetailsUI.Build);
        assets.Add(nameof(DailyChallengeUI), DailyChallengeUI.Build);
        assets.Add(nameof(RankListUI), RankListUI.Build);
        // The key comes from the enum because its member lacks the class's UI suffix:
        // nameof(RankListHTPUI) would register a different name.
        assets.Add(nameof(GameViewConfigEnum.RankListHTP), RankListHTPUI.Build);
        assets.Add(nameof(StarRankStartUI), StarRankStartUI.Build);
        assets.Add(nameof(StarRankRewardUI), StarRankRewardUI.Build);
        assets.Add(nameof(CollectMissionDesUI), CollectMissionDesUI.Build);
        assets.Add(nameof(DailyMissionUI), DailyMissionUI.Build);
        assets.Add(nameof(StarRewardCycleUI), StarRewardCycleUI.Build);
        assets.Add(nameof(BetMapUI), BetMapUI.Build);
        assets.Add(nameof(BetEnableTipUI), BetEnableTipUI.Build);
        assets.Add(nameof(BetQuitConfirmUI), BetQuitConfirmUI.Build);
    }
}
