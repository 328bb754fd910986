using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Effects;

/// <summary>A flying reward icon, such as a coin or a fish. Its arrival is reported exactly once, even if the icon is removed earlier.</summary>
public sealed class OneItemBase : Component, IEventObserver
{
    const float ITEM_FADE_TIME = 0.08f;

    Action? finishFlyAction;

    public required AlphaGroup fadeGroup { get; init; }
    public required Image image { get; init; }

    /// <summary>The trail. It is only shown while the icon flies.</summary>
    public Node? showPoint { get; init; }

    /// <summary>Name of the effect at the end of the flight; may be empty.</summary>
    public string endExplodeEffectPath { get; init; } = "";

    OneItemExtraInfo? ExtraInfo => field ??= Node.Get<OneItemExtraInfo>();

    /// <summary>Hides the icon until its flight starts.</summary>
    public void Init()
    {
        image.Node.Active = true;
        if (showPoint.Exists()) showPoint.Active = false;
        fadeGroup.Alpha = 0;
    }

    public void SetExtraInfo(Picture? sprite, int addCount, int times)
    {
        if (ExtraInfo is not { } extra) return;
        extra.SetImageSprite(sprite);
        extra.SetTextByCount(addCount);
        extra.SetTextByTimes(times);
    }

    public void SetExtraInfoByStr(Picture? sprite, string addCount, string times)
    {
        if (ExtraInfo is not { } extra) return;
        extra.SetImageSprite(sprite);
        extra.SetTextInfo(addCount);
        extra.SetTextByTimes(times);
    }

    /// <summary>Flies to the target's current position, after a delay in seconds.</summary>
    public void Fly(Action finishFly, Node targetPos, float delay, FlyItemType itemType, AnimationCurveForFlyItem flyItemCurveData)
    {
        StopRoutines();
        finishFlyAction = finishFly;
        Run(Fly(targetPos, delay, itemType == FlyItemType.Fly_Star, flyItemCurveData));
    }

    /// <summary>Clears the amount and the multiplier. Called when the icon has arrived.</summary>
    public void OnHit() => SetExtraInfo(null, 0, 1);

    /// <summary>Ends the flight at once. The icon counts as arrived.</summary>
    public void Kill() => Node.Active = false;

    public IReadOnlyList<string> ListEventInterests() => [MessageEventName.APP_FAKE_REBOOT];

    public void HandleEvent(EventData e) => Kill();

    protected override void Created() => GameMain.Event.RegisterObserver(this);

    protected override void Disabled() => ReportArrival();

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    IEnumerator<Wait> Fly(Node targetPos, float delay, bool isStar, AnimationCurveForFlyItem curves)
    {
        if (isStar) fadeGroup.Alpha = 1;
        else fadeGroup.FadeTo(1, ITEM_FADE_TIME).Ease(Ease.InQuart);
        var target = Node.Parent!.PointFromWorld(targetPos.WorldPosition);
        if (delay > 0) yield return Wait.Seconds(delay);

        if (showPoint.Exists()) showPoint.Active = true;
        if (isStar && CommonAniCurve.Instance?.flyStarRotationData is { } spin)
            Node.RotateBy(spin.isClockwise ? -spin.angleInDegree : spin.angleInDegree, curves.flyTime).Ease(spin.curve);
        Node.ScaleTo(curves.scaleTo, curves.flyTime).Ease(curves.curveForScale);
        Node.MoveXTo(target.X, curves.flyTime).Ease(curves.xyPair.CurveOfX);
        yield return Wait.For(Node.MoveYTo(target.Y, curves.flyTime).Ease(curves.xyPair.CurveOfY));

        ReportArrival();
        if (endExplodeEffectPath.Length > 0) Node.Parent!.ShowEffect(endExplodeEffectPath, 1, effect => effect?.Position = Node.Position);
        yield return Wait.For(fadeGroup.FadeTo(0, ITEM_FADE_TIME).Ease(Ease.OutQuart));
        image.Node.Active = false;
    }

    void ReportArrival()
    {
        var finish = finishFlyAction;
        finishFlyAction = null;
        finish?.Invoke();
    }
}

/// <summary>Shows the data of an icon: a picture, an amount and a multiplier.</summary>
public sealed partial class OneItemExtraInfo : Component
{
    public required Text textInfo { get; init; }
    public required Text textTimes { get; init; }
    public required Image imageInfo { get; init; }

    public int countInView { get; private set; }
    public int timesInView { get; private set; }

    public void SetTextByCount(int count)
    {
        countInView = count;
        textInfo.Value = count > 0 ? "+" + count : "";
    }

    public void SetTextByTimes(int times)
    {
        timesInView = times;
        textTimes.Value = times > 1 ? Common.TextConfigManager.GetText("multiplication_sign") + times : "";
    }

    public void SetTextByTimes(string times) => textTimes.Value = times;

    public void SetTextInfo(string text) => textInfo.Value = text;

    public void SetImageSprite(Picture? sprite)
    {
        if (sprite != null) imageInfo.Picture = sprite;
    }
}
