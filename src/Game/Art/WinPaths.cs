using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>The closed paths along which the cards of a won deal fly, and the pictures that show them.</summary>
public static class WinPaths
{
    const float Width = 180, Height = 230;

    static readonly Func<float, Vector2>[] all =
    [
        turn => new(3 * MathF.Sin(turn), 3.9f * MathF.Cos(turn)),
        turn => new(3.3f * MathF.Pow(MathF.Sin(turn), 3),
            .27f * (13 * MathF.Cos(turn) - 5 * MathF.Cos(2 * turn) - 2 * MathF.Cos(3 * turn) - MathF.Cos(4 * turn)) + .6f),
        turn => new(2.9f * MathF.Sin(2 * turn), 4.6f * MathF.Cos(turn)),
        turn => FromPolar(turn, 2.75f + .95f * MathF.Cos(5 * turn)),
        turn => new(2.8f * (MathF.Cos(turn) - MathF.Pow(MathF.Sin(turn), 2) / 1.41f) + .9f, 4.6f * MathF.Cos(turn) * MathF.Sin(turn)),
        turn => FromPolar(turn, 2.5f + 1.35f * MathF.Cos(3 * turn)),
        turn => new(3.4f * MathF.Pow(MathF.Sin(turn), 3), 4.8f * MathF.Pow(MathF.Cos(turn), 3)),
    ];

    /// <summary>
    /// The paths as points at equal distances, so that cards don't catch up with each other. Each path is measured at its first use, since
    /// the start of the game needs none.
    /// </summary>
    static readonly Lazy<Vector2[]>[] evenlySpacedPoints = [.. all.Select(static way => new Lazy<Vector2[]>(() => SpaceEvenly(way)))];

    public static int Count => all.Length;

    /// <summary>
    /// A point on one of the paths, 1 to 7: round, heart, eight, flower, fish, clover, diamond. <paramref name="part"/> runs from 0 to 1. X
    /// stays within 4 and y within 6, with y running up.
    /// </summary>
    public static Vector2 At(int way, float part)
    {
        var steps = evenlySpacedPoints[way - 1].Value;
        var place = (part - MathF.Floor(part)) * steps.Length;
        var before = Math.Min((int)place, steps.Length - 1);
        return Vector2.Lerp(steps[before], steps[(before + 1) % steps.Length], place - before);
    }

    static readonly SKColor[] backgroundColours = [Palette.Sky, Palette.Coral, Palette.Violet, Palette.Amber, Palette.Lagoon, Palette.Leaf,
        new(0xFF5A6FE0)];

    /// <summary>A path as a line of light with some of the cards on it.</summary>
    public static Painting Picture(int way) => new(Width, Height, c =>
    {
        const float Unit = 19;
        var (panel, ground) = (Ink.Box(0, 0, Width, Height, 20), Ink.Tone(backgroundColours[way - 1], -.12f));
        Ink.PaintBody(c, panel, ground, 2.4f, .5f);
        using var inside = c.ClipTo(panel);
        Ink.PaintGlow(c, Width / 2, Height / 2, 135, Ink.Tone(ground, .55f).A(.8f));
        SKPoint Place(float part) => new(Width / 2 + At(way, part).X * Unit, Height / 2 - At(way, part).Y * Unit);

        using var points = new SKPathBuilder();
        points.AddPoly([.. Enumerable.Range(0, 160).Select(i => Place(i / 160f))], true);
        using var line = points.Detach();
        Ink.PaintLine(c, line, SKColors.White.A(.5f), 15, 5);
        Ink.PaintLine(c, line, Ink.Tone(ground, .7f), 8);
        Ink.PaintLine(c, line, SKColors.White, 3.4f);
        // The cards follow each other; the last ones are still small.
        for (var i = 5; i >= 0; i--)
        {
            var (place, suit) = (Place((way == 5 ? .1f : .3f) - i * .066f), (Solitaire.PokerSuit)(i * 3 % 4));
            using var card = c.Transform(place.X, place.Y, .26f - i * .024f, 12 - i * 7);
            var paper = Ink.Box(-48, -67, 96, 134, 14);
            Ink.PaintShadow(c, paper, 10, 8, .45f);
            Ink.PaintLine(c, paper, Ink.Tone(ground, -.4f), 8);
            Ink.FillShape(c, paper, SKColors.White);
            Ink.FillShape(c, Suits.Of(suit).At(0, 0, .8f), suit <= Solitaire.PokerSuit.Diamond ? Palette.Red : Palette.NearBlack);
        }
        foreach (var (x, y, radius) in new[] { (22f, 26f, 8f), (156, 30, 6), (154, 204, 9), (26, 202, 6) }) Ink.PaintSparkle(c, x, y, radius);
    })
    { Bleed = Ink.UniformMargins(3) };

    static Vector2[] SpaceEvenly(Func<float, Vector2> way)
    {
        const int SampleCount = 2000, Count = 240;
        var points = Enumerable.Range(0, SampleCount + 1).Select(i => way(i * MathF.Tau / SampleCount)).ToArray();
        var length = points.Zip(points.Skip(1), Vector2.Distance).Sum();
        var steps = new Vector2[Count];
        var (i, walked) = (0, 0f);
        for (var step = 0; step < Count; step++)
        {
            for (; walked < length * step / Count && i < SampleCount; i++) walked += Vector2.Distance(points[i], points[i + 1]);
            steps[step] = points[i];
        }
        return steps;
    }

    static Vector2 FromPolar(float turn, float radius) => new(radius * MathF.Sin(turn), radius * MathF.Cos(turn));
}
