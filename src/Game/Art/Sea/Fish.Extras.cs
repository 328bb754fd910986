using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.ColourExtensions;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// What some fish wear or carry.
partial class Fish
{
    const float GlareRadius = 36;

    static readonly SKColor Brass = Hex("B8741A");

    // Sparks that grow and shrink with the beat of the tail.
    readonly List<(SKPoint At, float Phase, float Size)> glints = [];

    // The lamp at the end of its thread.
    (SKPoint At, Part Thread)? lamp;

    void PaintGlints(SKCanvas canvas)
    {
        if (IsTurned) return;
        foreach (var (at, phase, size) in glints)
        {
            var place = Bend(at, body, 1);
            PaintSparkle(canvas, place.X, place.Y, size * (.45f + .55f * MathF.Abs(MathF.Sin(MathF.PI * (time + phase)))));
        }
    }

    void AddExtra(string name)
    {
        switch (name)
        {
            case "spikes": AddSpikes(); break;
            case "lantern": AddLantern(); break;
            case "whiskers": AddWhiskers(); break;
            case "sword": Add(Sharpen(At(.06f, -.7f), new(noseX + 74, 2), At(.05f, .5f)),
                VerticalGradient(-10, 12, backColour.Lighten(.35f), sideColour), edgeColour, 3); break;
            case "horn": AddHorn(); break;
            case "bow": AddBow(); break;
            case "hat": AddTopHat(); break;
            case "cap": AddCap(); break;
            case "bicorne": AddBicorne(); break;
            case "straw": AddStrawHat(); break;
            case "party": AddPartyHat(); break;
            case "scarf": AddScarf(); break;
            case "spout": AddSpout(); break;
            case "gills": AddGills(); break;
            case "crown": AddCrown(); break;
            case "flower": AddFlower(); break;
            case "leaf": AddLeaf(); break;
            case "cherries": AddCherries(); break;
            case "glitter": glints.AddRange([(At(.46f, -.62f), 0, 15), (At(.74f, .12f), .4f, 11), (At(1.13f, -.4f), .7f, 13)]); break;
            case "pearls": AddPearls(); break;
        }
    }

    void Add(SKPoint[] points, SKPaint fill, SKColor line, float width) =>
        backParts.Add(new() { Points = points, Fill = fill, Line = Pen(line, width) });

    void Add(SKPoint[] points, SKColor fill, SKColor? line = null, float width = 3, float flutter = 0) =>
        backParts.Add(new() { Points = points, Fill = Fill(fill), Line = line is { } ink ? Pen(ink, width) : null, FlutterStrength = flutter });

    void AddThread(SKPoint[] points, SKColor colour, float width, float flutter) =>
        backParts.Add(new() { Points = points, IsOpen = true, Line = Pen(colour, width), FlutterStrength = flutter });

    static SKPoint[] Round(SKPoint at, float radius) =>
        Generate(8, i => new SKPoint(at.X + radius * MathF.Cos(i * MathF.PI / 4), at.Y + radius * MathF.Sin(i * MathF.PI / 4)));

    void AddSpikes()
    {
        var spikes = new List<SKPoint[]>();
        for (var i = 0; i < 11; i++)
            foreach (var side in BothSides)
            {
                var along = .16f + i * .072f;
                var foot = At(along, side * .94f);
                var lean = (along < .45f ? 9 : -9) * Math.Abs(along - .45f) * 3;
                spikes.Add(Sharpen(Points(foot, 6, 0, lean, side * 17, -6, 0)));
            }
        backParts.Add(new() { Points = [.. spikes.SelectMany(spike => spike)], PointCounts = [.. spikes.Select(spike => spike.Length)],
            Kind = PartKind.Skin, Fill = Fill(finColour.Lighten(.3f)), Line = Pen(edgeColour, 2.6f) });
    }

    void AddLantern()
    {
        var foot = At(.22f, -.95f);
        AddThread(Points(foot, 0, 6, 4, -34, 26, -58, 50, -46), edgeColour, 5, .5f);
        lamp = (new(foot.X + 54, foot.Y - 38), backParts[^1]);
    }

    static void PaintLamp(SKCanvas canvas, SKPoint at)
    {
        using var glare = RadialGradient(at.X, at.Y, GlareRadius, GlareRadius, [Hex("FFFCEC").A(.9f), Hex("FFF3B8").A(.35f), Hex("FFE56B").A(0)]);
        using var glass = RadialGradient(at.X - 3, at.Y - 4, 18, 18, [SKColors.White, Hex("FFEF8A"), Hex("FFB52E")]);
        using var frame = Pen(Brass, 2.4f);
        canvas.DrawCircle(at, GlareRadius, glare);
        canvas.DrawCircle(at, 12, glass);
        canvas.DrawCircle(at, 12, frame);
    }

    // One whisker reaches forwards, the other one hangs down.
    void AddWhiskers()
    {
        SKPoint[][] hairs = [Points(At(.07f, .60f), 0, 0, -5, 18, -10, 36, -7, 56), Points(At(.03f, .40f), 0, 0, 15, 8, 23, 26, 20, 50)];
        foreach (var hair in hairs)
        {
            // The outline is thick at the lip and thin at the end.
            SKPoint PointBeside(int i, int side) => new(hair[i].X + side * (4.6f - i * 1.1f), hair[i].Y - side * (4.6f - i * 1.1f) * .4f);
            SKPoint[] outline = [PointBeside(0, -1), PointBeside(1, -1), PointBeside(2, -1), hair[3], hair[3], PointBeside(2, 1), PointBeside(1, 1),
                PointBeside(0, 1)];
            frontParts.Add(new() { Points = outline, Fill = Fill(finColour), Line = Pen(edgeColour, 2.6f), FlutterStrength = 1 });
        }
    }

