using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

partial class Fish
{
    // Upper half of each tail, backwards from its root: x, y. The last pair is the notch on the middle line; a doubled pair is a corner.
    static readonly Dictionary<string, float[]> TailShapes = new()
    {
        ["fan"] = [-16, -26, -46, -48, -68, -42, -76, -18, -72, 0],
        ["fork"] = [-14, -20, -44, -48, -76, -64, -76, -64, -62, -28, -42, 0],
        ["moon"] = [-6, -20, -26, -54, -56, -82, -56, -82, -42, -36, -26, 0],
        ["heart"] = [-8, -26, -32, -54, -64, -54, -74, -26, -46, 0],
        ["veil"] = [-14, -30, -52, -66, -104, -80, -142, -52, -118, -36, -136, -16, -116, 0],
        ["round"] = [-14, -22, -38, -36, -62, -24, -70, 0],
        ["point"] = [-12, -15, -40, -20, -70, -11, -96, 0],
        ["whip"] = [-12, -6, -30, -4, -62, -2, -88, 0],
    };

    /// <summary>
    /// A fin along the back or belly: where it begins and ends (0 nose, 1 tail root), its height, how far it leans back, and the course
    /// of its height from beginning to end.
    /// </summary>
    sealed record FinShape(float From, float To, float Height, float Slant, Func<float, float> Profile);

    static readonly Dictionary<string, FinShape> FinShapes = new()
    {
        ["soft"] = new(.30f, .86f, 34, .55f, t => MathF.Pow(MathF.Sin(MathF.PI * MathF.Pow(t, .8f) * .92f + .10f), .7f)),
        ["sail"] = new(.26f, .84f, 58, .50f, t => MathF.Pow(1 - t, .45f) * SmoothStep(-.1f, .22f, t) * .95f + .12f),
        ["spiky"] = new(.24f, .86f, 40, .40f, t => .95f - .45f * t),
        ["shark"] = new(.40f, .62f, 50, .95f, t => MathF.Pow(MathF.Sin(MathF.PI * Math.Clamp(t * .72f + .05f, 0, 1)), 1.5f)),
        ["low"] = new(.22f, .97f, 17, .5f, t => MathF.Pow(MathF.Sin(MathF.PI * (t * .94f + .03f)), .35f)),
        ["wing"] = new(.36f, .88f, 64, 1.05f, t => MathF.Pow(MathF.Sin(MathF.PI * (t * .62f + .16f)), 2.2f)),
        ["stream"] = new(.34f, .84f, 40, .8f, t => .30f + 2.1f * MathF.Exp(-t * 9) * SmoothStep(0, .05f, t + .03f)),
        ["lion"] = new(.20f, .80f, 66, .45f, t => .95f - .35f * t),
        ["tiny"] = new(.52f, .80f, 26, .8f, t => MathF.Sin(MathF.PI * (t * .8f + .12f))),
    };

    // Precious fish have fins with a hem of another colour.
    SKPaint? hem;

    // Adds the fins, the farthest first.
    void AddFins()
    {
        var fins = row.Fins.Split(' ');
        var size = fins.GetNumber(2, 1);
        if (row.Extras.Split(' ').FirstOrDefault(extra => extra.StartsWith("hem:")) is { } colour) hem = Pen(Hex(colour[4..]), 17);
        if (!isRay && !isSeahorse) AddPairedFin(backParts, .44f, .42f, .85f * PairedFinSize(fins), -1);
        AddTail(row.Tail.Split(':'));
        AddFin(fins[0], -1, size);
        AddFin(fins[1], 1, size * .85f);
    }

    void AddNearFin()
    {
        if (isSeahorse)
        {
            var hinge = At(.27f, -.1f);
            frontParts.Add(new() { Points = Points(hinge, 0, -6, -16, -22, -34, -16, -30, 2, -14, 10), Kind = PartKind.Flank,
                Fill = Fill(finColour.Lighten(.2f)), Line = Pen(finColour.Darken(.4f), 2.4f), Hinge = hinge, FlapAngle = .5f });
        }
        else if (!isRay)
        {
            var fins = row.Fins.Split(' ');
            AddPairedFin(frontParts, .46f, .40f, PairedFinSize(fins), 1);
        }
    }

    static float PairedFinSize(string[] fins) => fins.GetNumber(3, fins.GetNumber(2, 1));

