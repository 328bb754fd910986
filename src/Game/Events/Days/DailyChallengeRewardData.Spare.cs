using Coralby.Game.Player;

namespace Coralby.Game.Events;

// The game doesn't use these members.
partial record DailyChallengeRewardData
{
    public int RewardType => ItemConst.GoldID;
}
