/*
 * Passes the game's ad requests to a mediation service and the service's events back to the
 * requests. Init stores the unit ids and starts the service; OnInitialized then loads the first
 * ads. OnAdEvent reports to the latest request of the same format, so a new request for a format
 * takes over the later events. Before Init there are no unit ids, so IsReady gives false and Load
 * asks for nothing.
 */
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Connects the game with the service that provides the videos. Loads the next video as soon as one has ended.</summary>
public sealed class AdSdkManager
{
    /// <summary>
    /// HouseAdMediation is used only if no IAdMediation is found.
    /// </summary>
    readonly IAdMediation mediation = World.Current.FindService<IAdMediation>() ?? World.Current.GetService<HouseAdMediation>();
    readonly Dictionary<AdFormat, string> unitIds = [];
    AdsUserDefineData? initRequest;

    /// <summary>The latest requests to load and to show an advertisement. A call without a request keeps the previous one.</summary>
    readonly Dictionary<AdFormat, AdsUserDefineData> loadRequests = [], playRequests = [];

    public void Init(AdsUserDefineData data)
    {
        // The request and the ids are set before Initialize, because OnInitialized needs both,
        // even if the service calls it at once.
        initRequest = data;
        unitIds[AdFormat.Rewarded] = data.SDK_REWARD_ID;
        unitIds[AdFormat.Interstitial] = data.SDK_INTERSTITIAL_ID;
        unitIds[AdFormat.Banner] = data.SDK_BANNER_ID;
        mediation.Initialize(data.SDK_KEY, OnInitialized, OnAdEvent);
    }

    public bool IsReady(AdFormat format) => unitIds.TryGetValue(format, out var unit) && mediation.IsLoaded(format, unit);

    public void Load(AdFormat format, AdsUserDefineData? request = null)
    {
        if (request != null) loadRequests[format] = request;
        if (unitIds.TryGetValue(format, out var unit)) mediation.Load(format, unit);
    }

    /// <summary>Shows a loaded advertisement. If there is none, only starts to load one.</summary>
    public void Play(AdFormat format, AdsUserDefineData? request)
    {
        // Stored even if nothing can be shown, so the request still learns from OnAdEvent how the
        // load started below ends.
        if (request != null) playRequests[format] = request;
        // The request's userData goes to the service as text, or as an empty string if there is
        // none.
        if (IsReady(format)) mediation.Show(format, unitIds[format], playRequests.GetValueOrDefault(format)?.userData?.ToString() ?? "");
        else Load(format);
    }

    public void ShowAdInspector() => mediation.ShowAdInspector();

    void OnInitialized()
    {
        Load(AdFormat.Interstitial);
        Load(AdFormat.Rewarded);
        initRequest?.ReportStatus(ADSStatus.eADS_InitSuccess, null);
    }

    void OnAdEvent(AdFormat format, AdEvent adEvent, AdInfo? info)
    {
        var play = playRequests.GetValueOrDefault(format);
        switch (adEvent)
        {
            // A load result goes to both the load request and the play request, since Play may
            // have started the load.
            case AdEvent.Loaded or AdEvent.LoadFailed:
                var status = adEvent == AdEvent.Loaded ? ADSStatus.eADS_LoadSuccess : ADSStatus.eADS_LoadFailure;
                loadRequests.GetValueOrDefault(format)?.ReportStatus(status, info);
                play?.ReportStatus(status, info);
                break;
            case AdEvent.Displayed: play?.ReportStatus(ADSStatus.eADS_PlaySuccess, info); break;
            case AdEvent.Clicked: play?.ReportStatus(ADSStatus.eADS_TapAd, info); break;
            case AdEvent.RewardReceived: play?.ReportStatus(ADSStatus.eADS_GetRewardSuccess, info); break;
            // Either event ends this showing, so the next ad is loaded at once for the same
            // format.
            case AdEvent.DisplayFailed or AdEvent.Hidden:
                play?.ReportStatus(adEvent == AdEvent.Hidden ? ADSStatus.eADS_CloseAd : ADSStatus.eADS_PlayFailure, info);
                Load(format);
                break;
            // Without info there is no network or revenue to report, and the event is only logged
            // below.
            case AdEvent.RevenuePaid when info != null:
                if (format == AdFormat.Rewarded) GameLogController.AdsRvPaid(info.NetworkName, info);
                else if (format == AdFormat.Interstitial) GameLogController.AdsInterstitialPaid(info.NetworkName, info);
                else GameLogController.AdsBannerPaid(info.NetworkName, info);
                break;
        }
        Debugger.Log(LogTag.Ads, $"{format} {adEvent}");
    }
}
