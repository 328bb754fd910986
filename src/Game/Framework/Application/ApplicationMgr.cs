using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>The running program. Parts that are no components hear through it that the player leaves or comes back.</summary>
public sealed partial class ApplicationMgr : HostSingleton<ApplicationMgr>
{
    readonly List<Action<bool>> focusActions = [], pauseActions = [];

    /// <summary>Escape was pressed.</summary>
    public event Action? AndroidBackListener;

    /// <summary>What lies above all windows hears of Escape first. True: the windows don't hear of it.</summary>
    public Func<bool>? TakesBack { get; set; }

    protected override void Created()
    {
        this.HearsFocus(CallFocus);
        this.HearsPause(CallPause);
        World.Input.Keys.Down += key =>
        {
            if (key == Key.Escape)
            {
                if (TakesBack?.Invoke() != true) AndroidBackListener?.Invoke();
            }
            else GameMain.Event.Broadcast(MessageEventName.KEYBOARD_KEY_DOWN, (int)key);
        };
    }

    void CallFocus(bool focus)
    {
        Debugger.LogD($"OnApplicationFocus focus:{(focus ? "true" : "false")}");
        var known = focusActions.ToArray();
        foreach (var action in known) Call(action, focus);
        // Who registered meanwhile is called too.
        foreach (var action in focusActions.Except(known).ToArray()) Call(action, focus);
    }

    void CallPause(bool pause)
    {
        Debugger.LogD($"OnApplicationPause pause:{(pause ? "true" : "false")}");
        foreach (var action in Enumerable.Reverse(pauseActions).ToArray()) Call(action, pause);
    }

    void Call(Action<bool> action, bool value)
    {
        try { action(value); }
        catch (Exception error) { World.Log.Error($"{action.Method.DeclaringType?.Name} failed on a notice", error); }
    }
}
