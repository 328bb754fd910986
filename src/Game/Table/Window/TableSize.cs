using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>
/// The cards grow with a window that is wider than the game, as far as the longest column still ends above the buttons.
/// The upper edge of the table stays where it is.
/// </summary>
public sealed class TableSize : ScreenAdapter
{
    /// <summary>Between 1 and the most they grow in steps for which the renderer has exact pictures: cards are sharp in every window.</summary>
    const float Most = 1.3f, Step = 1 / 32f;

    /// <summary>The upper edge of the table, from its middle.</summary>
    static readonly Vector2 top = new(0, 543);

    /// <summary>How much larger than in an upright window the cards are.</summary>
    public static float Of(Screen screen)
    {
        var room = screen.WindowSize.X / Screen.DesignWidth;
        return room < Most ? Math.Max(1, MathF.Floor(room / Step) * Step) : Most;
    }

    /// <summary>Where on the table a thing lies that stays in its place when the cards grow.</summary>
    public static Vector2 Steady(Screen screen, Vector2 place) => top + (place - top) / Of(screen);

    public static Node Build(Node parent)
    {
        // In a taller window the table stays below the top bar.
        var root = parent.Add("GameLayer").Place((0.5f, 1), (0, 0), (Screen.DesignWidth, Screen.DesignHeight));
        root.Attach(new Group { CoversWindow = true });
        root.Attach<TableSize>();
        return root;
    }

    protected override void SetScale()
    {
        var size = Of(World.Screen);
        (Node.Scale, Node.Y) = (new(size), top.Y * (1 - size) - Screen.DesignHeight / 2);
    }
}
