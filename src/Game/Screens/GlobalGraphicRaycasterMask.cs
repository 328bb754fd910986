using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Locks on all touches. Each has an owner and ends with it at the latest, so none can be forgotten.</summary>
public static class GlobalGraphicRaycasterMask
{
    sealed class Switch { public Hold? Hold; }

    /// <summary>Swallows every touch until the result is disposed or its owner is gone.</summary>
    public static Hold AddLockToView(Component owner) => World.Current.Input.Lock(owner);

    public static void RemoveLockFromView(Hold? hold) => hold?.Dispose();

    public static int GetLockRefCount() => World.Current.Input.Holds.Count;

    /// <summary>Ends all locks. What their owners release later changes nothing.</summary>
    public static void Reset() => World.Current.Input.ReleaseAll();

    /// <summary>Switches a lock of its own on or off. Doing so twice in a row changes nothing.</summary>
    public static void SetEnableClick(Component owner, bool isSwallowing)
    {
        var state = World.Current.Service<Switch>();
        state.Hold?.Dispose();
        state.Hold = isSwallowing ? AddLockToView(owner) : null;
    }
}