    void AddBow()
    {
        var knot = At(.24f, -1);
        foreach (var side in BothSides)
            Add(Points(knot, 0, -6, side * 16, -24, side * 34, -24, side * 34, 2, side * 16, 2),
                VerticalGradient(knot.Y - 26, knot.Y + 4, markColour.Lighten(.45f), markColour, markColour.Darken(.2f)), markColour.Darken(.5f), 3);
        Add(Points(knot, 0, -17, 8, -9, 0, 0, -8, -9), markColour.Lighten(.3f), markColour.Darken(.5f));
    }

    void AddSpout()
    {
        var hole = At(.34f, -.98f);
        foreach (var side in BothSides)
        {
            var jet = Points(hole, 0, 2, side * 3, -26, side * 18, -42, side * 36, -30);
            AddThread(jet, Hex("2E9AD0"), 12, .3f);
            AddThread(jet, Hex("BFF4FF"), 7, .3f);
        }
    }

    void AddGills()
    {
        for (var i = 0; i < 3; i++)
        {
            var foot = At(.33f + i * .05f, -.70f);
            var (s, c) = MathF.SinCos((-70 - i * 30) * MathF.PI / 180);
            var length = 60 - i * 4;
            SKPoint TuftPoint(float outwards, float wide) =>
                new(foot.X + c * length * outwards - s * wide, foot.Y + s * length * outwards + c * wide);
            Add([TuftPoint(0, -5), TuftPoint(.45f, -12), TuftPoint(.85f, -9), TuftPoint(1, 0), TuftPoint(.85f, 9), TuftPoint(.45f, 12),
                TuftPoint(0, 5)], markColour, markColour.Darken(.45f), 3, .5f);
        }
    }

    void AddFlower()
    {
        var middle = Points(At(.25f, -.96f), 0, -6)[0];
        for (var i = 0; i < 5; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 5 - .3f);
            var petal = new SKPoint(middle.X + c * 13, middle.Y + s * 13);
            Add(Round(petal, 10), secondColour.Lighten(.25f), finColour.Darken(.45f), 2.6f);
        }
        Add(Round(middle, 8), Hex("FFD84A"), Brass, 2.4f);
    }

    // A stalk with a leaf, for fish that look like fruit.
    void AddLeaf()
    {
        var line = Hex("2E6E3A");
        AddThread(HatPoints(-2, 4, 0, -12, 8, -24), Hex("8A5A2E"), 6, 0);
        AddHatPart(HatPoints(4, -16, -8, -32, -32, -36, -44, -24, -26, -12), Hex("6FC85A"), line);
        AddThread(HatPoints(0, -17, -18, -24, -34, -26), line.A(.6f), 2.4f, 0);
    }

    void AddCherries()
    {
        var stalk = Hex("4A8A3A");
        AddThread(HatPoints(-22, -14, -10, -36, 6, -46), stalk, 5, 0);
        AddThread(HatPoints(20, -12, 16, -34, 6, -46), stalk, 5, 0);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-22, -16), (20, -14)])
        {
            var at = HatPoints(x, y)[0];
            Add(Round(at, 15), RadialGradient(at.X - 5, at.Y - 6, 20, 20, [Hex("FFB0B8"), Hex("F0384A"), Hex("B81E3A")], [0, .45f, 1]), Hex("7A1230"), 3);
        }
    }

    // Sunglasses or a monocle. They show on both sides of the head.
    void AddEyewear()
    {
        var (at, r) = (eye.Place, eye.Radius);
        if (row.Extras.Contains("shades"))
        {
            var line = Hex("14182E");
            SKPoint[] temple = [at, At(.42f, -.30f), At(.47f, -.22f)];
            eyewear.Add(new() { Points = temple, IsOpen = true, Kind = PartKind.Flank, Line = Pen(line, 6) });
            var lens = Points(at, -r * 1.25f, -r * .7f, 0, -r * .95f, r * 1.2f, -r * .7f, r * 1.15f, r * .35f, r * .3f, r * .95f, -r * .8f, r * .75f);
            eyewear.Add(new() { Points = lens, Kind = PartKind.Flank, Hinge = at,
                Fill = VerticalGradient(at.Y - r, at.Y + r, Hex("4A5690"), Hex("1E2444"), Hex("2E6EB8")), Line = Pen(line, 4) });
            eyewear.Add(new() { Points = Points(at, -r * .7f, -r * .45f, -r * .1f, -r * .6f, -r * .5f, r * .3f, -r * .85f, r * .2f),
                Kind = PartKind.Flank, Hinge = at, Fill = Fill(SKColors.White.A(.55f)) });
        }
        else if (row.Extras.Contains("monocle"))
        {
            eyewear.Add(new() { Points = [new(at.X - r, at.Y + r * .5f), At(.36f, .35f), At(.44f, .7f)], IsOpen = true, Kind = PartKind.Flank,
                Line = Pen(Gilt, 2.6f) });
            eyewear.Add(new() { Points = Round(at, r * 1.14f), Kind = PartKind.Flank, Hinge = at, Line = Pen(Brass, 7) });
            eyewear.Add(new() { Points = Round(at, r * 1.14f), Kind = PartKind.Flank, Hinge = at, Line = Pen(Hex("FFD95A"), 3.6f) });
        }
    }
}
