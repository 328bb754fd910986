/*
 * Draws a cluster of crystals, a crescent moon on a stand, a chained anchor and a glass globe with
 * a jellyfish, each around a foot at (0, 0). The contact shadow is laid down first and the parts
 * follow from back to front, so that the rock and the globe's stand cover the lower ends of what
 * rises from them. Tilted and repeated parts are drawn in a space of their own through
 * Brush.PaintAt, which also shrinks the plants and animals borrowed from Reef.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints the decorations of the Moonlit Reef.
partial class TankDecorations
{
    public static void PaintCrystals(Brush b)
    {
        b.PaintContactShadow(90);
        b.AddLight(0, -90, 150, ParseHexColour("7FE8FF"), .7f);
        PaintCrystal(-40, -26, 17, 116, ParseHexColour("FF8FE0"));
        PaintCrystal(44, 26, 18, 126, ParseHexColour("8F7FFF"));
        PaintCrystal(-16, -9, 23, 176, ParseHexColour("5FE0FF"));
        PaintCrystal(20, 9, 20, 146, ParseHexColour("7FA8FF"));
        PaintCrystal(-58, -40, 11, 66, ParseHexColour("5FE0FF"));
        PaintCrystal(62, 42, 12, 72, ParseHexColour("FF8FE0"));
        b.PaintShaded(Blob(-84, 4, -74, -20, -40, -26, 0, -18, 40, -28, 76, -18, 84, 4), ParseHexColour("6A62B0"), 9);
        PaintSpark(b, -30, -170, 13);
        PaintSpark(b, 54, -122, 10);

        // Draws the crystal upright around its own foot and leaves place and tilt to PaintAt, so
        // the facets need no angles. The tip is off centre and the right shoulder is lower: w = 23
        // and h = 176 give a tip at (-2.3, -176) and shoulders at about y = -130 and -120. The
        // second shape shades the right-hand facet, the third adds a bright strip on the left.
        void PaintCrystal(float x, float rotation, float w, float h, SKColor colour) => b.PaintAt(x, 0, 1, () =>
        {
            b.PaintShaded(Polygon(-w, 0, -w * 1.1f, -h * .74f, -w * .1f, -h, w * 1.1f, -h * .68f, w, 0), colour, 8);
            b.Fill(Polygon(-w * .25f, 0, -w * .3f, -h * .70f, -w * .1f, -h, w * 1.1f, -h * .68f, w, 0),
                VerticalGradient(-h, 0, SKColors.White.A(.12f), colour.Darken(.45f).A(.45f)));
            b.Fill(Polygon(-w * .8f, -h * .12f, -w * .86f, -h * .70f, -w * .5f, -h * .78f, -w * .5f, -h * .12f),
                VerticalGradient(-h, 0, SKColors.White.A(.9f), SKColors.White.A(.1f)));
        }, rotation);
    }

    static void PaintMoon(Brush b)
    {
        b.PaintContactShadow(70);
        b.PaintShaded(Box(-46, -16, 92, 20, 9), ParseHexColour("8F7FE0"), 7);
        b.PaintShaded(Box(-7, -66, 14, 56, 6), Brass, 5);
        b.AddLight(0, -132, 112, ParseHexColour("FFFBE8"), .8f);
        b.PaintShaded(Blob(30, -212, 30, -212, -30, -206, -66, -158, -62, -104, -22, -66, 34, -64, 62, -88, 62, -88, 18, -96, -8, -130, 0, -180),
            ParseHexColour("FFE47A"), 14);
        b.PaintLine(Curve(-38, -132, -32, -126, -25, -130), Bronze, 4);
        b.PaintLine(Curve(-20, -106, -14, -98, -4, -98), Bronze, 4);
        b.PaintDot(-34, -112, 10, 6, ParseHexColour("FF8A5A").A(.5f));
        // The thread runs from the upper horn to 22 above the star's centre, so horn, thread and
        // star must be moved together.
        b.PaintLine(30, -208, 34, -164, ParseHexColour("E8D8FF"), 2.4f);
        b.PaintShaded(Polygon(GetStarCorners(35, -142, 24, 12)), ParseHexColour("9FF0FF"), 6);
        PaintSpark(b, 66, -190, 10);
        PaintSpark(b, -66, -196, 8);
    }

    static void PaintAnchor(Brush b)
    {
        var iron = ParseHexColour("7F93C8");
        b.PaintContactShadow(88);
        b.PaintAt(0, 0, 1, () =>
        {
            b.PaintShaded(Ring(0, -196, 21, 21, 10, 10), Gold, 5);
            b.PaintShaded(Box(-11, -178, 22, 160, 8), iron, 8);
            b.PaintShaded(Box(-48, -162, 96, 19, 9), iron, 7);
            b.PaintShaded(Blob(-92, -76, -92, -76, -64, -62, -64, -62, -70, -56, -46, -32, 0, -22, 46, -32, 70, -56, 64, -62, 64, -62, 92, -76, 92,
                -76, 92, -40, 92, -40, 84, -44, 52, -6, 0, 8, -52, -6, -84, -44, -92, -40, -92, -40), iron, 11);
        }, 9);
        const int links = 15;
        for (var i = 0; i < links; i++)
        {
            // Runs from 0 at the first link to exactly 1 at the last, so links must be at least 2.
            // The chain bulges to the right: link 0 lies at (40, -188), link 7 at about (79, -99)
            // and link 14 at about (76, -10).
            var down = i / (links - 1f);
            // Links alternate between a face view, 9 by 6, and an edge view, 9 by 3. Their angles
            // start 90 apart and end 80 apart.
            var isFlat = i % 2 == 0;
            b.PaintAt(40 + 44 * MathF.Sin(down * 2.2f), -188 + down * 178, 1, () =>
            {
                using var link = Oval(0, 0, 9, isFlat ? 6 : 3);
                b.PaintLine(link, Gold.Darken(.5f), 6.5f);
                b.PaintLine(link, Gold.Lighten(.15f), 3.4f);
            }, isFlat ? 84 - down * 60 : -6 - down * 50);
        }
        b.PaintAt(-50, 4, .36f, () => Reef.PaintBranchCoral(b, ParseHexColour("FF6FC0"), 4));
        b.PaintAt(48, 6, .36f, () => Reef.PaintAnemone(b, ParseHexColour("3FD8D0"), 4));
    }

    static void PaintGlobe(Brush b)
    {
        const float y = -118;
        b.PaintContactShadow(78);
        b.AddLight(0, y, 140, ParseHexColour("FF9FE8"), .55f);
        b.Fill(Oval(0, y, 80), RadialGradient(0, y, 80, 80,
            [ParseHexColour("6F7FF0").A(.55f), ParseHexColour("5F6FE8").A(.7f), ParseHexColour("C8D8FF").A(.9f)], [0, .8f, 1]));
        // The contents follow the tint of the glass and precede its rim and highlights, so they
        // seem to be inside. They aren't clipped to the circle, so their size and place must keep
        // them within it. The grass stands at y = -54, where the gold ring from -56 to -41 hides
        // its foot.
        b.PaintAt(0, -108, .70f, () => Reef.PaintJellyfish(b, ParseHexColour("FF8FE0"), 2));
        b.PaintAt(-40, -54, .26f, () => Reef.PaintGrass(b, ParseHexColour("3FD8C0"), 2));
        b.PaintLine(Oval(0, y, 80), ParseHexColour("E8F0FF"), 4);
        b.PaintLine(Curve(-58, -136, -46, -166, -18, -184), SKColors.White.A(.9f), 9);
        b.PaintDot(-62, -116, 4.5f, SKColors.White.A(.9f));
        b.PaintShaded(Blob(-72, 4, -68, -18, -54, -48, -54, -48, 54, -48, 54, -48, 68, -18, 72, 4, 72, 4, -72, 4), ParseHexColour("A87FE8"), 11);
        b.PaintShaded(Box(-60, -56, 120, 15, 7), Gold, 5);
        PaintGem(b, 0, -20, 12, ParseHexColour("5FE8FF"));
    }
}
