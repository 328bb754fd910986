using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>The counter of a currency. At each arrival, its icon bounces and its number climbs.</summary>
public abstract partial class CurrencyBar : FlyItemBarBase, IEventObserver
{
    const float ITEM_ICON_SCALE_BIG_SIZE_TIME = 0.134f, ADD_ITEM_COUNT_TIME = 0.726f, FadeTime = 0.5f, CountUpTime = 0.12f;

    Action? refreshItemBar;
    Tween? countTween, fadeTween;

    // The shown number runs from "startCount", at the beginning of a flight, to "count". "progress" is how far it has come, from 0 to 1.
    int startCount, count;
    double progress = 1;

    /// <summary>Amounts that the player already owns, but whose icons haven't arrived yet. The shown number leaves them out.</summary>
    readonly List<int> heldBack = [];

    public required AlphaGroup contentCG { get; init; }
    public required Node itemIconPoint { get; init; }
    public required Text itemCountText { get; init; }
    public EventButtonController? clickBtn { get; init; }
    public required RewardArrivalEffects boomEfxList { get; init; }

    /// <summary>
    /// Names of the events that refresh the number: "Changed" leaves out rewards that are still on their way, "WillChange" includes them.
    /// </summary>
    protected abstract (string Changed, string WillChange) EventNames { get; }

    public override Node TargetIconPoint => itemIconPoint;

    /// <summary>Shows the player's amount, and keeps it up to date.</summary>
    public void Init(Action? btnClickAction, Action? refreshItemBar)
    {
        this.refreshItemBar = refreshItemBar;
        heldBack.Clear();
        clickBtn?.Init(btnClickAction);
        RefreshCount(false);
        GameMain.Event.RegisterObserver(this);
    }

    public override void OnHit(int curFlyItemCount, int totalFlyItemCount, int realAddItemCount)
    {
        if (curFlyItemCount <= 1)
        {
            (startCount, progress) = (ShownCount, 0);
            // A flight may bring more than HideAmountUntilRewardLands was called with, because a video may have doubled it.
            if (!heldBack.Remove(realAddItemCount) && realAddItemCount >= heldBack.Sum()) heldBack.Clear();
        }
        countTween?.Stop();
        countTween = Node.TweenValue((float)progress, MathF.Max((float)progress, curFlyItemCount / (float)totalFlyItemCount), CountUpTime,
            ShowProgress);
        if (curFlyItemCount == totalFlyItemCount) Run(StartRefreshItemCountAnimation());
        itemIconPoint.Animator.Play(IconAnimation);
        boomEfxList.Play(curFlyItemCount);
    }

    public void HideHitEfx() => boomEfxList.Hide();

    public void SetCount(int count)
    {
        this.count = Math.Max(0, count);
        ShowNumber();
    }

    /// <summary>Leaves an owned amount out of the shown number until its icons arrive. Several flights may be on their way.</summary>
    public void HideAmountUntilRewardLands(int count)
    {
        var last = this.count;
        heldBack.Add(count);
        RefreshCount(false);
        // If the number is climbing, its start value shifts by as much as its end value.
        startCount += this.count - last;
        ShowNumber();
    }

    /// <summary>Reads the player's amount. <paramref name="withTmep"/> includes rewards on their way.</summary>
    public void RefreshCount(bool withTmep)
    {
        if (GameCtrl.Instance is { PlayerPropertyCtrl: { } own }) SetCount(own.GetItemCount(ItemId, withTmep) - heldBack.Sum());
    }

    public IReadOnlyList<string> ListEventInterests() => [EventNames.Changed, EventNames.WillChange];

    public void HandleEvent(EventData e)
    {
        if (e.Name == EventNames.Changed) RefreshCount(false);
        else if (e.Name == EventNames.WillChange) RefreshCount(true);
    }

