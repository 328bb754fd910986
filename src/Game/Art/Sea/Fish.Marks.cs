using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Patterns on the flank.
partial class Fish
{
    void AddMark(string spec)
    {
        var words = spec.TrimEnd('!').Split(':');
        var colour = spec.EndsWith('!') ? secondColour : markColour;
        var number = words.GetNumber(1);
        var count = (int)number;
        var paint = Fill(colour);
        switch (words[0])
        {
            case "bands": AddBands(count, paint); break;
            case "eyeband": AddMarks([Band(.165f, .285f, .02f)], paint); break;
            case "mask": AddMarks([Band(-.2f, number > 0 ? number : .33f, -.07f)], paint); break;
            case "rear": AddMarks([Band(number > 0 ? number : .62f, 1.2f, .10f)], paint); break;
            case "slash": AddMarks(Generate(count, i => Band(.36f + i * .2f, .47f + i * .2f, .02f, -.16f)), paint); break;
            case "chevron": AddMarks(Generate(count, i => Chevron(.38f + .56f * i / count, .23f / count)), paint); break;
            case "stripes": AddMarks(Generate(count, i => Stripe(-.66f + 1.25f * i / Math.Max(1, count - 1), .34f / count)), paint); break;
            case "line": AddMarks([BodyPoints(.02f, -.02f, .3f, -.16f, .65f, -.16f, 1.05f, -.4f, 1.05f, .5f, .65f, .12f, .3f, .10f)], paint); break;
            case "saddle": AddMarks([BodyPoints(-.05f, -1.3f, .04f, -.5f, .2f, -.36f, .38f, -.10f, .55f, -.34f, .74f, -.05f, 1.05f, -.1f, 1.05f,
                -1.4f, .5f, -1.4f)], paint); break;
            case "belly": AddMarks([BodyPoints(-.05f, .35f, .15f, .42f, .4f, .22f, .7f, .34f, 1.05f, .3f, 1.05f, 1.6f, .5f, 1.5f, -.05f, 1.6f)], paint); break;
            case "spots": AddSpots(Math.Max(3, count), .66f, paint, null); break;
            case "rings": AddSpots(Math.Max(3, count), .92f, paint, Fill(secondColour)); break;
            case "freckles": AddMarks(Generate(count, i =>
                Freckle(At(.30f + .62f * (i * .618f % 1), -.82f + .62f * (i * .377f % 1)), random.Next(2.4f, 4.6f), random.Next(2.4f, 4.4f))), paint); break;
            case "scales": AddLines(Scales(), Pen(colour.A(.55f), 2.2f)); break;
            case "maze": AddLines(Generate(7, row =>
                Generate(15, i => At(.30f + i * .05f, -.92f + row * .30f + .13f * MathF.Sin(i * 1.9f + row * 2.4f)))),
                Pen(colour, heightAbove * .085f)); break;
            case "zigzag": AddLines([.. Generate(3, row =>
                Generate(13, i => At(.34f + i * .055f, -.58f + row * .48f + (i % 2 == 0 ? -.13f : .13f))).SelectMany(point =>
                    new[] { point, point }).ToArray())],
                Pen(colour, heightAbove * .11f)); break;
            case "ribs": AddLines(Generate(19, i => BodyPoints(.27f + i * .038f, -1, .278f + i * .038f, 0, .27f + i * .038f, 1)),
                Pen(colour.A(.6f), 3.2f)); break;
            case "gills": AddLines(Generate(3, i => BodyPoints(.44f + i * .035f, -.34f, .455f + i * .035f, -.05f, .44f + i * .035f, .22f)),
                Pen(colour.Darken(.1f), 4));
            break;
            case "heart": AddMarks([Heart(At(.60f, -.06f), heightAbove * .30f)], paint); break;
            case "star":
                var middle = At(.60f, -.05f);
                AddMarks([StarMark(Points(default, StarCorners(middle.X, middle.Y, heightAbove * .46f, heightAbove * .22f)))], paint);
                break;
            case "eyespot":
                AddMarks([Freckle(At(.80f, -.34f), heightAbove * .29f, heightAbove * .29f)], Fill(secondColour));
                AddMarks([Freckle(At(.80f, -.34f), heightAbove * .20f, heightAbove * .20f)], paint);
                break;
        }
    }

    void AddBands(int count, SKPaint paint)
    {
        float[] places = count switch
        {
            2 => [.40f, .74f],
            3 => [.36f, .64f, .93f],
            _ => Generate(count, i => .36f + .60f * i / (count - 1)),
        };
        var wide = count <= 3 ? .060f : .25f / count;
        if (count <= 3) AddMarks([.. places.Select(u => Band(u - wide - .020f, u + wide + .020f, -.05f))], Fill(secondColour));
        AddMarks([.. places.Select(u => Band(u - wide, u + wide, -.05f))], paint);
    }

