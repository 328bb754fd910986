/*
 * Turns the marking definitions of a fish's design into parts painted on its sides. The
 * constructor passes each definition to AddMarking, which builds shapes or lines from positions
 * relative to the body and appends them to markings as one part. The outlines, colours and random
 * must be set before that. PaintSkin paints the parts in the order they were added and clips them
 * to the skin, so shapes may reach past back and belly. Since random is seeded from the design's
 * name, the same design gives the same marks, but an extra draw changes those that follow.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Adds patterns to the sides of the body.
partial class Fish
{
    /// <summary>
    /// A definition is a name, a number after a colon where the case uses one, and an optional
    /// final "!" for the second colour: "bands:3!" gives three bands in secondMarkingColour. A name
    /// without a case adds nothing.
    /// </summary>
    void AddMarking(string markingDefinition)
    {
        var words = markingDefinition.TrimEnd('!').Split(':');
        var colour = markingDefinition.EndsWith('!') ? secondMarkingColour : markingColour;
        var number = words.GetNumber(1);
        var count = (int)number;
        var paint = Fill(colour);
        switch (words[0])
        {
            case "bands": AddBands(count, paint); break;
            case "eyeband": AddMarkingShapes([CreateBand(.165f, .285f, .02f)], paint); break;
            // The number moves the rear edge of the mask, and in "rear" the front edge. Zero or
            // less selects the default.
            case "mask": AddMarkingShapes([CreateBand(-.2f, number > 0 ? number : .33f, -.07f)], paint); break;
            case "rear": AddMarkingShapes([CreateBand(number > 0 ? number : .62f, 1.2f, .10f)], paint); break;
            case "slash": AddMarkingShapes(Generate(count, i => CreateBand(.36f + i * .2f, .47f + i * .2f, .02f, -.16f)), paint); break;
            // The spacing and thickness both shrink with the count, so the row keeps its length:
            // three chevrons start at .38, .57 and .75, each .077 thick.
            case "chevron": AddMarkingShapes(Generate(count, i => CreateChevron(.38f + .56f * i / count, .23f / count)), paint); break;
            // Math.Max keeps a single stripe from dividing by zero; it lies at -.66. Three lie at
            // -.66, -.035 and .59.
            case "stripes": AddMarkingShapes(Generate(count, i => CreateStripe(-.66f + 1.25f * i / Math.Max(1, count - 1), .34f / count)),
                paint); break;
            case "line": AddMarkingShapes([GetBodyPoints(.02f, -.02f, .3f, -.16f, .65f, -.16f, 1.05f, -.4f, 1.05f, .5f, .65f, .12f, .3f, .10f)],
                paint); break;
            case "saddle": AddMarkingShapes([GetBodyPoints(-.05f, -1.3f, .04f, -.5f, .2f, -.36f, .38f, -.10f, .55f, -.34f, .74f, -.05f, 1.05f, -.1f,
                1.05f, -1.4f, .5f, -1.4f)], paint); break;
            case "belly": AddMarkingShapes([GetBodyPoints(-.05f, .35f, .15f, .42f, .4f, .22f, .7f, .34f, 1.05f, .3f, 1.05f, 1.6f, .5f, 1.5f, -.05f,
                1.6f)], paint); break;
            case "spots": AddSpots(Math.Max(3, count), .66f, paint, null); break;
            case "rings": AddSpots(Math.Max(3, count), .92f, paint, Fill(secondMarkingColour)); break;
            // Multiplying by .618 and .377 and keeping the fraction scatters the freckles without
            // random draws: number 1 lies at (.68, -.59). They stay on the upper side, since y
            // ends at -.20. Only their size and outline are random.
            case "freckles": AddMarkingShapes(Generate(count, i =>
                CreateFreckle(GetBodyPoint(.30f + .62f * (i * .618f % 1), -.82f + .62f * (i * .377f % 1)), random.Next(2.4f, 4.6f),
                    random.Next(2.4f, 4.4f))), paint); break;
            case "scales": AddMarkingLines(CreateScales(), Pen(colour.A(.55f), 2.2f)); break;
            case "maze": AddMarkingLines(Generate(7, row =>
                Generate(15, i => GetBodyPoint(.30f + i * .05f, -.92f + row * .30f + .13f * MathF.Sin(i * 1.9f + row * 2.4f)))),
                Pen(colour, heightAboveMiddle * .085f)); break;
            // Each point is doubled to keep the corners sharp; single points would give waves.
            case "zigzag": AddMarkingLines([.. Generate(3, row =>
                Generate(13, i => GetBodyPoint(.34f + i * .055f, -.58f + row * .48f + (i % 2 == 0 ? -.13f : .13f))).SelectMany(point =>
                    new[] { point, point }).ToArray())],
                Pen(colour, heightAboveMiddle * .11f)); break;
            case "ribs": AddMarkingLines(Generate(19, i => GetBodyPoints(.27f + i * .038f, -1, .278f + i * .038f, 0, .27f + i * .038f, 1)),
                Pen(colour.A(.6f), 3.2f)); break;
            case "gills": AddMarkingLines(Generate(3, i => GetBodyPoints(.44f + i * .035f, -.34f, .455f + i * .035f, -.05f, .44f + i * .035f, .22f)),
                Pen(colour.Darken(.1f), 4));
            break;
            case "heart": AddMarkingShapes([Heart(GetBodyPoint(.60f, -.06f), heightAboveMiddle * .30f)], paint); break;
            // GetStarCorners already includes the middle, so the origin is default and
            // GetPointsAround only pairs the numbers. SharpenStarTips relies on the tips having
            // even indices.
            case "star":
                var middle = GetBodyPoint(.60f, -.05f);
                AddMarkingShapes([SharpenStarTips(GetPointsAround(default,
                    GetStarCorners(middle.X, middle.Y, heightAboveMiddle * .46f, heightAboveMiddle * .22f)))], paint);
                break;
            // The larger oval must come first, because the smaller one is painted over it and
            // leaves a ring of the second colour.
            case "eyespot":
                AddMarkingShapes([CreateFreckle(GetBodyPoint(.80f, -.34f), heightAboveMiddle * .29f, heightAboveMiddle * .29f)],
                    Fill(secondMarkingColour));
                AddMarkingShapes([CreateFreckle(GetBodyPoint(.80f, -.34f), heightAboveMiddle * .20f, heightAboveMiddle * .20f)], paint);
                break;
        }
    }

    void AddBands(int count, SKPaint paint)
    {
        // Places run from nose to tail. Two or three bands have fixed places; four are spread
        // evenly at .36, .56, .76 and .96.
        float[] places = count switch
        {
            2 => [.40f, .74f],
            3 => [.36f, .64f, .93f],
            _ => Generate(count, i => .36f + .60f * i / (count - 1)),
        };
        // Half the width of a band. Up to three bands also get a border, .020 wider on each side
        // and added first so that it lies beneath: the band at .36 covers .30 to .42, its border
        // .28 to .44.
        var wide = count <= 3 ? .060f : .25f / count;
        if (count <= 3) AddMarkingShapes([.. places.Select(u => CreateBand(u - wide - .020f, u + wide + .020f, -.05f))], Fill(secondMarkingColour));
        AddMarkingShapes([.. places.Select(u => CreateBand(u - wide, u + wide, -.05f))], paint);
    }

    void AddSpots(int columnCount, float size, SKPaint paint, SKPaint? innerPaint)
    {
        List<SKPoint[]> outer = [], cores = [];
        for (var i = 0; i < columnCount; i++)
            for (var j = 0; j < 4; j++)
            {
                // Odd rows are shifted by half a column, so the spots are staggered. With five
                // columns, the step is .124 and the shift .062.
                var along = .35f + .62f * (i + j % 2 * .5f) / columnCount + random.Next(-.012f, .012f);
                var at = GetBodyPoint(along, -.72f + j * .42f + random.Next(-.06f, .06f));
                // Spots shrink with more columns, towards the belly and towards the tail, and the
                // cap of 64 limits them on high bodies. With five columns, size .66 and the cap
                // reached, a spot at .35 has a radius of about 11 in the top row and 6.5 in the
                // lowest, before the random factor.
                var reach = Math.Min(heightAboveMiddle, 64) * (size / columnCount + .035f) * (1.15f - .16f * j) * random.Next(.8f, 1.15f) * Lerp(1.1f,
                    .55f, along);
                outer.Add(CreateFreckle(at, reach, reach * .95f));
                // Cores are made even without an inner paint, and they draw from random too.
                // Skipping them would change the spots that follow.
                cores.Add(CreateFreckle(at, reach * .5f, reach * .48f));
            }
        AddMarkingShapes([.. outer], paint);
        if (innerPaint != null) AddMarkingShapes([.. cores], innerPaint);
    }

    SKPoint[][] CreateScales()
    {
        const float size = 15;
        var scales = new List<SKPoint[]>();
        for (var i = 0; i < 14; i++)
            for (var j = -6; j < 7; j++)
            {
                // Works in units of the picture, so scales have the same size on all bodies.
                // Columns go from behind the head to the tail, 12.9 apart, with odd ones half a
                // scale lower. From nose 98 to tail root -90, they start at 34 and the check below
                // keeps ten of the 14.
                var at = new SKPoint(Lerp(noseX, tailRootX, .34f) - i * size * .86f, j * size + i % 2 * size / 2);
                if (at.X >= tailRootX - 2)
                    scales.Add(GetPointsAround(at, 2, -size * .5f, -size * .42f, -size * .27f, -size * .52f, 0, -size * .42f, size * .27f, 2,
                        size * .5f));
            }
        return [.. scales];
    }

    // A band from back to belly, between two positions along the body. Its middle bulges towards the nose, or the tail if the bulge is negative.
    SKPoint[] CreateBand(float from, float to, float bulge, float slant = 0) => GetBodyPoints(
        from + bulge * .4f, -1.15f, from - bulge * .6f, -.4f, from - bulge, .1f, from, 1.15f, from, 1.15f,
        to - slant, 1.15f, to - slant, 1.15f, to - bulge - slant * .4f, .1f, to - bulge * .6f, -.4f, to + bulge * .4f, -1.15f, to + bulge * .4f,
        -1.15f, from
            + bulge * .4f, -1.15f);

    /// <summary>
    /// The tip lies on the middle line and points to the nose, with the arms trailing by .13. The
    /// middle is twice as thick as the ends, where doubled points keep the corners sharp.
    /// </summary>
    SKPoint[] CreateChevron(float position, float thickness) => GetBodyPoints(
        position + .10f, -1, position + .03f, -.5f, position - .03f, 0, position + .03f, .5f, position + .10f, 1, position + .10f, 1,
        position + .10f + thickness, 1, position + .03f + 2 * thickness, .5f, position - .03f + 2 * thickness, 0, position + .03f + 2 * thickness,
        -.5f, position + .10f + thickness, -1, position + .10f + thickness, -1);

    /// <summary>
    /// Starts as a point at .30, has its full width from .45 to .7, and narrows to .6 of it at the
    /// tail.
    /// </summary>
    SKPoint[] CreateStripe(float relativeY, float halfWidth) => GetBodyPoints(
        .30f, relativeY, .45f, relativeY - halfWidth, .7f, relativeY - halfWidth, 1.02f, relativeY - halfWidth * .6f, 1.02f,
        relativeY + halfWidth * .6f, .7f, relativeY + halfWidth, .45f, relativeY + halfWidth);

    /// <summary>
    /// The notch and the lower tip are doubled to make them sharp, while the single points keep the
    /// lobes round.
    /// </summary>
    static SKPoint[] Heart(SKPoint centre, float size) => GetPointsAround(centre,
        0, -size * .45f, 0, -size * .45f, size * .5f, -size * .95f, size * 1.05f, -size * .45f, size * .62f, size * .35f, 0, size, 0, size,
        -size * .62f, size * .35f, -size * 1.05f, -size * .45f, -size * .5f, -size * .95f);

    // Sharpens the tips; the notches stay soft.
    static SKPoint[] SharpenStarTips(SKPoint[] corners) => [.. corners.SelectMany((corner, i) => i % 2 == 0 ? new[] { corner, corner } : [corner])];

    // An oval with a slightly uneven outline.
    SKPoint[] CreateFreckle(SKPoint centre, float radiusX, float radiusY)
    {
        const int count = 7;
        // A random start angle keeps the seven corners from lining up between freckles. With one
        // reach per corner, each freckle takes eight draws.
        var turn = random.Next(0, 6);
        return Generate(count, i =>
        {
            var (s, c) = MathF.SinCos(turn + i * MathF.Tau / count);
            var reach = random.Next(.86f, 1.14f);
            return new SKPoint(centre.X + c * radiusX * reach, centre.Y + s * radiusY * reach);
        });
    }

    // Points on the body, given as relative x, y, x, y ...
    SKPoint[] GetBodyPoints(params float[] coordinates) =>
        Generate(coordinates.Length / 2, i => GetBodyPoint(coordinates[2 * i], coordinates[2 * i + 1]));

    /// <summary>
    /// All shapes become one part with one paint. The counts tell where each outline ends in the
    /// joined points, so both must keep the same order.
    /// </summary>
    void AddMarkingShapes(SKPoint[][] shapes, SKPaint fillPaint) =>
        markings.Add(new() { Points = [.. shapes.SelectMany(shape => shape)], PointCountPerOutline = [.. shapes.Select(shape => shape.Length)],
            Kind = PartKind.BodySide, FillPaint = fillPaint });

    /// <summary>
    /// Open paths are stroked and not closed. The constructor's lineScale isn't applied to
    /// markings, so these pens keep the width given here.
    /// </summary>
    void AddMarkingLines(SKPoint[][] lines, SKPaint pen) =>
        markings.Add(new() { Points = [.. lines.SelectMany(line => line)], PointCountPerOutline = [.. lines.Select(line => line.Length)],
            Kind = PartKind.BodySide, IsOpenPath = true,
        LinePaint = pen });

    /// <summary>
    /// Returns a finished array, not a lazy sequence: the methods above go through the shapes
    /// twice, which would repeat the random draws. A count of zero gives an empty array; a negative
    /// one throws.
    /// </summary>
    static T[] Generate<T>(int count, Func<int, T> make) => [.. Enumerable.Range(0, count).Select(make)];
}
