using Coralby.Engine;

namespace Coralby.Game.Effects;

// Members that only previews or planned features need.
partial class CurrencyBar
{
    public void LockAllButton() => Node.BlocksTouches = true;

    public void UnlockAllButton() => Node.BlocksTouches = false;
}
