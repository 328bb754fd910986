/*
 * Draws objects in the figure's coordinates, at about x = 80, so they need the same canvas
 * transform as the person who holds them. Long items start with PaintStaff and put a head on top
 * of it. Small ones borrow a creature or an icon, mostly through PaintSmall, which moves and
 * shrinks the canvas for one call.
 */
using SkiaSharp;
using static Coralby.Game.Art.Palette;
using static Coralby.Game.Art.PersonArt;

namespace Coralby.Game.Art;

/// <summary>Things that the people on court cards hold, always on the right side of the picture.</summary>
public static class HeldItemPainters
{
    public static void Trident(SKCanvas c)
    {
        PaintStaff(c, 62);
        // Prongs and middle point are joined into one shape, so they are shaded as a single piece.
        // The fork is centred on x = 80.2, the axis of the staff.
        PaintPart(c, Ink.Join(Ink.ThickLine("M72.5,50 L72.5,57 Q72.5,64 80.2,64 Q88,64 88,57 L88,50 M80.2,48 L80.2,66", 3.4f),
            Ink.ParsePath("M80.2,42 L84,50 L76.4,50Z")), Gold, .7f);
    }

    public static void Sceptre(SKCanvas c)
    {
        PaintStaff(c, 60);
        // The ball reaches from y = 49 to 63 and so covers the top of the staff at 60.
        PaintBall(c, 80.2f, 56, 7, Lagoon);
    }

    public static void ShellStaff(SKCanvas c)
    {
        PaintStaff(c, 60);
        // The lambda may ignore its argument, because PaintSmall passes on the same canvas that is
        // captured here, with the transform already applied.
        PaintSmall(c, 80, 56, .23f, _ => Creatures.PaintShell(c, Foam));
    }

    public static void Spyglass(SKCanvas c)
    {
        // The tubes are laid out upright around the origin and turned together by 28 degrees. They
        // go from narrow to wide, and a later tube covers the end of the one before.
        using var place = c.Transform(79, 86, 1, 28);
        PaintPart(c, Ink.Box(-3, -4, 6, 24, 1.5f), Gold, .7f);
        PaintPart(c, Ink.Box(-4.6f, -18, 9.2f, 19, 1.5f), Wood, .6f);
        PaintPart(c, Ink.Box(-6, -22, 12, 6, 2), Gold, .8f);
        Ink.FillShape(c, Ink.Oval(0, -22, 4.6f, 1.8f), Sky);
    }

    public static void Anchor(SKCanvas c) => PaintSmall(c, 79, 84, .34f, Creatures.PaintAnchor);

    public static void Fish(SKCanvas c) => Creatures.PaintFish(c, Sky, Gold, 78, 88, .27f, 60);

    public static void Starfish(SKCanvas c) => PaintSmall(c, 79, 88, .24f, _ => Creatures.PaintStarfish(c, Coral));

    public static void GoldStar(SKCanvas c) => PaintSmall(c, 81, 88, .2f, _ => Creatures.PaintStarfish(c, Gold));

    public static void Shell(SKCanvas c) => PaintSmall(c, 82, 82, .23f, _ => Creatures.PaintShell(c, Gold));

    public static void Key(SKCanvas c) => Icons.Draw(c, Icon.Key, 79, 86, 26, -48, 0);

    public static void Pearl(SKCanvas c) => PaintBall(c, 81, 86, 6.5f, Foam);

    public static void Gem(SKCanvas c) => Icons.Draw(c, Icon.Diamond, 81, 84, 18, 8, 0);

    /// <summary>
    /// The shaft is 4.4 wide from x = 78, which puts its axis at 80.2.
    /// </summary>
    static void PaintStaff(SKCanvas c, float topY) => PaintPart(c, Ink.Box(78, topY, 4.4f, 80, 2), Gold, .7f);

    static void PaintSmall(SKCanvas c, float x, float y, float scale, Action<SKCanvas> paintItem)
    {
        using var place = c.Transform(x, y, scale);
        paintItem(c);
    }
}
