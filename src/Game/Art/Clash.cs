using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>The board on which a small fish eats its way up to the shark.</summary>
static class Clash
{
    static readonly SKColor sharkSkin = new(0xFF5C86B8);

    /// <summary>Four pictures of the deep that join at their sides.</summary>
    public static Painting Ground(int number) => new(750, 1334, c =>
    {
        using (var water = Ink.Down(0, 1334, new(0xFF58C7E8), new(0xFF2585C4), new(0xFF1B4F9A), new(0xFF163A7C))) c.DrawPaint(water);
        var chance = new Random(number);
        for (var i = 0; i < 3; i++)
        {
            var (x, wide) = (chance.Next(80, 520), chance.Next(40, 90));
            using var shaft = Ink.Down(0, 900, SKColors.White.A(.2f), SKColors.White.A(0));
            using var soft = shaft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
            c.DrawPath(Ink.P($"M{x},-40 l{wide},0 l{wide},960 l{-wide * 3},0Z"), shaft);
        }
        for (var row = 0; row < 3; row++)
        {
            var colour = Ink.Mix(new(0xFF2A6CB4), new(0xFF12306A), row / 2f);
            var (foot, left, right) = (1060 + row * 90, chance.Next(60, 170), chance.Next(60, 170));
            Ink.Flat(c, Ink.P($"M0,{foot} C90,{foot} 120,{foot - left} 220,{foot - left} S330,{foot + 20} 400,{foot + 10} S520,{foot - right} 600,{foot - right} S680,{foot} 750,{foot} V1340 H0Z"), colour, 2 - row);
            Garden.FarBranch(c, chance.Next(120, 300), foot - left * .6f, 1.3f - row * .2f, colour, 1);
            Garden.Kelp(c, chance.Next(460, 640), foot + 20, 250 - row * 50, colour, 1, 1);
        }
        for (var i = 0; i < 12; i++) Garden.Bubble(c, chance.Next(40, 710), chance.Next(80, 1000), 4 + chance.NextSingle() * 9);
    })
    { Detail = .6f };

    public static Painting SharkBody() => new(420, 260, c =>
    {
        Ink.Body(c, Ink.P("M330,120 C360,96 384,40 412,34 C404,80 402,110 396,130 C404,150 410,186 414,216 C384,206 352,164 330,146Z"), Ink.Tone(sharkSkin, -.06f), 4, .5f);
        Ink.Body(c, Ink.P("M176,60 C190,24 224,6 252,6 C246,34 250,58 262,80Z"), Ink.Tone(sharkSkin, -.06f), 4, .5f);
        var body = Ink.P("M10,138 C30,74 110,48 190,54 C270,58 320,104 350,132 C316,172 250,206 170,208 C84,210 22,188 10,138Z");
        Ink.Body(c, body, sharkSkin, 4.4f, .7f);
        Ink.Flat(c, Ink.P("M0,158 C60,168 130,178 210,166 C270,156 320,142 360,130 L350,240 L0,240Z").Within(body), new(0xFFF2FAFF));
        var mouth = Ink.P("M22,158 C56,170 104,170 138,154 C134,188 60,204 34,180Z");
        Ink.Body(c, mouth, new(0xFF7A2036), 3, 0);
        using (c.Inside(mouth))
            for (var i = 0; i < 8; i++) Ink.Flat(c, Ink.P("M-8,-8 L8,-8 L0,13Z").Soft(2).At(32 + i * 14, 164 + MathF.Sin(i * .45f) * 4, 1), SKColors.White);
        foreach (var x in new[] { 168f, 182, 196 }) Ink.Line(c, $"M{x},104 q-10,20 0,40", Ink.Tone(sharkSkin, -.35f), 5);
        Ink.Flat(c, Ink.Oval(92, 106, 15), SKColors.White);
        Ink.Flat(c, Ink.Oval(88, 109, 8.5f), Card);
        Ink.Flat(c, Ink.Oval(85, 105, 3), SKColors.White);
        Ink.Line(c, "M70,90 L112,100", Ink.Tone(sharkSkin, -.5f), 7);
        Ink.Gleam(c, 150, 72, 34, 8, -4, .5f);
    })
    { Bleed = Ink.Around(6) };

    public static Painting SharkFin() => new(120, 110, c => Ink.Body(c, Ink.P("M8,10 C40,4 84,12 96,24 C104,56 96,86 78,102 C56,84 24,56 8,10Z"), Ink.Tone(sharkSkin, -.1f), 4, .5f)) { Bleed = Ink.Around(6) };

    public static Painting Fish(string name, float size = 180) => new(size, size * .8f, c => Icons.Fish(c, name, size / 2, size * .4f, size * .96f));

    /// <summary>Where a fish of the board waits.</summary>
    public static Painting Platform() => new(220, 80, c =>
    {
        Ink.Body(c, Ink.P("M10,24 C10,4 210,4 210,24 C206,56 160,74 110,74 C60,74 14,56 10,24Z"), new(0xFF8DA9CF), 3, .5f);
        Ink.Body(c, Ink.Oval(110, 22, 100, 15), Palette.Sand, 2.4f, .8f);
        foreach (var (x, radius) in new[] { (44f, 5f), (66, 3.4f), (170, 6) }) Ink.Flat(c, Ink.Oval(x, 23, radius, radius * .5f), Ink.Tone(Palette.Sand, -.2f));
    })
    { Bleed = Ink.Around(5) };

    /// <summary>The line that a drag draws; it is stretched.</summary>
    public static Painting DragLine() => new(80, 28, c =>
    {
        Ink.Line(c, "M14,14 L66,14", Gold.A(.5f), 22, 3);
        Ink.Line(c, "M14,14 L66,14", Ink.Tone(Gold, .5f), 9);
    })
    { Slices = new(16, 13, 16, 13) };

    public static Painting Won() => Round(c =>
    {
        Icons.Fish(c, "Finnegan", 176, 140, 250);
        Icons.Fish(c, "Pip", 300, 230, 100);
    });

    public static Painting Lost() => Round(c =>
    {
        Icons.Fish(c, "Pip", 200, 172, 190);
        using (c.Put(200, 172, 2.6f)) Icons.Bubble(c);
        foreach (var (x, y, size) in new[] { (110f, 66f, .3f), (200, 38, .36f), (290, 66, .3f) }) Icons.Star(c, Gold, size, x, y, x / 5);
    });

    static Painting Round(Action<SKCanvas> paint) => new(400, 320, c =>
    {
        var frame = Ink.Box(0, 0, 400, 320, 32);
        using (c.Inside(frame))
        {
            using (var water = Ink.Down(0, 320, new(0xFF9BEAF2), new(0xFF2C8DCB))) c.DrawPath(frame, water);
            Garden.FarBranch(c, 60, 320, 1.6f, new(0xFF2A84BE), 1);
            Garden.Kelp(c, 356, 330, 200, new(0xFF2A84BE), 1, 1);
            Ink.Flat(c, Ink.P("M0,296 C100,276 200,308 400,286 V330 H0Z"), Palette.Sand);
            paint(c);
        }
        Ink.Line(c, frame, SKColors.White, 5);
    })
    { Bleed = Ink.Around(3) };
}
