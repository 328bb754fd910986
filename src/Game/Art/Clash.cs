/*
 * Builds the pictures of a board game under water: four backgrounds, the shark in two pieces, the
 * other fish, their platforms, the drag line and the two end pictures. Each method returns a
 * Painting that holds a size and the drawing code for it. Plants and rocks are described in lines
 * of text that Tank.Plant draws, with one pair of texts for each ground in sights. Won and Lost
 * pass only their figures to Round, which supplies the scene and the frame.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>The board on which a small fish eats its way up to the shark.</summary>
static class Clash
{
    /// <summary>
    /// Passed with all plants of the grounds, but not with those of the platforms.
    /// </summary>
    static readonly SKColor haze = new(0xFF3F9BDC);

    /// <summary>What each of the four grounds has between its sides: far away, and on the sand.</summary>
    static readonly (string Far, string Near)[] sights =
    [
        ("""
            arch 372 1176 .74 8FB8E0 .58 1
            hill 380 1230 .9 3A7FC8 .25 4
            """, """
            fan 250 1206 .62 FF7FB0 .30 4
            tubes 520 1214 .55 FFC04A .26 3
            grass 330 1226 .5 4FC08A .2 5
            star 470 1266 .5 FF9A5A .1 2
            """),
        ("""
            fan 290 1180 1.15 6FA8E8 .52 3
            branch 400 1190 .9 6FA8E8 .56 5
            hill 420 1236 1.0 3A7FC8 .25 9
            """, """
            branch 540 1210 .66 FF7A6A .28 8
            anemone 250 1226 .56 C07FE8 .24 3
            brain 400 1240 .34 5FD08A .2 2
            shell 330 1268 .45 FFC0D0 .1 1
            """),
        ("""
            kelp 300 1190 .86 4FA8B8 .50 3
            kelp 366 1190 .98 4FA8B8 .54 8
            kelp 450 1190 .80 4FA8B8 .50 5
            hill 360 1234 .9 3A7FC8 .25 7
            """, """
            tubes 240 1216 .52 8F7FF0 .26 5
            fan 530 1214 .60 FFA04A .28 7
            grass 430 1232 .5 8FCB4A .2 2
            star 300 1266 .5 FF7FA0 .1 4
            """),
        ("""
            column 290 1180 .80 9FC0E4 .52 1
            column 470 1180 .74 9FC0E4 .54 2
            hill 380 1236 1.0 3A7FC8 .25 5
            """, """
            anemone 520 1222 .60 FF8FB8 .26 6
            branch 236 1214 .60 5FD0E0 .28 4
            brain 400 1244 .32 FFB04A .2 7
            shell 466 1270 .45 FFE0C0 .1 1
            """),
    ];

    /// <summary>Four pictures of the deep that join at their sides in any order.</summary>
    public static Painting Ground(int number) => new(750, 1334, c =>
    {
        // Drawn from back to front: water, light, far plants, sand, near plants, bubbles.
        using (var water = Ink.Down(0, 1240, new(0xFF8FEAF4), new(0xFF45BCE6), new(0xFF2C86D0), new(0xFF2A68B8))) c.DrawPaint(water);
        // Seeded with the ground's number, so each ground differs but always looks the same. The
        // bubbles use the same sequence after the shafts, so an extra call in the loop would move
        // them.
        var chance = new Random(number);
        for (var i = 0; i < 3; i++)
        {
            // The third shaft starts between 390 and 499, and widths are 26 to 59. No shaft
            // reaches a side, where it would be cut off at the join.
            var (x, wide) = (chance.Next(90, 200) + i * 150, chance.Next(26, 60));
            // Fades out at 900, before the shaft ends at 920, so its lower edge does not show.
            using var shaft = Ink.Down(0, 900, SKColors.White.A(.26f), SKColors.White.A(0));
            // The assignment also yields the filter, so one line sets it on the paint and has it
            // disposed of after each pass.
            using var soft = shaft.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 12);
            // Spreads to three times its width: 40 at the top becomes 120 at the bottom.
            c.DrawPath(Ink.P($"M{x},-40 l{wide},0 l{wide},960 l{-wide * 3},0Z"), shaft);
        }
        // The same hill stands on both sides of every ground, so the halves of two neighbours form
        // a whole one. Change both entries together.
        Tank.Plant(c, "hill 0 1220 1.25 3A7FC8 .42 3\nhill 750 1220 1.25 3A7FC8 .42 3", haze);
        // Planted before the sand, which then hides the feet. The number must be 1 to 4.
        Tank.Plant(c, sights[number - 1].Far, haze);
        // Both ends stay at 1206 for every number, so the sand of neighbours meets at the same
        // height. Only a control point inside varies, from 1212 for ground 1 to 1224 for ground 4.
        var sand = Ink.P($"M0,1206 C120,1190 260,{1208 + number * 4} 400,1206 S640,1190 750,1206 V1334 H0Z");
        using (var fill = Ink.Down(1190, 1334, new(0xFF8FC8EC), new(0xFFC4DCF0), new(0xFFE8DCC4))) c.DrawPath(sand, fill);
        Tank.Plant(c, sights[number - 1].Near, haze);
        // Centres stay at least 40 from the sides and radii below 13, so no bubble is cut at a
        // join.
        for (var i = 0; i < 14; i++) Garden.Bubble(c, chance.Next(40, 710), chance.Next(80, 1000), 4 + chance.NextSingle() * 9);
    });

    // His near fin is a picture of its own, so that it can beat.
    public static readonly FishRow Shark = new(0, "Shark", "shark", 1, 1, "moon:.95", "shark tiny 1.1 0", "belly gills", "3F5F9A 5F86C0 B8D4F0 F4FCFF 2E4678 4A6CA8 F0A81E", "grump jaws 1.1");

    /// <summary>
    /// Uses the same Shark row as the picture for a win, so a change to the row shows in both.
    /// </summary>
    public static Painting SharkBody() => new(420, 300, c => Icons.Fish(c, Shark, 210, 150, 410, looksLeft: true, ink: .6f));

    public static Painting SharkFin() => new(120, 110, c =>
    {
        // The fill and the lines below repeat two colours from the Shark row, 4A6CA8 and 2E4678;
        // change them there too, or the fin no longer matches the body.
        var fin = Ink.P("M22,12 C52,4 88,14 96,30 C98,62 92,86 78,102 C58,84 26,52 22,12Z");
        new Brush(c).Solid(fin, new(0xFF4A6CA8), 13, 4.4f);
        // The sideways reach grows with x, about 9, 14 and 18 units, so the lines fan out towards
        // the tip.
        foreach (var x in new[] { 48f, 62, 76 }) Ink.Line(c, $"M{x},34 q8,20 {(x - 30) * .3f + 4},42", new SKColor(0xFF2E4678).A(.45f), 3);
    });

    /// <summary>
    /// The fish is centred, and its size of 172.8 is 96 percent of the picture's width.
    /// </summary>
    public static Painting Fish(string name) => new(180, 144, c => Icons.Fish(c, name, 90, 72, 172.8f));

    /// <summary>Where a fish of the board waits: a rock with sand on it.</summary>
    public static Painting Platform() => new(220, 80, c =>
    {
        var brush = new Brush(c);
        brush.Solid(Shapes.Blob(8, 26, 20, 44, 44, 50, 62, 68, 104, 76, 140, 66, 170, 56, 196, 46, 212, 26, 160, 18, 60, 18), new(0xFF7E8CC8), 12);
        // The sand rises above the top of the rock and is painted over it, so the rock shows only
        // below.
        brush.Solid(Shapes.Blob(8, 24, 52, 12, 110, 8, 170, 12, 212, 24, 176, 34, 146, 40, 112, 35, 76, 41, 40, 34), Palette.Sand, 8);
        foreach (var (x, y, radius) in new[] { (60f, 24f, 4f), (84, 20, 2.6f), (150, 26, 4.6f) }) Ink.Flat(c, Ink.Oval(x, y, radius, radius * .55f), Ink.Tone(Palette.Sand, -.22f));
        Tank.Plant(c, "shell 178 28 .30 FFA0B8 0 1\nstar 36 28 .32 FF8A5A 0 2");
    })
    { Bleed = Ink.Around(5) };

    /// <summary>The line that a drag draws; it is stretched.</summary>
    public static Painting DragLine() => new(80, 28, c =>
    {
        // The line runs from 14 to 66, so its ends lie within the outer slices of 16 and only the
        // even middle is stretched. Moving the ends further in would distort them.
        Ink.Line(c, "M14,14 L66,14", Gold.A(.5f), 22, 3);
        Ink.Line(c, "M14,14 L66,14", Ink.Tone(Gold, .5f), 9);
    })
    { Slices = new(16, 13, 16, 13) };

    public static Painting Won() => Round(c =>
    {
        Icons.Fish(c, Shark, 238, 138, 290, looksLeft: true, ink: .75f);
        // Painted after the shark, so the small fish is in front where they overlap.
        Icons.Fish(c, "Pip", 82, 214, 104, looksLeft: true);
    });

    public static Painting Lost() => Round(c =>
    {
        Icons.Fish(c, "Pip", 200, 172, 190);
        // Painted over the fish at the same point, so the bubble encloses it.
        using (c.Put(200, 172, 2.6f)) Icons.Bubble(c);
        foreach (var (x, y, size) in new[] { (110f, 66f, .3f), (200, 38, .36f), (290, 66, .3f) }) Icons.Star(c, Gold, size, x, y, x / 5);
    });

    static Painting Round(Action<SKCanvas> paint) => new(400, 320, c =>
    {
        var frame = Ink.Box(0, 0, 400, 320, 32);
        // Plants and sand run past the frame and are cut here, as are the figures of the caller.
        using (c.Inside(frame))
        {
            using (var water = Ink.Down(0, 320, new(0xFF9BEAF2), new(0xFF2C8DCB))) c.DrawPath(frame, water);
            Ink.Flat(c, Garden.FarBranch.At(60, 320, 1.6f), new(0xFF2A84BE), 1);
            Garden.Kelp(c, 356, 330, 200, new(0xFF2A84BE), 1, 1);
            Ink.Flat(c, Ink.P("M0,296 C100,276 200,308 400,286 V330 H0Z"), Palette.Sand);
            // Comes after the sand, so the figures are in front of the whole scene.
            paint(c);
        }
        // Outside the clip, so the line keeps its full width; its outer half of 2.5 lies in the
        // bleed of 3.
        Ink.Line(c, frame, SKColors.White, 5);
    })
    { Bleed = Ink.Around(3) };
}
