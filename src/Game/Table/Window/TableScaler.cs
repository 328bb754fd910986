using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Enlarges the cards in a window that is wider than the design, up to a limit. The upper edge of the table stays in place.</summary>
public sealed class TableScaler : CanvasFitter
{
    public const float MaxScale = 1.3f;

    /// <summary>Step between scales. The renderer has pictures for each step, so that the cards are sharp.</summary>
    const float ScaleStep = 1 / 32f;

    /// <summary>Position of the table's upper edge, relative to its centre.</summary>
    static readonly Vector2 topEdge = new(0, 543);

    /// <summary>Returns the scale of the cards: 1 in an upright window, more in a wide one.</summary>
    public static float GetScale(Screen screen)
    {
        var room = screen.WindowSize.X / Screen.DesignWidth;
        return room < MaxScale ? Math.Max(1, MathF.Floor(room / ScaleStep) * ScaleStep) : MaxScale;
    }

    /// <summary>Converts a position on the screen to one on the scaled table.</summary>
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
