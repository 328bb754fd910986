using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>A short message that comes in, stays for its time and goes.</summary>
public abstract class CommonTipUIBase : Component
{
    /// <summary>How many seconds it stays unless told otherwise.</summary>
    public virtual float DELAY_CLOSE_TIME => 1.2f;

    public void ShowTip(string info, Action? opened = null, Action? closed = null) => ShowTip(info, DELAY_CLOSE_TIME, opened, closed);

    /// <summary>The time counts from when it has come in.</summary>
    public abstract void ShowTip(string info, float duration, Action? opened = null, Action? closed = null);

    /// <summary>A tip that is closing already drops the action.</summary>
    public abstract void CloseTip(Action? closed = null);

    /// <summary>It has gone and can be taken back.</summary>
    protected abstract void DelayDestroy();
}
