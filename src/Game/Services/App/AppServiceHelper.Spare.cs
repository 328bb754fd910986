namespace Coralby.Game.Services;

// Unused callbacks. The game itself uses ListenToPause to learn that the player leaves or comes back.
partial class AppServiceHelper
{
    // Callbacks with a lower order run first on a return and last on a pause.
    public static void AddOnSystem(string name, Action<bool> action, int sortingOrder) => Add(Instance.sortedPauseActions, name, action, sortingOrder);

    /// <summary>Adds a callback for pauses and returns. Callbacks with a lower order run first in both cases.</summary>
    public static void AddFIFOOnSystem(string name, Action<bool> action, int sortingOrder) => Add(Instance.fifoPauseActions, name, action, sortingOrder);

    public static void AddOnSystem(Action<bool> action)
    {
        if (!Instance.pauseActions.Exists(known => known.Action == action)) Add(Instance.pauseActions, "", action, 0);
    }

    public static void RemoveOnSystem(Action<bool> action) => Instance.pauseActions.RemoveAll(known => known.Action == action);

    public static void RemoveOnSystem(string name)
    {
        RemoveLast(Instance.sortedPauseActions, name);
        RemoveLast(Instance.fifoPauseActions, name);
    }

    /// <inheritdoc cref="AddOnLocalDayChanged"/>
    public static void AddOnUtcDayChanged(string name, Action<int> action, int sortingOrder) =>
        Add(Instance.utcDayChangeActions, name, action, sortingOrder);

    /// <summary>Adds a callback for each press of a finger, a key or the main mouse button.</summary>
    public static void AddOnInputTouch(string name, Action action) => Add(Instance.touchActions, name, _ => action(), 0);

    public static void RemoveOnUtcDayChanged(string name) => RemoveLast(Instance.utcDayChangeActions, name);

    public static void RemoveOnLocalDayChanged(string name) => RemoveLast(Instance.localDayChangeActions, name);

    static void RemoveLast<T>(List<AppHelperAction<T>> list, string name)
    {
        if (list.FindLastIndex(known => known.ActionName == name) is var index and >= 0) list.RemoveAt(index);
    }
}