    void AddTail(string[] spec)
    {
        if (!TailShapes.TryGetValue(spec[0], out var shape)) return;
        var size = spec.GetNumber(1, 1);
        var x = tailRootX + 8;
        var stem = Math.Abs(HeightAt(topOutline, tailRootX)) * .8f;
        var points = new List<SKPoint> { new(x + 8, -stem) };
        for (var i = 0; i < shape.Length; i += 2) points.Add(new(x + shape[i] * size, shape[i + 1] * size));
        for (var i = shape.Length - 4; i >= 0; i -= 2) points.Add(new(x + shape[i] * size * .97f, -shape[i + 1] * size * .94f));
        points.Add(new(x + 8, stem));
        backParts.Add(new() { Points = [.. points],
            Fill = HorizontalGradient(x - 74 * size, x + 10, finColour.Lighten(.42f), finColour, finColour.Darken(.28f)),
            Line = FinEdgePaint(3.2f), Hem = hem, FlutterStrength = .6f });
        if (spec[0] == "whip") return;

        var rays = new List<SKPoint>();
        foreach (var tip in points[1..^1])
        {
            rays.Add(new(x - 8, tip.Y * .10f));
            rays.Add(new(Lerp(x, tip.X, .80f), tip.Y * .80f));
        }
        AddFinRays(rays, .6f);
    }

    // Side -1 is the back, 1 the belly.
    void AddFin(string spec, int side, float size)
    {
        var words = spec.Split(':');
        if (!FinShapes.TryGetValue(words[0], out var shape)) return;
        size *= words.GetNumber(1, 1);
        var from = side > 0 && words[0] is not ("low" or "wing") ? Math.Max(shape.From, .55f) : shape.From;
        var isComb = words[0] is "spiky" or "lion";
        var count = isComb ? 13 : isEel ? 19 : 9;
        var points = new List<SKPoint> { At(from - .02f, .72f * side) };
        var rays = new List<SKPoint>();
        for (var i = 0; i < count; i++)
        {
            var t = i / (count - 1f);
            var height = shape.Profile(t) * shape.Height * size;
            if (isComb && i % 2 == 1) height *= words[0] == "lion" ? .38f : .70f;
            var foot = At(Lerp(from, shape.To, t), .94f * side);
            var tip = new SKPoint(foot.X - height * shape.Slant, foot.Y + height * side);
            points.Add(tip);
            if (i % 2 != 0) continue;
            if (isComb) points.Add(tip);
            rays.Add(At(Lerp(from, shape.To, t), .9f * side));
            rays.Add(new(Lerp(foot.X, tip.X, .84f), Lerp(foot.Y, tip.Y, .84f)));
        }
        // The inner edge follows the body: a straight one comes loose when the fish bends.
        for (var i = 0; i < 5; i++) points.Add(At(Lerp(shape.To + .02f, from + .1f, i / 4f), .70f * side));

        var (y0, y1) = (points.Min(point => point.Y), points.Max(point => point.Y));
        var fill = side < 0
            ? VerticalGradient(y0, y1, finColour.Lighten(.34f), finColour, Mix(finColour, finColour.Darken(.4f), .6f))
            : VerticalGradient(y0, y1, finColour.Darken(.3f), finColour, finColour.Lighten(.3f));
        backParts.Add(new() { Points = [.. points], Fill = fill, Line = FinEdgePaint(3.2f), Hem = hem, FlutterStrength = .8f });
        AddFinRays(rays, .8f);
    }

    void AddFinRays(List<SKPoint> points, float flutter) =>
        backParts.Add(new() { Points = [.. points], PointCounts = [.. Enumerable.Repeat(2, points.Count / 2)], IsOpen = true,
            FlutterStrength = flutter, Line = Pen(finColour.Darken(.42f).A(.50f), 2.2f) });

    // Side 1 is the one that the viewer sees.
    void AddPairedFin(List<Part> to, float along, float down, float size, int side)
    {
        if (size == 0) return;
        var hinge = At(along, down);
        if (side < 0) hinge.X += 16;
        size *= Math.Clamp(heightAbove / 58, .72f, 1.15f);
        var tall = side > 0 ? size : size * .95f;
        var points = Points(hinge, 4 * size, -9 * size, -20 * size, -16 * size, -46 * size, -4 * size, -54 * size, 14 * tall, -40 * size, 25 * tall, -18 * size,
            20 * tall, 2 * size, 9 * size);
        if (side < 0)
            for (var i = 0; i < points.Length; i++) points[i].Y += heightAbove * .42f;
        var colour = side > 0 ? finColour : finColour.Darken(.25f);
        var fill = RadialGradient(hinge.X, hinge.Y, 58 * size, 40 * size, [Mix(colour, sideColour, .35f), colour, colour.Lighten(.38f)], [0, .5f, 1]);
        to.Add(new() { Points = points, Kind = PartKind.Flank, Side = side, Hinge = hinge, FlapAngle = .34f, Fill = fill,
            Line = FinEdgePaint(2.8f) });
        if (side < 0) return;
        var rays = Points(hinge, -12 * size, -1 * size, -38 * size, 3 * size, -12 * size, 4 * size, -38 * size, 12 * size, -10 * size, 8 * size, -28 * size,
            17 * size);
        to.Add(new() { Points = rays, PointCounts = [2, 2, 2], IsOpen = true, Kind = PartKind.Flank, Hinge = hinge, FlapAngle = .34f,
            Line = Pen(finColour.Darken(.42f).A(.5f), 2) });
    }

    SKPaint FinEdgePaint(float width) => Pen(finColour.Darken(.48f), width);
}
