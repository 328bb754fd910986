namespace Coralby.Game.Services;

// Members that only previews or planned features need.
partial class PlatformManager
{
    public bool IsInternetReachability() => World.Device.IsOnline;

    public void PlayInterstitialAds(AdsUserDefineData? request) => adManager?.Play(AdFormat.Interstitial, request);
}
