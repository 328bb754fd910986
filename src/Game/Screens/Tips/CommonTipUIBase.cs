using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A short message that appears, stays for a while and disappears.</summary>
public abstract class CommonTipUIBase : Component
{
    /// <summary>Default duration of a tip, in seconds.</summary>
    public virtual float DELAY_CLOSE_TIME => 1.2f;

    public void ShowTip(string info, Action? onOpened = null, Action? onClosed = null) => ShowTip(info, DELAY_CLOSE_TIME, onOpened, onClosed);

    /// <summary>Shows the tip. The duration is in seconds, and starts when the tip has fully appeared.</summary>
    public abstract void ShowTip(string info, float duration, Action? onOpened = null, Action? onClosed = null);

    /// <summary>Closes the tip. If it is already closing, the callback never runs.</summary>
    public abstract void CloseTip(Action? onClosed = null);

    /// <summary>Called when the tip has disappeared and can return to the pool.</summary>
    protected abstract void DelayDestroy();
}
