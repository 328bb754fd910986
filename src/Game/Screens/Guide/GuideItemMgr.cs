using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>What lessons can point at, by the numbers that the tutorial's table uses.</summary>
public sealed class GuideItemMgr : Singleton<GuideItemMgr>
{
    readonly List<GuideReorderItem> reOrderItemList = [];

    public void RegisterReOrderItem(GuideReorderItem item) => reOrderItemList.Add(item);

    public void UnregisterReOrderItem(GuideReorderItem item) => reOrderItemList.Remove(item);

    /// <summary>The registered item with this number. If several are on the screen, the one that came first. Null if there is none.</summary>
    public GuideReorderItem? GetReOrderItem(int itemId) => reOrderItemList.Find(item => item.itemID == itemId);
}

/// <summary>Something that a lesson lifts above its dimming overlay, so that only this can be seen and touched.</summary>
public sealed class GuideReorderItem : Component
{
    /// <summary>Lists around the item, which must not scroll while it is lifted.</summary>
    readonly List<ScrollView> lockedLists = [];

    Canvas? showCanvas;
    int? originalCanvasOrder;

    public required int itemID { get; init; }

    /// <summary>The part that the lesson points at. Null for the whole node.</summary>
    public Node? targetPos { get; init; }

    /// <summary>Whether this component is removed after the step that has lifted it.</summary>
    public bool IsRemovedAfterStep { get; init; }

    /// <summary>
    /// Whether the speech bubble is at the foot of the window. Higher up, it would cover things above the target that the lesson explains.
    /// </summary>
    public bool HasBubbleAtBottom { get; init; }

    public Node GetItemTransform() => targetPos ?? Node;

    public void PutAboveOverlay(int order, bool isTappable)
    {
        if (showCanvas == null)
        {
            originalCanvasOrder = Node.Get<Canvas>()?.Order;
            showCanvas = Node.GetOrAttach<Canvas>();
            for (var up = Node.Parent; up != null; up = up.Parent)
            {
                if (up.Get<ScrollView>() is not { IsOn: true } list) continue;
                lockedLists.Add(list);
                list.IsOn = false;
            }
        }
        (showCanvas.Order, showCanvas.TakesTouch) = (order, isTappable);
    }

    public void PutSelfBackToOriginal()
    {
        if (showCanvas == null) return;
        if (originalCanvasOrder is { } order) (showCanvas.Order, showCanvas.TakesTouch) = (order, true);
        else showCanvas.DestroyNow();
        (showCanvas, originalCanvasOrder) = (null, null);
        foreach (var list in lockedLists)
            if (list.Exists()) list.IsOn = true;
        lockedLists.Clear();
        if (IsRemovedAfterStep) DestroyNow();
    }

    protected override void Enabled() => GuideItemMgr.Instance.RegisterReOrderItem(this);

    protected override void Disabled()
    {
        GuideItemMgr.Instance.UnregisterReOrderItem(this);
        PutSelfBackToOriginal();
    }
}

public static class NodeLessonExtensions
{
    /// <summary>Lets lessons point at a node. In the tutorial's table, its number is that of the first lesson that does so.</summary>
    public static void MakeLessonTarget(this Node node, GuideEventType lesson, Node? target = null, bool hasBubbleAtBottom = false)
    {
        if (node.Get<GuideReorderItem>() == null)
            node.Attach(new GuideReorderItem { itemID = (int)lesson, targetPos = target, HasBubbleAtBottom = hasBubbleAtBottom });
    }
}
