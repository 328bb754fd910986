using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

/// <summary>A message in a text.</summary>
public partial class CommonTipUI : CommonTipUIBase
{
    Action<CommonTipUI>? onDestroySelf;
    Action? closeAnimEndAction;
    Routine? staying;
    bool isClosing;

    Canvas canvas => field ??= Node.GetOrAttach<Canvas>();

    protected Text tipText { get; set; } = null!;

    /// <summary>Takes who gets it back when it has gone.</summary>
    public void Init(Action<CommonTipUI> destroy) => onDestroySelf = destroy;

    public override void ShowTip(string info, float duration, Action? opened = null, Action? closed = null)
    {
        Write(info);
        Open(duration, opened, closed);
    }

    public override void CloseTip(Action? closed = null)
    {
        if (isClosing) return;
        isClosing = true;
        staying?.Stop();
        if (closed != null) closeAnimEndAction = closed;
        tipAnim.PlayCloseAnim(() =>
        {
            if (!isClosing) return;
            isClosing = false;
            closeAnimEndAction?.Invoke();
            DelayDestroy();
        });
    }

    public void SetSortingOrder(int order) => canvas.Order = order;

    public int GetSortingOrder() => canvas.Order;

    public override void Reset()
    {
        staying?.Stop();
        (isClosing, closeAnimEndAction) = (false, null);
    }

    protected override void DelayDestroy() => onDestroySelf?.Invoke(this);

    protected void Open(float duration, Action? opened, Action? closed)
    {
        closeAnimEndAction = closed;
        tipAnim.PlayOpenAnim(() =>
        {
            if (Node.ActiveInTree) opened?.Invoke();
            // What the tip hangs on may be hidden meanwhile: its time runs on, or it would stand there for ever afterwards.
            if (!isClosing) staying = World.Routines.Run(Stay(duration), "time of a tip");
        });
    }

    IEnumerator<Wait> Stay(float seconds)
    {
        yield return Wait.Seconds(seconds);
        if (this.Exists()) CloseTip();
    }
}
