using Coralby.Game.Effects;

namespace Coralby.Game.Home;

// The game doesn't use these members.
partial class HomeUI
{
    public FlyExpBar FlyExpBar => flyExpBar;
}
