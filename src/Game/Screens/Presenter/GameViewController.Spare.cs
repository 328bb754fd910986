using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class GameViewController
{
    /// <summary>Flies the day's mission points. The callback runs at the last arrival.</summary>
    public void FlyDailyMissionPoint(Node? start, Node? target, int count, Action? onFinished) =>
        FlyItemMgr.Instance.FlyMissionPoints(start ?? FlyItemLayer, target, CreateFlightEndHandler(onFinished), MaxFlyingIcons);

    /// <summary>Flies stars to the star chest, an icon for each.</summary>
    public void FlyStars(Node? start, Node? target, Action? onFinished, int count)
    {
        var bar = KvUIMgr.Instance!.GetLatestFlyStarBar();
        FlyItemMgr.Instance.FlyStars(start, target, CreateIconArrivalHandler((cur, iconCount) =>
        {
            GetGameCtrl().StarChestCtrl.CleanStarRewardCache();
            if (!bar.Exists()) bar = KvUIMgr.Instance.GetLatestFlyStarBar();
            if (bar.Exists()) bar.OnHit(cur, iconCount, count);
            else Debugger.LogDError("error in FlyStar, no star bar exists now");
            if (cur == 1) SoundConfigManager.PlayAudio(SoundConfigEnum.au_starChest_starDrop);
            if (cur != iconCount) return;
            MarkRewardsAsShown();
            onFinished?.Invoke();
        }), 0, count);
    }

    /// <summary>Flies coins that are not counted. The callback runs at the first arrival.</summary>
    public void FlySmallCoin(Node? start, Node? target, Action? onFinished, int iconCount, float delay) =>
        FlyItemMgr.Instance.FlySmallCoins(start, target?.Get<FlyCoinBar>()?.TargetIconPoint ?? target, CreateIconArrivalHandler((cur, _) =>
        {
            if (cur != 1) return;
            if (iconCount != 1) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_coinCollect);
            onFinished?.Invoke();
        }), delay, iconCount, 0);

    static Action<int, int> CreateFlightEndHandler(Action? onFinished) => (cur, iconCount) =>
    {
        if (cur == iconCount) onFinished?.Invoke();
    };

    /// <summary>The game shows no advertisements between its screens, so both callbacks run at once.</summary>
    public void ShowInterstitialAds(InterstitialAdsSourceType adsType, Action<InterstitialStatus>? displayFinishCallback = null,
        Action<bool>? displayCallback = null)
    {
        displayCallback?.Invoke(false);
        displayFinishCallback?.Invoke(InterstitialStatus.NotReady);
    }
}
