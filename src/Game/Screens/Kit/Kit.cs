using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using SkiaSharp;

namespace Coralby.Game.Screens;

/// <summary>What a coloured widget is for; its colour follows.</summary>
public enum Role
{
    /// <summary>The one thing that most players want here: green.</summary>
    Main,

    /// <summary>Everything else that is harmless: blue.</summary>
    Second,

    /// <summary>Closes or refuses; ribbons that celebrate: coral.</summary>
    Refuse,

    /// <summary>Costs something, or pauses: gold.</summary>
    Price,

    /// <summary>Videos, experience and magic: violet.</summary>
    Bonus,

    /// <summary>Takes something back: amber.</summary>
    Undo,

    /// <summary>How things look, and what one has collected: lagoon.</summary>
    Theme,
}

/// <summary>
/// The game's widgets, one call each: <c>panel.Button("Message_OK_Button", Role.Main, 280, 96, y: -300)</c>. The order is always the same:
/// what it shows, how large it is, where its middle lies, seen from its parent's middle with y upwards. In a row, column or grid
/// the place is left out. A text with a "_" and no space is a key of the text table and follows the language; any other text
/// is shown as it stands.
/// </summary>
public static partial class Kit
{
    public static SKColor Colour(this Role role) => role switch
    {
        Role.Main => Palette.Leaf,
        Role.Second => Palette.Sky,
        Role.Refuse => Palette.Coral,
        Role.Price => Palette.Gold,
        Role.Undo => Palette.Amber,
        Role.Theme => Palette.Lagoon,
        _ => Palette.Violet,
    };

    /// <summary>A plain node: room for others.</summary>
    public static Node Box(this Node parent, float width, float height, float x = 0, float y = 0, string name = "Box") => parent.Add(name).Place(x, y, width, height);

    /// <summary>A strip along the upper edge, as wide as the parent.</summary>
    public static Node Top(this Node parent, float height, string name = "Top") => Strip(parent.Add(name), height, 1);

    /// <summary>A strip along the lower edge.</summary>
    public static Node Bottom(this Node parent, float height, string name = "Bottom") => Strip(parent.Add(name), height, 0);

    /// <summary>Puts what is added to it side by side, in the middle.</summary>
    public static Node Row(this Node parent, float spacing = 16, float x = 0, float y = 0)
    {
        var row = parent.Box(0, 0, x, y, "Row").Attach<Row>();
        (row.Spacing, row.FitWidth, row.FitHeight) = (spacing, true, true);
        return row.Node;
    }

    /// <summary>Puts what is added to it one below the other.</summary>
    public static Node Column(this Node parent, float spacing = 16, float x = 0, float y = 0)
    {
        var column = parent.Box(0, 0, x, y, "Column").Attach<Column>();
        (column.Spacing, column.FitWidth, column.FitHeight) = (spacing, true, true);
        return column.Node;
    }

    /// <summary>Puts what is added to it in lines of so many.</summary>
    public static Node Grid(this Node parent, int columns, float spacing = 16, float x = 0, float y = 0)
    {
        var grid = parent.Box(0, 0, x, y, "Grid").Attach<Grid>();
        (grid.Columns, grid.Spacing, grid.FitWidth, grid.FitHeight) = (columns, new(spacing), true, true);
        return grid.Node;
    }

    /// <summary>A picture of the catalogue in its own size, or in another.</summary>
    public static Image Picture(this Node parent, string name, float width = 0, float height = 0, float x = 0, float y = 0) =>
        parent.Picture(Pictures.Get(name), width, height, x, y);

    /// <inheritdoc cref="Picture(Node, string, float, float, float, float)"/>
    public static Image Picture(this Node parent, Picture picture, float width = 0, float height = 0, float x = 0, float y = 0)
    {
        var (natural, node) = (picture.Size, parent.Add("Picture"));
        if (width == 0 && height == 0) (width, height) = (natural.X, natural.Y);
        else if (height == 0) height = natural.X > 0 ? width * natural.Y / natural.X : width;
        node.Place(x, y, width, height);
        return Show(node, picture);
    }

    /// <summary>Something that stands for a thing: "coin", "gift", "gear", or any picture of the catalogue. Signs need what they lie on.</summary>
    public static Image Icon(this Node parent, string name, float size = 72, float x = 0, float y = 0, Role on = Role.Second)
    {
        var icon = Show(parent.Add("Icon").Place(x, y, size, size), IconPicture(name, on.Colour()));
        icon.KeepProportions = true;
        return icon;
    }

    /// <summary>The picture of an icon as it looks on a widget in that state.</summary>
    public static Picture IconPicture(string name, SKColor on, WidgetState state = WidgetState.Normal)
    {
        const float size = 104;
        if (state == WidgetState.Pressed) state = WidgetState.Normal;
        if (Icons.Has(name))
        {
            var key = Icons.IsSign(name) ? $"icon {name} {on} {state}" : $"icon {name} {state}";
            return Pictures.Of(key, new(size, size, c => Ui.Icon(c, name, size / 2, size / 2, size, Ui.Shade(on, state), state)) { Bleed = Ink.Around(size * .08f) });
        }
        return Pictures.Get(name);
    }

    static Node Strip(Node node, float height, float edge)
    {
        (node.AnchorLow, node.AnchorHigh, node.Pivot) = (new(0, edge), new(1, edge), new(0.5f, edge));
        (node.Position, node.Extra) = (default, new(0, height));
        return node;
    }

    static Image Show(Node node, Picture? picture)
    {
        var image = node.Attach<Image>();
        (image.Picture, image.Touch) = (picture, false);
        return image;
    }

    /// <summary>Keeps a text that is a key in the player's language.</summary>
    static void Say(Text text, string words)
    {
        if (words.Contains('_') && !words.Contains(' ')) text.Say(words);
        else text.Value = words;
    }
}
