/*
 * Supplies the sea behind a mini-game as a picture made by code. GetPicture asks PictureLibrary
 * for it under a key of name, width and height, so each size of a sea is a picture of its own.
 * CreatePainting finds the tank for the name, paints its background, moves the canvas so that the
 * tank's lower edge meets the picture's, and then has the foreground painted in two halves.
 * PaintForeground and Darken both work in the tank's coordinates and count on that move.
 */
using Coralby.Engine;
using SkiaSharp;

namespace Coralby.Game.Art.Sea;

/// <summary>
/// The seas of the mini-games, described in the same way as the tanks in <see cref="TankCatalogue"/>. The sand is shown lower, since a board
/// stands in the open water above it.
/// </summary>
public static class MiniGameBackgrounds
{
    /// <summary>
    /// Added to the height that Background is given, not to the picture itself. For a picture 1400
    /// high the background is laid out for 1636, and the last 236 of it fall outside the picture.
    /// </summary>
    const float SandOffset = 236;

    /// <summary>
    /// Built once and shared by all pictures. The keys are the names that GetPicture takes, matched
    /// with regard to case. "midnight" is also compared in CreatePainting, so renaming it here
    /// alone would lose the darkening. The foreground tables keep their items between 20 and 196 or
    /// between 566 and 730 across, clear of the middle, where PaintForeground divides the picture.
    /// </summary>
    static readonly Dictionary<string, Tank> tanks = new()
    {
        ["lagoon"] = new(1, "Clear lagoon")
        {
            WaterHexColours = "E6FFF2 9CF3E2 4FDCD6 2CBFCE", HazeHexColour = "8DEBDD", Light = "FFFFE6", SandHexColours = "FFFBE4 FDEFC4 EFD49C",
                SunX = 375,
            LowPlantKindsAndColours = "branch:FF9A8A grass:6FD88A brain:FFD06A tubes:8FD8F0 anemone:FFA8C8 grass:5FD0A0 fan:FFB87A",
            FarItemTable = """
                hill 90 900 1.35 4FC8D4 .42 3
                hill 670 900 1.3 4FC8D4 .42 5
                fan 36 760 .8 6FC8E8 .62 4
                tubes 716 770 .8 6FC8E8 .60 2
                """,
            MiddleDistanceItemTable = """
                rock 8 900 1.0 7FC4C8 .14 3
                rock 744 900 1.0 7FC4C8 .14 8
                branch 30 880 .9 FF8F7F .06 5
                fan 722 880 .9 FFA6C6 .06 7
                grass 92 906 .5 6FD88A .04 3
                grass 664 906 .5 6FD88A .04 6
                """,
            ForegroundItemTable = """
                branch 34 1344 .8 FF7F6F 0 12
                anemone 112 1350 .6 FF9FC8 0 3
                tubes 712 1346 .78 FFC24A 0 6
                brain 640 1350 .46 5FD0A8 0 5
                star 196 1306 .46 FFB04A 0 2
                shell 566 1300 .42 FFC0C8 0 1
                """,
        },
        ["coral"] = new(2, "Warm coral")
        {
            WaterHexColours = "FFF3D2 FFC9A0 F98F86 C65C84", HazeHexColour = "FDB29C", Light = "FFF6D0", SandHexColours = "FFF0DC FBD9BC E2A18C",
                SunX = 375,
            LowPlantKindsAndColours = "branch:FF6F7F fan:FFA04A brain:FFD06A tubes:E87FC0 anemone:FF8FA8 branch:FF9A5A grass:F0A85A",
            FarItemTable = """
                hill 90 900 1.4 E87F8A .40 3
                hill 670 900 1.35 E87F8A .40 5
                branch 40 750 .9 F09A9A .55 4
                fan 716 760 .9 F09A9A .55 2
                """,
            MiddleDistanceItemTable = """
                rock 6 902 1.05 B8688A .12 3
                rock 746 902 1.05 B8688A .12 8
                fan 34 880 .95 FF5F7F .05 5 -6
                branch 720 884 .95 FF7A4A .05 7
                anemone 98 914 .46 FFB84A .03 3
                tubes 660 910 .46 D86FC8 .03 6
                """,
            ForegroundItemTable = """
                branch 30 1344 .85 FF5F6F 0 12
                anemone 116 1350 .6 FF9F5A 0 3
                fan 716 1346 .74 FF7FA8 0 6
                brain 640 1350 .46 FFC24A 0 5
                star 196 1306 .46 FFD25A 0 2
                shell 566 1300 .42 FFE0D0 0 1
                """,
        },
        ["violet"] = new(3, "Deep violet")
        {
            WaterHexColours = "A88BF4 6F4FD0 43299E 24125F", HazeHexColour = "7254CC", Light = "EBDCFF", SandHexColours = "B49CF0 7F66CC 44308C",
                SunX = 375,
            LowPlantKindsAndColours = "branch:C05FE8 grass:5F8FE0 brain:8F7FF0 tubes:FF8FD0 rock:5A4AB0 anemone:7FA8FF fan:E87FE0",
            FarItemTable = """
                hill 80 900 1.5 3A248E .35 3
                hill 680 900 1.45 3A248E .35 5
                jelly 70 470 .5 C09FFF .30 1
                jelly 690 640 .42 7FE0FF .30 1
                """,
            MiddleDistanceItemTable = """
                rock 6 902 1.1 4A3A9E .08 3
                rock 746 902 1.1 4A3A9E .08 8
                glow 40 800 .9 E05FFF 0
                fan 34 880 .95 D85FE8 .05 5 -6
                glow 712 800 .9 5F9FFF 0
                branch 720 884 .95 5F8FF0 .05 7
                """,
            ForegroundItemTable = """
                glow 30 1260 1 C07FFF 0
                branch 30 1344 .85 8F6FFF 0 12
                anemone 116 1350 .6 FF7FD8 0 3
                glow 720 1260 1 5FC8FF 0
                tubes 714 1346 .78 5F9FF0 0 6
                brain 640 1350 .46 B06FE8 0 5
                """,
        },
        ["evening"] = new(4, "Evening green")
        {
            WaterHexColours = "FFF6B4 C4E282 4FA981 16665F", HazeHexColour = "92CC8A", Light = "FFF8B4", SandHexColours = "F2EEBE D8D692 9CA468",
                SunX = 300,
            LowPlantKindsAndColours = "grass:6FC05A brain:C8C04A rock:5F8A78 grass:4FA86A anemone:E8A06A fan:D8B04A",
            FarItemTable = """
                kelp 250 890 1.5 5FB87A .74 7
                kelp 520 890 1.4 5FB87A .74 9
                kelp 140 895 1.6 4FA87A .66 3
                kelp 630 895 1.65 4FA87A .66 5
                hill 90 900 1.3 3F8F7A .36 3
                hill 670 900 1.3 3F8F7A .36 5
                """,
            MiddleDistanceItemTable = """
                kelp 40 905 1.75 9FB83A .10 21
                kelp -4 915 1.9 7FA83A .04 23
                kelp 712 905 1.75 9FB83A .10 27
                kelp 756 915 1.9 7FA83A .04 29
                rock 8 902 1.05 5F8A78 .10 3
                rock 744 902 1.05 5F8A78 .10 8
                grass 92 908 .55 8FC84A .03 3
                grass 664 908 .55 8FC84A .03 6
                """,
            ForegroundItemTable = """
                rock 20 1352 .7 5F8A70 0 6
                grass 92 1346 .7 8FC84A 0 4
                fan 716 1346 .74 F0A04A 0 6
                brain 640 1350 .46 C8B84A 0 5
                shell 196 1306 .46 FFE8B0 0 1
                """,
        },
        ["sandy"] = new(5, "Sandy gold")
        {
            WaterHexColours = "FFFBDC FFE9A0 F6C566 D8923E", HazeHexColour = "FBD78A", Light = "FFFBE0", SandHexColours = "FFF3CC FCDD98 E0A85E",
                SunX = 375,
            LowPlantKindsAndColours = "brain:FFB04A grass:C8C85A rock:C8966A fan:FF9A5A anemone:FFA87A tubes:FFD05A",
            FarItemTable = """
                hill 90 900 1.4 E8B060 .40 3
                hill 670 900 1.35 E8B060 .40 5
                """,
            MiddleDistanceItemTable = """
                rock 6 902 1.05 C8905A .12 3
                rock 746 902 1.05 C8905A .12 8
                tubes 36 890 .85 FFB03A .05 5
                fan 720 884 .9 FF8A4A .05 7
                """,
            ForegroundItemTable = """
                brain 34 1350 .8 FFB84A 0 3
                grass 116 1346 .56 C8C84A 0 3
                anemone 712 1350 .8 FF9A5A 0 6
                star 196 1306 .46 FF8A5A 0 2
                shell 566 1300 .42 FFE0C0 0 1
                """,
        },
        ["wreck"] = new(6, "Wreck")
        {
            WaterHexColours = "D6F6DE 7CCFC0 2F9494 1A5562", HazeHexColour = "7CC4B4", Light = "FFF6C8", SandHexColours = "F6E6BC D8BC86 9C7A54",
                SunX = 300,
            LowPlantKindsAndColours = "rock:7A8A80 grass:5FA87A brain:C89A5A branch:D88A5A anemone:5FB8A8",
            FarItemTable = """
                arch 90 900 1.1 5F9A90 .55 3
                column 690 900 1.3 5F9A90 .55 5 6
                hill 670 900 1.2 3F8A88 .40 5
                """,
            MiddleDistanceItemTable = """
                column 20 912 .9 C89A6A .08 4 -8
                rock 744 902 1.1 7A6A5A .12 8
                branch 716 884 .85 E88A4A .05 7
                grass 92 908 .5 5FB87A .03 3
                """,
            ForegroundItemTable = """
                amphora 52 1330 .7 FFFFFF 0 0 8
                grass 122 1346 .56 5FB87A 0 3
                rock 730 1352 .7 8A7050 0 6
                branch 664 1346 .5 E88A4A 0 6
                star 566 1300 .42 FFB04A 0 2
                """,
        },
        ["midnight"] = new(7, "Midnight")
        {
            WaterHexColours = "5B72DA 33449E 1B2768 0E1440", HazeHexColour = "4356AE", Light = "C8D4FF", SandHexColours = "8F94DC 5A5EAC 2C2E6E",
                SunX = 375,
            LowPlantKindsAndColours = "branch:5F8FE8 grass:3F9FB8 brain:8F7FF0 tubes:FFB05F rock:4A4A9E anemone:7FA8FF",
            FarItemTable = """
                hill 80 900 1.5 24307E .35 3
                hill 680 900 1.45 24307E .35 5
                """,
            MiddleDistanceItemTable = """
                rock 6 902 1.1 3A3A8E .08 3
                rock 746 902 1.1 3A3A8E .08 8
                glow 40 820 .9 FFC05F 0
                tubes 38 890 .85 FFB84A .05 5
                glow 712 820 .9 FFC05F 0
                branch 720 884 .9 FF9A5F .05 7
                """,
            ForegroundItemTable = """
                glow 30 1260 1 FFD07F 0
                anemone 40 1350 .8 FFB05F 0 3
                glow 720 1260 1 FFD07F 0
                tubes 714 1346 .78 FFC24A 0 6
                """,
        },
        ["open"] = new(8, "Open blue")
        {
            WaterHexColours = "D2F4FF 7FD0FB 349CE6 1C66BE", HazeHexColour = "7CC8F4", Light = "FFFFF0", SandHexColours = "F4F0DC D8DCCC 8FB0C8",
                SunX = 375,
            LowPlantKindsAndColours = "rock:6F9AC8 grass:5FB8B0 brain:7FB0E8 branch:8FA8F0",
            FarItemTable = """
                hill 90 900 1.3 3F94D8 .45 3
                hill 670 900 1.25 3F94D8 .45 5
                """,
            MiddleDistanceItemTable = """
                rock 6 902 1.0 5F8AC0 .14 3
                rock 746 902 1.0 5F8AC0 .14 8
                branch 30 884 .8 5F9FF0 .06 5
                grass 664 908 .5 5FC8B0 .03 6
                """,
            ForegroundItemTable = """
                rock 20 1352 .7 5F8AC0 0 6
                grass 92 1346 .6 5FC8B0 0 4
                branch 716 1346 .7 FF8A7A 0 6
                """,
        },
    };

