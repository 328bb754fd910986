using Coralby.Engine;
using Coralby.Game.Art.Sea;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>A net with a fish in it, as two pictures: one behind the fish, and one in front of it.</summary>
public static class FishingNetArt
{
    public const float Width = 600, Height = 660;

    static readonly SKColor rope = new(0xFFF2D9A4), ropeEdge = new(0xFF8A5A34);

    const float Top = 96, Bottom = 640, CentreX = 300;

    // Half the width of the bag at each step from the knot down to its bottom.
    static readonly float[] halfWidths = [14, 82, 164, 216, 246, 263, 271, 272, 264, 246, 214, 166, 100, 0];

    static readonly SKPath bag =
        Shapes.Smooth([.. Enumerable.Range(0, halfWidths.Length).Select(static i => GetOutlinePoint(i, 1)),
            .. Enumerable.Range(1, halfWidths.Length - 1).Select(static i => GetOutlinePoint(halfWidths.Length - 1 - i, -1))], true);

    static SKPoint GetOutlinePoint(int i, int sideSign) => new(CentreX + sideSign * halfWidths[i], GetY(i / (halfWidths.Length - 1f)));

    // The outline's points get closer to each other towards the bottom, where the bag is round.
    static float GetY(float fractionFromTop) =>
        Top + (Bottom - Top) * MathF.Sin(fractionFromTop * MathF.PI / 2 * .86f) / MathF.Sin(MathF.PI / 2 * .86f);

    public static readonly Painting BackLayer = new(Width, Height, static c =>
    {
        using (var shade = Ink.RadialGradient(300, 380, 330, new SKColor(0xFFFFFFE8).A(.42f), new SKColor(0xFFEAFFD8).A(.2f),
            new SKColor(0xFFFFFFFF).A(.05f)))
            c.DrawPath(bag, shade);
        using (c.ClipTo(bag)) DrawMesh(c, 3.6f, .42f, 18);
    });

    public static readonly Painting FrontLayer = new(Width, Height, static c =>
    {
        using (c.ClipTo(bag)) DrawMesh(c, 6, 1, 0);
        Ink.PaintLine(c, bag, ropeEdge, 17);
        Ink.PaintLine(c, bag, rope, 11);
        DrawRopeStrands(c);
        // The rope on which the net hangs, the knot and its float.
        Ink.PaintLine(c, "M302,-170 C304,-90 290,0 300,92", ropeEdge, 19);
        Ink.PaintLine(c, "M302,-170 C304,-90 290,0 300,92", rope, 13);
        foreach (var (x, turn) in new[] { (262f, -34f), (338, 34) })
            Ink.PaintShaded(c, Ink.Oval(0, 0, 30, 15).Cut(Ink.Oval(0, 0, 17, 5)).PlacedAt(x, 92, 1, turn), rope, 3, .6f, 1, ropeEdge);
        Ink.PaintShaded(c, Ink.Box(264, 84, 72, 36, 17), Coral, 3.4f, .8f);
        Ink.PaintLine(c, "M286,88 V116 M314,88 V116", SKColors.White.A(.85f), 7);
    })
    { OuterMargins = new(12, 180, 12, 12) };

    // Ropes wind round the bag both ways. They leave a wide opening where the fish has its eye.
    static void DrawMesh(SKCanvas c, float width, float opacity, float rotation)
    {
        const float ropeGap = 36, winding = 100;
        var ropes = new List<SKPath>();
        foreach (var side in Ink.BothSides)
            for (var start = -252f; start <= 252; start += ropeGap)
            {
                var points = new List<SKPoint>();
                for (var fractionFromTop = 0f; fractionFromTop <= 1.001f; fractionFromTop += .02f)
                {
                    var angle = start + (side > 0 ? 20.7f : 32.5f) + rotation + side * winding * fractionFromTop;
                    if (MathF.Abs(angle) <= 92)
                        points.Add(new(CentreX + GetHalfWidth(fractionFromTop) * MathF.Sin(angle * MathF.PI / 180), GetY(fractionFromTop)));
                }
                if (points.Count > 2) ropes.Add(Shapes.Smooth([.. points], false));
            }
        foreach (var (colour, wide) in new[] { (ropeEdge, width + 3.4f), (rope, width) })
            foreach (var path in ropes) Ink.PaintLine(c, path, colour.A(opacity * .95f), wide);
    }

    static float GetHalfWidth(float fractionFromTop)
    {
        var at = fractionFromTop * (halfWidths.Length - 1);
        var i = Math.Min((int)at, halfWidths.Length - 2);
        return halfWidths[i] + (halfWidths[i + 1] - halfWidths[i]) * (at - i);
    }

    static void DrawRopeStrands(SKCanvas c)
    {
        using var measure = new SKPathMeasure(bag);
        for (var at = 0f; at < measure.Length; at += 19)
        {
            measure.GetPositionAndTangent(at, out var point, out var way);
            var turn = MathF.Atan2(way.Y, way.X) + .9f;
            var (x, y) = (MathF.Cos(turn) * 6, MathF.Sin(turn) * 6);
            Ink.PaintLine(c, $"M{point.X - x},{point.Y - y} L{point.X + x},{point.Y + y}", ropeEdge.A(.55f), 2.4f);
        }
    }

    /// <summary>A fish that turns to the player, for pictures in which it does not swim.</summary>
    public static Painting Portrait(int id, float width, float height) => new(width, height, c =>
    {
        var design = FishCatalogue.Find(id)!;
        var fish = new Fish(design, .62f);
        var pose = new FishPose(.1f, MathF.PI - .5f);
        var box = fish.GetBounds(pose);
        box.Inflate(3, 3);
        using var place = c.Transform(width / 2, height / 2, Math.Min(width / box.Width, height / box.Height));
        c.Translate(-box.MidX, -box.MidY);
        fish.Draw(c, pose);
    });
}
