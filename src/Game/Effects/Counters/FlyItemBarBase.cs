using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Effects;

/// <summary>A counter to which icons of the counted item fly.</summary>
public abstract class FlyItemBarBase : Component
{
    const int OrderAboveWindow = 10;

    /// <summary>Name of the icon's animation on arrivals. The icon starts enlarged, so that it doesn't flicker on quick arrivals.</summary>
    protected const string IconAnimation = "anim_icon";

    public static readonly AnimationClip BounceClip = new AnimationClip(IconAnimation, 0.36f).Scale((0, 1.12f), (0.05f, 1.3f, Ease.OutQuad),
        (0.36f, 1, Ease.OutBack));

    Canvas baseCanvas => field ??= Node.GetOrAttach<Canvas>();

    /// <summary>The window that contains the counter, set when the window opens.</summary>
    public UIWindowBase? windowBase { get; private set; }

    /// <summary>The id of the item that is counted.</summary>
    public abstract int ItemId { get; }

    /// <summary>Target of the flying icons.</summary>
    public abstract Node TargetIconPoint { get; }

    /// <summary>Called when one icon of a flight has arrived.</summary>
    public abstract void OnHit(int curFlyItemCount, int totalFlyItemCount, int realAddItemCount);

    public void SetWindowBase(UIWindowBase window) => windowBase = window;

    /// <summary>Sorts the counter above its window.</summary>
    public void SetCanvasOrder()
    {
        if (windowBase.Exists()) SetCanvasOrder(windowBase.GetBaseCanvas());
    }

    public virtual void SetCanvasOrder(int baseCanvasOrder) => baseCanvas.Order = baseCanvasOrder + OrderAboveWindow;
}
