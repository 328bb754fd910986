using SkiaSharp;
using static Coralby.Game.Art.Ink;
using static Coralby.Game.Art.Sea.Hues;
using static Coralby.Game.Art.Sea.Shapes;

namespace Coralby.Game.Art.Sea;

// What some fish wear or carry.
partial class Fish
{
    const float Glare = 36;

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
            Sparkle(canvas, place.X, place.Y, size * (.45f + .55f * MathF.Abs(MathF.Sin(MathF.PI * (time + phase)))));
        }
    }

    void AddExtra(string name)
    {
        switch (name)
        {
            case "spikes": AddSpikes(); break;
            case "lantern": AddLantern(); break;
            case "whiskers": AddWhiskers(); break;
            case "sword": Add(Sharp(At(.06f, -.7f), new(nose + 74, 2), At(.05f, .5f)), Down(-10, 12, backColour.Light(.35f), sideColour), edge, 3); break;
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

    void Add(SKPoint[] points, SKPaint fill, SKColor line, float width) => back.Add(new() { Points = points, Fill = fill, Line = Pen(line, width) });

    void Add(SKPoint[] points, SKColor fill, SKColor? line = null, float width = 3, float flutter = 0) =>
        back.Add(new() { Points = points, Fill = Fill(fill), Line = line is { } ink ? Pen(ink, width) : null, Flutter = flutter });

    void AddThread(SKPoint[] points, SKColor colour, float width, float flutter) =>
        back.Add(new() { Points = points, IsOpen = true, Line = Pen(colour, width), Flutter = flutter });

    static SKPoint[] Round(SKPoint at, float radius) =>
        Each(8, i => new SKPoint(at.X + radius * MathF.Cos(i * MathF.PI / 4), at.Y + radius * MathF.Sin(i * MathF.PI / 4)));

    void AddSpikes()
    {
        var spikes = new List<SKPoint[]>();
        for (var i = 0; i < 11; i++)
            foreach (var side in Sides)
            {
                var along = .16f + i * .072f;
                var foot = At(along, side * .94f);
                var lean = (along < .45f ? 9 : -9) * Math.Abs(along - .45f) * 3;
                spikes.Add(Sharp(Points(foot, 6, 0, lean, side * 17, -6, 0)));
            }
        back.Add(new() { Points = [.. spikes.SelectMany(spike => spike)], Cuts = [.. spikes.Select(spike => spike.Length)], On = On.Skin,
            Fill = Fill(finColour.Light(.3f)), Line = Pen(edge, 2.6f) });
    }

    void AddLantern()
    {
        var foot = At(.22f, -.95f);
        AddThread(Points(foot, 0, 6, 4, -34, 26, -58, 50, -46), edge, 5, .5f);
        lamp = (new(foot.X + 54, foot.Y - 38), back[^1]);
    }

    static void PaintLamp(SKCanvas canvas, SKPoint at)
    {
        using var glare = Glow(at.X, at.Y, Glare, Glare, [Hex("FFFCEC").A(.9f), Hex("FFF3B8").A(.35f), Hex("FFE56B").A(0)]);
        using var glass = Glow(at.X - 3, at.Y - 4, 18, 18, [SKColors.White, Hex("FFEF8A"), Hex("FFB52E")]);
        using var frame = Pen(Brass, 2.4f);
        canvas.DrawCircle(at, Glare, glare);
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
            SKPoint Beside(int i, int side) => new(hair[i].X + side * (4.6f - i * 1.1f), hair[i].Y - side * (4.6f - i * 1.1f) * .4f);
            SKPoint[] outline = [Beside(0, -1), Beside(1, -1), Beside(2, -1), hair[3], hair[3], Beside(2, 1), Beside(1, 1), Beside(0, 1)];
            front.Add(new() { Points = outline, Fill = Fill(finColour), Line = Pen(edge, 2.6f), Flutter = 1 });
        }
    }

    void AddBow()
    {
        var knot = At(.24f, -1);
        foreach (var side in Sides)
            Add(Points(knot, 0, -6, side * 16, -24, side * 34, -24, side * 34, 2, side * 16, 2),
                Down(knot.Y - 26, knot.Y + 4, markColour.Light(.45f), markColour, markColour.Dark(.2f)), markColour.Dark(.5f), 3);
        Add(Points(knot, 0, -17, 8, -9, 0, 0, -8, -9), markColour.Light(.3f), markColour.Dark(.5f));
    }

    void AddSpout()
    {
        var hole = At(.34f, -.98f);
        foreach (var side in Sides)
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
            SKPoint Tuft(float outwards, float wide) => new(foot.X + c * length * outwards - s * wide, foot.Y + s * length * outwards + c * wide);
            Add([Tuft(0, -5), Tuft(.45f, -12), Tuft(.85f, -9), Tuft(1, 0), Tuft(.85f, 9), Tuft(.45f, 12), Tuft(0, 5)], markColour, markColour.Dark(.45f), 3,
                .5f);
        }
    }

    void AddFlower()
    {
        var middle = Points(At(.25f, -.96f), 0, -6)[0];
        for (var i = 0; i < 5; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 5 - .3f);
            var petal = new SKPoint(middle.X + c * 13, middle.Y + s * 13);
            Add(Round(petal, 10), secondColour.Light(.25f), finColour.Dark(.45f), 2.6f);
        }
        Add(Round(middle, 8), Hex("FFD84A"), Brass, 2.4f);
    }

    // A stalk with a leaf, for fish that look like fruit.
    void AddLeaf()
    {
        var line = Hex("2E6E3A");
        AddThread(Worn(-2, 4, 0, -12, 8, -24), Hex("8A5A2E"), 6, 0);
        Wear(Worn(4, -16, -8, -32, -32, -36, -44, -24, -26, -12), Hex("6FC85A"), line);
        AddThread(Worn(0, -17, -18, -24, -34, -26), line.A(.6f), 2.4f, 0);
    }

    void AddCherries()
    {
        var stalk = Hex("4A8A3A");
        AddThread(Worn(-22, -14, -10, -36, 6, -46), stalk, 5, 0);
        AddThread(Worn(20, -12, 16, -34, 6, -46), stalk, 5, 0);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-22, -16), (20, -14)])
        {
            var at = Worn(x, y)[0];
            Add(Round(at, 15), Glow(at.X - 5, at.Y - 6, 20, 20, [Hex("FFB0B8"), Hex("F0384A"), Hex("B81E3A")], [0, .45f, 1]), Hex("7A1230"), 3);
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
            eyewear.Add(new() { Points = temple, IsOpen = true, On = On.Flank, Line = Pen(line, 6) });
            var lens = Points(at, -r * 1.25f, -r * .7f, 0, -r * .95f, r * 1.2f, -r * .7f, r * 1.15f, r * .35f, r * .3f, r * .95f, -r * .8f, r * .75f);
            eyewear.Add(new() { Points = lens, On = On.Flank, Hinge = at, Fill = Down(at.Y - r, at.Y + r, Hex("4A5690"), Hex("1E2444"), Hex("2E6EB8")),
                Line = Pen(line, 4) });
            eyewear.Add(new() { Points = Points(at, -r * .7f, -r * .45f, -r * .1f, -r * .6f, -r * .5f, r * .3f, -r * .85f, r * .2f), On = On.Flank, Hinge = at,
                Fill = Fill(SKColors.White.A(.55f)) });
        }
        else if (row.Extras.Contains("monocle"))
        {
            eyewear.Add(new() { Points = [new(at.X - r, at.Y + r * .5f), At(.36f, .35f), At(.44f, .7f)], IsOpen = true, On = On.Flank,
                Line = Pen(Gilt, 2.6f) });
            eyewear.Add(new() { Points = Round(at, r * 1.14f), On = On.Flank, Hinge = at, Line = Pen(Brass, 7) });
            eyewear.Add(new() { Points = Round(at, r * 1.14f), On = On.Flank, Hinge = at, Line = Pen(Hex("FFD95A"), 3.6f) });
        }
    }
}
