using Coralby.Game.Player;

namespace Coralby.Game.Events;

// What the game itself doesn't call.
partial record DailyChallengeRewardData
{
    public int RewardType => ItemConst.GoldID;
}
