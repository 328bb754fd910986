using Coralby.Engine;

namespace Coralby.Game.Effects;

// Unused by the game itself.
partial class FlyCountBar
{
    public void LockAllButton() => Node.Deaf = true;

    public void UnlockAllButton() => Node.Deaf = false;
}
