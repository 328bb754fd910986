using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>The shared speech bubble that explains what was tapped. It closes at the next touch, when the mouse wheel turns, or by itself.</summary>
public sealed partial class GlobalRewardsTip : Component, IUpdate
{
    const float STAY_TIME = 2, EdgeMargin = 6;

    Vector2 target;
    long openedInFrame;
    float showTime, stayTime, tipInBottomPos;

    public bool isShowInView { get; private set; }

    public static GlobalRewardsTip? Instance => World.HasCurrent ? World.Current.FindService<GlobalRewardsTip>() : null;

    /// <summary>Returns whether the bubble for a target at this position appears above the target.</summary>
    public static bool IsInTop(Vector2 worldPosition, float maxYForTipAbove) => worldPosition.Y < maxYForTipAbove;

    /// <summary>Shows up to three rewards, above the target if it is lower than <paramref name="maxYForTipAbove"/>, otherwise below it.</summary>
    public void ShowRewards(Vector2 worldPosition, IReadOnlyList<CommonRewardItemData> rewards, string? title, float maxYForTipAbove,
        float seconds = STAY_TIME)
    {
        rewardItemLayer.Active = true;
        textContentLayer.Active = false;
        var count = Math.Min(rewards.Count, itemsInView.Length);
        for (var i = 0; i < itemsInView.Length; i++)
        {
            itemsInView[i].Node.Active = i < count;
            if (i < count) itemsInView[i].SetItemData(rewards[i]);
        }
        Show(worldPosition, maxYForTipAbove, title, parentBgOriginalWidth - widthOfTipItem * (itemsInView.Length - count), 80, seconds);
    }

    /// <summary>Shows a text, wrapped to about two lines.</summary>
    public void ShowTextContent(Vector2 worldPosition, string text, string? title, float maxYForTipAbove, float seconds = STAY_TIME)
    {
        rewardItemLayer.Active = false;
        textContentLayer.Active = true;
        descriptionText.Value = text;
        var line = descriptionText.MeasureWidth(float.PositiveInfinity);
        var width = line * 0.5f + 50;
        Debugger.LogD(FormattableString.Invariant($"The text of the tip is {line} wide in one line; it is wrapped at {width}."));
        descriptionText.Node.Size = new(width, 80);
        Show(worldPosition, maxYForTipAbove, title, width + parentBgOriginalWidth - widthOfTipItem * itemsInView.Length, 50, seconds);
    }

    /// <summary>Shows a text above or below a node.</summary>
    /// <param name="extraDistance">Additional distance between the bubble and the centre of the node, so that the bubble doesn't cover it.</param>
    public void ShowTextBeside(Node node, string text, bool isAbove, float extraDistance = 0) =>
        ShowTextContent(node.WorldPosition + new Vector2(0, isAbove ? extraDistance : -extraDistance), text, null, isAbove ? float.PositiveInfinity
            : float.NegativeInfinity);

    public void SetCanvasOrder(int order) => canvas.Order = order;

    public void ShowTip(bool isShown, bool withAnimation)
    {
        if (!isShown && !isShowInView) return;
        isShowInView = isShown;
        showTime = 0;
        if (!isShown) Node.Animator.Play(withAnimation ? "Close" : "Hide");
        else Node.Animator.Play("Open", from: withAnimation ? 0 : 1);
    }

    public void Update()
    {
        // The touch that opens the bubble must not close it. It may begin and end within one frame.
        if (!isShowInView || openedInFrame == World.FrameNumber) return;
        showTime += World.FrameTime;
        // The mouse wheel may scroll the bubble's target away.
        if (World.Input.AnyPressBegan || World.Input.HasWheelTurned) ShowTip(false, false);
        else if (showTime > stayTime) ShowTip(false, true);
    }

    protected override void Created() => World.SetService(this);

    void Show(Vector2 worldPosition, float maxYForTipAbove, string? title, float width, float titleMargin, float seconds = STAY_TIME)
    {
        target = worldPosition;
        tipInBottomPos = maxYForTipAbove;
        openedInFrame = World.FrameNumber;
        stayTime = seconds;
        titleText.Node.Active = title != null;
        titleText.Value = title ?? "";
        var titleSize = title == null ? Vector2.Zero : titleText.PreferredSize;
        titleText.Node.Size = titleSize + Vector2.One;
        parentLayer.Size = new(Math.Max(width, titleSize.X + titleMargin), parentBgOriginalHeight + titleSize.Y);
        UpdatePanelPos();
        ShowTip(true, true);
    }

    /// <summary>Keeps the body of the bubble within the program window, while the arrow stays at the target.</summary>
    void UpdatePanelPos()
    {
        Node.WorldPosition = target;
        var isAbove = IsInTop(target, tipInBottomPos);
        arrowBottom.Active = isAbove;
        arrowTop.Active = !isAbove;
        var x = target.X;
        var half = parentLayer.Width / 2;
        var mostRightPos = World.Screen.WindowSize.X / 2 - EdgeMargin;
        var mostLeftPos = -mostRightPos;
        var shift = 0f;
        if (x + half > mostRightPos) shift = mostRightPos - x - half;
        else if (x - half < mostLeftPos) shift = mostLeftPos - x + half;
        var height = (offsetToTargetInV + parentLayer.Height / 2) * (isAbove ? 1 : -1);
        parentLayer.LocalPosition = new(shift, height);
    }
}

/// <summary>One of the rewards in a <see cref="GlobalRewardsTip"/>.</summary>
public sealed class GlobalRewardTipItem : Component
{
    public Image iconImage { get; set; } = null!;
    public Text countText { get; set; } = null!;

    public void SetItemData(CommonRewardItemData reward)
    {
        UIUtil.SetSpriteByKey(iconImage, reward.ImageName.Length > 0 ? reward.ImageName : reward.config!.IconName);
        countText.Node.Active = reward.Count != 1;
        countText.Value = $"{reward.Count}";
    }
}
