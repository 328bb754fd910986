using Coralby.Game.Player;

namespace Coralby.Game.Events;

// Members that only previews or planned features need.
partial record DailyChallengeRewardData
{
    public int RewardType => ItemConst.GoldID;
}
