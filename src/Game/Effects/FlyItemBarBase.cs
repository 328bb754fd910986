using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>A counter in a window that icons of its item fly to.</summary>
public abstract class FlyItemBarBase : Component
{
    const int OrderAboveWindow = 10;

    Canvas baseCanvas => field ??= Node.GetOrAttach<Canvas>();

    /// <summary>The window that it belongs to while that is open.</summary>
    public UIWindowBase? windowBase { get; private set; }

    /// <summary>The item that it counts.</summary>
    public abstract int ItemId { get; }

    /// <summary>Where icons fly to.</summary>
    public abstract Node TargetIconPoint { get; }

    /// <summary>One icon of a flight has arrived.</summary>
    public abstract void OnHit(int curFlyItemCount, int totalFlyItemCount, int realAddItemCount);

    public void SetWindowBase(UIWindowBase window) => windowBase = window;

    /// <summary>Takes its place above its window.</summary>
    public void SetCanvasOrder()
    {
        if (windowBase.Exists()) SetCanvasOrder(windowBase.GetBaseCanvas());
    }

    public virtual void SetCanvasOrder(int baseCanvasOrder) => baseCanvas.Order = baseCanvasOrder + OrderAboveWindow;
}
