using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>A counter in a window that icons of its item fly to.</summary>
public abstract class FlyItemBarBase : Component
{
    const int OrderAboveWindow = 10;

    /// <summary>What the icon does when it is hit. It begins enlarged, so that one hit after the other doesn't make it flicker.</summary>
    protected const string IconAnimation = "anim_icon";

    public static readonly Clip Bounce = new Clip(IconAnimation, 0.36f).Scale((0, 1.12f), (0.05f, 1.3f, Ease.OutQuad), (0.36f, 1, Ease.OutBack));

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