    /// <summary>One of the seas in the given size. The floor stays at the same distance from the lower edge.</summary>
    public static Picture GetPicture(string name, float height, float width = Tank.Width) =>
        PictureLibrary.GetOrAdd($"water {name} {width} {height}", CreatePainting(name, height, width));

    /// <summary>
    /// Takes height before width, as GetPicture does, while Painting takes width first. The lookup
    /// stands inside the callback, so a call only stores the name and the size; nothing is painted
    /// yet.
    /// </summary>
    static Painting CreatePainting(string name, float height, float width) => new(width, height, canvas =>
    {
        // The only name without a tank is "ice".
        if (!tanks.TryGetValue(name, out var sea))
        {
            // A name that is missing from the table, even through a spelling mistake, ends here
            // without an error. The return is needed, since there is no sea for the steps below.
            IceSea.Paint(canvas, width, height);
            return;
        }
        // Whatever Background does to the matrix or the clip is undone when this statement ends,
        // so that the shift below starts from the picture's own origin.
        using (new SKAutoCanvasRestore(canvas)) sea.Background(width, height + SandOffset).Paint(canvas);
        // In a picture 200 higher than a tank, all that follows moves down by 200: an item at 1350
        // lands at 1550 and keeps its distance from the bottom. In a picture lower than a tank the
        // shift is negative, and the top of the tank is cut off instead.
        canvas.Translate(0, height - Tank.Height);
        PaintForeground(canvas, sea, width);
        // Comes last, so that the foreground is dimmed along with the water, and after the shift,
        // since Darken measures from the top of the tank.
        if (name == "midnight") Darken(canvas, width);
    });

