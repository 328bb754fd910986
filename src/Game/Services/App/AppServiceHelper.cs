using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Runs callbacks when a new day begins, the player leaves or comes back, or a finger, a key or the mouse button is pressed.</summary>
public sealed partial class AppServiceHelper : HostSingleton<AppServiceHelper>, IUpdate
{
    sealed record AppHelperAction<T>(string ActionName, Action<T> Action, int SortingOrder);

    /// <summary>Order of callbacks that must run first on a pause, so that what the others save is complete.</summary>
    public const int FirstSortingOrder = 0;

    const float DayCheckInterval = 10;

    readonly List<AppHelperAction<int>> utcDayChangeActions = [], localDayChangeActions = [];
    readonly List<AppHelperAction<bool>> touchActions = [], pauseActions = [], sortedPauseActions = [], fifoPauseActions = [];
    DateTime utcTimeAtLastCheck, localTimeAtLastCheck;
    bool hasPaused;

    /// <param name="action">Called with the number of days that have passed.</param>
    public static void AddOnLocalDayChanged(string name, Action<int> action, int sortingOrder) =>
        Add(Instance.localDayChangeActions, name, action, sortingOrder);

    /// <summary>Always true: nothing in the game needs the internet.</summary>
    public static bool CheckInternetConnect() => true;

    public void Update()
    {
        if (World.Input.AnyPressBegan) RunActions(touchActions, true, "OnInputTouch");
    }

    protected override void Created()
    {
        (utcTimeAtLastCheck, localTimeAtLastCheck) = (World.Clock.Utc, World.Clock.Local);
        this.ListenToPause(OnPauseAction, FirstSortingOrder);
        RunEvery(DayCheckInterval, CheckForNewDay);
    }

    static void Add<T>(List<AppHelperAction<T>> list, string name, Action<T> action, int sortingOrder)
    {
        var index = list.FindIndex(known => known.SortingOrder > sortingOrder);
        list.Insert(index < 0 ? list.Count : index, new(name, action, sortingOrder));
    }

    void OnPauseAction(bool isPaused)
    {
        // If the pause began before this component was created, no callback ran then, so none runs at the end of that pause either.
        if (!isPaused && !hasPaused) return;
        hasPaused = true;
        if (isPaused)
        {
            RunActions(Enumerable.Reverse(pauseActions), true, "OnPause");
            RunActions(fifoPauseActions, true, "OnPause");
            RunActions(Enumerable.Reverse(sortedPauseActions), true, "OnPause");
            return;
        }
        RunActions(sortedPauseActions, false, "OnResume");
        RunActions(fifoPauseActions, false, "OnResume");
        RunActions(pauseActions, false, "OnResume");
    }

    void CheckForNewDay()
    {
        var (utc, local) = (World.Clock.Utc, World.Clock.Local);
        var utcDays = TimeUtil.DiffDays(utc, utcTimeAtLastCheck);
        var localDays = TimeUtil.DiffDays(local, localTimeAtLastCheck);
        (utcTimeAtLastCheck, localTimeAtLastCheck) = (utc, local);
        if (utcDays != 0) RunActions(utcDayChangeActions, utcDays, "OnUtcDayChanged");
        if (localDays != 0) RunActions(localDayChangeActions, localDays, "OnLocalDayChanged");
    }

    void RunActions<T>(IEnumerable<AppHelperAction<T>> list, T value, string eventName)
    {
        foreach (var listener in list.ToArray())
        {
            try { listener.Action(value); }
            catch (Exception error) { World.Log.Error($"[app]:{eventName}: {listener.ActionName}", error); }
        }
    }
}
