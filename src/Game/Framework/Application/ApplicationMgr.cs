using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The running program. Notifies classes that aren't components when the player leaves or comes back.</summary>
public sealed partial class ApplicationMgr : HostSingleton<ApplicationMgr>
{
    readonly List<Action<bool>> focusActions = [], pauseActions = [];

    /// <summary>Raised when Escape is pressed, unless <see cref="EscapeHandler"/> has handled it.</summary>
    public event Action? AndroidBackListener;

    /// <summary>Called first when Escape is pressed, for an overlay above all windows. Returns true if it has handled the key.</summary>
    public Func<bool>? EscapeHandler { get; set; }

    protected override void Created()
    {
        this.ListenToFocus(OnFocusChanged);
        this.ListenToPause(OnPauseChanged);
        World.Input.Keys.Down += key =>
        {
            if (key == Key.Escape)
            {
                if (EscapeHandler?.Invoke() != true) AndroidBackListener?.Invoke();
            }
            else GameMain.Event.Broadcast(MessageEventName.KEYBOARD_KEY_DOWN, (int)key);
        };
    }

    void OnFocusChanged(bool focus)
    {
        Debugger.LogD($"OnApplicationFocus focus:{(focus ? "true" : "false")}");
        var known = focusActions.ToArray();
        foreach (var action in known) RunAndLogErrors(action, focus);
        // Actions registered during these calls run too.
        foreach (var action in focusActions.Except(known).ToArray()) RunAndLogErrors(action, focus);
    }

    void OnPauseChanged(bool pause)
    {
        Debugger.LogD($"OnApplicationPause pause:{(pause ? "true" : "false")}");
        foreach (var action in Enumerable.Reverse(pauseActions).ToArray()) RunAndLogErrors(action, pause);
    }

    void RunAndLogErrors(Action<bool> action, bool value)
    {
        try { action(value); }
        catch (Exception error) { World.Log.Error($"{action.Method.DeclaringType?.Name} failed on a notice", error); }
    }
}
