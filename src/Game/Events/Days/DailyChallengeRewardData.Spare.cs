using Coralby.Game.Player;

namespace Coralby.Game.Events;

// Unused by the game itself.
partial record DailyChallengeRewardData
{
    public int RewardType => ItemConst.GoldID;
}
