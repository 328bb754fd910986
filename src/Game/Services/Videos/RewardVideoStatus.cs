namespace Coralby.Game.Services;

/// <summary>How a rewarded video ended. Only Successful earns the reward.</summary>
public enum RewardVideoStatus { Successful, Failed, NotReady, Cancel, Close, Other }
