using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Enlarges the cards in a window that is wider than the game, up to a limit. The upper edge of the table stays where it is.</summary>
public sealed class TableScaler : CanvasFitter
{
    /// <summary>The largest scale of the cards, and its steps. For these the renderer has exact pictures, so the cards are always sharp.</summary>
    const float MaxScale = 1.3f, ScaleStep = 1 / 32f;

    /// <summary>The upper edge of the table, from its middle.</summary>
    static readonly Vector2 topEdge = new(0, 543);

    /// <summary>The scale of the cards: 1 in an upright window, more in a wide one.</summary>
    public static float GetScale(Screen screen)
    {
        var room = screen.WindowSize.X / Screen.DesignWidth;
        return room < MaxScale ? Math.Max(1, MathF.Floor(room / ScaleStep) * ScaleStep) : MaxScale;
    }

    /// <summary>Returns where to put something on the scaled table so that it stays in its place on the screen when the cards grow.</summary>
    public static Vector2 ScreenToTable(Screen screen, Vector2 screenPosition) => topEdge + (screenPosition - topEdge) / GetScale(screen);

    public static Node Build(Node parent)
    {
        // In a taller window the table stays below the top bar.
        var root = parent.Add("GameLayer").Place((0.5f, 1), (0, 0), (Screen.DesignWidth, Screen.DesignHeight));
        root.Attach(new AlphaGroup { CoversWindow = true });
        root.Attach<TableScaler>();
        return root;
    }

    protected override void SetScale()
    {
        var size = GetScale(World.Screen);
        (Node.Scale, Node.Y) = (new(size), topEdge.Y * (1 - size) - Screen.DesignHeight / 2);
    }
}
