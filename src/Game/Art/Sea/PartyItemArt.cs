/*
 * Paints festive things as shapes in coordinates of their own, with y growing downwards. Puzzle
 * places, scales and turns its brush, then finds the painter by the item's kind in
 * PaintersByItemKind and calls it. Later shapes cover earlier ones, so the order of calls within a
 * painter gives the depth. The garland and the lamps hang on one shared curve, and several
 * painters take their colours from PartyColours.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

/// <summary>Things for the feasts in the jigsaw pictures, such as garlands, cakes and gifts.</summary>
static class PartyItemArt
{
    /// <summary>
    /// The painters share one signature, but only the gift uses the colour from the item table; the
    /// others drop it. Puzzle looks here before it looks in Reef, so a kind added here hides one of
    /// the same name there.
    /// </summary>
    public static readonly Dictionary<string, Action<Brush, SKColor>> PaintersByItemKind = new()
    {
        ["garland"] = (b, _) => PaintGarland(b), ["balloons"] = (b, _) => PaintBalloons(b), ["cake"] = (b, _) => PaintCake(b), ["gift"] = PaintGift,
        ["confetti"] = (b, _) => PaintConfetti(b),
        ["ship"] = (b, _) => PaintShip(b), ["coins"] = (b, _) => PaintCoins(b),
        ["lamps"] = (b, _) => PaintLamps(b), ["notes"] = (b, _) => PaintMusicNotes(b), ["stage"] = (b, _) => PaintStage(b),
        ["chest"] = (b, _) => TankDecorations.PaintChest(b), ["trident"] = (b, _) => TankDecorations.PaintTrident(b), ["crystals"] = (b, _) =>
            TankDecorations.PaintCrystals(b),
    };

    /// <summary>
    /// Most loops wrap around this array with a remainder, but balloons, candles and notes index it
    /// directly, up to 5, so it must keep at least six entries.
    /// </summary>
    static readonly SKColor[] PartyColours = ParseHexColours("FF5F7A FFC531 3FB8FF 6FD14B B87FFF FF8F3A");
    static readonly SKColor Gold = ParseHexColour("FFC233"), Wood = ParseHexColour("A8683C");

    /// <summary>
    /// A parabola that hangs lowest in the middle: y is 70 at x = 0, about 51 at 200 and about -1
    /// at 390, where the string ends. Flags and lamps take their places from it too, and so stay on
    /// the string if it changes.
    /// </summary>
    static SKPoint GetGarlandPoint(float x) => new(x, 70 * (1 - x * x / 150000f));

    static void PaintGarland(Brush b)
    {
        b.PaintLine(Curve(-390, GetGarlandPoint(-390).Y, -200, GetGarlandPoint(-200).Y, 0, GetGarlandPoint(0).Y, 200, GetGarlandPoint(200).Y, 390,
            GetGarlandPoint(390).Y), ParseHexColour("FFF3D0"), 5);
        for (var i = 0; i < 13; i++)
        {
            var at = GetGarlandPoint(-360 + i * 60);
            b.PaintShaded(Polygon(at.X - 22, at.Y - 1, at.X + 22, at.Y - 1, at.X, at.Y + 46), PartyColours[i % PartyColours.Length], 6, 2.4f);
        }
    }

    static void PaintBalloons(Brush b)
    {
        foreach (var (x, y, i) in new[] { (-46f, -250f, 0), (40, -276, 2), (0, -330, 1) })
        {
            b.PaintLine(Curve(0, 0, x * .3f, y * .4f, x, y + 44), SKColors.White.A(.8f), 2.6f);
            b.PaintShaded(Blob(x, y + 46, x - 34, y + 8, x - 30, y - 34, x, y - 48, x + 30, y - 34, x + 34, y + 8), PartyColours[i], 14);
            b.PaintShaded(Polygon(x - 6, y + 54, x, y + 44, x + 6, y + 54), PartyColours[i], 3, 2);
        }
    }

    static void PaintCake(Brush b)
    {
        b.PaintContactShadow(130);
        b.PaintShaded(Blob(-132, -10, -132, -10, -90, -18, 90, -18, 132, -10, 132, -10, 90, 6, -90, 6), ParseHexColour("BFE8F8"), 7);
        // Each tier starts 2 below the top of the one under it, so that no gap shows: the first
        // reaches from -14 up to -80, and the second stands at -78. The candles likewise end at
        // -180 on a top at -182. Painting upwards lets each foot cover the icing beneath it.
        PaintTier(110, -14, 66, ParseHexColour("FF9FC4"));
        PaintTier(78, -78, 58, ParseHexColour("FFF3D0"));
        PaintTier(46, -134, 48, ParseHexColour("9FE0FF"));
        for (var i = -1; i <= 1; i++)
        {
            b.PaintShaded(Box(i * 24 - 5, -224, 10, 44, 4), PartyColours[i + 2], 4, 2);
            b.AddLight(i * 24, -238, 30, ParseHexColour("FFE07A"));
            b.PaintShaded(Blob(i * 24, -254, i * 24, -254, i * 24 + 8, -236, i * 24, -226, i * 24 - 8, -236), ParseHexColour("FFC531"), 3, 1.6f);
        }

        void PaintTier(float halfWidth, float footY, float height, SKColor colour)
        {
            b.PaintShaded(Box(-halfWidth, footY - height, halfWidth * 2, height, 12), colour, 11);
            // Icing runs down the side.
            var drops = new List<float> { -halfWidth - 4, footY - height + 4, -halfWidth, footY - height - 10, halfWidth, footY - height - 10,
                halfWidth + 4, footY - height + 4 };
            // The number of steps along the icing and of pearls: 10, 7 and 4 for the three tiers.
            // A half width under 11 would give 0, by which the next lines divide.
            var count = (int)(halfWidth / 11);
            // Runs back from right to left, since the points above went over the top from left to
            // right, and so closes the outline. The edge swings between 26 and 12 below the tier's
            // top.
            for (var i = 0; i <= count; i++) drops.AddRange([halfWidth - i * 2 * halfWidth / count, footY - height + (i % 2 == 0 ? 26 : 12)]);
            b.PaintShaded(Blob([.. drops]), ParseHexColour("FFFDF6"), 6, 2.2f);
            for (var i = 0; i < count; i++) b.PaintShaded(Oval(-halfWidth + (i + .5f) * 2 * halfWidth / count, footY - 10, 6),
                PartyColours[i % PartyColours.Length], 3, 1.6f);
        }
    }

    static void PaintGift(Brush b, SKColor colour)
    {
        b.PaintContactShadow(70);
        b.PaintShaded(Box(-62, -84, 124, 88, 10), colour, 12);
        // The lid juts out 8 at each side and covers the top 12 of the box. The ribbon follows, as
        // it runs over both.
        b.PaintShaded(Box(-70, -106, 140, 34, 9), colour.Lighten(.2f), 9);
        b.PaintShaded(Box(-13, -106, 26, 110, 4), Gold, 6);
        foreach (var side in BothSides) b.PaintShaded(Blob(0, -106, side * 18, -140, side * 52, -152, side * 62, -126, side * 38, -108), Gold, 8);
        b.PaintShaded(Oval(0, -114, 13, 12), Gold, 5);
    }

    static void PaintConfetti(Brush b)
    {
        // The fixed seed repeats the same scatter at each painting. Each piece draws x, y, size
        // and turn in that order, so an extra draw would move all the pieces after it.
        var random = new Random(7);
        for (var i = 0; i < 90; i++)
            b.PaintAt(random.Next(-375, 375), random.Next(20, 640), random.Next(.7f, 1.2f), () =>
                b.Fill(Box(-5, -3, 10, 6, 2), PartyColours[i % PartyColours.Length].A(.9f)), random.Next(0, 180));
    }

    static void PaintShip(Brush b)
    {
        b.PaintContactShadow(270);
        // A wide dark line under a narrower one leaves an edge of 3.5 on each side.
        b.PaintLine(30, -150, 8, -560, Wood.Darken(.5f), 26);
        b.PaintLine(30, -150, 8, -560, Wood, 19);
        b.PaintLine(-130, -470, 150, -488, Wood.Darken(.5f), 18);
        b.PaintLine(-130, -470, 150, -488, Wood, 12);
        b.PaintShaded(Blob(-122, -464, -122, -464, 140, -480, 140, -480, 158, -380, 134, -290, 134, -290, 96, -318, 60, -286, 60, -286, 30, -312, -16,
            -274, -16, -274, -62, -300, -112, -268, -112, -268, -136, -370), ParseHexColour("F4E8CC"), 18);
        b.PaintAt(14, -384, .9f, () =>
        {
            b.Fill(Blob(52, 0, 16, -32, -22, -14, -52, -32, -44, 0, -52, 32, -22, 14, 16, 32), ParseHexColour("D8584A").A(.85f));
            b.PaintDot(22, -6, 6, ParseHexColour("F4E8CC"));
        });
        b.PaintShaded(Blob(8, -560, 8, -560, 70, -552, 100, -528, 100, -528, 60, -520, 10, -518, 10, -518), ParseHexColour("D8584A"), 7);

        var hull = Blob(-280, -188, -280, -188, -180, -150, 0, -140, 180, -152, 300, -210, 300, -210, 270, -90, 200, 4, 200, 4, -200, 4, -200, 4, -258, -80);
        b.PaintShaded(hull, Wood, 26);
        b.PaintInside(hull, () =>
        {
            for (var i = 0; i < 5; i++)
            {
                using var seam = Curve(-300, -158 + i * 34, -150, -122 + i * 33, 40, -112 + i * 32, 200, -126 + i * 33, 310, -176 + i * 36);
                b.PaintLine(seam, Wood.Darken(.45f).A(.7f), 4);
                b.Canvas.Translate(0, 4);
                b.PaintLine(seam, Wood.Lighten(.4f).A(.45f), 2);
                b.Canvas.Translate(0, -4);
            }
        });
        b.PaintShaded(Blob(-292, -202, -292, -202, -180, -166, 0, -154, 180, -168, 312, -226, 312, -226, 308, -204, 180, -146, 0, -132, -180, -144,
            -288, -178), Wood.Lighten(.15f), 8);
        foreach (var x in (int[])[-150, -60, 120, 204])
        {
            b.PaintShaded(Oval(x, -84, 24), Gold, 7);
            b.Fill(Oval(x, -84, 15), Ink.RadialGradient(x, -90, 18, ParseHexColour("BFF4FF"), ParseHexColour("2E7E9A")));
        }
        b.PaintShaded(Blob(4, -100, 4, -100, 30, -116, 62, -96, 62, -96, 70, -58, 44, -34, 44, -34, 14, -44, -4, -66), ParseHexColour("3A2430"), 8);
        foreach (var x in (int[])[-230, 240]) b.PaintAt(x, 2, .34f, () => Reef.PaintGrass(b, ParseHexColour("6FBF5A"), x));
    }

    static void PaintCoins(Brush b)
    {
        // Listed from back to front: four coins of the far row, then the three that overlap them.
        foreach (var (x, y) in new[] { (-40, -4), (-14, -10), (14, -6), (40, -2), (-26, 6), (2, 8), (28, 8) })
        {
            b.PaintShaded(Oval(x, y, 17, 10), Gold, 4, 2);
            b.PaintLine(Oval(x, y, 10, 6), ParseHexColour("C87A12").A(.8f), 1.6f);
        }
    }

    static void PaintLamps(Brush b)
    {
        b.PaintLine(Curve(-390, GetGarlandPoint(-390).Y, -200, GetGarlandPoint(-200).Y, 0, GetGarlandPoint(0).Y, 200, GetGarlandPoint(200).Y, 390,
            GetGarlandPoint(390).Y), ParseHexColour("C8D8FF").A(.8f), 4);
        for (var i = 0; i < 9; i++)
        {
            var at = GetGarlandPoint(-344 + i * 86);
            var colour = PartyColours[i % PartyColours.Length].Lighten(.3f);
            // The glow comes before the bulb, to lie behind it, and the cap after it, to cover its
            // top.
            b.AddLight(at.X, at.Y + 24, 58, colour);
            b.PaintShaded(Blob(at.X - 9, at.Y + 4, at.X - 17, at.Y + 24, at.X, at.Y + 46, at.X + 17, at.Y + 24, at.X + 9, at.Y + 4), colour, 6, 2.2f);
            b.PaintShaded(Box(at.X - 9, at.Y - 5, 18, 12, 4), Gold, 4, 2);
        }
    }

    static void PaintMusicNotes(Brush b)
    {
        foreach (var (x, y, turn, i) in new[] { (-140f, 26f, -12f, 1), (-96, -66, 8, 2), (20, -30, -6, 0), (116, 40, 10, 3), (214, -36, -10, 4),
            (-290, -70, 10, 5), (304, 30, 6, 1), (-10, 80, 12, 4) })
            b.PaintAt(x, y, .9f, () =>
            {
                var colour = PartyColours[i].Lighten(.25f);
                b.PaintShaded(ParsePath("M8,-52 L16,-52 C20,-34 40,-32 36,-8 C32,-20 24,-24 16,-24 L16,14 L8,14Z"), colour, 3, 2.4f);
                // Painted after the stem, whose foot at 14 it hides.
                b.PaintShaded(Oval(0, 16, 16, 12), colour, 5, 2.4f);
            }, turn);
    }

    // An open scallop that serves as a stage, with its lights.
    static void PaintStage(Brush b)
    {
        // The wide glow lies behind the shell, while the five small lamps, from -72 to 72, are
        // painted in front of it.
        b.AddLight(0, -90, 170, ParseHexColour("FFD0F0"), .7f);
        TankDecorations.PaintClam(b);
        for (var i = -2; i <= 2; i++)
        {
            b.AddLight(i * 36, -14, 26, ParseHexColour("FFF0A0"));
            b.PaintShaded(Oval(i * 36, -14, 7), ParseHexColour("FFE47A"), 3, 2);
        }
    }
}
