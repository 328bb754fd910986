using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>One short message: it comes in, stays for its time and goes.</summary>
public partial class CommonTipUI : Component
{
    public const float DELAY_CLOSE_TIME = 1.2f;

    Action? closeAnimEndAction;
    Routine? staying;
    bool isClosing;

    Canvas canvas => field ??= Node.GetOrAttach<Canvas>();

    protected Text tipText { get; set; } = null!;

    /// <summary>The time counts from when it has come in.</summary>
    public virtual void ShowTip(string info, float duration = DELAY_CLOSE_TIME, Action? opened = null, Action? closed = null)
    {
        Write(info);
        Open(duration, opened, closed);
    }

    /// <summary>A tip that is closing already drops the action.</summary>
    public void CloseTip(Action? closed = null)
    {
        if (isClosing) return;
        isClosing = true;
        staying?.Stop();
        if (closed != null) closeAnimEndAction = closed;
        Node.Clips.Play("Close", _ =>
        {
            if (!isClosing) return;
            isClosing = false;
            closeAnimEndAction?.Invoke();
            CommonTipMgr.Instance?.OnDestroyTip(this);
        });
    }

    public void SetSortingOrder(int order) => canvas.Order = order;

    public int GetSortingOrder() => canvas.Order;

    public override void Reset()
    {
        staying?.Stop();
        (isClosing, closeAnimEndAction) = (false, null);
    }

    protected void Open(float duration, Action? opened, Action? closed)
    {
        closeAnimEndAction = closed;
        Node.Clips.Play("Open", end =>
        {
            if (end != ClipEnd.Gone) opened?.Invoke();
            // What the tip hangs on may be hidden meanwhile: its time runs on, or it would stand there for ever afterwards.
            if (!isClosing && end != ClipEnd.Replaced) staying = World.Routines.Run(Stay(duration), "time of a tip");
        });
    }

    IEnumerator<Wait> Stay(float seconds)
    {
        yield return Wait.Seconds(seconds);
        if (this.Exists()) CloseTip();
    }
}
