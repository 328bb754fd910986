/*
 * Fixes gold as the item type of each month reward.
 */
using Coralby.Game.Player;

namespace Coralby.Game.Events;

partial record DailyChallengeRewardData
{
    public int RewardType => ItemConst.GoldID;
}
