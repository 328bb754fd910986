using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>The purpose of a coloured widget, which decides its colour.</summary>
public enum ColourRole
{
    /// <summary>Green: the action that most players want.</summary>
    Main,

    /// <summary>Blue: all other harmless actions.</summary>
    Secondary,

    /// <summary>Coral: closing and refusing; also ribbons for celebrations.</summary>
    Refuse,

    /// <summary>Gold: prices, and pausing.</summary>
    Price,

    /// <summary>Violet: videos, experience and magic.</summary>
    Bonus,

    /// <summary>Amber: undo.</summary>
    Undo,

    /// <summary>Turquoise: themes and collections.</summary>
    Theme,
}

/// <summary>
/// The game's widgets, one call each: <c>panel.Button("Message_OK_Button", ColourRole.Main, 280, 96, y: -300)</c>. The order is always the same: what
/// the widget shows, its size, and the position of its middle, relative to the parent's middle with y upwards. In a row, column or grid, the position
/// is left out. A text with a "_" and no space is a key of the text table and follows the language; any other text is shown as it stands.
/// </summary>
public static partial class UiKit
{
    public static SKColor GetColour(this ColourRole role) => role switch
    {
        ColourRole.Main => Palette.Leaf,
        ColourRole.Secondary => Palette.Sky,
        ColourRole.Refuse => Palette.Coral,
        ColourRole.Price => Palette.Gold,
        ColourRole.Undo => Palette.Amber,
        ColourRole.Theme => Palette.Lagoon,
        _ => Palette.Violet,
    };

    /// <summary>Adds an empty node that holds others.</summary>
    public static Node Box(this Node parent, float width, float height, float x = 0, float y = 0, string name = "Box") =>
        parent.Add(name).Place(x, y, width, height);

    /// <summary>Adds a strip along the upper edge, as wide as the parent.</summary>
    public static Node Top(this Node parent, float height, string name = "Top") => PlaceAlongEdge(parent.Add(name), height, 1);

    /// <summary>Adds a strip along the lower edge, as wide as the parent.</summary>
    public static Node Bottom(this Node parent, float height, string name = "Bottom") => PlaceAlongEdge(parent.Add(name), height, 0);

    /// <summary>Adds a row, which arranges its children side by side.</summary>
    public static Node Row(this Node parent, float spacing = 16, float x = 0, float y = 0)
    {
        var row = parent.Box(0, 0, x, y, "Row").Attach<Row>();
        row.Spacing = spacing;
        row.FitsWidthToContent = true;
        row.FitsHeightToContent = true;
        return row.Node;
    }

    /// <summary>Adds a column, which arranges its children one below the other.</summary>
    public static Node Column(this Node parent, float spacing = 16, float x = 0, float y = 0)
    {
        var column = parent.Box(0, 0, x, y, "Column").Attach<Column>();
        column.Spacing = spacing;
        column.FitsWidthToContent = true;
        column.FitsHeightToContent = true;
        return column.Node;
    }

    /// <summary>Adds a grid, which arranges its children in this many columns.</summary>
    public static Node Grid(this Node parent, int columns, float spacing = 16, float x = 0, float y = 0)
    {
        var grid = parent.Box(0, 0, x, y, "Grid").Attach<Grid>();
        grid.Columns = columns;
        grid.Spacing = new(spacing);
        grid.FitsWidthToContent = true;
        grid.FitsHeightToContent = true;
        return grid.Node;
    }

    /// <summary>Adds a picture from the catalogue, by default at its natural size.</summary>
    public static Image Picture(this Node parent, string name, float width = 0, float height = 0, float x = 0, float y = 0) =>
        parent.Picture(PictureLibrary.Get(name), width, height, x, y);

    /// <inheritdoc cref="Picture(Node, string, float, float, float, float)"/>
    public static Image Picture(this Node parent, Picture picture, float width = 0, float height = 0, float x = 0, float y = 0)
    {
        var (natural, node) = (picture.Size, parent.Add("Picture"));
        if (width == 0 && height == 0) (width, height) = (natural.X, natural.Y);
        else if (height == 0) height = natural.X > 0 ? width * natural.Y / natural.X : width;
        node.Place(x, y, width, height);
        var image = Show(node, picture);
        // A picture that is wider than the canvas also covers the sides of a wide program window.
        image.CoversWindow = width > Scene.Width;
        return image;
    }

    /// <summary>
    /// Adds an icon such as "coin", "gift" or "gear", or any picture of the catalogue. The edge of a white symbol is a darker shade of the colour
    /// behind it.
    /// </summary>
    public static Image Icon(this Node parent, string name, float size = 72, float x = 0, float y = 0, ColourRole colourBehind = ColourRole.Secondary)
    {
        var icon = Show(parent.Add("Icon").Place(x, y, size, size), GetIconPicture(name, colourBehind.GetColour()));
        icon.KeepsAspectRatio = true;
        return icon;
    }

    /// <summary>Adds a hand that shows what to touch. The tip of its finger lies at the given position.</summary>
    public static Image PointingHand(this Node parent, float scale = 1, float x = 0, float y = 0)
    {
        var size = 324 * scale;
        return parent.Picture(PictureLibrary.GetOrAdd($"hand {scale}",
            new(size, size, c => LessonArt.PaintPointingHand(c, size / 2, size / 2, scale))), x: x, y: y);
    }

    /// <summary>Returns the picture of an icon for a widget in the given state.</summary>
    public static Picture GetIconPicture(string name, SKColor colourBehind, WidgetState state = WidgetState.Normal)
    {
        const float size = 104;
        if (state == WidgetState.Pressed) state = WidgetState.Normal;
        if (Icons.Has(name))
        {
            var key = Icons.IsWhiteSymbol(name) ? $"icon {name} {colourBehind} {state}" : $"icon {name} {state}";
            return PictureLibrary.GetOrAdd(key,
                new(size, size, c => WidgetArt.PaintIcon(c, name, size / 2, size / 2, size, WidgetArt.GetStateColour(colourBehind, state),
                    state)) { OuterMargins = Ink.UniformMargins(size * .08f) });
        }
        return PictureLibrary.Get(name);
    }

    static Node PlaceAlongEdge(Node node, float height, float anchorY)
    {
        node.AnchorMin = new(0, anchorY);
        node.AnchorMax = new(1, anchorY);
        node.Pivot = new(0.5f, anchorY);
        node.Position = default;
        node.SizeBeyondAnchors = new(0, height);
        return node;
    }

    internal static Image Show(Node node, Picture? picture)
    {
        var image = node.Attach<Image>();
        (image.Picture, image.TakesTouch) = (picture, false);
        return image;
    }

    /// <summary>Sets a text. If it is a key of the text table, the text follows the player's language.</summary>
    static void SetTextOrKey(Text text, string textOrKey)
    {
        if (textOrKey.Contains('_') && !textOrKey.Contains(' ')) text.SetText(textOrKey);
        else text.Value = textOrKey;
    }
}
