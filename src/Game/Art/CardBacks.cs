using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>The backs of the cards: one frame, and in it a colour, a pattern and an emblem.</summary>
static class CardBacks
{
    static readonly (SKColor Colour, Action<SKCanvas, SKColor> Pattern, Action<SKCanvas> Emblem)[] all =
    [
        (Sky, Scales, c => Creatures.Fish(c, Coral, Gold, 0, 0, 1.1f)),
        (new(0xFF1C6FB5), Waves, Creatures.Anchor),
        (Coral, Stars, c => Creatures.Starfish(c, Gold)),
        (Lagoon, Bubbles, Creatures.Turtle),
        (new(0xFF2FA77A), Kelp, c => Creatures.Shell(c, Pink)),
        (Violet, Net, c => Creatures.Octopus(c, new(0xFFFF8FA3))),
        (new(0xFF1D3F74), Night, c => Creatures.Jellyfish(c, new(0xFF8FE9FF))),
        (new(0xFFE9629A), Corals, c => Creatures.Seahorse(c, Gold)),
        (new(0xFFF09A2A), Rays, c => Creatures.Crab(c, new(0xFFF2503F))),
        (new(0xFF147C86), Coins, c => Icons.Crown(c)),
    ];

    /// <summary>Paints on a blank card; backs count from 1.</summary>
    public static void Paint(SKCanvas c, int number)
    {
        const float Width = Cards.Width, Height = Cards.Height, Corner = Cards.Corner;
        var (colour, pattern, emblem) = all[number - 1];
        var ground = Ink.Box(5, 5, Width - 10, Height - 10, Corner - 3.5f);
        using (c.Inside(ground))
        {
            using (var fill = Ink.Down(5, Height - 5, Ink.Tone(colour, .16f), colour, Ink.Tone(colour, -.16f))) c.DrawPath(ground, fill);
            pattern(c, colour);
            using var rim = Ink.Glow(Width / 2, Height / 2, 80, SKColors.Transparent, SKColors.Transparent, Ink.Tone(colour, -.5f).A(.35f));
            c.DrawPath(ground, rim);
        }
        Ink.Line(c, ground, Ink.Tone(colour, -.3f), 1.2f);
        Ink.Line(c, Ink.Box(8, 8, Width - 16, Height - 16, Corner - 6), SKColors.White.A(.55f), 1.2f);

        using var middle = c.Put(Width / 2, Height / 2);
        Ink.Line(c, Ink.Oval(0, 0, 26.5f), Ink.Tone(colour, -.4f), 4.4f);
        Ink.Line(c, Ink.Oval(0, 0, 26.5f), Ink.Tone(Gold, .25f), 2.4f);
        using (var light = Ink.Glow(0, -8, 32, Ink.Tone(colour, .6f), Ink.Tone(colour, -.05f))) c.DrawPath(Ink.Oval(0, 0, 25), light);
        c.Scale(.42f);
        emblem(c);
    }

    static void Night(SKCanvas c, SKColor colour)
    {
        var chance = new Random(8);
        for (var i = 0; i < 4; i++)
            Ink.Flat(c, Ink.P($"M0,{40 + i * 28} C24,{24 + i * 28} 60,{60 + i * 28} 96,{36 + i * 28} V140 H0Z"), Ink.Tone(colour, i % 2 == 0 ? .12f : -.12f).A(.7f));
        for (var i = 0; i < 70; i++)
        {
            float x = chance.Next(6, 90), y = chance.Next(6, 128), size = chance.NextSingle();
            if (i % 6 == 0) Ink.Sparkle(c, x, y, 2 + size * 3, new(0xFFBDF4FF));
            else Ink.Flat(c, Ink.Oval(x, y, .6f + size), Ink.Tone(colour, .75f));
        }
    }

    static void Corals(SKCanvas c, SKColor colour)
    {
        for (var row = 0; row < 5; row++)
            for (var i = 0; i < 4; i++)
            {
                using var place = c.Put(i * 30 + row % 2 * 15 - 4, 28 + row * 28, .34f, (i + row) % 2 * 180);
                Garden.FarBranch(c, 0, 28, 1, Ink.Tone(colour, (i + row) % 2 == 0 ? .36f : .22f), 0);
            }
    }

    static void Rays(SKCanvas c, SKColor colour)
    {
        for (var i = 0; i < 24; i += 2)
            Ink.Flat(c, Ink.P("M0,0 L110,-14.5 L110,14.5Z").At(48, 67, 1, i * 15), Ink.Tone(colour, i % 4 == 0 ? .34f : .2f));
        for (var radius = 34; radius < 90; radius += 11) Ink.Line(c, Ink.Oval(48, 67, radius), SKColors.White.A(.22f), 1.6f);
    }

