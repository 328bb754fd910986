using Coralby.Engine;

namespace Coralby.Game.Table;

// Unused by the game itself.
partial class GameUIBottomBar
{
    /// <summary>The button at which an arrow points to show that help can be had.</summary>
    public Node GetHelpArrowTargetTransform() => hintBtn.Node;
}
