/*
 * Paints four decorations from fixed numbers: a diver's helmet, a barrel house, a ship's wheel and
 * a group of mushrooms. Each method draws around a local origin at the middle of the foot, with
 * negative y upwards; Tank.PaintDecorations moves and scales the brush to a decoration's place
 * beforehand. Within a method the order of calls is the depth: what is painted later covers what
 * came before, and many joints are hidden that way. The methods share no state but the brush they
 * are given.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Paints the decorations of the Kelp Forest.
partial class TankDecorations
{
    /// <summary>
    /// Built from back to front: collar, dome, ear pieces, window with a fish inside, then the
    /// fittings that lie over their edges.
    /// </summary>
    static void PaintHelmet(Brush b)
    {
        // Centre of the window. Rim, glass, outline and bolts follow it, but the gradient, the
        // fish and the glint have fixed heights and must be moved by hand along with it.
        const float y = -106;
        b.PaintContactShadow(92);
        b.PaintShaded(Blob(-88, 2, -84, -26, -56, -46, 56, -46, 84, -26, 88, 2, 88, 2, -88, 2), Brass.Darken(.12f), 11);
        // The rivets follow the arch of the collar: the middle one sits at y -21.2, and the outer
        // ones at x -72 and 72 sit at -14, where 9 - i * i is 0.
        for (var i = -3; i <= 3; i++) b.PaintDot(i * 24, -14 - (9 - i * i) * .8f, 4.6f, ParseHexColour("FFE9A8"));
        b.PaintShaded(Oval(0, -108, 78), Brass, 20);
        // Only x is multiplied by the side, so both ear pieces keep the same height and size.
        foreach (var side in BothSides)
        {
            b.PaintShaded(Oval(side * 70, -108, 13, 25), Brass.Darken(.1f), 6);
            b.PaintDot(side * 71, -108, 6, 15, ParseHexColour("2E7E9A"));
        }
        // This disc of radius 52 is covered by the glass of radius 39, which leaves a rim 13 wide
        // for the bolts.
        b.PaintShaded(Oval(0, y, 52), Brass.Lighten(.12f), 8);
        // The light centre of the gradient lies 16 above the middle of the glass, so that the
        // window looks lit from above.
        b.Fill(Oval(0, y, 39), RadialGradient(0, -122, 62, 66, [ParseHexColour("BFF8FF"), ParseHexColour("4FC0E0"), ParseHexColour("12608F")]));
        // Painted after the glass, or the glass would cover it, and before the outline and glint,
        // which have to lie on top. The fish is looked up by name, so that name has to stay in
        // FishCatalogue.
        b.PaintAt(2, -100, .27f, () => new Fish(FishCatalogue.GetByName("Pip")).Draw(b.Canvas, new(.1f, 1.1f, -.6f)));
        b.PaintLine(Oval(0, y, 39), Brass.Darken(.5f), 3);
        b.PaintLine(Curve(-26, -122, -14, -136, 6, -138), SKColors.White.A(.9f), 6);
        for (var i = 0; i < 8; i++)
        {
            // Eight bolts, 45 degrees apart. The offset of .39 is about half a step, so none sits
            // exactly at the top or side; the first is near (42.1, -88.7). The radius 45.5 is
            // midway between glass (39) and rim (52). SinCos returns the sine first.
            var (s, c) = MathF.SinCos(i * MathF.Tau / 8 + .39f);
            b.PaintDot(c * 45.5f, y + s * 45.5f, 3.6f, Bronze);
        }
        // Reaches down to y -180, 6 below the top of the dome at -186, so that no gap shows
        // between them.
        b.PaintShaded(Box(-14, -202, 28, 22, 8), Brass, 6);
        b.PaintBubble(38, -200, 7);
        b.PaintBubble(48, -220, 10);
    }

    /// <summary>
    /// The barrel is a small house: a chimney behind the roof, then staves, hoops, roof, door and a
    /// lit round window.
    /// </summary>
    static void PaintBarrel(Brush b)
    {
        b.PaintContactShadow(84);
        // Comes first because the roof has to cover its lower end; only the part above the roof
        // stays visible.
        b.PaintShaded(Box(26, -212, 20, 46, 5), ParseHexColour("9AA8B8"), 6);
        // Kept in a variable because the same outline is filled and then bounds the seams.
        var staves = Blob(-56, 2, -56, 2, -76, -50, -76, -108, -56, -160, -56, -160, 56, -160, 56, -160, 76, -108, 76, -50, 56, 2, 56, 2);
        b.PaintShaded(staves, Wood.Lighten(.08f), 18);
        b.PaintInside(staves, () =>
        {
            // The seams bulge with the barrel: the outer ones are at x 44 at the ends and 60 in
            // the middle. They run 2 beyond the staves at top and bottom, which is why they are
            // painted inside the outline.
            for (var i = -2; i <= 2; i++) b.PaintLine(Curve(i * 22, 4, i * 30, -80, i * 22, -162), Wood.Darken(.45f).A(.6f), 3);
        });
        // Each hoop is 18 high and sags by 6 in the middle, which makes the barrel look round. For
        // y -136 its upper edge is at -145 at the sides and -139 in the middle.
        foreach (var y in (int[])[-136, -26])
            b.PaintShaded(Blob(-69, y - 9, -69, y - 9, 0, y - 3, 69, y - 9, 69, y - 9, 71, y + 9, 71, y + 9, 0, y + 15, -71, y + 9, -71, y + 9),
                ParseHexColour("8FA0B8"), 6);
        b.PaintShaded(Blob(-74, -158, -40, -190, 0, -200, 40, -190, 74, -158, 74, -158, 0, -150, -74, -158), ParseHexColour("5FB86A"), 10);
        // The door reaches up to y -76 and so crosses the lower hoop; it has to be painted after
        // the hoops.
        b.PaintShaded(Blob(-24, 4, -24, 4, -26, -54, 0, -76, 26, -54, 24, 4, 24, 4), ParseHexColour("3FA8C8"), 8);
        b.PaintDot(14, -28, 4, Gold);
        // The glow has to come before the window, so that it surrounds the frame instead of
        // veiling it. The pane of 12.5 leaves a frame 5.5 wide, and the bars end at 12, just
        // inside the pane.
        b.AddLight(0, -104, 40, ParseHexColour("FFE07A"), .9f);
        b.PaintShaded(Oval(0, -104, 18), Gold, 4);
        b.PaintDot(0, -104, 12.5f, ParseHexColour("FFF3B0"));
        b.PaintLine(-12, -104, 12, -104, Wood.Darken(.2f), 3);
        b.PaintLine(0, -116, 0, -92, Wood.Darken(.2f), 3);
        b.PaintBubble(50, -208, 6);
        b.PaintBubble(60, -223, 9);
    }

    /// <summary>
    /// The stand is behind the wheel, and the spokes are behind rim and hub, which hide where they
    /// cross and meet.
    /// </summary>
    static void PaintWheel(Brush b)
    {
        // Height of the hub, around which spokes and rings are centred. The lowest handle reaches
        // about 105 below it, so a hub much nearer the ground would push handles into the sand.
        const float y = -118;
        b.PaintContactShadow(76);
        b.PaintShaded(Polygon(-42, 4, -16, -96, 16, -96, 42, 4), Wood.Darken(.18f), 10);
        // Each spoke is drawn upright from the hub and then turned by PaintAt, in degrees. The
        // extra 10 keeps the wheel from standing straight: spoke 0 is at 10 degrees and spoke 4 at
        // 190, almost straight down. The handles sit at 92, outside the rim's outer radius of 70.
        for (var i = 0; i < 8; i++)
            b.PaintAt(0, y, 1, () =>
            {
                b.PaintShaded(Box(-6, -92, 12, 92, 6), Wood.Lighten(.1f), 5);
                b.PaintShaded(Oval(0, -92, 9, 13), Wood.Lighten(.18f), 5);
            }, i * 45 + 10);
        b.PaintShaded(Ring(0, y, 70, 70, 48, 48), Wood, 8);
        // Radius 59 is the middle of the rim, which runs from 48 to 70.
        b.PaintLine(Oval(0, y, 59), Gold, 4);
        b.PaintShaded(Oval(0, y, 20), Gold, 7);
        b.PaintDot(0, y, 7, Bronze);
        // The plants hide the foot of the stand, which is 42 wide to each side, and the starfish
        // then lies on top of them.
        b.PaintShaded(Blob(-44, 4, -40, -18, -20, -26, 0, -16, 24, -26, 42, -16, 46, 4), ParseHexColour("6FBF5A"), 7);
        b.PaintAt(36, -4, .5f, () => Reef.PaintStarfish(b, ParseHexColour("FF6F61"), 2));
    }

    /// <summary>
    /// The two side mushrooms come first, so that the stem of the tall one stands in front of their
    /// caps; the smallest is last, before the foot of the tall one.
    /// </summary>
    static void PaintMushrooms(Brush b)
    {
        b.PaintContactShadow(88);
        PaintMushroom(-46, 84, 42, ParseHexColour("FF8A4A"));
        PaintMushroom(50, 66, 38, ParseHexColour("B87FF0"));
        PaintMushroom(4, 128, 60, ParseHexColour("FF5F7A"));
        PaintMushroom(-12, 30, 22, ParseHexColour("3FC8C0"));

        // Takes the middle of the foot, the height of the stem and half the width of the cap. Most
        // other measures are shares of w, so a mushroom keeps its shape at any size. With x 4,
        // height 128 and w 60 the cap spans x -56 to 64 and its top is at y -185.
        void PaintMushroom(float x, float height, float w, SKColor capColour)
        {
            b.PaintShaded(Blob(x - w * .24f, 4, x - w * .16f, -height * .5f, x - w * .2f, -height, x + w * .2f, -height, x + w * .16f, -height * .5f,
                x + w * .26f, 4), ParseHexColour("FFF0D8"), 8);
            // Lies between stem and cap: it brightens the stem, while the cap covers its centre.
            b.AddLight(x, -height, w * 1.5f, capColour.Lighten(.3f), .5f);
            // The lower edge hangs 14 to 16 below the top of the stem and hides the joint. This
            // overhang doesn't scale with w, so a very short stem would vanish behind its cap.
            b.PaintShaded(Blob(x - w, -height + 6, x - w * .86f, -height - w * .5f, x, -height - w * .95f, x + w * .86f, -height - w * .5f, x + w,
                -height + 6, x + w * .5f, -height + 14, x, -height + 16, x - w * .5f, -height + 14), capColour, w * .22f);
            // Positions and sizes are shares of w, measured from the top of the stem. For the tall
            // mushroom the first spot is at (-23, -150.8), 9 by 7.2. A share upwards has to stay
            // below .95, the top of the cap.
            foreach (var (right, up, size) in new[] { (-.45f, .38f, .15f), (.1f, .62f, .18f), (.52f, .26f, .13f), (-.05f, .22f, .10f) })
                b.PaintDot(x + right * w, -height - up * w, size * w, size * w * .8f, ParseHexColour("FFFBD8"));
        }
    }
}
