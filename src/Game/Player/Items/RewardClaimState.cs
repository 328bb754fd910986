namespace Coralby.Game.Player;

/// <summary>Whether a reward is locked, can be claimed, or was claimed.</summary>
public enum RewardClaimState { None, Lock, Unlock, Claimed, Opening }

/// <summary>Finds the state of a reward that can be claimed as soon as it is reached.</summary>
public static class RewardClaimStates
{
    public static RewardClaimState GetState(bool isClaimed, bool isReached)
    {
        if (isClaimed) return RewardClaimState.Claimed;
        return isReached ? RewardClaimState.Unlock : RewardClaimState.Lock;
    }
}
