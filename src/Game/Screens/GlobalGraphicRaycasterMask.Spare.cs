using Coralby.Engine;

namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class GlobalGraphicRaycasterMask
{
    sealed class Switch { public TouchLock? Hold; }

    public static void RemoveLockFromView(TouchLock? hold) => hold?.Dispose();

    public static int GetLockRefCount() => World.Current.Input.Locks.Count;

    /// <summary>Switches a single lock on or off. Repeating the last call changes nothing.</summary>
    public static void SetEnableClick(Component owner, bool isSwallowing)
    {
        var state = World.Current.Service<Switch>();
        state.Hold?.Dispose();
        state.Hold = isSwallowing ? AddLockToView(owner) : null;
    }
}
