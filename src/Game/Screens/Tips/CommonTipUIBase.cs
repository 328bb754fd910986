using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A short message that comes in, stays for its time and goes.</summary>
public abstract class CommonTipUIBase : Component
{
    /// <summary>Seconds that a tip stays if no duration is given.</summary>
    public virtual float DELAY_CLOSE_TIME => 1.2f;

    public void ShowTip(string info, Action? onOpened = null, Action? onClosed = null) => ShowTip(info, DELAY_CLOSE_TIME, onOpened, onClosed);

    /// <summary>Shows the tip for some seconds, counted from when it has come in.</summary>
    public abstract void ShowTip(string info, float duration, Action? onOpened = null, Action? onClosed = null);

    /// <summary>Closes the tip. If it is closing already, the action never runs.</summary>
    public abstract void CloseTip(Action? onClosed = null);

    /// <summary>Called when the tip has disappeared and can be taken back.</summary>
    protected abstract void DelayDestroy();
}
