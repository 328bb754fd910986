using Coralby.Engine;

namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class GameUIBottomBar
{
    /// <summary>Where an arrow points to show that help can be had.</summary>
    public Node GetHelpArrowTargetTransform() => hintBtn.Node;
}
