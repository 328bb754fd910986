using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// An aquarium: the colours of its water from top to floor, its haze, light, and sand from far to near, and rows of the things in it.
/// It is painted as two pictures, one behind the fish and one in front of them.
/// </summary>
sealed partial record Tank(int Id, string Name)
{
    public const float Width = 750, Height = 1334, Floor = 868;

    /// <summary>The height at which the plants at the glass begin. Nothing in front of the fish is higher.</summary>
    public const float NearTop = 930;

    /// <summary>Where a tank's picture can be stretched: in the open water between surface and reef.</summary>
    public static readonly SKRect Slices = new(0, 185, 0, Height - 385);

    /// <summary>Where the four decorations stand, and how large.</summary>
    public static readonly (float X, float Y, float Size)[] Places = [(134, 988, .86f), (291, 920, .66f), (459, 920, .68f), (616, 988, .86f)];

    public required string Water { get; init; }
    public required string Haze { get; init; }
    public required string Light { get; init; }
    public required string Sand { get; init; }
    public required float SunX { get; init; }
    public bool IsNight { get; init; }

    /// <summary>Kinds and colours of the low growth that hides the line where sand meets water.</summary>
    public required string Hedge { get; init; }
    public required string Far { get; init; }
    public required string Middle { get; init; }
    public required string Near { get; init; }

    public SKColor[] WaterColours => HexRow(Water);

    public SKColor[] SandColours => HexRow(Sand);

    /// <summary>
    /// Water, ridges, sand and reef: everything behind the fish. A higher picture has more open water above, a wider one continues on both sides.
    /// </summary>
    public Painting Behind(float width = Width, float height = Height) => new(width, height, canvas => PaintBehind(canvas, width, height));

    /// <summary>Only the beams of light, so that they can move.</summary>
    public Painting Beams(float width = Width) => new(width, 1000, canvas =>
    {
        var wing = (width - Width) / 2;
        canvas.Translate(wing, 0);
        PaintShafts(canvas, wing: wing);
    })
    { Detail = .25f };

    public void PaintBehind(SKCanvas canvas) => PaintBehind(canvas, new(0, 0, Width, Height));

    /// <param name="away">How much further away everything is: 0 = unchanged, 1 = lost in the water.</param>
    void PaintBehind(SKCanvas canvas, float width, float height, float away = 0)
    {
        var wing = (width - Width) / 2;
        canvas.Save();
        canvas.Translate(wing, height - Height);
        PaintBehind(canvas, new(-wing, Height - height, Width + wing, Height), away);
        canvas.Restore();
    }

    /// <param name="all">The visible area: the middle, and in a larger window more water above and beside it.</param>
    void PaintBehind(SKCanvas canvas, SKRect all, float away = 0)
    {
        var brush = new Brush(canvas, Hex(Haze));
        var chance = new Random(Id);
        PaintWater(brush, chance, all);
        foreach (var thing in Read(Far).Where(IsSeen)) Paint(brush, Further(thing));
        PaintSchool(brush, chance);
        canvas.Translate(0, all.Top);
        PaintShafts(canvas, wing: -all.Left);
        canvas.Translate(0, -all.Top);
        PaintSand(brush, chance, all);
        PaintHedge(brush, chance, all);
        foreach (var thing in Read(Middle).Where(IsSeen))
        {
            Paint(brush, Further(thing));
            // Sand drifts over the foot of a rock.
            if (thing.Kind == "rock")
                brush.Dot(thing.X, thing.Y + 13 * thing.Size, 148 * thing.Size, 17 * thing.Size, Mix(SandColours[0], brush.Haze, .10f), 5);
        }
        var deep = WaterColours[^1];
        brush.Fill(all, Glow(Width / 2, 560 + all.Top * .6f, 640 - all.Left * 1.25f, 960 - all.Top * .6f, [deep.A(0), deep.A(0), deep.Dark(.25f).A(.26f)],
            [0, .66f, 1]));

        Thing Further(Thing thing) => thing with { Depth = Lerp(thing.Depth, 1, away) };

        bool IsSeen(Thing thing) => thing.X + 360 * thing.Size > all.Left && thing.X - 360 * thing.Size < all.Right;
    }

    /// <summary>Paints the things at the glass that don't move. Grass there sways, so each tuft is a picture of its own.</summary>
    public void PaintFront(SKCanvas canvas)
    {
        var brush = new Brush(canvas, Hex(Haze));
        foreach (var thing in Read(Near))
            if (!IsTuft(thing)) Paint(brush, thing);
    }

    /// <summary>Tufts of grass at the glass, each with the place of the middle of its picture's lower edge.</summary>
    public IEnumerable<(Painting Picture, SKPoint Foot)> Tufts => Read(Near).Where(IsTuft).Select(thing =>
    {
        var picture = new Painting(232 * thing.Size, 225 * thing.Size, canvas => Paint(new(canvas), thing with { X = 116 * thing.Size, Y = 212 * thing.Size }));
        return (picture, new SKPoint(thing.X, thing.Y + 13 * thing.Size));
    });

    static bool IsTuft(Thing thing) => thing is { Kind: "grass", Y: > Height - 30 };

    /// <summary>Paints the decorations in their places, between reef and fish: all four, or only those that fit into a view.</summary>
    public void PaintDecorations(SKCanvas canvas, SKRect? view = null)
    {
        var brush = new Brush(canvas, Hex(Haze));
        foreach (var (decoration, (x, y, size)) in Decor.Of(this).Zip(Places))
            if (view is not { } part || x - 80 * size > part.Left && x + 80 * size < part.Right) brush.At(x, y, size, () => decoration.Paint(brush));
    }

    readonly record struct Thing(string Kind, float X, float Y, float Size, SKColor Colour, float Depth, int Seed, float Turn);

    static IEnumerable<Thing> Read(string rows) => RowReader.Read(rows).Select(static cells =>
        new Thing(cells[0], cells.Number(1), cells.Number(2), cells.Number(3), Hex(cells[4]), cells.Number(5), (int)cells.Number(6, 1), cells.Number(7)));

    /// <summary>Paints things from rows in any other place.</summary>
    public static void Plant(SKCanvas canvas, string rows, SKColor haze = default)
    {
        var brush = new Brush(canvas, haze);
        foreach (var thing in Read(rows)) Paint(brush, thing);
    }

    static void Paint(Brush brush, Thing thing) =>
        brush.At(thing.X, thing.Y, thing.Size, () => Reef.Kinds[thing.Kind](brush, thing.Colour, thing.Seed), thing.Turn, thing.Depth);
}
