using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A page of the navigation bar slides over the one before it, from the side of its tab. That one stands until it is covered.</summary>
public sealed class PageTurn : Component, IItemShowAnimation, IItemHideAnimation
{
    const float Seconds = .2f;

    Action? finished;
    Tween? sliding;
    int way;

    public bool IsControlByUIMgr => true;

    /// <summary>From where the next page comes: 1 = from the right, -1 = from the left.</summary>
    public static void Prepare(UIWindowBase before, UIWindowBase next, int way)
    {
        if (before.Node.Below<PageTurn>() is { } old) old.way = way;
        if (next.Node.Below<PageTurn>() is { } turn) turn.way = way;
    }

    void IItemAnimation.PlayAnimation(Action? finished)
    {
        this.finished = finished;
        if (way == 0)
        {
            Finish();
            return;
        }
        // A page that is left while it still slides in goes on, or there would be a gap beside it.
        var isComing = Node.Parent!.Get<UIWindowBase>() is { IsActive: true };
        var distance = way * World.Screen.WindowSize.X;
        way = 0;
        if (!isComing)
        {
            After(Seconds, Finish);
            return;
        }
        // Its water reaches far beyond the window and would be there before it.
        var edge = Node.Attach(new Mask { Beyond = new((World.Screen.WindowSize.X - Node.Width) / 2, 0) });
        sliding = Node.Vary(distance, 0, Seconds, x => Node.Shift = new(x, 0)).Ease(Ease.OutCubic).Then(() =>
        {
            edge.Destroy();
            Finish();
        });
    }

    void IItemAnimation.StopAnimation() => finished = null;

    public override void Reset()
    {
        sliding?.Stop();
        (way, finished, Node.Shift) = (0, null, default);
    }

    void Finish()
    {
        var call = finished;
        finished = null;
        call?.Invoke();
    }
}
