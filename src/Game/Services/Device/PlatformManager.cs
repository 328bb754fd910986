using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>What the game asks of the machine and of the services around it.</summary>
public sealed partial class PlatformManager : HostSingleton<PlatformManager>
{
    AdSdkManager? videos;

    public DistChannel GetSDKType() => GameBuildSettings.DistChannel;

    public ADSType GetADSType() => GameBuildSettings.ADSType;

    /// <summary>Opens a letter in the player's mail program. False: there is none.</summary>
    public bool ContactUs(string email, string title, string body) => World.Device.WriteLetter(email, title, body);

    /// <summary>Whether the desktop shows the game's reminders.</summary>
    public bool CheckNotificationState() => World.Device.Reminders is { IsAvailable: true };

    public void InitAds(AdsUserDefineData data)
    {
        // Only with these kinds of service are there advertisements at all.
        if (GetADSType() is not (ADSType.eADSType_ADSDK or ADSType.eADSType_ADMOB)) return;
        videos = new();
        videos.Init(data);
    }

    public bool IsRewardAdReady() => videos?.IsReady(AdFormat.Rewarded) == true;

    public void LoadRewardAds(AdsUserDefineData? request) => videos?.Load(AdFormat.Rewarded, request);

    public void PlayRewardAds(AdsUserDefineData? request) => videos?.Play(AdFormat.Rewarded, request);

    public bool IsInterstitialAdReady() => videos?.IsReady(AdFormat.Interstitial) == true;

    public void LoadInterstitialAds(AdsUserDefineData? request) => videos?.Load(AdFormat.Interstitial, request);

    /// <summary>The page on which developers steer the videos.</summary>
    public void OpenAdInspector() => videos?.ShowInspector();
}