    static void Coins(SKCanvas c, SKColor colour)
    {
        for (var row = 0; row < 9; row++)
            for (var i = 0; i < 6; i++)
            {
                var shape = Ink.P("M0,-8 L9.5,0 L0,8 L-9.5,0Z").At(i * 19 + row % 2 * 9.5f, 3 + row * 16);
                Ink.Flat(c, shape, Ink.Tone(colour, (i + row) % 2 == 0 ? .24f : .1f));
                Ink.Flat(c, Ink.Oval(i * 19 + row % 2 * 9.5f, 3 + row * 16, 2.2f), Ink.Tone(Gold, .1f));
            }
    }

    static void Scales(SKCanvas c, SKColor colour)
    {
        for (var j = 9; j >= 0; j--)
            for (var i = 0; i < 7; i++)
            {
                float x = i * 16 + (j % 2) * 8, y = j * 13 + 4;
                Ink.Flat(c, Ink.Oval(x, y, 9.2f), Ink.Tone(colour, -.22f));
                using var fill = Ink.Down(y - 4, y + 8.4f, Ink.Tone(colour, -.05f), Ink.Tone(colour, .32f));
                c.DrawPath(Ink.Oval(x, y - .8f, 8.4f), fill);
            }
    }

    static void Waves(SKCanvas c, SKColor colour)
    {
        for (var j = 0; j < 12; j++) for (var i = 0; i < 5; i++) for (var n = 0; n < 4; n++)
            Ink.Flat(c, Ink.Oval(i * 28 + (j % 2) * 14 - 8, 16 + j * 12, 15.4f - n * 3.9f), n % 2 == 0 ? Ink.Tone(colour, .46f - n * .04f) : Ink.Tone(colour, -.04f));
    }

    static void Stars(SKCanvas c, SKColor colour)
    {
        for (var j = 0; j < 8; j++) for (var i = 0; i < 6; i++)
        {
            float x = i * 20 + (j % 2) * 10 - 2, y = 9 + j * 17;
            Ink.Flat(c, Ink.Star(8.4f, 5, .5f, 3.4f).At(x, y, 1, (i + j) % 2 * 30), Ink.Tone(colour, (i + j) % 2 == 0 ? .4f : .24f));
            Ink.Flat(c, Ink.Oval(x + 10, y, 1.4f), Ink.Tone(colour, -.18f));
        }
    }

    static void Bubbles(SKCanvas c, SKColor colour)
    {
        var r = new Random(5);
        var all = new List<(float x, float y, float r)>();
        for (var t = 0; t < 900; t++)
        {
            float x = r.Next(4, 92), y = r.Next(4, 130), q = t < 200 ? 9 : t < 450 ? 6 : 3;
            if (all.All(o => MathF.Sqrt((o.x - x) * (o.x - x) + (o.y - y) * (o.y - y)) > o.r + q + 1.2f)) all.Add((x, y, q));
        }
        foreach (var (x, y, q) in all)
        {
            Ink.Flat(c, Ink.Oval(x, y, q), Ink.Tone(colour, .3f).A(.6f));
            Ink.Line(c, Ink.Oval(x, y, q - .5f), Ink.Tone(colour, .7f).A(.85f), 1);
            Ink.Gleam(c, x - q * .35f, y - q * .4f, q * .25f, q * .16f);
        }
    }

    static void Kelp(SKCanvas c, SKColor colour)
    {
        var leaf = Ink.P("M0,0 C1,-8 8,-12 13,-10 C13,-4 8,2 0,0Z");
        for (var i = 0; i < 5; i++)
        {
            float x = 8 + i * 20;
            Ink.Line(c, $"M{x},-4 L{x},140", Ink.Tone(colour, .2f), 2.2f);
            for (var j = 0; j < 11; j++) foreach (var s in new[] { -1, 1 })
            {
                float y = j * 14 + (s > 0 ? 7 : 0) + i % 2 * 7;
                Ink.Flat(c, leaf.At(x, y, s * .8f, 0, .8f), Ink.Tone(colour, s > 0 ? .4f : .24f));
            }
        }
    }

    static void Net(SKCanvas c, SKColor colour)
    {
        for (var i = -8; i < 9; i++) foreach (var s in new[] { -1, 1 }) Ink.Line(c, $"M{48 + i * 17 - s * 70},-3 l{s * 140},140", Ink.Tone(colour, .36f).A(.9f), 2);
        for (var j = -1; j < 17; j++) for (var i = -1; i < 7; i++)
        {
            float x = 48 + i * 17 - 51 + (j % 2 == 0 ? 0 : 8.5f), y = 67 + (j - 8) * 8.5f;
            Ink.Flat(c, Ink.Oval(x, y, 2.5f), Ink.Tone(colour, .62f));
        }
    }
}
