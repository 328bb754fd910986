using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Access to the machine and to external services.</summary>
public sealed partial class PlatformManager : HostSingleton<PlatformManager>
{
    AdSdkManager? adManager;

    public DistChannel GetSDKType() => GameBuildSettings.DistChannel;

    public ADSType GetADSType() => GameBuildSettings.ADSType;

    /// <summary>Opens an e-mail in the player's mail program. Returns false if there is none.</summary>
    public bool ContactUs(string supportEmailAddress, string title, string body) => World.Device.WriteEmail(supportEmailAddress, title, body);

    /// <summary>Whether the desktop shows the game's reminders.</summary>
    public bool CheckNotificationState() => World.Device.Reminders is { IsAvailable: true };

    public void InitAds(AdsUserDefineData data)
    {
        // Only these services have advertisements.
        if (GetADSType() is not (ADSType.eADSType_ADSDK or ADSType.eADSType_ADMOB)) return;
        adManager = new();
        adManager.Init(data);
    }

    public bool IsRewardAdReady() => adManager?.IsReady(AdFormat.Rewarded) == true;

    public void LoadRewardAds(AdsUserDefineData? request) => adManager?.Load(AdFormat.Rewarded, request);

    public void PlayRewardAds(AdsUserDefineData? request) => adManager?.Play(AdFormat.Rewarded, request);

    public bool IsInterstitialAdReady() => adManager?.IsReady(AdFormat.Interstitial) == true;

    public void LoadInterstitialAds(AdsUserDefineData? request) => adManager?.Load(AdFormat.Interstitial, request);

    /// <summary>Opens the video service's own page for developers.</summary>
    public void OpenAdInspector() => adManager?.ShowAdInspector();
}
