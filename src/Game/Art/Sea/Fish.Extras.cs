/*
 * Gives a fish its accessories. AddAccessory picks a method by name, and these methods append
 * parts, in the coordinates of the unbent fish, to lists such as backParts and frontParts;
 * CreatePath later bends such parts with the spine. Sparks and the lamp are kept as points instead
 * and painted by PaintGlints and PaintLamp. AddEyewear is separate from AddAccessory and fills a
 * list of its own. The outline, the colours and the eye must be set before parts are added, and a
 * part that covers another is added after it.
 */
using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// Adds accessories such as whiskers, flowers and glasses.
partial class Fish
{
    /// <summary>
    /// Used both for the gradient, which is fully transparent at this distance, and for the circle
    /// it fills, so the glare has no visible edge.
    /// </summary>
    const float GlareRadius = 36;

    static readonly SKColor Brass = ParseHexColour("B8741A");

    // Sparks that grow and shrink with the beat of the tail.
    readonly List<(SKPoint At, float Phase, float Size)> glints = [];

    // The lamp at the end of its thread.
    (SKPoint At, FishPart Thread)? lamp;

    /// <summary>
    /// Needs the spine and time from BendSpine, since the sparks are moved with the body. A spark's
    /// size swings between 45% and 100% once per beat: with size 11 and phase .4 it is 11 at time
    /// .1 and 4.95 at time .6.
    /// </summary>
    void PaintGlints(SKCanvas canvas)
    {
        // Sparks are hidden once the fish has turned by more than about 17 degrees (sinYaw above
        // .3).
        if (IsFarSideVisible) return;
        foreach (var (at, phase, size) in glints)
        {
            var place = Bend(at, body, 1);
            PaintSparkle(canvas, place.X, place.Y, size * (.45f + .55f * MathF.Abs(MathF.Sin(MathF.PI * (time + phase)))));
        }
    }

    /// <summary>
    /// A name without a case adds nothing and raises no error. That is what happens with "shades"
    /// and "monocle", which AddEyewear looks for itself.
    /// </summary>
    void AddAccessory(string name)
    {
        switch (name)
        {
            case "spikes": AddSpikes(); break;
            case "lantern": AddLantern(); break;
            case "whiskers": AddWhiskers(); break;
            // The blade starts at two points of the head and ends 74 in front of the nose.
            case "sword": Add(SharpenCorners(GetBodyPoint(.06f, -.7f), new(noseX + 74, 2), GetBodyPoint(.05f, .5f)),
                VerticalGradient(-10, 12, backColour.Lighten(.35f), sideColour), edgeColour, 3); break;
            case "horn": AddHorn(); break;
            case "bow": AddBow(); break;
            case "hat": AddTopHat(); break;
            case "cap": AddCaptainCap(); break;
            case "bicorne": AddBicorne(); break;
            case "straw": AddStrawHat(); break;
            case "party": AddPartyHat(); break;
            case "scarf": AddScarf(); break;
            case "spout": AddSpout(); break;
            case "gills": AddGills(); break;
            case "crown": AddCrown(); break;
            case "flower": AddFlowerOnHead(); break;
            case "leaf": AddLeafOnHead(); break;
            case "cherries": AddCherriesOnHead(); break;
            // Adds no parts, just three sparks whose phases differ, so that they don't all peak
            // together.
            case "glitter": glints.AddRange([(GetBodyPoint(.46f, -.62f), 0, 15), (GetBodyPoint(.74f, .12f), .4f, 11),
                (GetBodyPoint(1.13f, -.4f), .7f, 13)]); break;
            case "pearls": AddPearls(); break;
        }
    }

    /// <summary>
    /// For gradients and other ready-made paints. The part is flat and doesn't flutter, and it
    /// always has an outline.
    /// </summary>
    void Add(SKPoint[] points, SKPaint fillPaint, SKColor outlineColour, float width) =>
        backParts.Add(new() { Points = points, FillPaint = fillPaint, LinePaint = Pen(outlineColour, width) });

    /// <summary>
    /// For plain colours. Without an outline colour, LinePaint stays null and the width is ignored.
    /// </summary>
    void Add(SKPoint[] points, SKColor fillColour, SKColor? outlineColour = null, float width = 3, float flutterStrength = 0) =>
        backParts.Add(new() { Points = points, FillPaint = Fill(fillColour), LinePaint = outlineColour is { } ink ? Pen(ink, width) : null,
            FlutterStrength = flutterStrength });

