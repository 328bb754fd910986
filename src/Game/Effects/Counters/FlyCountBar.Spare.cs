using Coralby.Engine;

namespace Coralby.Game.Effects;

// What the game itself doesn't call.
partial class FlyCountBar
{
    public void LockAllButton() => Node.Deaf = true;

    public void UnlockAllButton() => Node.Deaf = false;
}
