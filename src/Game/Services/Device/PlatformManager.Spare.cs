namespace Coralby.Game.Services;

// Unused by the game itself.
partial class PlatformManager
{
    public bool IsInternetReachability() => World.Device.IsOnline;

    public void PlayInterstitialAds(AdsUserDefineData? request) => videos?.Play(AdFormat.Interstitial, request);
}
