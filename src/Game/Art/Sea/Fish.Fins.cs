/*
 * Builds the tail, the back and belly fins and the paired side fins from tables of shapes and the
 * words of the design. AddFins puts the far side fin, the tail, the back fin and the belly fin
 * into backParts, in that order, while AddNearFin puts the near side fin into frontParts. They
 * take their points from the body, so its outline and colours must be ready first. Rays are
 * separate parts, given the same flutter or flap as their fin so that they move with it.
 */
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
    /// A fin along the back or belly: its start and end (0 = nose, 1 = tail root), its height, how far it leans back, and the course
    /// of its height from start to end.
    /// </summary>
    sealed record FinShape(float StartAlongBody, float EndAlongBody, float Height, float Slant, Func<float, float> Profile);

    /// <summary>
    /// Height times the profile gives the length at a point: spiky goes from 38 down to 20. Where a
    /// sine is raised to a power, its angle must stay between 0 and pi, because a fractional power
    /// of a negative number is NaN. For soft the angle runs from .10 to about 2.99.
    /// </summary>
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

    // Precious fish have fins with an inner line of another colour.
    SKPaint? finInnerLinePaint;

    // Adds the fins, the farthest first.
    void AddFins()
    {
        // The words are back fin, belly fin, overall size and side fin size. The first two are
        // needed; the sizes may be left out.
        var fins = design.Fins.Split(' ');
        var size = fins.GetNumber(2, 1);
        // The colour starts after the four characters of "hem:". It must be read before the tail
        // and fins are added, because they take the paint as it is then.
        if (design.Accessories.Split(' ').FirstOrDefault(accessory => accessory.StartsWith("hem:")) is { } colour)
            finInnerLinePaint = Pen(ParseHexColour(colour[4..]), 17);
        if (!isRay && !isSeahorse) AddPairedFin(backParts, .44f, .42f, .85f * GetPairedFinSize(fins), -1);
        AddTail(design.Tail.Split(':'));
        AddFin(fins[0], -1, size);
        AddFin(fins[1], 1, size * .85f);
    }

    /// <summary>
    /// A ray gets no side fin, and a seahorse gets one of a fixed size whatever its design says.
    /// </summary>
    void AddNearFin()
    {
        if (isSeahorse)
        {
            var hinge = GetBodyPoint(.27f, -.1f);
            frontParts.Add(new() { Points = GetPointsAround(hinge, 0, -6, -16, -22, -34, -16, -30, 2, -14, 10), Kind = PartKind.BodySide,
                FillPaint = Fill(finColour.Lighten(.2f)), LinePaint = Pen(finColour.Darken(.4f), 2.4f), Hinge = hinge, FlapAngle = .5f });
        }
        else if (!isRay)
        {
            var fins = design.Fins.Split(' ');
            AddPairedFin(frontParts, .46f, .40f, GetPairedFinSize(fins), 1);
        }
    }

    /// <summary>
    /// With "soft low 1.2" the side fins get 1.2 as well; a fourth word of 0 removes them, since
    /// AddPairedFin then returns at once.
    /// </summary>
    static float GetPairedFinSize(string[] finShapesAndSizes) => finShapesAndSizes.GetNumber(3, finShapesAndSizes.GetNumber(2, 1));

    void AddTail(string[] tailShapeAndSize)
    {
        if (!TailShapes.TryGetValue(tailShapeAndSize[0], out var shape)) return;
        var size = tailShapeAndSize.GetNumber(1, 1);
        // The root is moved 8 forward, and the stem points 8 more, so that the tail starts inside
        // the body.
        var x = tailRootX + 8;
        var stem = Math.Abs(GetHeightAt(topOutline, tailRootX)) * .8f;
        var points = new List<SKPoint> { new(x + 8, -stem) };
        for (var i = 0; i < shape.Length; i += 2) points.Add(new(x + shape[i] * size, shape[i + 1] * size));
        // Walks back from the pair before the notch, so that the notch is not repeated, and
        // mirrors each pair into a slightly smaller lower half: -76, -18 of the fan becomes -73.7,
        // 16.9.
        for (var i = shape.Length - 4; i >= 0; i -= 2) points.Add(new(x + shape[i] * size * .97f, -shape[i + 1] * size * .94f));
        points.Add(new(x + 8, stem));
        backParts.Add(new() { Points = [.. points],
            FillPaint = HorizontalGradient(x - 74 * size, x + 10, finColour.Lighten(.42f), finColour, finColour.Darken(.28f)),
            LinePaint = CreateFinEdgePaint(3.2f), InnerLinePaint = finInnerLinePaint, FlutterStrength = .6f });
        if (tailShapeAndSize[0] == "whip") return;

        var rays = new List<SKPoint>();
        // Each point gets a ray that stops four fifths of the way out; the two stem points get
        // none.
        foreach (var tip in points[1..^1])
        {
            rays.Add(new(x - 8, tip.Y * .10f));
            rays.Add(new(Lerp(x, tip.X, .80f), tip.Y * .80f));
        }
        AddFinRays(rays, .6f);
    }

    // Side -1 is the back, 1 the belly.
    void AddFin(string finDefinition, int sideSign, float size)
    {
        var words = finDefinition.Split(':');
        if (!FinShapes.TryGetValue(words[0], out var shape)) return;
        size *= words.GetNumber(1, 1);
        // A belly fin starts no further forward than .55 unless it is low or wing: soft moves from
        // .30 to .55.
        var from = sideSign > 0 && words[0] is not ("low" or "wing") ? Math.Max(shape.StartAlongBody, .55f) : shape.StartAlongBody;
        var isComb = words[0] is "spiky" or "lion";
        // The counts are odd, so the loop begins and ends on an even index, which carries a full
        // spike or a ray.
        var count = isComb ? 13 : isEel ? 19 : 9;
        var points = new List<SKPoint> { GetBodyPoint(from - .02f, .72f * sideSign) };
        var rays = new List<SKPoint>();
        for (var i = 0; i < count; i++)
        {
            var t = i / (count - 1f);
            var height = shape.Profile(t) * shape.Height * size;
            // Every second point of a comb is shortened to make the dip between two spikes.
            if (isComb && i % 2 == 1) height *= words[0] == "lion" ? .38f : .70f;
            var foot = GetBodyPoint(Lerp(from, shape.EndAlongBody, t), .94f * sideSign);
            var tip = new SKPoint(foot.X - height * shape.Slant, foot.Y + height * sideSign);
            points.Add(tip);
            if (i % 2 != 0) continue;
            // The repeated point keeps the spike sharp.
            if (isComb) points.Add(tip);
            rays.Add(GetBodyPoint(Lerp(from, shape.EndAlongBody, t), .9f * sideSign));
            rays.Add(new(Lerp(foot.X, tip.X, .84f), Lerp(foot.Y, tip.Y, .84f)));
        }
        // The inner edge follows the body: a straight one comes loose when the fish bends.
        for (var i = 0; i < 5; i++) points.Add(GetBodyPoint(Lerp(shape.EndAlongBody + .02f, from + .1f, i / 4f), .70f * sideSign));

        var (y0, y1) = (points.Min(point => point.Y), points.Max(point => point.Y));
        // Y grows downwards, so the back fin starts light at its tips and the belly fin starts
        // dark at the body.
        var fill = sideSign < 0
            ? VerticalGradient(y0, y1, finColour.Lighten(.34f), finColour, Mix(finColour, finColour.Darken(.4f), .6f))
            : VerticalGradient(y0, y1, finColour.Darken(.3f), finColour, finColour.Lighten(.3f));
        backParts.Add(new() { Points = [.. points], FillPaint = fill, LinePaint = CreateFinEdgePaint(3.2f), InnerLinePaint = finInnerLinePaint,
            FlutterStrength = .8f });
        AddFinRays(rays, .8f);
    }

    /// <summary>
    /// Takes points in pairs, the start and end of each ray, and makes one part of them with two
    /// points to an outline.
    /// </summary>
    void AddFinRays(List<SKPoint> points, float flutterStrength) =>
        backParts.Add(new() { Points = [.. points], PointCountPerOutline = [.. Enumerable.Repeat(2, points.Count / 2)], IsOpenPath = true,
            FlutterStrength = flutterStrength, LinePaint = Pen(finColour.Darken(.42f).A(.50f), 2.2f) });

    // Side 1 is the one that the viewer sees.
    void AddPairedFin(List<FishPart> to, float relativeX, float relativeY, float size, int sideSign)
    {
        if (size == 0) return;
        var hinge = GetBodyPoint(relativeX, relativeY);
        if (sideSign < 0) hinge.X += 16;
        size *= Math.Clamp(heightAboveMiddle / 58, .72f, 1.15f);
        var tall = sideSign > 0 ? size : size * .95f;
        var points = GetPointsAround(hinge, 4 * size, -9 * size, -20 * size, -16 * size, -46 * size, -4 * size, -54 * size, 14 * tall, -40 * size,
            25 * tall, -18 * size, 20 * tall, 2 * size, 9 * size);
        // Shifts the outline but not the hinge, so the far fin hangs lower while it still turns
        // about the same point.
        if (sideSign < 0)
            for (var i = 0; i < points.Length; i++) points[i].Y += heightAboveMiddle * .42f;
        var colour = sideSign > 0 ? finColour : finColour.Darken(.25f);
        var fill = RadialGradient(hinge.X, hinge.Y, 58 * size, 40 * size, [Mix(colour, sideColour, .35f), colour, colour.Lighten(.38f)], [0, .5f, 1]);
        to.Add(new() { Points = points, Kind = PartKind.BodySide, SideSign = sideSign, Hinge = hinge, FlapAngle = .34f, FillPaint = fill,
            LinePaint = CreateFinEdgePaint(2.8f) });
        if (sideSign < 0) return;
        var rays = GetPointsAround(hinge, -12 * size, -1 * size, -38 * size, 3 * size, -12 * size, 4 * size, -38 * size, 12 * size, -10 * size,
            8 * size, -28 * size, 17 * size);
        // The same hinge and flap angle as the fin keep the rays on it as it flaps.
        to.Add(new() { Points = rays, PointCountPerOutline = [2, 2, 2], IsOpenPath = true, Kind = PartKind.BodySide, Hinge = hinge,
            FlapAngle = .34f, LinePaint = Pen(finColour.Darken(.42f).A(.5f), 2) });
    }

    SKPaint CreateFinEdgePaint(float width) => Pen(finColour.Darken(.48f), width);
}
