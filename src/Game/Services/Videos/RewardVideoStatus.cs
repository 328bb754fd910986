namespace Coralby.Game.Services;

/// <summary>How a rewarded video ended. Only Successful pays.</summary>
public enum RewardVideoStatus { Successful, Failed, NotReady, Cancel, Close, Other }