    void AddSpots(int columns, float size, SKPaint paint, SKPaint? innerPaint)
    {
        List<SKPoint[]> outer = [], cores = [];
        for (var i = 0; i < columns; i++)
            for (var j = 0; j < 4; j++)
            {
                var along = .35f + .62f * (i + j % 2 * .5f) / columns + random.Next(-.012f, .012f);
                var at = At(along, -.72f + j * .42f + random.Next(-.06f, .06f));
                var reach = Math.Min(heightAbove, 64) * (size / columns + .035f) * (1.15f - .16f * j) * random.Next(.8f, 1.15f) * Lerp(1.1f, .55f, along);
                outer.Add(Freckle(at, reach, reach * .95f));
                cores.Add(Freckle(at, reach * .5f, reach * .48f));
            }
        AddMarks([.. outer], paint);
        if (innerPaint != null) AddMarks([.. cores], innerPaint);
    }

    SKPoint[][] Scales()
    {
        const float size = 15;
        var scales = new List<SKPoint[]>();
        for (var i = 0; i < 14; i++)
            for (var j = -6; j < 7; j++)
            {
                var at = new SKPoint(Lerp(noseX, tailRootX, .34f) - i * size * .86f, j * size + i % 2 * size / 2);
                if (at.X >= tailRootX - 2)
                    scales.Add(Points(at, 2, -size * .5f, -size * .42f, -size * .27f, -size * .52f, 0, -size * .42f, size * .27f, 2, size * .5f));
            }
        return [.. scales];
    }

    // A band from back to belly between two places. Its middle bulges towards the nose, or towards the tail if the bulge is negative.
    SKPoint[] Band(float from, float to, float bulge, float slant = 0) => BodyPoints(
        from + bulge * .4f, -1.15f, from - bulge * .6f, -.4f, from - bulge, .1f, from, 1.15f, from, 1.15f,
        to - slant, 1.15f, to - slant, 1.15f, to - bulge - slant * .4f, .1f, to - bulge * .6f, -.4f, to + bulge * .4f, -1.15f, to + bulge * .4f,
        -1.15f, from
            + bulge * .4f, -1.15f);

    SKPoint[] Chevron(float at, float thickness) => BodyPoints(
        at + .10f, -1, at + .03f, -.5f, at - .03f, 0, at + .03f, .5f, at + .10f, 1, at + .10f, 1,
        at + .10f + thickness, 1, at + .03f + 2 * thickness, .5f, at - .03f + 2 * thickness, 0, at + .03f + 2 * thickness, -.5f,
        at + .10f + thickness, -1, at + .10f + thickness, -1);

    SKPoint[] Stripe(float down, float halfWidth) => BodyPoints(
        .30f, down, .45f, down - halfWidth, .7f, down - halfWidth, 1.02f, down - halfWidth * .6f, 1.02f, down + halfWidth * .6f, .7f,
        down + halfWidth, .45f, down + halfWidth);

    static SKPoint[] Heart(SKPoint at, float s) => Points(at,
        0, -s * .45f, 0, -s * .45f, s * .5f, -s * .95f, s * 1.05f, -s * .45f, s * .62f, s * .35f, 0, s, 0, s, -s * .62f, s * .35f, -s * 1.05f, -s * .45f,
        -s * .5f, -s * .95f);

    // Sharp tips, soft notches.
    static SKPoint[] StarMark(SKPoint[] corners) => [.. corners.SelectMany((corner, i) => i % 2 == 0 ? new[] { corner, corner } : [corner])];

    // An oval with a slightly uneven outline.
    SKPoint[] Freckle(SKPoint at, float rx, float ry)
    {
        const int count = 7;
        var turn = random.Next(0, 6);
        return Generate(count, i =>
        {
            var (s, c) = MathF.SinCos(turn + i * MathF.Tau / count);
            var reach = random.Next(.86f, 1.14f);
            return new SKPoint(at.X + c * rx * reach, at.Y + s * ry * reach);
        });
    }

    // Places on the body, given in turn by their positions along and down.
    SKPoint[] BodyPoints(params float[] places) => Generate(places.Length / 2, i => At(places[2 * i], places[2 * i + 1]));

    void AddMarks(SKPoint[][] shapes, SKPaint fill) =>
        marks.Add(new() { Points = [.. shapes.SelectMany(shape => shape)], PointCounts = [.. shapes.Select(shape => shape.Length)],
            Kind = PartKind.Flank, Fill = fill });

    void AddLines(SKPoint[][] lines, SKPaint pen) =>
        marks.Add(new() { Points = [.. lines.SelectMany(line => line)], PointCounts = [.. lines.Select(line => line.Length)], Kind = PartKind.Flank, IsOpen = true,
        Line = pen });

    static T[] Generate<T>(int count, Func<int, T> make) => [.. Enumerable.Range(0, count).Select(make)];
}
