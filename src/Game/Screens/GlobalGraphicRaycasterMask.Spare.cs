using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class GlobalGraphicRaycasterMask
{
    sealed class LockHolder { public TouchLock? Lock; }

    public static void RemoveLockFromView(TouchLock? touchLock) => touchLock?.Dispose();

    public static int GetLockRefCount() => World.Current.Input.Locks.Count;

    /// <summary>Switches a single lock on or off. Repeating the last call changes nothing.</summary>
    public static void SetEnableClick(Component owner, bool isBlockingClicks)
    {
        var state = World.Current.GetService<LockHolder>();
        state.Lock?.Dispose();
        state.Lock = isBlockingClicks ? AddLockToView(owner) : null;
    }
}
