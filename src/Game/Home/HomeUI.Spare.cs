using Coralby.Game.Effects;

namespace Coralby.Game.Home;

// What the game itself doesn't call.
partial class HomeUI
{
    public FlyExpBar FlyExpBar => flyExpBar;
}
