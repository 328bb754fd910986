using Coralby.Game.Services;

namespace Coralby.Game.Screens;

/// <summary>What the window waits for: a video, or the caller that closes it.</summary>
public enum WaitUIType { PlayRV, Wait }

/// <summary>The result of waiting for a video.</summary>
public enum HiRewardVideoStatus { Successed, Failed, NotReady, OutTime, UserClose, NetError }

/// <summary>What the window waits for, and the callbacks for the result.</summary>
public sealed class WaitDialogUIData
{
    public WaitUIType WaitUIType { get; set; }
    public bool IsHasCloseBtn { get; set; } = true;
    public string Content { get; set; } = "";

    /// <summary>Text to show after the video.</summary>
    public string AfterContent { get; set; } = "";

    public RVAdsSourceType ViewType { get; set; }

    /// <summary>Whether a video is ready.</summary>
    public Func<bool>? CanPlayRV { get; set; }

    /// <summary>Plays the video and reports its result.</summary>
    public Action<Action<RewardVideoStatus>, RVAdsSourceType>? PlayRVAction { get; set; }

    /// <summary>Called exactly once for each wait for a video.</summary>
    public Action<HiRewardVideoStatus>? RvCallBack { get; set; }

    /// <summary>Called after <see cref="RvCallBack"/> if no video was ready in time.</summary>
    public Action? OutTimeAcation { get; set; }
}
