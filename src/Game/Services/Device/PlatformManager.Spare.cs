/*
 * Asks the device for the online state, and plays interstitials through adManager, which is null
 * until InitAds creates it.
 */
namespace Coralby.Game.Services;

partial class PlatformManager
{
    public bool IsInternetReachability() => World.Device.IsOnline;

    public void PlayInterstitialAds(AdsUserDefineData? request) => adManager?.Play(AdFormat.Interstitial, request);
}