    /// <summary>Paints the things at the lower edge. In a wide picture, those on the left and those on the right stay at its sides.</summary>
    static void PaintForeground(SKCanvas canvas, Tank sea, float width)
    {
        const float middle = Tank.Width / 2;
        // The window may cut off a little at both sides of the picture.
        var inset = Math.Min(75, width - Tank.Width);
        // In a picture as wide as a tank the inset is 0, and both halves stay in place and meet in
        // the middle. With 300 to spare, the left half moves by 75 and the right by 300 - 75 =
        // 225, which leaves 150 between them without foreground.
        Paint(inset, new(-middle, 0, middle, Tank.Height));
        // The clip reaches half a tank beyond the tank's right side, as the other one does on the
        // left, so items that overhang a side are not cut there when the inset gives them room.
        Paint(width - Tank.Width - inset, new(middle, 0, 3 * middle, Tank.Height));

        // Paints the whole foreground table at each call and lets the clip choose the half. An
        // item across the middle line would be painted partly by each call and torn apart in a
        // wide picture.
        void Paint(float x, SKRect half)
        {
            // Takes back the shift and the clip after each half. Otherwise the second clip would
            // be narrowed by the first, and as the two areas do not overlap, nothing of the right
            // half would show.
            using var place = new SKAutoCanvasRestore(canvas);
            canvas.Translate(x, 0);
            canvas.ClipRect(half);
            Tank.PaintItems(canvas, sea.ForegroundItemTable, ColourExtensions.ParseHexColour(sea.HazeHexColour));
        }
    }

    /// <summary>Darkens the sea, so that its lamps shine.</summary>
    static void Darken(SKCanvas canvas, float width)
    {
        var (top, middle) = (new SKColor(0xFF0A0F3C), new SKColor(0xFF0C1148));
        // The alpha falls from 184 of 255 (72 percent) at the top to 87 (34 percent) at the third
        // stop, and rises to 128 at the bottom. The rectangle starts two tank heights above the
        // tank, because a picture higher than a tank has negative coordinates there after the
        // shift. It thus covers pictures of up to three tank heights.
        using (var dark = Ink.VerticalGradient(0, Tank.Height, top.WithAlpha(184), middle.WithAlpha(133), middle.WithAlpha(87), top.WithAlpha(128)))
            canvas.DrawRect(0, -2 * Tank.Height, width, 3 * Tank.Height, dark);
        // Brings light back to the middle after the darkening. The first two hex digits are the
        // alpha, 6B or 107 of 255. The centre follows the width, but its height is fixed in the
        // tank and so moves with the lower edge.
        Ink.PaintGlow(canvas, width / 2, 632, 560, new(0x6B6F7CF8));
    }
}
