using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    /// <summary>Makes the day's mission points fly to a target. The callback runs when the last one arrives.</summary>
    public void FlyDailyMissionPoint(Node? start, Node? target, int count, Action? onFinished) =>
        FlyItemMgr.Instance.FlyMissionPoints(start ?? FlyItemLayer, target, CreateFlightEndHandler(onFinished), MaxFlyingIcons);

    /// <summary>Makes stars fly to the star chest, with one icon for each star.</summary>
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

    /// <summary>Makes coins fly without changing a counter. The callback runs when the first one arrives.</summary>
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

    /// <summary>Runs both callbacks at once, since the game shows no advertisements between its screens.</summary>
    public void ShowInterstitialAds(InterstitialAdsSourceType adsType, Action<InterstitialStatus>? displayFinishCallback = null,
        Action<bool>? displayCallback = null)
    {
        displayCallback?.Invoke(false);
        displayFinishCallback?.Invoke(InterstitialStatus.NotReady);
    }
}
