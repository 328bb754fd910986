using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;

namespace Coralby.Game.Screens;

public enum CommonTipType { Normal, ArrowTip, LevelUp, FirstWin, NewRecord, CollectionGuide, DailyChallengeGuide, BetTimesChanged }

/// <summary>Reasons to hide tips. CloseView and OpenView have no effect: tips stay when windows open or close.</summary>
public enum CommonTipHideType { TimeOut, InterruptByOperation, CloseView, OpenView }

/// <summary>Shows short messages above all windows. Each disappears by itself, or at once when the player does something else.</summary>
public sealed class CommonTipMgr : Component
{
    readonly List<CommonTipUI> allCommonTips = [];

    public static CommonTipMgr? Instance => World.HasCurrent ? World.Current.FindService<CommonTipMgr>() : null;

    public int CurrentSortingOrder { get; private set; }

    /// <summary>Shows a tip. The callback runs when the tip has fully appeared, or at once if it can't be shown.</summary>
    public void ShowTip(CommonTipType type, string info, Action? onFinished = null) =>
        CreateCommonTip(type, tip => tip.ShowTip(info, onFinished), onFinished);

    /// <summary>Shows a tip for this many seconds.</summary>
    /// <param name="mustBeRead">Whether the tip stays for its full time, whatever the player does.</param>
    public void ShowTip(CommonTipType type, string info, float duration, bool mustBeRead = false) => CreateCommonTip(type, tip =>
    {
        tip.MustBeRead = mustBeRead;
        tip.ShowTip(info, duration);
    });

    /// <summary>Shows a tip at a world position, for this many seconds.</summary>
    public void ShowTip(CommonTipType type, string info, Vector2 worldPosition, float duration, Action? onOpened = null, Action? onClosed = null) =>
        CreateCommonTip(type, tip =>
        {
            tip.Node.WorldPosition = worldPosition;
            tip.ShowTip(info, duration, onOpened, onClosed);
        }, onOpened, onClosed);

    public void ShowTipByKey(CommonTipType type, string key, Action? onFinished = null) => ShowTip(type, TextConfigManager.GetText(key), onFinished);

    /// <summary>Shows a tip whose arrow points at a node. The tip follows the node.</summary>
    public void ShowArrowTip(string info, CommonTipArrowPositionType position, Node? parent, int layer, float duration, Action? onOpened = null,
        Action? onClosed = null) =>
        CreateCommonTip(CommonTipType.ArrowTip, tip => ((CommonTipArrowUI)tip).ShowTip(info, position, parent, layer, duration, onOpened, onClosed),
            onOpened, onClosed);

    public void HideTip(CommonTipHideType reason)
    {
        if (reason is CommonTipHideType.CloseView or CommonTipHideType.OpenView) return;
        foreach (var tip in allCommonTips.Where(static tip => !tip.MustBeRead).ToArray()) tip.CloseTip();
    }

    /// <summary>Called by the window manager, to keep the tips above all windows.</summary>
    public void SetCanvasSortingOrder(int order)
    {
        CurrentSortingOrder = order;
        foreach (var tip in allCommonTips) tip.SetSortingOrder(order);
    }

    void OnDestroyTip(CommonTipUI tip)
    {
        allCommonTips.Remove(tip);
        World.Pool.Return(tip.Node);
    }

    protected override void Created() => World.SetService(this);

    static string GetTipTemplateName(CommonTipType type) => type switch
    {
        CommonTipType.Normal => "CommonTipUI",
        CommonTipType.ArrowTip => "CommonTipArrowUI",
        CommonTipType.CollectionGuide or CommonTipType.DailyChallengeGuide => "CommonTipCollection",
        _ => "CommonTipLevelUpItem",
    };

    void CreateCommonTip(CommonTipType type, Action<CommonTipUI> show, params Action?[] fallbacks) =>
        World.Pool.Take<CommonTipUI>(GetTipTemplateName(type), tip =>
    {
        if (tip == null)
        {
            // Callers that wait for the tip go on without it.
            foreach (var action in fallbacks) action?.Invoke();
            return;
        }
        tip.Node.SetParent(Node, PlacementToKeep.None);
        // One above the topmost tip that is still shown.
        var order = CurrentSortingOrder;
        foreach (var other in allCommonTips) order = Math.Max(order, other.GetSortingOrder() + 1);
        allCommonTips.Add(tip);
        tip.Init(OnDestroyTip);
        tip.SetSortingOrder(order);
        show(tip);
    });
}
