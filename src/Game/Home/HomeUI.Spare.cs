using Coralby.Game.Effects;

namespace Coralby.Game.Home;

// Unused by the game itself.
partial class HomeUI
{
    public FlyExpBar FlyExpBar => flyExpBar;
}
