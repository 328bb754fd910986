using Coralby.Engine;

namespace Coralby.Game.Framework;

// What the game itself doesn't call.
partial class ApplicationMgr
{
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
}
