using Coralby.Game.Services;

namespace Coralby.Game.Screens;

/// <summary>For a video, or until someone closes the window.</summary>
public enum WaitUIType { PlayRV, Wait }

/// <summary>What came of waiting for a video.</summary>
public enum HiRewardVideoStatus { Successed, Failed, NotReady, OutTime, UserClose, NetError }

/// <summary>What is waited for, and what is told how it ended.</summary>
public sealed class WaitDialogUIData
{
    public WaitUIType WaitUIType { get; set; }
    public bool IsHasCloseBtn { get; set; } = true;
    public string Content { get; set; } = "";

    /// <summary>Shown after the video.</summary>
    public string AfterContent { get; set; } = "";

    public RVAdsSourceType ViewType { get; set; }

    /// <summary>Whether a video is ready.</summary>
    public Func<bool>? CanPlayRV { get; set; }

    /// <summary>Plays it and reports its end.</summary>
    public Action<Action<RewardVideoStatus>, RVAdsSourceType>? PlayRVAction { get; set; }

    /// <summary>Comes exactly once for each wait for a video.</summary>
    public Action<HiRewardVideoStatus>? RvCallBack { get; set; }

    /// <summary>Follows it when no video came in time.</summary>
    public Action? OutTimeAcation { get; set; }
}
