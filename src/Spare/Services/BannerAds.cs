using System.Numerics;
using Coralby.Game.Debug;

namespace Coralby.Game.Services;

/// <summary>A service that provides advertising banners for the bottom of the program window.</summary>
public interface IBannerMediation
{
    /// <param name="onLoaded">Called with the banner's size in pixels, or null if there is none.</param>
    void Create(string unitId, Action<Vector2?> onLoaded);

    void Show(bool isShown);
}

/// <summary>A banner at the bottom of the program window. The game has none; its videos come through <see cref="AdSdkManager"/>.</summary>
/// <param name="hasRoom">Whether the current screen has room for the banner.</param>
public sealed class BannerAds(IBannerMediation service, string unitId, Func<bool> hasRoom)
{
    Vector2? size;
    bool isLoading, isRequested, isShown;

    /// <summary>Called when a banner was loaded, or could not be.</summary>
    public Action<ADSStatus>? StatusReported { get; set; }

    public bool IsBannerAdReady() => size != null;

    public float GetWidthInPixels() => size?.X ?? 0;

    public float GetHeightInPixels() => size?.Y ?? 0;

    public void LoadBannerAds()
    {
        if (isLoading) return;
        isLoading = true;
        service.Create(unitId, bannerSize =>
        {
            (isLoading, size) = (false, bannerSize);
            StatusReported?.Invoke(bannerSize == null ? ADSStatus.eADS_LoadFailure : ADSStatus.eADS_LoadSuccess);
        });
    }

    public void ShowBannerAds() => isRequested = true;

    public void HideBannerAds() => isRequested = false;

    /// <summary>Shows or hides the banner, depending on what is on screen. To be called in each frame.</summary>
    public void Update()
    {
        var shows = isRequested && !BackDoorCtrl.Instance.GetIsBannerForceHide() && IsBannerAdReady() && hasRoom();
        if (shows == isShown) return;
        isShown = shows;
        service.Show(shows);
    }
}
