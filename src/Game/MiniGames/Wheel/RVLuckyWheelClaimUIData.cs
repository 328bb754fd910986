using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Services;

namespace Coralby.Game.MiniGames;

/// <summary>The data of the wheel's prize window. The prize is already paid; a video adds more of it.</summary>
public sealed class RVLuckyWheelClaimUIData
{
    public required LuckyWheelConfig wheelConfig { get; init; }

    /// <summary>Whether a video is available.</summary>
    public required bool hasRv { get; init; }

    /// <summary>Lets coins fly. Takes the start node, the number and a callback for their arrival.</summary>
    public required Action<Node?, int, Action?> FlyCoinAction { get; init; }

    /// <summary>Lets diamonds fly. Takes the start and target nodes, the number, a callback for their arrival, and a delay in seconds.</summary>
    public required Action<Node?, Node?, int, Action?, float> FlyDiamondAction { get; init; }

    /// <summary>Has to close the window. Takes whether a video was watched.</summary>
    public required Action<bool> ClaimClickCallBack { get; init; }
    public required Action<RVAdsSourceType, Action<RewardVideoStatus>> showRewardVideoAd { get; init; }

    /// <summary>Pays what the video adds.</summary>
    public required Action onRewardVideoSucess { get; init; }
}
