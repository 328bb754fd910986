using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// An aquarium: the colours of its water (from top to floor) and its sand (from far to near), its haze and light, and tables of the items in it.
/// It is painted as two pictures, one behind the fish and one in front of them.
/// </summary>
sealed partial record Tank(int Id, string Name)
{
    public const float Width = 750, Height = 1334, FloorY = 868;

    /// <summary>The top edge of the plants at the glass. Nothing in front of the fish reaches higher.</summary>
    public const float ForegroundTopY = 930;

    /// <summary>Where a tank's picture can be stretched: in the open water between surface and reef.</summary>
    public static readonly SKRect SliceMargins = new(0, 185, 0, Height - 385);

    /// <summary>Positions and sizes of the four decorations.</summary>
    public static readonly (float X, float Y, float Size)[] DecorationPlaces = [(134, 988, .86f), (291, 920, .66f), (459, 920, .68f),
        (616, 988, .86f)];

    public required string WaterHexColours { get; init; }
    public required string HazeHexColour { get; init; }
    public required string Light { get; init; }
    public required string SandHexColours { get; init; }
    public required float SunX { get; init; }
    public bool IsNight { get; init; }

    /// <summary>Kinds and colours of the low plants and rocks that hide the line where sand meets water.</summary>
    public required string LowPlantKindsAndColours { get; init; }
    public required string FarItemTable { get; init; }
    public required string MiddleDistanceItemTable { get; init; }
    public required string ForegroundItemTable { get; init; }

    public SKColor[] WaterColours => ParseHexColours(WaterHexColours);

    public SKColor[] SandColours => ParseHexColours(SandHexColours);

    /// <summary>
    /// Water, ridges, sand and reef: everything behind the fish. A higher picture has more open water above, a wider one continues on both sides.
    /// </summary>
    public Painting Background(float width = Width, float height = Height) => new(width, height, canvas => PaintBackground(canvas, width, height));

    /// <summary>The beams of light alone, so that they can be animated.</summary>
    public Painting LightBeams(float width = Width) => new(width, 1000, canvas =>
    {
        var extraSideWidth = (width - Width) / 2;
        canvas.Translate(extraSideWidth, 0);
        PaintLightShafts(canvas, extraSideWidth: extraSideWidth);
    })
    { ResolutionScale = .25f };

    public void PaintBackground(SKCanvas canvas) => PaintBackground(canvas, new(0, 0, Width, Height));

    /// <param name="extraHazeAmount">Extra haze: 0 = none, 1 = everything is lost in it.</param>
    void PaintBackground(SKCanvas canvas, float width, float height, float extraHazeAmount = 0)
    {
        var extraSideWidth = (width - Width) / 2;
        canvas.Save();
        canvas.Translate(extraSideWidth, height - Height);
        PaintBackground(canvas, new(-extraSideWidth, Height - height, Width + extraSideWidth, Height), extraHazeAmount);
        canvas.Restore();
    }

    /// <param name="area">The visible area. A larger window shows more water above and on both sides.</param>
    void PaintBackground(SKCanvas canvas, SKRect area, float extraHazeAmount = 0)
    {
        var brush = new Brush(canvas, ParseHexColour(HazeHexColour));
        var random = new Random(Id);
        PaintWater(brush, random, area);
        foreach (var item in Read(FarItemTable).Where(IsVisible)) Paint(brush, MoveFurtherAway(item));
        PaintFishSchool(brush, random);
        canvas.Translate(0, area.Top);
        PaintLightShafts(canvas, extraSideWidth: -area.Left);
        canvas.Translate(0, -area.Top);
        PaintSand(brush, random, area);
        PaintLowPlants(brush, random, area);
        foreach (var item in Read(MiddleDistanceItemTable).Where(IsVisible))
        {
            Paint(brush, MoveFurtherAway(item));
            // Sand drifts over the foot of a rock.
            if (item.Kind == "rock")
                brush.PaintDot(item.X, item.Y + 13 * item.Size, 148 * item.Size, 17 * item.Size, Mix(SandColours[0], brush.HazeColour, .10f), 5);
        }
        var deep = WaterColours[^1];
        brush.Fill(area, RadialGradient(Width / 2, 560 + area.Top * .6f, 640 - area.Left * 1.25f, 960 - area.Top * .6f,
            [deep.A(0), deep.A(0), deep.Darken(.25f).A(.26f)], [0, .66f, 1]));

        SceneItem MoveFurtherAway(SceneItem item) => item with { HazeAmount = Lerp(item.HazeAmount, 1, extraHazeAmount) };

        bool IsVisible(SceneItem item) => item.X + 360 * item.Size > area.Left && item.X - 360 * item.Size < area.Right;
    }

    /// <summary>Paints the things at the glass that don't move. Tufts of grass sway there, so they are separate pictures.</summary>
    public void PaintForeground(SKCanvas canvas)
    {
        var brush = new Brush(canvas, ParseHexColour(HazeHexColour));
        foreach (var item in Read(ForegroundItemTable))
            if (!IsGrassTuft(item)) Paint(brush, item);
    }

    /// <summary>Tufts of grass at the glass, each with the position of its picture's bottom centre.</summary>
    public IEnumerable<(Painting Picture, SKPoint Bottom)> GrassTufts => Read(ForegroundItemTable).Where(IsGrassTuft).Select(item =>
    {
        var picture = new Painting(232 * item.Size, 225 * item.Size, canvas => Paint(new(canvas), item with { X = 116 * item.Size, Y = 212 * item.Size }));
        return (picture, new SKPoint(item.X, item.Y + 13 * item.Size));
    });

    static bool IsGrassTuft(SceneItem item) => item is { Kind: "grass", Y: > Height - 30 };

    /// <summary>Paints the decorations between reef and fish: all four, or only those that fit into a view.</summary>
    public void PaintDecorations(SKCanvas canvas, SKRect? view = null)
    {
        var brush = new Brush(canvas, ParseHexColour(HazeHexColour));
        foreach (var (decoration, (x, y, size)) in TankDecorations.GetDecorations(this).Zip(DecorationPlaces))
            if (view is not { } part || x - 80 * size > part.Left && x + 80 * size < part.Right)
                brush.PaintAt(x, y, size, () => decoration.Paint(brush));
    }

    readonly record struct SceneItem(string Kind, float X, float Y, float Size, SKColor Colour, float HazeAmount, int Seed, float Rotation);

    static IEnumerable<SceneItem> Read(string itemData) => ItemTableReader.Read(itemData).Select(static cells =>
        new SceneItem(cells[0], cells.GetNumber(1), cells.GetNumber(2), cells.GetNumber(3), ParseHexColour(cells[4]), cells.GetNumber(5),
            (int)cells.GetNumber(6, 1), cells.GetNumber(7)));

    /// <summary>Paints items on any canvas, from rows in the format of <see cref="TankCatalogue"/>.</summary>
    public static void PaintItems(SKCanvas canvas, string itemData, SKColor hazeColour = default)
    {
        var brush = new Brush(canvas, hazeColour);
        foreach (var item in Read(itemData)) Paint(brush, item);
    }

    static void Paint(Brush brush, SceneItem item) =>
        brush.PaintAt(item.X, item.Y, item.Size, () => Reef.PaintersByItemKind[item.Kind](brush, item.Colour, item.Seed), item.Rotation,
            item.HazeAmount);
}
