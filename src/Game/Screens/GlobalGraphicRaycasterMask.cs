using Coralby.Engine;

namespace Coralby.Game.Screens;

/// <summary>Locks on all touches. Each has an owner and ends with it at the latest, so none can be forgotten.</summary>
public static partial class GlobalGraphicRaycasterMask
{
    /// <summary>Swallows every touch until the result is disposed or its owner is gone.</summary>
    public static Hold AddLockToView(Component owner) => World.Current.Input.Lock(owner);

    /// <summary>Ends all locks. What their owners release later changes nothing.</summary>
    public static void Reset() => World.Current.Input.ReleaseAll();
}
