using Coralby.Engine;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class GlobalGraphicRaycasterMask
{
    sealed class Switch { public Hold? Hold; }

    public static void RemoveLockFromView(Hold? hold) => hold?.Dispose();

    public static int GetLockRefCount() => World.Current.Input.Holds.Count;

    /// <summary>Switches a lock of its own on or off. Doing so twice in a row changes nothing.</summary>
    public static void SetEnableClick(Component owner, bool isSwallowing)
    {
        var state = World.Current.Service<Switch>();
        state.Hold?.Dispose();
        state.Hold = isSwallowing ? AddLockToView(owner) : null;
    }
}
