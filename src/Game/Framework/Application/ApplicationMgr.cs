using Coralby.Engine;

namespace Coralby.Game.Framework;

/// <summary>Tells the game's parts that the player leaves or comes back. They hear it before the game is saved.</summary>
public sealed partial class ApplicationMgr : HostSingleton<ApplicationMgr>
{
    const int Order = 100;

    readonly List<Action<bool>> focusActions = [], pauseActions = [];

    /// <summary>Escape was pressed.</summary>
    public event Action? AndroidBackListener;

    /// <summary>What lies above all windows hears of Escape first. True: the windows don't hear of it.</summary>
    public Func<bool>? TakesBack { get; set; }

    protected override void Created()
    {
        World.Notices.OnFocus(Order, CallFocus);
        World.Notices.OnPause(Order, CallPause);
        World.Input.Keys.Down += key =>
        {
            if (key == Key.Escape)
            {
                if (TakesBack?.Invoke() != true) AndroidBackListener?.Invoke();
            }
            else GameMain.Event.Broadcast(MessageEventName.KEYBOARD_KEY_DOWN, (int)key);
        };
    }

    /// <summary>Called with whether the game has the keyboard, in the order of registration; as often as it was registered.</summary>
    public void RegisterApplicationFocus(Action<bool> focusAction) => focusActions.Add(focusAction);

    public void UnregisterApplicationFocus(Action<bool> focusAction) => focusActions.Remove(focusAction);

    /// <summary>Called with whether the game stands still, those who registered last first, and each once.</summary>
    public void RegisterApplicationPause(Action<bool> pauseAction)
    {
        if (!pauseActions.Contains(pauseAction)) pauseActions.Add(pauseAction);
    }

    public void UnregisterApplicationPause(Action<bool> pauseAction) => pauseActions.Remove(pauseAction);

    void CallFocus(bool focus)
    {
        Debugger.LogDWarningFormat("OnApplicationFocus focus:{0}", focus ? "true" : "false");
        var known = focusActions.ToArray();
        foreach (var action in known) Call(action, focus);
        // Who registered meanwhile is called too.
        foreach (var action in focusActions.Except(known).ToArray()) Call(action, focus);
    }

    void CallPause(bool pause)
    {
        Debugger.LogDWarningFormat("OnApplicationPause pause:{0}", pause ? "true" : "false");
        foreach (var action in Enumerable.Reverse(pauseActions).ToArray()) Call(action, pause);
    }

    void Call(Action<bool> action, bool value)
    {
        try { action(value); }
        catch (Exception error) { World.Log.Error($"{action.Method.DeclaringType?.Name} failed on a notice", error); }
    }
}
