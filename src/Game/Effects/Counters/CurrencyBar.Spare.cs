using Coralby.Engine;

namespace Coralby.Game.Effects;

// The game doesn't use these members.
partial class CurrencyBar
{
    public void LockAllButton() => Node.BlocksTouches = true;

    public void UnlockAllButton() => Node.BlocksTouches = false;
}
