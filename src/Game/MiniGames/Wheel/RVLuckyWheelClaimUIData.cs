using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.MiniGames;

/// <summary>A prize of the wheel, already paid, and more of it for a video.</summary>
public sealed class RVLuckyWheelClaimUIData
{
    public required LuckyWheelConfig wheelConfig { get; init; }

    /// <summary>Whether a video can be had.</summary>
    public required bool hasRv { get; init; }

    /// <summary>Start, count, what follows.</summary>
    public required Action<Node?, int, Action?> FlyCoinAction { get; init; }

    /// <summary>Start, target, count, what follows, delay in seconds.</summary>
    public required Action<Node?, Node?, int, Action?, float> FlyDiamondAction { get; init; }

    /// <summary>Has to close the window. Takes whether a video was watched.</summary>
    public required Action<bool> ClaimClickCallBack { get; init; }
    public required Action<RVAdsSourceType, Action<RewardVideoStatus>> showRewardVideoAd { get; init; }

    /// <summary>Pays what the video adds.</summary>
    public required Action onRewardVideoSucess { get; init; }
}
