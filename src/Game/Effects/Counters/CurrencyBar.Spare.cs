/*
 * Blocks touches by a plain flag, so one unlock ends several locks.
 */
using Coralby.Engine;

namespace Coralby.Game.Effects;

partial class CurrencyBar
{
    public void LockAllButton() => Node.BlocksTouches = true;

    public void UnlockAllButton() => Node.BlocksTouches = false;
}
