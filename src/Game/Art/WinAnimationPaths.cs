using System.Numerics;
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art;

/// <summary>The closed paths along which the cards of a won deal fly, and the pictures that show them.</summary>
public static class WinAnimationPaths
{
    const float Width = 180, Height = 230;

    static readonly Func<float, Vector2>[] paths =
    [
        angle => new(3 * MathF.Sin(angle), 3.9f * MathF.Cos(angle)),
        angle => new(3.3f * MathF.Pow(MathF.Sin(angle), 3),
            .27f * (13 * MathF.Cos(angle) - 5 * MathF.Cos(2 * angle) - 2 * MathF.Cos(3 * angle) - MathF.Cos(4 * angle)) + .6f),
        angle => new(2.9f * MathF.Sin(2 * angle), 4.6f * MathF.Cos(angle)),
        angle => FromPolar(angle, 2.75f + .95f * MathF.Cos(5 * angle)),
        angle => new(2.8f * (MathF.Cos(angle) - MathF.Pow(MathF.Sin(angle), 2) / 1.41f) + .9f, 4.6f * MathF.Cos(angle) * MathF.Sin(angle)),
        angle => FromPolar(angle, 2.5f + 1.35f * MathF.Cos(3 * angle)),
        angle => new(3.4f * MathF.Pow(MathF.Sin(angle), 3), 4.8f * MathF.Pow(MathF.Cos(angle), 3)),
    ];

    /// <summary>
    /// The paths as points at equal distances, so that cards don't catch up with each other. Each path is measured at its first use, since
    /// the start of the game needs none.
    /// </summary>
    static readonly Lazy<Vector2[]>[] evenlySpacedPoints = [.. paths.Select(static path => new Lazy<Vector2[]>(() => GetEvenlySpacedPoints(path)))];

    public static int Count => paths.Length;

    /// <summary>
    /// Returns a point on one of the paths, 1 to 7: round, heart, eight, flower, fish, clover, diamond. <paramref name="lapFraction"/> runs from 0
    /// to 1. X stays within 4 and y within 6, with y pointing up.
    /// </summary>
    public static Vector2 GetPoint(int pathNumber, float lapFraction)
    {
        var steps = evenlySpacedPoints[pathNumber - 1].Value;
        var place = (lapFraction - MathF.Floor(lapFraction)) * steps.Length;
        var before = Math.Min((int)place, steps.Length - 1);
        return Vector2.Lerp(steps[before], steps[(before + 1) % steps.Length], place - before);
    }

    static readonly SKColor[] backgroundColours = [Palette.Sky, Palette.Coral, Palette.Violet, Palette.Amber, Palette.Lagoon, Palette.Leaf,
        new(0xFF5A6FE0)];

    /// <summary>Picture of a path: a line of light with some cards on it.</summary>
    public static Painting Picture(int pathNumber) => new(Width, Height, c =>
    {
        const float Unit = 19;
        var (panel, ground) = (Ink.Box(0, 0, Width, Height, 20), Ink.Tone(backgroundColours[pathNumber - 1], -.12f));
        Ink.PaintShaded(c, panel, ground, 2.4f, .5f);
        using var inside = c.ClipTo(panel);
        Ink.PaintGlow(c, Width / 2, Height / 2, 135, Ink.Tone(ground, .55f).A(.8f));
        SKPoint GetPicturePoint(float lapFraction) =>
            new(Width / 2 + GetPoint(pathNumber, lapFraction).X * Unit, Height / 2 - GetPoint(pathNumber, lapFraction).Y * Unit);

        using var points = new SKPathBuilder();
        points.AddPoly([.. Enumerable.Range(0, 160).Select(i => GetPicturePoint(i / 160f))], true);
        using var line = points.Detach();
        Ink.PaintLine(c, line, SKColors.White.A(.5f), 15, 5);
        Ink.PaintLine(c, line, Ink.Tone(ground, .7f), 8);
        Ink.PaintLine(c, line, SKColors.White, 3.4f);
        // The cards follow each other along the path, and get smaller towards the last one.
        for (var i = 5; i >= 0; i--)
        {
            var (point, suit) = (GetPicturePoint((pathNumber == 5 ? .1f : .3f) - i * .066f), (Solitaire.PokerSuit)(i * 3 % 4));
            using var card = c.Transform(point.X, point.Y, .26f - i * .024f, 12 - i * 7);
            var paper = Ink.Box(-48, -67, 96, 134, 14);
            Ink.PaintShadow(c, paper, 10, 8, .45f);
            Ink.PaintLine(c, paper, Ink.Tone(ground, -.4f), 8);
            Ink.FillShape(c, paper, SKColors.White);
            Ink.FillShape(c, Suits.GetPath(suit).PlacedAt(0, 0, .8f), suit <= Solitaire.PokerSuit.Diamond ? Palette.Red : Palette.NearBlack);
        }
        foreach (var (x, y, radius) in new[] { (22f, 26f, 8f), (156, 30, 6), (154, 204, 9), (26, 202, 6) }) Ink.PaintSparkle(c, x, y, radius);
    })
    { OuterMargins = Ink.UniformMargins(3) };

    static Vector2[] GetEvenlySpacedPoints(Func<float, Vector2> path)
    {
        const int SampleCount = 2000, Count = 240;
        var points = Enumerable.Range(0, SampleCount + 1).Select(i => path(i * MathF.Tau / SampleCount)).ToArray();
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

    static Vector2 FromPolar(float angle, float radius) => new(radius * MathF.Sin(angle), radius * MathF.Cos(angle));
}
