using Coralby.Engine;

namespace Coralby.Game.Table;

// Members that only previews or planned features need.
partial class GameUIBottomBar
{
    /// <summary>Returns the hint button, as the target of an arrow.</summary>
    public Node GetHelpArrowTargetTransform() => hintBtn.Node;
}
