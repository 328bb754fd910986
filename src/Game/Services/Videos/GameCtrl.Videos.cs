using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Player;

// Videos that pay: where they may be offered, and what they earn.
partial class GameCtrl
{
    DateTime loseFocusTime;

    public AdsCtrl AdsCtrl { get; } = new();
    public AdsRevenueCtrl AdsRevenueCtrl { get; } = new();

    /// <summary>A player who leaves for a video comes back to the game as it was, however long it took.</summary>
    public FocusLoseType FocusLoseType { get; private set; }

    /// <summary>A window that opens forgets the reason, but not one that was given just now.</summary>
    public void SetFocusType(FocusLoseType target)
    {
        Debugger.LogD($"If the player leaves now, it is for {target}; before, it was for {FocusLoseType}.");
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
    public bool IsCanPlayHomeRewardAd() => IsHomeRVUnlock() && AdsCtrl.IsHomeVideoRested() && IsRewardVideoAvailable();
    public int GetRewardVideoCoin() => AdsCtrl.GetRewardVideoCoin();

    /// <summary>New players are left alone with their first wins.</summary>
    void OfferVideo(BaseCompleteData complete) => complete.NeedShowRvBtn = IsSummaryUIRVUnlock();
}
