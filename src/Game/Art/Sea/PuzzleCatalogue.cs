namespace Coralby.Game.Art.Sea;

/// <summary>
/// The jigsaw pictures. Each shows a tank and rows of things in it, from far to near. A row has the kind, the position (mostly its foot; for a fish,
/// its middle), the size, the colour or "-", and the rotation. Things with a negative size face left. "fish" is followed by its name and accessories.
/// </summary>
static class PuzzleCatalogue
{
    public static readonly Puzzle[] All =
    [
        // Humphrey's Birthday
        new(25001, 41001, "Humphrey", """
            garland 375 395 1 -
            confetti 375 330 1 -
            balloons 96 800 1.15 -
            balloons 664 800 1.05 -
            fish:Sky 236 552 .42 -
            fish:Sprat 316 520 .40 -
            fish:Lemon 520 548 -.44 -
            fish:Humphrey+party 372 660 1.28 -
            fish:Azura+party 150 660 .62 - -8
            fish:Pompom+party 622 650 -.62 - 6
            fish:Sherbet+party 118 866 .60 - 4
            fish:Pip+party 642 838 -.66 - -4
            fish:Duchess 556 772 -.44 -
            cake 375 1020 1.0 -
            gift 204 1012 .62 FF5F7A
            gift 268 1040 .50 7D5BD9
            gift 548 1014 .66 3FB8FF
            gift 490 1044 .46 6FD14B
            fish:Coco+party 82 1010 .52 -
            fish:Minty+party 668 1006 -.54 -
            branch 4 1096 .55 FF6F61
            tubes 742 1092 .5 8F6FF0
            """),
        // Jolly's Treasure
        new(25002, 41002, "Jolly", """
            ship 410 930 1.06 -
            fish:Manta 600 420 -.62 - 10
            fish:Rocket 180 432 .60 - -6
            fish:Dolly 330 398 .46 - -10
            fish:Stripes 100 560 .48 -
            fish:Butter 170 620 .44 -
            fish:Baron 640 560 -.56 -
            fish:Jolly 372 640 .74 -
            fish:Finnegan 636 700 -.66 - 8
            fish:Wiggles 250 772 .44 -
            fish:Parrot 488 596 -.40 - -8
            chest 380 1036 1.02 -
            amphora 176 1010 .66 -
            trident 610 1022 .82 -
            fish:Ringo 78 890 .58 -
            fish:Grumble 676 884 -.54 -
            coins 270 1052 1 -
            coins 500 1060 .8 -
            anemone 20 1090 .55 FF9A5A
            fan 742 1098 .62 E8587A
            """),
        // Moonlight Concert
        new(25003, 41004, "Melody", """
            lamps 375 372 1 -
            jelly 120 560 .72 7FE0FF
            jelly 640 540 .80 FF9FE8
            jelly 300 486 .46 C09FFF
            stage 375 985 1.62 -
            fish:Humphrey 580 700 -.62 - 4
            fish:Violet 176 716 .62 -
            fish:Prince 92 770 .52 -
            fish:Melody 366 800 .78 - -6
            fish:Lumi 640 850 -.52 -
            fish:Opal 482 520 -.52 -
            fish:Star 196 590 .44 -
            notes 375 600 1 -
            crystals 84 1030 .78 -
            crystals 674 1030 -.74 -
            fish:Frost 220 1010 .56 - -8
            fish:Twilight 540 1016 -.60 - -8
            fish:Neon 376 1046 .50 - -12
            branch 8 1096 .5 3FB8FF
            anemone 738 1092 .56 FF6FD0
            """),
    ];
}
