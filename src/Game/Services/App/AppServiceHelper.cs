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

    readonly List<AppHelperAction<int>> utcDayActions = [], localDayActions = [];
    readonly List<AppHelperAction<bool>> touchActions = [], pauseActions = [], sortedPauseActions = [], fifoPauseActions = [];
    DateTime lastUtcTime, lastLocalTime;
    bool hasPaused;

    /// <param name="action">Called with the number of days that have passed.</param>
    public static void AddOnLocalDayChanged(string name, Action<int> action, int sortingOrder) => Add(Instance.localDayActions, name, action, sortingOrder);

    /// <summary>Always true: nothing in the game needs the internet.</summary>
    public static bool CheckInternetConnect() => true;

    public void Update()
    {
        if (World.Input.AnyPressBegan) Call(touchActions, true, "OnInputTouch");
    }

    protected override void Created()
    {
        (lastUtcTime, lastLocalTime) = (World.Clock.Utc, World.Clock.Local);
        this.ListenToPause(OnPauseAction, FirstSortingOrder);
        RunEvery(DayCheckInterval, CheckForNewDay);
    }

    static void Add<T>(List<AppHelperAction<T>> list, string name, Action<T> action, int sortingOrder)
    {
        var index = list.FindIndex(known => known.SortingOrder > sortingOrder);
        list.Insert(index < 0 ? list.Count : index, new(name, action, sortingOrder));
    }

    void OnPauseAction(bool isPause)
    {
        // The pause began before this component was created. Its callbacks didn't run then, so they don't run at the end of that pause either.
        if (!isPause && !hasPaused) return;
        hasPaused = true;
        if (isPause)
        {
            Call(Enumerable.Reverse(pauseActions), true, "OnPause");
            Call(fifoPauseActions, true, "OnPause");
            Call(Enumerable.Reverse(sortedPauseActions), true, "OnPause");
            return;
        }
        Call(sortedPauseActions, false, "OnResume");
        Call(fifoPauseActions, false, "OnResume");
        Call(pauseActions, false, "OnResume");
    }

    void CheckForNewDay()
    {
        var (utc, local) = (World.Clock.Utc, World.Clock.Local);
        var utcDays = TimeUtil.DiffDays(utc, lastUtcTime);
        var localDays = TimeUtil.DiffDays(local, lastLocalTime);
        (lastUtcTime, lastLocalTime) = (utc, local);
        if (utcDays != 0) Call(utcDayActions, utcDays, "OnUtcDayChanged");
        if (localDays != 0) Call(localDayActions, localDays, "OnLocalDayChanged");
    }

    void Call<T>(IEnumerable<AppHelperAction<T>> list, T value, string notice)
    {
        foreach (var listener in list.ToArray())
        {
            try { listener.Action(value); }
            catch (Exception error) { World.Log.Error($"[app]:{notice}: {listener.ActionName}", error); }
        }
    }
}
