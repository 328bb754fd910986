using Coralby.Engine;

namespace Coralby.Game.Framework;

partial class ApplicationMgr
{
    /// <summary>Whether the internet can be reached.</summary>
    public bool NetwordkState => World.Device.IsOnline;

    /// <summary>Calls back with true when the program window gets the focus and false when it loses it. An action registered twice runs twice.</summary>
    public void RegisterApplicationFocus(Action<bool> focusAction) => focusActions.Add(focusAction);

    public void UnregisterApplicationFocus(Action<bool> focusAction) => focusActions.Remove(focusAction);

    /// <summary>Calls back with true when the game is paused and false when it resumes. Each action runs once; the last registered one runs first.</summary>
    public void RegisterApplicationPause(Action<bool> pauseAction)
    {
        if (!pauseActions.Contains(pauseAction)) pauseActions.Add(pauseAction);
    }

    public void UnregisterApplicationPause(Action<bool> pauseAction) => pauseActions.Remove(pauseAction);
}