    /// <summary>
    /// The path stays open, so its ends aren't joined, and it has no fill. AddLantern relies on the
    /// new part being the last one in backParts.
    /// </summary>
    void AddAccessoryLine(SKPoint[] points, SKColor colour, float width, float flutterStrength) =>
        backParts.Add(new() { Points = points, IsOpenPath = true, LinePaint = Pen(colour, width), FlutterStrength = flutterStrength });

    /// <summary>
    /// Returns eight points, 45 degrees apart, rather than a finished circle, so that the shape can
    /// bend with the fish. For radius 10 they start at (10, 0), (7.1, 7.1) and (0, 10) from the
    /// centre.
    /// </summary>
    static SKPoint[] Round(SKPoint centre, float radius) =>
        Generate(8, i => new SKPoint(centre.X + radius * MathF.Cos(i * MathF.PI / 4), centre.Y + radius * MathF.Sin(i * MathF.PI / 4)));

    /// <summary>
    /// Eleven pairs of spikes, from .16 to .88 along the body, collected in one part.
    /// </summary>
    void AddSpikes()
    {
        var spikes = new List<SKPoint[]>();
        for (var i = 0; i < 11; i++)
            foreach (var side in BothSides)
            {
                var along = .16f + i * .072f;
                // Just inside the outline, so that the foot of the spike doesn't come away from
                // the body.
                var foot = GetBodyPoint(along, side * .94f);
                // Spikes lean away from the point at .45, and more so the further they are from
                // it: the first leans 7.8 towards the nose, the last 11.6 towards the tail.
                var lean = (along < .45f ? 9 : -9) * Math.Abs(along - .45f) * 3;
                spikes.Add(SharpenCorners(GetPointsAround(foot, 6, 0, lean, side * 17, -6, 0)));
            }
        // The counts are taken from the sharpened outlines and must add up to the number of
        // points, since CreatePath cuts the list by them. As a VolumePart, the spikes move with
        // the body's silhouette when the fish turns.
        backParts.Add(new() { Points = [.. spikes.SelectMany(spike => spike)], PointCountPerOutline = [.. spikes.Select(spike => spike.Length)],
            Kind = PartKind.VolumePart, FillPaint = Fill(finColour.Lighten(.3f)), LinePaint = Pen(edgeColour, 2.6f) });
    }

    void AddLantern()
    {
        var foot = GetBodyPoint(.22f, -.95f);
        AddAccessoryLine(GetPointsAround(foot, 0, 6, 4, -34, 26, -58, 50, -46), edgeColour, 5, .5f);
        // The thread must be the part added last, as it is fetched from the end of the list. It is
        // kept with the lamp because Bend needs a part as well as a point. The lamp's centre is
        // about 9 from the thread's end, so the glass (radius 12) covers that end.
        lamp = (new(foot.X + 54, foot.Y - 38), backParts[^1]);
    }

    /// <summary>
    /// Paints directly at the given centre without bending anything, so the caller must pass the
    /// final position. The glare comes first, as it would otherwise veil the glass.
    /// </summary>
    static void PaintLamp(SKCanvas canvas, SKPoint centre)
    {
        using var glare = RadialGradient(centre.X, centre.Y, GlareRadius, GlareRadius,
            [ParseHexColour("FFFCEC").A(.9f), ParseHexColour("FFF3B8").A(.35f), ParseHexColour("FFE56B").A(0)]);
        // The bright spot is 5 off the centre, so a radius of 18 still reaches the far rim of the
        // glass, 17 away.
        using var glass = RadialGradient(centre.X - 3, centre.Y - 4, 18, 18, [SKColors.White, ParseHexColour("FFEF8A"), ParseHexColour("FFB52E")]);
        using var frame = Pen(Brass, 2.4f);
        canvas.DrawCircle(centre, GlareRadius, glare);
        canvas.DrawCircle(centre, 12, glass);
        canvas.DrawCircle(centre, 12, frame);
    }

