namespace Coralby.Game.Player;

/// <summary>Whether a reward is locked, can be claimed, or was claimed.</summary>
public enum RewardClaimState { None, Lock, Unlock, Claimed, Opening }
