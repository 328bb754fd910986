using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Makes coins, diamonds and experience fly to their counters. When the first icon arrives, all of them count as arrived, and the callback runs.
partial class GameViewController
{
    const int MaxFlyingIcons = 10;

    static Node FlyItemLayer => KvUIMgr.Instance!.FlyItemLayer;

    /// <summary>Makes coins fly to a counter, by default to the newest one.</summary>
    public void FlyCoins(Node? start, int count, Action? onFinished) => FlyCoins(start, null, count, onFinished);

    /// <inheritdoc cref="FlyCoins(Node?, int, Action?)"/>
    public void FlyCoins(Node? start, Node? target, int count, Action? onFinished, float delay = 0, FlyItemType kind = FlyItemType.Fly_Coin,
        int multiplier = 0)
    {
        target ??= KvUIMgr.Instance!.GetLatestFlyCoinBar()?.Node;
        if (!target.Exists())
        {
            // If the game has closed the last window by itself, there may be no counter. Counters then show the coins from the next deal on.
            Debugger.LogDWarning("FlyCoins cann't find latest coinBar ");
            onFinished?.Invoke();
            return;
        }
        var isCaptioned = kind is not (FlyItemType.Fly_DailyRewardCoin or FlyItemType.Fly_LevelSummaryRewardCoin);
        var bar = target.Get<FlyCoinBar>();
        var end = bar?.TargetIconPoint ?? target;
        var arrivalHandler = CreateCurrencyArrivalHandler(bar, count, onFinished, MessageEventName.UI_COIN_COUNT_CHANGED);
        FlyItemMgr.Instance.FlyCoins(start ?? FlyItemLayer, end, arrivalHandler, delay, Math.Min(count, MaxFlyingIcons),
            isCaptioned ? count : 0, multiplier);
    }

    /// <summary>Makes diamonds fly to a counter: by default to the newest diamond counter or, if there is none, to the newest coin counter.</summary>
    public void FlyDiamond(Node? start, Node? target, int count, Action? onFinished, float delay = 0)
    {
        target ??= (KvUIMgr.Instance!.GetLatestFlyDiamondBar() ?? KvUIMgr.Instance.GetLatestFlyCoinBar())?.Node;
        var bar = target?.Get<FlyDiamondBar>();
        bar?.ShowForFlight();
        var end = bar?.TargetIconPoint ?? target?.Get<FlyCoinBar>()?.TargetIconPoint ?? target;
        var arrivalHandler = CreateCurrencyArrivalHandler(bar, count, onFinished, MessageEventName.UI_DIAMOND_COUNT_CHANGED);
        FlyItemMgr.Instance.FlyDiamond(start ?? FlyItemLayer, end, arrivalHandler, delay, Math.Min(count, MaxFlyingIcons), count);
    }

    /// <summary>Makes experience points fly to the experience bar of the home screen.</summary>
    public void FlyExps(Node? start, Node? target, Action? onFinished, int count)
    {
        if (KvUIMgr.Instance!.GetTargetUICtrl(GameViewConfigEnum.HomeUI) == null)
        {
            Debugger.LogDError("Experience can't fly: the home screen isn't open.");
            return;
        }
        var bar = KvUIMgr.Instance.GetLatestFlyExpBar();
        FlyItemMgr.Instance.FlyExp(start, target, CreateIconArrivalHandler((cur, iconCount) =>
        {
            GetGameCtrl().PlayerInfoCtrl.CleanExpCache();
            // The player may have left the home screen meanwhile.
            if (bar.Exists()) bar.OnHit(cur, iconCount, count);
            if (cur != 1) return;
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_starChest_starDrop);
            MarkRewardsAsShown();
            GetGameCtrl().StarChestCtrl.CleanStarRewardCache();
            onFinished?.Invoke();
        }), 0, Math.Min(count, MaxFlyingIcons), count);
    }

    /// <summary>
    /// Returns a handler that calls the action once for each icon. A flight that can't be shown only reports its last icon, which counts for all of
    /// them.
    /// </summary>
    static Action<int, int> CreateIconArrivalHandler(Action<int, int> onArrived)
    {
        var last = 0;
        return (cur, iconCount) =>
        {
            while (last < cur) onArrived(++last, iconCount);
        };
    }

    void MarkRewardsAsShown() => GetPlayerPropertyCtrl().CleanTempPropertyDic(CleanPropertyCacheType.normal);

    Action<int, int> CreateCurrencyArrivalHandler(CurrencyBar? bar, int count, Action? onFinished, string willChangeEventName) =>
        CreateIconArrivalHandler((cur, iconCount) =>
    {
        if (cur == 1)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_coinCollect);
            MarkRewardsAsShown();
        }
        if (bar.Exists()) bar.OnHit(cur, iconCount, count);
        if (cur != 1) return;
        onFinished?.Invoke();
        GameMain.Event.Broadcast(willChangeEventName);
        if (bar.Exists()) bar.RefreshCount(false);
    });
}
