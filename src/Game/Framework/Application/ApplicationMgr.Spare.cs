using Coralby.Engine;

namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class ApplicationMgr
{
    readonly List<Action<bool>> focusActions = [], pauseActions = [];

    /// <summary>Whether the internet can be reached.</summary>
    public bool NetwordkState => World.Device.IsOnline;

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
