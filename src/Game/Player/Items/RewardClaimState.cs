namespace Coralby.Game.Player;

/// <summary>Where a reward stands on its way to the player.</summary>
public enum RewardClaimState { None, Lock, Unlock, Claimed, Opening }
