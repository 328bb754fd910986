using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Locks that block all touches. Each has an owner and ends with it at the latest, so none can be left behind.</summary>
public static partial class GlobalGraphicRaycasterMask
{
    /// <summary>Blocks every touch until the result is disposed or its owner is gone.</summary>
    public static TouchLock AddLockToView(Component owner) => World.Current.Input.Lock(owner);

    /// <summary>Ends all locks. If their owners dispose them later, that does nothing.</summary>
    public static void Reset() => World.Current.Input.ReleaseLocks();
}
