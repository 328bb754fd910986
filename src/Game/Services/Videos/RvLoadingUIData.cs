namespace Coralby.Game.Services;

public enum WaitType { WAIT_LoadInterstitialAd, WAIT_LoadRewardAd }

/// <summary>Which video is waited for, how long, and who wants to know.</summary>
public sealed class RvLoadingUIData
{
    public WaitType WaitType;

    /// <summary>Seconds until the window gives up, and between its looks.</summary>
    public float MAX_WAIT_TIME = 5, WAIT_CHECK_TIME = 1;

    public bool HasCloseBtn = true, HasContent = true;

    /// <summary>The key of its text.</summary>
    public string Content = "";

    /// <summary>False: the window only tells that a video is ready.</summary>
    public bool CanPlayAd = true;

    /// <summary>Runs after it has given up.</summary>
    public Action? OverTimeAction;

    public InterstitialAdsSourceType InterAdSourceType;
    public Action<InterstitialStatus>? InterAdCallback;
    public Action<InterstitialAdsSourceType, Action<InterstitialStatus>?, Action<bool>?>? PlayInterstitialAdAction;

    public RVAdsSourceType RVAdSourceType;
    public Action<RewardVideoStatus>? RewardAdCallback;
    public Action<RVAdsSourceType, Action<RewardVideoStatus>?, Action<bool>?>? PlayRewardAdAction;

    /// <summary>Called with whether anything could be shown.</summary>
    public Action<bool>? ReadyState;
}
