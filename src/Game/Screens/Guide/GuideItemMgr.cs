using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

/// <summary>Registry of everything that lessons can point at, by its number in the tutorial's config table.</summary>
public sealed class GuideItemMgr : Singleton<GuideItemMgr>
{
    readonly List<GuideReorderItem> reOrderItemList = [];

    public void RegisterReOrderItem(GuideReorderItem item) => reOrderItemList.Add(item);

    public void UnregisterReOrderItem(GuideReorderItem item) => reOrderItemList.Remove(item);

    /// <summary>Returns the item with this number: the first one registered if there are several, null if there is none.</summary>
    public GuideReorderItem? GetReOrderItem(int itemId) => reOrderItemList.Find(item => item.itemID == itemId);
}

/// <summary>An item that a lesson can show above its dimming overlay, to draw the player's attention to it.</summary>
public sealed class GuideReorderItem : Component
{
    /// <summary>The scroll views that contain the item. They are locked while it is above the overlay.</summary>
    readonly List<ScrollView> lockedLists = [];

    Canvas? showCanvas;
    int? originalCanvasOrder;

    public required int itemID { get; init; }

    /// <summary>The part that the lesson points at. Null for the whole node.</summary>
    public Node? targetPos { get; init; }

    /// <summary>Whether this component is removed after the first step that has shown the item above the overlay.</summary>
    public bool IsRemovedAfterStep { get; init; }

    /// <summary>Whether the speech bubble is at the bottom, so that it doesn't cover what the lesson explains above the target.</summary>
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
    /// <summary>Lets lessons point at a node. The tutorial's config table refers to the node by the number of its first lesson.</summary>
    public static void MakeLessonTarget(this Node node, GuideEventType lesson, Node? target = null, bool hasBubbleAtBottom = false)
    {
        if (node.Get<GuideReorderItem>() == null)
            node.Attach(new GuideReorderItem { itemID = (int)lesson, targetPos = target, HasBubbleAtBottom = hasBubbleAtBottom });
    }
}
