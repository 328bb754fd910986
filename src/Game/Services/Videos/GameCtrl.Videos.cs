using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

// Gives access to rewarded videos and their revenue, and records why the player leaves the game.
partial class GameCtrl
{
    /// <summary>When <see cref="FocusLoseType"/> was last set.</summary>
    DateTime loseFocusTime;

    public AdsCtrl AdsCtrl { get; } = new();
    public AdsRevenueCtrl AdsRevenueCtrl { get; } = new();

    /// <summary>Why the player leaves the game, if known. After a long absence, the game restarts only if this is None.</summary>
    public FocusLoseType FocusLoseType { get; private set; }

    /// <summary>Sets the reason why the player is about to leave. Each window that opens resets it, unless it was set in the last second.</summary>
    public void SetFocusType(FocusLoseType target)
    {
        Debugger.LogD($"Reason for the next absence: {target}, before {FocusLoseType}.");
        var now = World.Current.Clock.Local;
        if (target == FocusLoseType.NoneAndInGame)
        {
            if ((now - loseFocusTime).Duration().TotalSeconds < 1) return;
            target = FocusLoseType.None;
        }
        (FocusLoseType, loseFocusTime) = (target, now);
    }

    /// <inheritdoc cref="AdsCtrl.IsRewardVideoAvailable"/>
    public bool IsRewardVideoAvailable() => AdsCtrl.IsRewardVideoAvailable();

    /// <inheritdoc cref="AdsCtrl.ShowRewardVideoAd"/>
    public void ShowRewardVideoAd(RVAdsSourceType adsType, Action<RewardVideoStatus>? displayFinishCallback, Action<bool>? displayCallback = null) =>
        AdsCtrl.ShowRewardVideoAd(adsType, displayFinishCallback, displayCallback);

    public void RequestRVAd() => AdsCtrl.RequestRVAd();
    public bool IsSummaryUIRVUnlock() => AdsCtrl.IsSummaryUIRVUnlock();
    public bool IsHomeRVUnlock() => AdsCtrl.IsHomeRVUnlock();
    public bool IsCanPlayHomeRewardAd() => IsHomeRVUnlock() && IsRewardVideoAvailable();
    public int GetRewardVideoCoin() => AdsCtrl.GetRewardVideoCoin();

    /// <summary>Decides whether the summary of a won deal offers a video. New players get none after their first wins.</summary>
    void OfferVideo(BaseCompleteData winData) => winData.NeedShowRvBtn = IsSummaryUIRVUnlock();
}
