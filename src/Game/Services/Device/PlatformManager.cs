using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Access to the machine and to external services.</summary>
public sealed partial class PlatformManager : HostSingleton<PlatformManager>
{
    AdSdkManager? videos;

    public DistChannel GetSDKType() => GameBuildSettings.DistChannel;

    public ADSType GetADSType() => GameBuildSettings.ADSType;

    /// <summary>Opens an e-mail in the player's mail program. Returns false if there is none.</summary>
    public bool ContactUs(string email, string title, string body) => World.Device.WriteEmail(email, title, body);

    /// <summary>Whether the desktop shows the game's reminders.</summary>
    public bool CheckNotificationState() => World.Device.Reminders is { IsAvailable: true };

    public void InitAds(AdsUserDefineData data)
    {
        // Advertisements exist only with these kinds of service.
        if (GetADSType() is not (ADSType.eADSType_ADSDK or ADSType.eADSType_ADMOB)) return;
        videos = new();
        videos.Init(data);
    }

    public bool IsRewardAdReady() => videos?.IsReady(AdFormat.Rewarded) == true;

    public void LoadRewardAds(AdsUserDefineData? request) => videos?.Load(AdFormat.Rewarded, request);

    public void PlayRewardAds(AdsUserDefineData? request) => videos?.Play(AdFormat.Rewarded, request);

    public bool IsInterstitialAdReady() => videos?.IsReady(AdFormat.Interstitial) == true;

    public void LoadInterstitialAds(AdsUserDefineData? request) => videos?.Load(AdFormat.Interstitial, request);

    /// <summary>Opens the page on which developers control the videos.</summary>
    public void OpenAdInspector() => videos?.ShowInspector();
}
