using Coralby.Game.Effects;

namespace Coralby.Game.Home;

// Members that only previews or planned features need.
partial class HomeUI
{
    public FlyExpBar FlyExpBar => flyExpBar;
}
