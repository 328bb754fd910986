using Coralby.Engine;

namespace Coralby.Game.Table;

/// <summary>How cards fly, lift and settle.</summary>
static class TableCurves
{
    public static Ease Move { get; } = new Curve((0, 0), (0.12f, 0.1f), (0.45f, 0.7f), (0.75f, 0.95f), (1, 1));

    public static Ease Collect { get; } = new Curve((0, 0), (0.3f, 0.25f), (0.7f, 0.82f), (1, 1));

    public static Ease Hint { get; } = new Curve((0, 0), (0.25f, 0.1f), (0.75f, 0.9f), (1, 1));

    /// <summary>Up and down again: a card rises from the table and comes to rest on it.</summary>
    public static Ease Lift { get; } = new Curve((0, 0), (0.35f, 1), (0.6f, 0.75f), (1, 0));
}