    // One whisker reaches forwards, the other one hangs down.
    void AddWhiskers()
    {
        // Each whisker needs exactly four points: three that get a width, then the tip.
        SKPoint[][] hairs = [GetPointsAround(GetBodyPoint(.07f, .60f), 0, 0, -5, 18, -10, 36, -7, 56),
            GetPointsAround(GetBodyPoint(.03f, .40f), 0, 0, 15, 8, 23, 26, 20, 50)];
        foreach (var hair in hairs)
        {
            // The whisker is thick at the lip and thin at its end.
            SKPoint GetWhiskerPoint(int i, int sideSign) =>
                new(hair[i].X + sideSign * (4.6f - i * 1.1f), hair[i].Y - sideSign * (4.6f - i * 1.1f) * .4f);
            // Runs down one edge to the tip and back up the other, so that the outline doesn't
            // cross itself. The sideways offset shrinks from 4.6 to 3.5 and 2.4, and the tip has
            // none.
            SKPoint[] outline = [GetWhiskerPoint(0, -1), GetWhiskerPoint(1, -1), GetWhiskerPoint(2, -1), hair[3], hair[3], GetWhiskerPoint(2, 1),
                GetWhiskerPoint(1, 1), GetWhiskerPoint(0, 1)];
            frontParts.Add(new() { Points = outline, FillPaint = Fill(finColour), LinePaint = Pen(edgeColour, 2.6f), FlutterStrength = 1 });
        }
    }

    void AddBow()
    {
        var knot = GetBodyPoint(.24f, -1);
        // The loops come first, so that the knot covers the place where they meet.
        foreach (var side in BothSides)
            Add(GetPointsAround(knot, 0, -6, side * 16, -24, side * 34, -24, side * 34, 2, side * 16, 2),
                VerticalGradient(knot.Y - 26, knot.Y + 4, markingColour.Lighten(.45f), markingColour, markingColour.Darken(.2f)),
                markingColour.Darken(.5f), 3);
        Add(GetPointsAround(knot, 0, -17, 8, -9, 0, 0, -8, -9), markingColour.Lighten(.3f), markingColour.Darken(.5f));
    }

    void AddSpout()
    {
        var hole = GetBodyPoint(.34f, -.98f);
        foreach (var side in BothSides)
        {
            // Both lines use the same points and the same flutter; otherwise the pale water would
            // slide off its dark edge, which is 2.5 wide on either side.
            var jet = GetPointsAround(hole, 0, 2, side * 3, -26, side * 18, -42, side * 36, -30);
            AddAccessoryLine(jet, ParseHexColour("2E9AD0"), 12, .3f);
            AddAccessoryLine(jet, ParseHexColour("BFF4FF"), 7, .3f);
        }
    }

    void AddGills()
    {
        for (var i = 0; i < 3; i++)
        {
            var foot = GetBodyPoint(.33f + i * .05f, -.70f);
            // The tufts fan out at -70, -100 and -130 degrees. As y points down, -90 is straight
            // up: the first leans towards the nose, the others towards the tail.
            var (s, c) = MathF.SinCos((-70 - i * 30) * MathF.PI / 180);
            var length = 60 - i * 4;
            // Turns a position along and across the tuft into fish coordinates. The tip of the
            // first tuft, (1, 0) at length 60, is 20.5 in front of its foot and 56.4 above it.
            SKPoint GetTuftPoint(float lengthFraction, float sideOffset) =>
                new(foot.X + c * length * lengthFraction - s * sideOffset, foot.Y + s * length * lengthFraction + c * sideOffset);
            Add([GetTuftPoint(0, -5), GetTuftPoint(.45f, -12), GetTuftPoint(.85f, -9), GetTuftPoint(1, 0), GetTuftPoint(.85f, 9),
                GetTuftPoint(.45f, 12), GetTuftPoint(0, 5)], markingColour, markingColour.Darken(.45f), 3, .5f);
        }
    }

