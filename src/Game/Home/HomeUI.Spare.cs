/*
 * Lets other classes reach the bar that won experience flies to.
 */
using Coralby.Game.Effects;

namespace Coralby.Game.Home;

partial class HomeUI
{
    public FlyExpBar FlyExpBar => flyExpBar;
}
