using Coralby.Engine;

namespace Coralby.Game.Table;

partial class GameUIBottomBar
{
    /// <summary>Returns the hint button, as the target of an arrow.</summary>
    public Node GetHelpArrowTargetTransform() => hintBtn.Node;
}
