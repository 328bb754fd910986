using Coralby.Engine;

namespace Coralby.Game.Screens;

public partial class CommonTipUI : CommonTipUIBase
{
    Action<CommonTipUI>? onDestroySelf;
    Action? closeAnimEndAction;
    bool isShown, isClosing;

    Canvas canvas => field ??= Node.GetOrAttach<Canvas>();

    protected Text tipText { get; set; } = null!;

    /// <summary>Whether the tip stays for its full time, whatever the player does.</summary>
    public bool MustBeRead { get; set; }

    /// <summary>Sets the callback that returns the tip to the pool once it has disappeared.</summary>
    public void Init(Action<CommonTipUI> destroy) => (onDestroySelf, MustBeRead) = (destroy, false);

    public override void ShowTip(string info, float duration, Action? onOpened = null, Action? onClosed = null)
    {
        Write(info);
        Open(duration, onOpened, onClosed);
    }

    public override void CloseTip(Action? onClosed = null)
    {
        if (isClosing) return;
        isClosing = true;
        if (onClosed != null) closeAnimEndAction = onClosed;
        tipAnim.PlayCloseAnim(EndTip);
    }

    public void SetSortingOrder(int order) => canvas.Order = order;

    public int GetSortingOrder() => canvas.Order;

    protected override void DelayDestroy() => onDestroySelf?.Invoke(this);

    protected void Open(float duration, Action? onOpened, Action? onClosed)
    {
        isShown = true;
        isClosing = false;
        closeAnimEndAction = onClosed;
        tipAnim.PlayOpenAnim(() =>
        {
            if (!Node.ActiveInTree) return;
            onOpened?.Invoke();
            if (!isClosing) RunAfter(duration, () => CloseTip());
        });
        if (!Node.ActiveInTree) EndTip();
    }

    // The tip's parent was hidden, and may represent something else when it is shown again.
    protected override void Disabled() => EndTip();

    void EndTip()
    {
        if (!isShown) return;
        isShown = false;
        closeAnimEndAction?.Invoke();
        DelayDestroy();
    }
}
