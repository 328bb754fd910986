using Coralby.Engine;

namespace Coralby.Game.Effects;

// Unused by the game itself.
partial class FlyCountBar
{
    public void LockAllButton() => Node.BlocksTouches = true;

    public void UnlockAllButton() => Node.BlocksTouches = false;
}
