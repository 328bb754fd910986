namespace Coralby.Game.Services;

// The game doesn't use these members.
partial class PlatformManager
{
    public bool IsInternetReachability() => World.Device.IsOnline;

    public void PlayInterstitialAds(AdsUserDefineData? request) => adManager?.Play(AdFormat.Interstitial, request);
}
