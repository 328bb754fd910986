/*
 * Maps a reward chest's claim state to an animation name, called as a static member of
 * CommonAnimalName; unlisted states give "Locked".
 */
using Coralby.Game.Player;

namespace Coralby.Game.Effects;

public static class ChestAnimationExtensions
{
    extension(CommonAnimalName)
    {
        public static string GetRewardChestAniName(RewardClaimState state) => state switch
        {
            RewardClaimState.Unlock => "Unlocked",
            RewardClaimState.Claimed => "Opened",
            RewardClaimState.Opening => "Opening",
            _ => "Locked",
        };
    }
}