    protected void Show(bool isShow, bool withAni)
    {
        fadeTween?.Finish();
        if (withAni)
        {
            Node.Active = true;
            fadeTween = contentCG.FadeTo(isShow ? 1 : 0, FadeTime).Then(() => Node.Active = isShow);
        }
        else
        {
            contentCG.Alpha = isShow ? 1 : 0;
            Node.Active = isShow;
        }
        HideHitEfx();
    }

    protected override void Enabled() => World.LanguageChanged += ShowNumber;

    protected override void Disabled()
    {
        World.LanguageChanged -= ShowNumber;
        ShowProgress(1);
    }

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    int ShownCount => progress >= 1 ? count : (int)(startCount + ((long)count - startCount) * progress);

    void ShowProgress(float progress)
    {
        this.progress = progress;
        ShowNumber();
    }

    void ShowNumber() => itemCountText.Value = $"{ShownCount}";

    // Keeps refreshing the number for a moment after the last arrival, to show other changes made in the meantime.
    IEnumerator<Wait> StartRefreshItemCountAnimation()
    {
        yield return Wait.Seconds(ITEM_ICON_SCALE_BIG_SIZE_TIME);
        var end = World.Time + ADD_ITEM_COUNT_TIME;
        while (World.Time < end)
        {
            Refresh();
            yield return Wait.Frame;
        }
        Refresh();
    }

    void Refresh()
    {
        RefreshCount(false);
        refreshItemBar?.Invoke();
    }
}

public sealed class FlyCoinBar : CurrencyBar
{
    public override int ItemId => ItemConst.GoldID;

    protected override (string, string) EventNames => (MessageEventName.COIN_COUNT_CHANGED, MessageEventName.UI_COIN_COUNT_CHANGED);

    public void ShowCoinBar(bool isShow, bool withAni) => Show(isShow, withAni);
}

public sealed class FlyDiamondBar : CurrencyBar
{
    public override int ItemId => ItemConst.Diamond;

    protected override (string, string) EventNames => (MessageEventName.DIAMOND_COUNT_CHANGED, MessageEventName.UI_DIAMOND_COUNT_CHANGED);

    /// <summary>Seconds in which the buttons beside the counter fade out, or in again.</summary>
    public const float AdjacentButtonsFadeTime = .2f;

    /// <summary>Seconds for which the counter stays after the last diamond has arrived.</summary>
    const float StayTime = .9f;

    Routine? hideRoutine;

    /// <summary>Hides (true) or shows (false) the buttons beside the counter. Only set if the counter is hidden until diamonds fly to it.</summary>
    public Action<bool>? SetAdjacentButtonsHidden { get; set; }

    public void ShowDiamondBar(bool isShow, bool withAni) => Show(isShow, withAni);

    /// <summary>Shows the counter before diamonds fly to it, if it is usually hidden.</summary>
    public void ShowForFlight()
    {
        if (SetAdjacentButtonsHidden == null) return;
        hideRoutine?.Stop();
        SetAdjacentButtonsHidden(true);
        ShowDiamondBar(isShow: true, withAni: true);
    }

    public void HideImmediately()
    {
        hideRoutine?.Stop();
        SetAdjacentButtonsHidden?.Invoke(false);
        ShowDiamondBar(isShow: false, withAni: false);
    }

    public override void OnHit(int curFlyItemCount, int totalFlyItemCount, int realAddItemCount)
    {
        base.OnHit(curFlyItemCount, totalFlyItemCount, realAddItemCount);
        if (SetAdjacentButtonsHidden != null && curFlyItemCount == totalFlyItemCount)
            hideRoutine = World.Routines.Run(HideAfterDelay(), "the counter of diamonds");
    }

    IEnumerator<Wait> HideAfterDelay()
    {
        yield return Wait.Seconds(StayTime);
        if (!Node.Exists()) yield break;
        SetAdjacentButtonsHidden!(false);
        ShowDiamondBar(isShow: false, withAni: true);
    }
}
