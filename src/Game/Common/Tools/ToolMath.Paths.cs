namespace Coralby.Game.Common;

/// <summary>How a thing flies from one point to another.</summary>
public enum BeizerCurveType { DailyPuzzleGoal, ScoreRight, ScoreCenter, Bonus }

// Ways on which scores and rewards fly. Travel them with MoveAlong, which is even in speed.
partial class ToolMath
{
}
