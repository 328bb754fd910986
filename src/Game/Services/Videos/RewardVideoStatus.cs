namespace Coralby.Game.Services;

/// <summary>How a rewarded video ended. Only the first pays.</summary>
public enum RewardVideoStatus { Successful, Failed, NotReady, Cancel, Close, Other }
