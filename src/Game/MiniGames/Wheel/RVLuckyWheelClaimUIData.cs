using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.MiniGames;

/// <summary>The data of the wheel's prize window. The prize has already been paid; a video multiplies it.</summary>
public sealed class RVLuckyWheelClaimUIData
{
    public required LuckyWheelConfig wheelConfig { get; init; }

    /// <summary>Whether a video is available.</summary>
    public required bool hasRv { get; init; }

    /// <summary>Makes coins fly to their counter. Takes the start node, the number and a callback for their arrival.</summary>
    public required Action<Node?, int, Action?> FlyCoinAction { get; init; }

    /// <summary>
    /// Makes diamonds fly to a counter. Takes the start node, the counter, the number, a callback for their arrival, and a delay in seconds.
    /// </summary>
    public required Action<Node?, Node?, int, Action?, float> FlyDiamondAction { get; init; }

    /// <summary>Called when the player claims the prize, which was paid before. Must close the window. Takes whether a video was watched.</summary>
    public required Action<bool> ClaimClickCallBack { get; init; }
    public required Action<RVAdsSourceType, Action<RewardVideoStatus>> showRewardVideoAd { get; init; }

    /// <summary>Pays the additional prize for the video.</summary>
    public required Action onRewardVideoSucess { get; init; }
}
