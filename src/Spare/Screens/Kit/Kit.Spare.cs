/*
 * Builds the bar with Kit.Riser, then attaches a FlyStarBar wired to its icon and progress bar,
 * and returns that component.
 */
using Coralby.Engine;
using Coralby.Game.Effects;

namespace Coralby.Game.Screens;

public static class SpareKit
{
    /// <summary>The stars in the star chest.</summary>
    public static FlyStarBar StarBar(this Node parent, float x = 0, float y = 0, float width = 210)
    {
        var (node, icon, bar) = Kit.Riser(parent, "StarBar", "star", Role.Price, width, x, y);
        return node.Attach(new FlyStarBar { itemIconPoint = icon, progressBar = bar });
    }
}
