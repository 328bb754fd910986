/*
 * Lists the prizes and turns their painters into pictures of two sizes. GetDecorations picks a
 * tank's entries, and the Paint of an entry goes to CreateLargePainting or CreateIconPainting,
 * which run it through PaintAt on a new Brush moved to the foot. The colours and the coin, gem and
 * spark helpers are shared by the painters of all the tanks.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// The things that a player can win for the sea floor, four for each tank. Each stands on (0, 0), is about 190 wide and 220 high,
/// and reads at a glance: one large shape, one bright accent.
/// </summary>
static partial class TankDecorations
{
    public static readonly (int Id, string Name, Action<Brush> Paint)[] All =
    [
        (42001, "Treasure Chest", PaintChest), (42002, "Pearl Clam", PaintClam), (42003, "Sand Castle", PaintCastle),
            (42004, "Little Submarine", PaintSubmarine),
        (42011, "Old Amphora", PaintAmphora), (42012, "Fish King", PaintStatue), (42013, "Wishing Gate", PaintGate),
        (42014, "Golden Trident", PaintTrident),
        (42021, "Diver's Helmet", PaintHelmet), (42022, "Barrel House", PaintBarrel), (42023, "Ship's Wheel", PaintWheel),
        (42024, "Glow Mushrooms", PaintMushrooms),
        (42031, "Singing Crystals", PaintCrystals), (42032, "Sleepy Moon", PaintMoon), (42033, "Lost Anchor", PaintAnchor),
        (42034, "Jelly Globe", PaintGlobe),
    ];

    /// <summary>Position of a decoration's foot in its large picture.</summary>
    public static readonly SKPoint FootPosition = new(150, 290);

    /// <summary>
    /// The tens digit of the item's Id, counted from 0, is matched with the last digit of the
    /// tank's Id, counted from 1: 42013 / 10 % 10 = 1 belongs to a tank whose Id ends in 2. Tanks
    /// ending in 0 or in 5 to 9 get an empty sequence. The filter runs anew at each enumeration.
    /// </summary>
    public static IEnumerable<(int Id, string Name, Action<Brush> Paint)> GetDecorations(Tank tank) =>
        All.Where(item => item.Id / 10 % 10 == tank.Id % 10 - 1);

    public static Painting CreateLargePainting(Action<Brush> paint) =>
        new(300, 325, canvas => PaintAt(canvas, paint, FootPosition, 1)) { OuterMargins = new(0, 0, 0, 30) };

    /// <summary>
    /// At .84 a height of 220 becomes about 185, so with the foot at y = 212 some 27 remain above
    /// for glows.
    /// </summary>
    public static Painting CreateIconPainting(Action<Brush> paint) =>
        new(220, 230, canvas => PaintWithFadedEdges(canvas, new(0, 0, 220, 230), () => PaintAt(canvas, paint, new(110, 212), .84f)));

    static void PaintAt(SKCanvas canvas, Action<Brush> paint, SKPoint footPosition, float size)
    {
        var brush = new Brush(canvas);
        brush.PaintAt(footPosition.X, footPosition.Y, size, () => paint(brush));
    }

    // Fades the picture out at its edges, so that glows aren't cut off.
    static void PaintWithFadedEdges(SKCanvas canvas, SKRect box, Action paint)
    {
        // The outer layer holds the picture alone, so that the mask can't erase what is already on
        // the canvas. The first Restore applies the mask with DstIn, which keeps the picture only
        // where the mask is opaque; the second puts the result on the canvas.
        canvas.SaveLayer();
        paint();
        using var mask = Fill(SKColors.White, 4);
        using var keep = new SKPaint { BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(keep);
        box.Inflate(-10, -10);
        canvas.DrawRoundRect(box, 12, 12, mask);
        canvas.Restore();
        canvas.Restore();
    }

    /// <summary>
    /// Initialisers of static fields in other parts of this partial class mustn't read these
    /// colours, as the order between the parts is undefined.
    /// </summary>
    static readonly SKColor Wood = ParseHexColour("CC7B3C"), Gold = ParseHexColour("FFC233"), Stone = ParseHexColour("E6D6B4"),
        Brass = ParseHexColour("F0AE3C"), Bronze = ParseHexColour("B8741A");

    static void PaintCoin(Brush b, float x, float y, float radius)
    {
        const float flat = .6f;
        b.PaintShaded(Oval(x, y, radius, radius * flat), Gold, 4, 2);
        b.PaintLine(Oval(x, y, radius * .6f, radius * .6f * flat), ParseHexColour("C87A12").A(.8f), 1.6f);
    }

    /// <summary>
    /// The gem is widest a little above its centre: r = 10 gives a flat top at y - 10, corners at y
    /// - 3 and a tip at y + 10.
    /// </summary>
    static void PaintGem(Brush b, float x, float y, float r, SKColor colour)
    {
        b.PaintShaded(Polygon(x - r, y - r * .3f, x - r * .5f, y - r, x + r * .5f, y - r, x + r, y - r * .3f, x, y + r), colour, 3, 1.8f);
        b.Fill(Polygon(x - r * .45f, y - r * .3f, x - r * .2f, y - r * .85f, x + r * .2f, y - r * .85f, x + r * .1f, y - r * .3f), SKColors.White.A(.7f));
    }

    static void PaintSpark(Brush b, float x, float y, float radius) => PaintSparkle(b.Canvas, x, y, radius);
}