    void AddFlowerOnHead()
    {
        // One pair of offsets gives an array with one point, 6 above the head.
        var middle = GetPointsAround(GetBodyPoint(.25f, -.96f), 0, -6)[0];
        for (var i = 0; i < 5; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 5 - .3f);
            var petal = new SKPoint(middle.X + c * 13, middle.Y + s * 13);
            Add(Round(petal, 10), secondMarkingColour.Lighten(.25f), finColour.Darken(.45f), 2.6f);
        }
        // Added last, to cover the inner ends of the petals, which reach to within 3 of the
        // middle.
        Add(Round(middle, 8), ParseHexColour("FFD84A"), Brass, 2.4f);
    }

    // A stalk with a leaf, for fish that look like fruit.
    void AddLeafOnHead()
    {
        var outlineColour = ParseHexColour("2E6E3A");
        // The stalk and the vein have no flutter.
        AddAccessoryLine(GetHatPoints(-2, 4, 0, -12, 8, -24), ParseHexColour("8A5A2E"), 6, 0);
        AddHatPart(GetHatPoints(4, -16, -8, -32, -32, -36, -44, -24, -26, -12), ParseHexColour("6FC85A"), outlineColour);
        AddAccessoryLine(GetHatPoints(0, -17, -18, -24, -34, -26), outlineColour.A(.6f), 2.4f, 0);
    }

    void AddCherriesOnHead()
    {
        var stalk = ParseHexColour("4A8A3A");
        // Both stalks end at the same point, (6, -46), where they join.
        AddAccessoryLine(GetHatPoints(-22, -14, -10, -36, 6, -46), stalk, 5, 0);
        AddAccessoryLine(GetHatPoints(20, -12, 16, -34, 6, -46), stalk, 5, 0);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-22, -16), (20, -14)])
        {
            // Only the centre is converted from hat coordinates; the circle is built around it
            // afterwards and so stays round.
            var at = GetHatPoints(x, y)[0];
            Add(Round(at, 15), RadialGradient(at.X - 5, at.Y - 6, 20, 20,
                [ParseHexColour("FFB0B8"), ParseHexColour("F0384A"), ParseHexColour("B81E3A")], [0, .45f, 1]), ParseHexColour("7A1230"), 3);
        }
    }

    // Sunglasses or a monocle. They show on both sides of the head.
    void AddEyewear()
    {
        // Measurements are multiples of the eye's radius, so the glasses fit any eye. If both
        // accessories are listed, the sunglasses win.
        var (at, r) = (eye.Position, eye.Radius);
        if (design.Accessories.Contains("shades"))
        {
            var line = ParseHexColour("14182E");
            // The temple has no hinge, so each of its points follows the curve of the head by
            // itself.
            SKPoint[] temple = [at, GetBodyPoint(.42f, -.30f), GetBodyPoint(.47f, -.22f)];
            eyewear.Add(new() { Points = temple, IsOpenPath = true, Kind = PartKind.BodySide, LinePaint = Pen(line, 6) });
            var lens = GetPointsAround(at, -r * 1.25f, -r * .7f, 0, -r * .95f, r * 1.2f, -r * .7f, r * 1.15f, r * .35f, r * .3f, r * .95f, -r * .8f,
                r * .75f);
            // With the eye as the hinge, Bend uses the eye's height for the whole lens, so that
            // its upper and lower edges aren't drawn in separately as the fish turns.
            eyewear.Add(new() { Points = lens, Kind = PartKind.BodySide, Hinge = at,
                FillPaint = VerticalGradient(at.Y - r, at.Y + r, ParseHexColour("4A5690"), ParseHexColour("1E2444"), ParseHexColour("2E6EB8")),
                LinePaint = Pen(line, 4) });
            // The reflection shares the lens's hinge, which keeps it in place on the glass.
            eyewear.Add(new() { Points = GetPointsAround(at, -r * .7f, -r * .45f, -r * .1f, -r * .6f, -r * .5f, r * .3f, -r * .85f, r * .2f),
                Kind = PartKind.BodySide, Hinge = at, FillPaint = Fill(SKColors.White.A(.55f)) });
        }
        else if (design.Accessories.Contains("monocle"))
        {
            // The cord starts close to the ring, which is added later and covers its end.
            eyewear.Add(new() { Points = [new(at.X - r, at.Y + r * .5f), GetBodyPoint(.36f, .35f), GetBodyPoint(.44f, .7f)], IsOpenPath = true,
                Kind = PartKind.BodySide, LinePaint = Pen(Gilt, 2.6f) });
            // Two rings of equal radius: the narrower bright one leaves 1.7 of brass on either
            // side. Neither has a fill, so the eye stays visible.
            eyewear.Add(new() { Points = Round(at, r * 1.14f), Kind = PartKind.BodySide, Hinge = at, LinePaint = Pen(Brass, 7) });
            eyewear.Add(new() { Points = Round(at, r * 1.14f), Kind = PartKind.BodySide, Hinge = at,
                LinePaint = Pen(ParseHexColour("FFD95A"), 3.6f) });
        }
    }
}
