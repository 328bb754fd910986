namespace Coralby.Game.Services;

public enum WaitType { WAIT_LoadInterstitialAd, WAIT_LoadRewardAd }

/// <summary>Settings for <see cref="RvLoadingUI"/>: the type of video, time limits and callbacks.</summary>
public sealed class RvLoadingUIData
{
    public WaitType WaitType;

    /// <summary>Maximum time to wait for a video, and time between two checks for one, in seconds.</summary>
    public float MAX_WAIT_TIME = 5, WAIT_CHECK_TIME = 1;

    public bool HasCloseBtn = true, HasContent = true;

    /// <summary>Text key of the message.</summary>
    public string Content = "";

    /// <summary>False if the window only reports that a video is ready, without playing it.</summary>
    public bool CanPlayAd = true;

    /// <summary>Called if no video has come in time.</summary>
    public Action? OverTimeAction;

    public InterstitialAdsSourceType InterAdSourceType;
    public Action<InterstitialStatus>? InterAdCallback;
    public Action<InterstitialAdsSourceType, Action<InterstitialStatus>?, Action<bool>?>? PlayInterstitialAdAction;

    public RVAdsSourceType RVAdSourceType;
    public Action<RewardVideoStatus>? RewardAdCallback;
    public Action<RVAdsSourceType, Action<RewardVideoStatus>?, Action<bool>?>? PlayRewardAdAction;

    /// <summary>Receives whether anything could be shown.</summary>
    public Action<bool>? ReadyState;
}
