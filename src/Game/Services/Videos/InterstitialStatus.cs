namespace Coralby.Game.Services;

/// <summary>How an advertisement between two screens ended.</summary>
public enum InterstitialStatus { Successful, Failed, NotReady }
