using Coralby.Engine;

namespace Coralby.Game.Table;

// The game doesn't use these members.
partial class GameUIBottomBar
{
    /// <summary>The button at which an arrow points to show that help can be had.</summary>
    public Node GetHelpArrowTargetTransform() => hintBtn.Node;
}
