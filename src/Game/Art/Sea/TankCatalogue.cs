/*
 * Supplies the colours, numbers and item rows from which Tank paints its pictures. Tank.Read turns
 * each row of a table into an item, and its first cell picks the painter from
 * Reef.PaintersByItemKind, so a kind used here has to be a key there. The background paints the
 * far table first, then the fish school, light beams, sand and low plants, then the
 * middle-distance table; the foreground table is for the things in front of the fish. All has to
 * stand above UpcomingTanks, because static fields are initialised in textual order and the second
 * copies entries of the first.
 */
namespace Coralby.Game.Art.Sea;

/// <summary>
/// All tanks. Each thing in a tank is a row: kind, x and y of the foot, size, colour, haze amount (0 at the glass, 1 lost in the
/// haze), seed, and a rotation if it leans. Rows are painted in order, so what grows behind a hill has to come before it.
/// </summary>
static class TankCatalogue
{
    /// <summary>
    /// UpcomingTanks copies entries 0, 3 and 2 by position, so inserting or moving a tank here
    /// changes which reef a copy shows. The Id also seeds the random numbers handed to water, fish
    /// school, sand and low plants, so a new Id can change their look. Cells are read by position:
    /// a rotation needs a seed before it, and a row that ends after the haze amount, like those of
    /// kind glow, gets seed 1. Foreground grass with y above 1304 (Height - 30) becomes a separate
    /// tuft: the one at 1334 does, the one at 1088 is painted with the rest.
    /// </summary>
    public static readonly Tank[] All =
    [
        new(41001, "Coral Garden")
        {
            // The last water colour also darkens the rim of the background, and the first sand
            // colour, mixed with haze, covers the foot of rocks in the middle distance. That sand
            // follows directly after its rock, so it can also cover the foot of a neighbour whose
            // row comes earlier. Background rows with x below 0 or above 750 serve wider windows;
            // an item is painted only if x plus or minus 360 times its size reaches into the view.
            // At normal width the fan at -330, size .62, ends at -106.8 and is skipped, but the
            // hill at -330, size 1.15, reaches 84 and is painted.
            WaterHexColours = "A8F4EC 4FD8E0 22AED2 1787BE", HazeHexColour = "4CC8DE", Light = "FFFBD0", SandHexColours = "FFF3CC F9E2A8 E9BE80",
                SunX = 430,
            LowPlantKindsAndColours = "branch:FF7A6A grass:5FCB5A brain:FFC04A tubes:C07FE8 rock:8F88C0 grass:4FC08A anemone:FF8FB8 fan:FF9A4A",
            FarItemTable = """
                table -780 676 .62 4A9FE0 .68 2
                branch -900 682 .55 4A9FE0 .68 4
                fan -330 716 .62 8F7FE8 .66 5
                tubes 1090 724 .55 7A8FE8 .66 3
                fan 1450 682 .66 8F7FE8 .68 3
                branch 1570 686 .70 4A9FE0 .68 5
                hill -330 905 1.15 2C8FCC .46 4
                hill -800 905 1.40 2C8FCC .50 7
                hill -1210 905 1.15 2C8FCC .50 2
                hill 1070 905 1.10 2C8FCC .46 6
                hill 1500 905 1.35 2C8FCC .50 8
                hill 1950 905 1.20 2C8FCC .50 4
                hill -560 905 .78 1B72B4 .26 5
                hill -1110 905 .95 1B72B4 .24 3
                hill 1290 905 .74 1B72B4 .26 9
                hill 1790 905 .95 1B72B4 .24 6
                table 560 700 .8 4A9FE0 .62 2
                fan 190 664 .8 8F7FE8 .60 4
                branch 92 676 .9 4A9FE0 .60 6
                tubes 664 680 .7 7A8FE8 .58 2
                hill 120 900 1.45 2C8FCC .30 3
                hill 650 900 1.35 2C8FCC .30 5
                hill 20 900 1.05 1B72B4 .10 9
                hill 740 900 1.05 1B72B4 .10 7
                branch 238 872 .62 D87FE0 .42 8
                brain 512 880 .55 FFA86A .40 1
                fan 588 872 .72 FF7FB0 .36 3
                """,
            MiddleDistanceItemTable = """
                rock -1020 908 .85 7E78B8 .24 5
                fan -1065 838 .72 D87FE0 .24 4 -6
                tubes -960 900 .50 FFC83A .20 5
                rock -515 900 .50 7E78B8 .30 6
                branch -545 884 .50 FF7A6A .28 3
                brain -465 902 .36 5FD08A .26 2
                rock 1185 900 .48 7E78B8 .30 4
                anemone 1220 898 .46 FF8FB8 .26 4
                grass 1135 896 .34 5FCB5A .26 5
                rock 1785 908 .90 7E78B8 .24 8
                table 1810 838 .62 FFA23A .24 3
                branch 1717 900 .52 FF7A6A .20 6
                star -250 1010 .46 FFA03A 0 4
                shell -705 1060 .46 FFC0A8 0 2
                shell 1030 1030 .46 FFB0C0 0 3
                star 1500 1075 .50 FF7A4A 0 5
                rock 36 905 1.25 7E78B8 .16 3
                rock 724 905 1.2 7E78B8 .16 8
                fan 66 784 1.14 FF5F9A .10 7 -8
                table 712 790 .95 FFA23A .10 2
                tubes 118 890 .72 FFC83A .08 4
                branch 644 898 .78 FF5A4A .06 5
                brain 40 925 .72 5FD08A .05 2
                anemone 712 935 .66 C06FF0 .05 4
                grass 214 890 .42 5FCB5A .12 3
                grass 560 888 .40 5FCB5A .12 6
                star 392 965 .62 FF7A4A 0 1
                shell 232 1012 .5 FFB0C0 0 1
                """,
            ForegroundItemTable = """
                rock 22 1084 .36 8F88C0 0 3
                grass 64 1088 .40 5FCB5A 0 6
                tubes 700 1076 .34 FFB84A 0 3
                grass 738 1080 .40 5FCB5A 0 9
                branch 10 1290 1.35 FF6F61 0 12 6
                anemone 96 1326 .95 FF7FC0 0 3
                tubes 726 1310 1.25 8F6FF0 0 6
                brain 640 1334 .75 FFB93A 0 5
                grass 172 1334 .7 4FBF5A 0 8
                grass 566 1334 .62 4FBF5A 0 2
                star 250 1190 .7 FFA03A 0 2
                shell 520 1085 .5 FFC0A8 0 1
                """,
        },
        new(41002, "Sunken Ruins")
        {
            WaterHexColours = "D8F6D0 7FDCC8 2FAFBA 14748E", HazeHexColour = "7FD4C4", Light = "FFF4B8", SandHexColours = "FFF0C4 F2D69A D9AC72",
                SunX = 300,
            LowPlantKindsAndColours = "rock:C8B090 grass:6FBF5A grass:5FB88A branch:F09A6A rock:B8A890 tubes:8FC8D0 anemone:F0B05A",
            FarItemTable = """
                column -120 812 .66 7AB8A8 .74 1
                column -260 818 .60 7AB8A8 .75 1
                column -390 824 .55 7AB8A8 .76 2
                column -510 828 .50 7AB8A8 .77 1
                column -620 832 .46 7AB8A8 .78 1
                column 880 812 .66 7AB8A8 .74 1
                column 1020 818 .60 7AB8A8 .75 2
                column 1150 824 .55 7AB8A8 .76 1
                column 1270 828 .50 7AB8A8 .77 1
                column 1380 832 .46 7AB8A8 .78 2
                hill -330 905 .78 3A9C9C .56 4
                hill -760 905 .62 3A9C9C .58 7
                hill -1180 905 .80 3A9C9C .56 2
                hill 1120 905 .80 3A9C9C .56 6
                hill 1530 905 .62 3A9C9C .58 8
                hill 1960 905 .80 3A9C9C .56 3
                arch -960 872 .56 B8C8A0 .56 1
                column 1690 880 .80 B8C8A0 .60 1
                column 1810 880 .80 B8C8A0 .60 2
                column 90 800 .8 7AB8A8 .70 1
                column 200 810 .72 7AB8A8 .72 1
                column 545 800 .72 7AB8A8 .72 2
                column 660 800 .85 7AB8A8 .68 1
                hill 40 900 1.1 3A9C9C .50 3
                hill 720 900 1.1 3A9C9C .50 5
                arch 385 868 .82 B8C8A0 .48 1
                """,
            MiddleDistanceItemTable = """
                rock -500 900 .46 C8A888 .30 4
                branch -535 892 .40 F09A6A .30 5
                grass -450 898 .34 6FBF5A .28 4
                column -1055 916 .86 F2DDB0 .32 2
                rock -985 908 .52 C8A888 .28 6
                grass -1105 910 .46 6FBF5A .24 3
                rock 1165 900 .46 C8A888 .30 7
                anemone 1205 898 .40 F0B05A .28 3
                column 1895 918 .90 F2DDB0 .32 1
                rock 1805 908 .56 C8A888 .28 3
                fan 1767 900 .44 E86FA0 .26 4
                shell -240 1020 .46 FFE0C0 0 2
                star -720 1070 .50 E8786A 0 4
                shell 1540 1060 .50 FFD8B0 0 3
                star 1020 1020 .44 E8786A 0 5
                column 52 930 1.45 F2DDB0 .12 1
                column 700 925 1.3 F2DDB0 .12 2
                rock 690 930 .62 C8A888 .08 4
                rock 130 915 .5 C8A888 .10 6
                branch 150 900 .5 FF8A5A .08 3
                fan 640 905 .58 E86FA0 .08 6
                grass 24 945 .6 6FBF5A .05 4
                grass 232 892 .36 6FBF5A .14 2
                grass 742 950 .6 6FBF5A .05 5
                tubes 566 892 .36 7FC8E0 .16 3
                shell 390 968 .55 FFD8B0 0 1
                """,
            ForegroundItemTable = """
                rock 24 1080 .34 C8A888 0 3
                grass 66 1084 .40 6FBF5A 0 6
                anemone 706 1082 .34 FF9A5A 0 3
                rock 20 1345 1.1 B89A80 0 5
                anemone 84 1330 .8 FFA04A 0 2
                grass 160 1338 .75 5FB85A 0 3
                column 735 1350 1.0 E8CFA0 0 2 14
                branch 640 1338 .8 E8587A 0 9
                grass 566 1338 .55 5FB85A 0 6
                shell 230 1180 .6 FFE0C0 0 1
                star 530 1090 .6 E8786A 0 3
                """,
        },
        new(41003, "Kelp Forest")
        {
            WaterHexColours = "F4FBB0 A8E27A 3FB48A 12787A", HazeHexColour = "84D49A", Light = "FFFFC0", SandHexColours = "FBF2C0 EBDEA0 CBBE78",
                SunX = 470,
            LowPlantKindsAndColours = "grass:8FCB4A grass:6FBF5A rock:8AA888 grass:A8D05A anemone:FFA06A tubes:E8B84A grass:5FB87A",
            FarItemTable = """
                hill -380 905 1.10 2E8F78 .52 5
                hill -860 905 1.25 2E8F78 .56 7
                hill 1130 905 1.10 2E8F78 .52 8
                hill 1640 905 1.25 2E8F78 .56 3
                kelp -130 884 1.20 4FA87A .68 4
                kelp -290 884 1.02 4FA87A .74 6
                kelp -420 884 1.16 4FA87A .72 9
                kelp -640 884 .94 4FA87A .76 12
                kelp -830 884 1.10 4FA87A .74 14
                kelp -1010 884 1.22 4FA87A .70 15
                kelp 880 884 1.16 4FA87A .68 7
                kelp 1010 884 .98 4FA87A .74 10
                kelp 1190 884 1.14 4FA87A .72 16
                kelp 1370 884 .92 4FA87A .76 17
                kelp 1580 884 1.12 4FA87A .74 18
                kelp 1740 884 1.20 4FA87A .70 19
                kelp 250 880 1.15 4FA87A .66 3
                kelp 330 880 1.25 4FA87A .72 5
                kelp 560 880 1.2 4FA87A .68 8
                kelp 480 880 1.05 4FA87A .74 2
                hill 30 900 1.1 2E8F78 .42 4
                hill 730 900 1.15 2E8F78 .42 6
                kelp 170 890 1.3 5FA84A .42 11
                kelp 634 890 1.3 5FA84A .42 13
                """,
            MiddleDistanceItemTable = """
                rock -565 900 .46 7E9A78 .30 5
                grass -520 898 .38 8FCB4A .28 4
                rock -1060 910 .90 7E9A78 .26 3
                kelp -1095 900 1.40 8FAE3A .30 22
                kelp -1015 900 1.24 A8B83A .34 25
                anemone -960 904 .44 FF8A6A .24 4
                rock 1195 900 .44 7E9A78 .30 8
                tubes 1230 898 .34 FFB04A .28 5
                rock 1880 910 .92 7E9A78 .26 6
                kelp 1915 900 1.40 8FAE3A .30 24
                kelp 1835 900 1.22 A8B83A .34 28
                grass 1775 902 .44 8FCB4A .24 7
                star -240 1015 .46 E8587A 0 4
                shell -735 1070 .50 FFE8B0 0 2
                shell 1035 1030 .46 FFE8B0 0 3
                star 1500 1070 .50 FF8A4A 0 5
                rock 50 915 1.05 7E9A78 .12 2
                rock 706 920 1.1 7E9A78 .12 9
                kelp 78 890 1.42 A8B83A .08 21
                kelp 12 900 1.5 8FAE3A .04 23
                kelp 690 895 1.42 A8B83A .08 27
                kelp 748 900 1.5 8FAE3A .04 29
                tubes 150 908 .46 FFB04A .06 3
                anemone 628 912 .48 FF8A6A .06 5
                grass 226 892 .42 8FCB4A .10 7
                grass 388 884 .34 8FCB4A .18 5
                grass 552 890 .42 8FCB4A .10 9
                star 392 966 .6 E8587A 0 2
                """,
            ForegroundItemTable = """
                grass 30 1086 .46 9FD04A 0 6
                brain 76 1084 .26 FFB04A 0 4
                grass 722 1084 .44 9FD04A 0 3
                rock 10 1345 1.0 6E8A70 0 6
                grass 70 1338 1.1 9FD04A 0 4
                brain 160 1340 .6 E8A04A 0 3
                rock 735 1345 1.0 6E8A70 0 4
                grass 690 1338 1.1 9FD04A 0 12
                fan 610 1340 .62 FF7A6A 0 2
                shell 236 1176 .6 FFE8B0 0 1
                star 520 1090 .6 FF8A4A 0 4
                """,
        },
        new(41004, "Moonlit Reef")
        {
            WaterHexColours = "5F7FE8 3F55C0 2A3798 1C2270", HazeHexColour = "4A5CC8", Light = "B8CCFF", SandHexColours = "A8A4E8 7F78C8 4A4498",
                SunX = 250, IsNight = true,
            LowPlantKindsAndColours = "branch:3FC8E8 grass:3FB8B8 brain:8F7FF0 tubes:FF8FD0 rock:5A5AB0 anemone:7FA8FF fan:E87FE0",
            FarItemTable = """
                fan -800 668 .66 7A5FD8 .62 5
                branch -910 682 .56 5F6FD8 .62 4
                branch 1130 708 .56 4F7FE0 .62 3
                fan 1530 668 .66 7A5FD8 .62 3
                hill -360 900 1.20 2A3A9A .42 4
                hill -840 900 1.40 2A3A9A .46 7
                hill -1250 900 1.20 2A3A9A .46 2
                hill 1110 900 1.15 2A3A9A .42 6
                hill 1560 900 1.40 2A3A9A .46 8
                hill 2000 900 1.20 2A3A9A .46 4
                jelly -560 430 .46 7FE0FF .30 1
                jelly -900 300 .34 FF9FE8 .38 1
                jelly 1270 360 .44 C09FFF .30 1
                jelly 1660 520 .36 7FE0FF .36 1
                branch 560 686 .8 5F6FD8 .55 2
                fan 170 646 .85 7A5FD8 .55 4
                table 660 692 .75 4F7FE0 .50 3
                hill 120 890 1.5 2A3A9A .35 3
                hill 640 890 1.35 2A3A9A .30 5
                jelly 520 380 .62 7FE0FF .12 1
                jelly 610 500 .40 FF9FE8 .25 1
                jelly 150 470 .50 C09FFF .18 1
                """,
            MiddleDistanceItemTable = """
                rock -1035 908 .86 4A4A9E .18 5
                glow -1065 800 .8 B07FFF 0
                fan -1070 836 .70 B07FFF .16 4 -6
                glow -515 884 .5 3FD8FF 0
                rock -520 900 .48 4A4A9E .24 6
                branch -545 886 .46 3FB8FF .20 3
                rock 1180 900 .48 4A4A9E .24 4
                glow 1220 886 .5 FF7FE0 0
                anemone 1222 898 .44 FF7FE0 .18 4
                rock 1835 908 .90 4A4A9E .18 8
                glow 1845 800 .8 3FE8E0 0
                branch 1845 838 .66 2FE0D8 .16 6
                star -250 1015 .46 7FE8FF 0 4
                shell -720 1065 .48 FFA8E0 0 2
                shell 1030 1030 .46 FFA8E0 0 3
                star 1500 1070 .50 FFD05F 0 5
                rock 30 910 1.2 4A4A9E .08 3
                rock 726 910 1.2 4A4A9E .08 8
                glow 76 784 1.0 FF5FC8 0
                fan 66 786 1.1 FF5FC0 .05 5 -6
                glow 700 790 1.0 3FE8E0 0
                branch 704 800 .9 2FE0D8 .04 4
                glow 130 880 .6 FFC05F 0
                tubes 128 898 .6 FFB84A .06 4
                glow 640 890 .7 A07FFF 0
                anemone 634 912 .58 A87FFF .03 6
                grass 224 892 .42 3FC8B8 .12 3
                grass 556 890 .42 3FC8B8 .12 6
                star 392 966 .6 FFD05F 0 3
                """,
            ForegroundItemTable = """
                glow 30 1070 .5 FF7FE0 0
                anemone 34 1082 .36 FF7FE0 0 3
                glow 716 1066 .5 5FE8E0 0
                branch 716 1080 .34 4FE0D8 0 3
                glow 20 1200 1.3 3FD8FF 0
                branch 14 1300 1.25 3FB8FF 0 12 6
                anemone 104 1330 .9 FF6FD0 0 3
                glow 720 1200 1.2 C07FFF 0
                tubes 724 1320 1.15 B06FFF 0 6
                brain 632 1338 .7 3FD8B8 0 5
                grass 566 1338 .6 3FB8C8 0 2
                star 240 1180 .7 7FE8FF 0 2
                shell 524 1088 .55 FFA8E0 0 1
                """,
        },
    ];

    /// <summary>Tanks that are coming soon: existing ones with other colours.</summary>
    public static readonly Tank[] UpcomingTanks =
    [
        All[0] with { Id = 41005, Name = "Sunset Lagoon", WaterHexColours = "FFE8B8 FFB48A E8748F 8A4A9A", HazeHexColour = "F09A94", Light = "FFF0C0",
            SandHexColours = "FFE8CC F4C8A0 C88A80" },
        All[3] with { Id = 41006, Name = "Ice Grotto", WaterHexColours = "F0FCFF B8E8F8 6FBCE4 3A7FC0", HazeHexColour = "A8DCF0", Light = "FFFFFF",
            SandHexColours = "F8FCFF D8ECF8 A0C4E0", IsNight = false },
        All[2] with { Id = 41007, Name = "Golden Grove", WaterHexColours = "FFF8C0 F4D86A D89A3A 8A5A3A", HazeHexColour = "ECC870", Light = "FFFFD0",
            SandHexColours = "FFF4D0 F4DC9A D0A060" },
    ];
}
