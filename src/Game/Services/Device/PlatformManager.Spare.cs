namespace Coralby.Game.Services;

// What the game itself doesn't call.
partial class PlatformManager
{
    public bool IsInternetReachability() => World.Device.IsOnline;

    public void PlayInterstitialAds(AdsUserDefineData? request) => videos?.Play(AdFormat.Interstitial, request);
}
