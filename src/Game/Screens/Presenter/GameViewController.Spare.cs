using Coralby.Engine;
using Coralby.Game.Effects;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class GameViewController
{
    /// <summary>Flies the day's mission points; the last arrival lets the caller go on.</summary>
    public void FlyDailyMissionPoint(Node? start, Node? target, int count, Action? finished) =>
        FlyItemMgr.Instance.FlyMissionPoints(start ?? FlyItemLayer, target, AtTheLast(finished), MostIcons);

    public void FlyCrown(Node? start, Node? target, string iconPath, Action? finished) =>
        FlyItemMgr.Instance.FlyCrown(start ?? FlyItemLayer, target, iconPath, AtTheLast(finished), 1);

    static Action<int, int> AtTheLast(Action? finished) => (cur, total) =>
    {
        if (cur == total) finished?.Invoke();
    };

    /// <summary>The game shows no advertisements between its screens: the caller goes on at once.</summary>
    public void ShowInterstitialAds(InterstitialAdsSourceType adsType, Action<InterstitialStatus>? displayFinishCallback = null,
        Action<bool>? displayCallback = null)
    {
        displayCallback?.Invoke(false);
        displayFinishCallback?.Invoke(InterstitialStatus.NotReady);
    }
}
