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

    /// <summary>The one that came first, of those that are on screen.</summary>
    public GuideReorderItem? GetReOrderItem(int itemId) => reOrderItemList.Find(item => item.itemID == itemId);
}

/// <summary>Something that a lesson lifts above its veil, so that it alone can be seen and touched.</summary>
public sealed class GuideReorderItem : Component
{
    /// <summary>Lists that would carry it away.</summary>
    readonly List<ScrollView> held = [];

    Canvas? showCanvas;
    int? ownOrder;

    public required int itemID { get; init; }

    /// <summary>What is pointed at, if not the whole thing.</summary>
    public Node? targetPos { get; init; }

    /// <summary>It goes with the step that has lifted it.</summary>
    public bool IsForOneStep { get; init; }

    /// <summary>What stands above it explains it, too: the words come to the foot of the window.</summary>
    public bool HasWordsAtFoot { get; init; }

    public Node GetItemTransform() => targetPos ?? Node;

    public void PutSelfAbove(int order, bool isTappable)
    {
        if (showCanvas == null)
        {
            ownOrder = Node.Get<Canvas>()?.Order;
            showCanvas = Node.GetOrAttach<Canvas>();
            for (var up = Node.Parent; up != null; up = up.Parent)
            {
                if (up.Get<ScrollView>() is not { On: true } list) continue;
                held.Add(list);
                list.On = false;
            }
        }
        (showCanvas.Order, showCanvas.Touch) = (order, isTappable);
    }

    public void PutSelfBackToOriginal()
    {
        if (showCanvas == null) return;
        if (ownOrder is { } order) (showCanvas.Order, showCanvas.Touch) = (order, true);
        else showCanvas.DestroyNow();
        (showCanvas, ownOrder) = (null, null);
        foreach (var list in held)
            if (list.Exists()) list.On = true;
        held.Clear();
        if (IsForOneStep) DestroyNow();
    }

    protected override void Enabled() => GuideItemMgr.Instance.RegisterReOrderItem(this);

    protected override void Disabled()
    {
        GuideItemMgr.Instance.UnregisterReOrderItem(this);
        PutSelfBackToOriginal();
    }
}

public static class Guided
{
    /// <summary>Lets lessons point at it. The tutorial's table knows it by the number of the first one that does.</summary>
    public static void InLesson(this Node node, GuideEventType lesson, Node? target = null, bool hasWordsAtFoot = false)
    {
        if (node.Get<GuideReorderItem>() == null)
            node.Attach(new GuideReorderItem { itemID = (int)lesson, targetPos = target, HasWordsAtFoot = hasWordsAtFoot });
    }
}
