using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Connects the game with the service that has the videos. Loads the next video as soon as one has ended.</summary>
public sealed class AdSdkManager
{
    readonly IAdMediation mediation = World.Current.FindService<IAdMediation>() ?? World.Current.Service<HouseVideos>();
    readonly Dictionary<AdFormat, string> units = [];
    AdsUserDefineData? initRequest;

    /// <summary>The latest requests to load and to show an advertisement. A call without a request keeps the previous one.</summary>
    readonly Dictionary<AdFormat, AdsUserDefineData> loadRequests = [], playRequests = [];

    public void Init(AdsUserDefineData data)
    {
        initRequest = data;
        units[AdFormat.Rewarded] = data.SDK_REWARD_ID;
        units[AdFormat.Interstitial] = data.SDK_INTERSTITIAL_ID;
        units[AdFormat.Banner] = data.SDK_BANNER_ID;
        mediation.Initialize(data.SDK_KEY, OnInitialized, OnNotice);
    }

    public bool IsReady(AdFormat format) => units.TryGetValue(format, out var unit) && mediation.IsLoaded(format, unit);

    public void Load(AdFormat format, AdsUserDefineData? request = null)
    {
        if (request != null) loadRequests[format] = request;
        if (units.TryGetValue(format, out var unit)) mediation.Load(format, unit);
    }

    /// <summary>Shows a loaded advertisement. If there is none, only starts to load one.</summary>
    public void Play(AdFormat format, AdsUserDefineData? request)
    {
        if (request != null) playRequests[format] = request;
        if (IsReady(format)) mediation.Show(format, units[format], playRequests.GetValueOrDefault(format)?.userData?.ToString() ?? "");
        else Load(format);
    }

    public void ShowInspector() => mediation.ShowInspector();

    void OnInitialized()
    {
        Load(AdFormat.Interstitial);
        Load(AdFormat.Rewarded);
        initRequest?.Report(ADSStatus.eADS_InitSuccess, null);
    }

    void OnNotice(AdFormat format, AdNotice notice, AdInfo? info)
    {
        var play = playRequests.GetValueOrDefault(format);
        switch (notice)
        {
            case AdNotice.Loaded or AdNotice.LoadFailed:
                var status = notice == AdNotice.Loaded ? ADSStatus.eADS_LoadSuccess : ADSStatus.eADS_LoadFailure;
                loadRequests.GetValueOrDefault(format)?.Report(status, info);
                play?.Report(status, info);
                break;
            case AdNotice.Displayed: play?.Report(ADSStatus.eADS_PlaySuccess, info); break;
            case AdNotice.Clicked: play?.Report(ADSStatus.eADS_TapAd, info); break;
            case AdNotice.RewardReceived: play?.Report(ADSStatus.eADS_GetRewardSuccess, info); break;
            case AdNotice.DisplayFailed or AdNotice.Hidden:
                play?.Report(notice == AdNotice.Hidden ? ADSStatus.eADS_CloseAd : ADSStatus.eADS_PlayFailure, info);
                Load(format);
                break;
            case AdNotice.RevenuePaid when info != null:
                if (format == AdFormat.Rewarded) GameLogController.AdsRvPaid(info.NetworkName, info);
                else if (format == AdFormat.Interstitial) GameLogController.AdsInterstitialPaid(info.NetworkName, info);
                else GameLogController.AdsBannerPaid(info.NetworkName, info);
                break;
        }
        Debugger.Log(LogTag.Ads, $"{format} {notice}");
    }
}
