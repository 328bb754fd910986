/*
 * Runs the action given to Init when the node's button is tapped, unless SetClickState has turned
 * taps off or the last accepted tap is too recent.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A back button. Ignores further taps for 0.8 seconds.</summary>
public sealed class BackItem : Component
{
    const double CLICK_TIME = 0.8;

    Action? goBack;
    /// <summary>
    /// Negative infinity lets the first tap pass, whatever the clock reads.
    /// </summary>
    double lastClickTime = double.NegativeInfinity;
    bool canClick = true;

    public void Init(Action? action) => goBack = action;

    public void SetClickState(bool canClick) => this.canClick = canClick;

    public void ClickBtn()
    {
        if (!canClick || World.RealTime - lastClickTime <= CLICK_TIME) return;
        lastClickTime = World.RealTime;
        goBack?.Invoke();
    }

    protected override void Created() => Node.GetOrAttach<Button>().OnClick(ClickBtn);
}
