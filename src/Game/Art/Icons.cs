/*
 * Maps icon names to pictures and draws them at any place and size. One table holds painters,
 * which run anew at each drawing; the other holds finished outlines, built once when the class is
 * initialised and shared by all drawings. Draw sets up the canvas, looks among the outlines first
 * and hands a match to PaintWhiteSymbol; any other name runs its painter under a soft shadow.
 * CreatePainting wraps Draw in a picture with outer margins, the widest at the bottom.
 * PaintWhiteSymbol and PaintBall can also be used alone.
 */
using Coralby.Engine;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>
/// All icons, found by name and drawn in a box of -50 to 50. Coloured icons show things; white symbols belong on a coloured button.
/// </summary>
public static partial class Icons
{
    /// <summary>
    /// Each painter expects a canvas already scaled to the box of -50 to 50. Related icons share
    /// one painter with other arguments: in a heap, the first tuple is the upright coin, the rest
    /// are piles of x, y, radius and count, back ones first. The pile (0, -10, 22, 4) has its
    /// lowest coin at y = -10 and its top one near -34. Repeating a key here would silently replace
    /// the earlier entry.
    /// </summary>
    static readonly Dictionary<string, Action<SKCanvas>> colouredIcons = new()
    {
        [Icon.Coin] = c => PaintCoin(c, 0, 0, 46),
        [Icon.SmallCoinHeap] = c => PaintCoinHeap(c, (22, 16, 23), (-5, 20, 36, 3)),
        [Icon.MediumCoinHeap] = c => PaintCoinHeap(c, (29, 25, 17), (-17, 6, 24, 4), (20, 8, 24, 3), (2, 26, 25, 2)),
        [Icon.LargeCoinHeap] = c => PaintCoinHeap(c, (-32, 28, 16), (0, -10, 22, 4), (-25, 8, 21, 4), (25, 8, 21, 5), (-12, 24, 22, 2), (18, 27, 22, 2)),
        [Icon.Diamond] = c => PaintGem(c, Sky), [Icon.Star] = c => PaintStar(c, Gold), [Icon.Experience] = PaintExperience, [Icon.Gift] = PaintGift,
        [Icon.Chest] = c => PaintChest(c, false), [Icon.OpenChest] = c => PaintChest(c, true), [Icon.Crown] = c => PaintCrown(c),
        [Icon.Trophy] = c => PaintTrophy(c, 0), [Icon.GoldTrophy] = c => PaintTrophy(c, 1), [Icon.SilverTrophy] = c => PaintTrophy(c, 2),
            [Icon.BronzeTrophy] = c => PaintTrophy(c, 3),
        [Icon.Dice] = PaintDice, [Icon.Bingo] = PaintBingo, [Icon.Puzzle] = PaintPuzzle, [Icon.PiggyBank] = PaintPiggyBank, [Icon.Key] = PaintKey,
            [Icon.Scissors] = PaintScissors,
        [Icon.Wheel] = PaintWheel, [Icon.Scroll] = PaintParchmentScroll, [Icon.Hint] = PaintBulb, [Icon.MagicStick] = PaintWand,
            [Icon.Cards] = PaintTwoCards, [Icon.Brush] = PaintBrush,
        [Icon.Lock] = PaintLock, [Icon.Clock] = PaintClock, [Icon.Calendar] = PaintCalendar, [Icon.Missions] = PaintMissions,
            [Icon.FishTank] = PaintTank,
        [Icon.Shell] = c => Creatures.PaintShell(c, Pink), [Icon.Compass] = PaintCompass, [Icon.Bell] = PaintBell, [Icon.Mail] = PaintMail,
            [Icon.Check] = PaintCheckMark,
        [Icon.House] = PaintHouse, [Icon.Shop] = PaintShop,
        [Icon.Net] = PaintNet, [Icon.FishInNet] = c => PaintNet(c, "Pip"), [Icon.FishForCoins] = PaintFishAndCoin,
        [Icon.Fish] = c => PaintFish(c, "Pip", 0, 0, 96), [Icon.FishTankWithTick] = PaintFishTankWithTick,
        [Icon.Diamonds] = PaintDiamonds, [Icon.Treasure] = PaintTreasure, [Icon.NoVideo] = PaintCrossedOutVideo,
            [Icon.SevenDays] = PaintSevenDayCalendar, [Icon.CardBacks] = PaintCardBacks,
        [Icon.Decks] = PaintDecks,
        [Icon.ExperienceBackground] = c => PaintExperienceBackground(c, Violet), [Icon.LockedExperience] = PaintLockedExperience,
            [Icon.PlusOne] = PaintPlusOne,
        [Icon.Pearl] = c => Creatures.PaintOyster(c, new(0xFFB58BE8)), [Icon.Candy] = PaintCandy, [Icon.Jar] = c => PaintJar(c, 4),
            [Icon.FullJar] = c => PaintJar(c, 16),
        [Icon.Bubble] = PaintBubble, [Icon.VioletBubble] = c => PaintBubble(c, new(0xFFD0A0FF)), [Icon.PinkBubble] = c =>
            PaintBubble(c, new(0xFFFFB0D0)),
        [Icon.MagicBubble] = PaintMagicBubble,
        [Icon.FishInIntactNet] = c => PaintCaughtFish(c, 1), [Icon.FishInCutNet] = c => PaintCaughtFish(c, 2), [Icon.FreedFish] = c =>
            PaintCaughtFish(c, 3),
        [Icon.BigAndSmallFish] = PaintBigAndSmallFish, [Icon.Hourglass] = PaintHourglass, [Icon.Pointer] = PaintPointer,
        [Icon.GoldMedal] = c => PaintMedal(c, 1), [Icon.SilverMedal] = c => PaintMedal(c, 2), [Icon.BronzeMedal] = c => PaintMedal(c, 3),
        [Icon.BronzeCrown] = c => PaintCrown(c, Bronze), [Icon.SilverCrown] = c => PaintCrown(c, Silver),
        [Icon.WheelRim] = PaintWheelRim, [Icon.WheelDisc] = PaintWheelDisc, [Icon.WheelPointer] = PaintWheelPointer,
    };

    /// <summary>
    /// Each symbol must be one path, since the edge is drawn around the whole outline; parts that
    /// overlap are joined so that no lines cross the inside. Details such as the triangle in Video
    /// are cut out as holes, through which the button shows. A name that is also in the coloured
    /// table would be drawn from this one.
    /// </summary>
    static readonly Dictionary<string, SKPath> whiteSymbols = new()
    {
        [Icon.Gear] = CreateGearShape(),
        [Icon.Sound] = Ink.Join(Ink.ParsePath("M-42,-14 L-26,-14 L-4,-34 L-4,34 L-26,14 L-42,14Z").Rounded(5),
            Ink.ThickLine("M11,-13 C18,-6 18,6 11,13 M24,-26 C40,-12 40,12 24,26", 9)),
        [Icon.Music] = Ink.Join(Ink.Oval(-23, 27, 14, 11), Ink.Oval(22, 19, 14, 11), Ink.Box(-17, -30, 8, 57), Ink.Box(28, -38, 8, 57),
            Ink.ParsePath("M-17,-30 L36,-42 L36,-24 L-17,-12Z").Rounded(2)),
        [Icon.Language] = Ink.Join(Ink.Oval(0, 0, 41).Cut(Ink.Oval(0, 0, 33)),
            Ink.ThickLine("M0,-37 C-22,-18 -22,18 0,37 C22,18 22,-18 0,-37 M-36,-12 L36,-12 M-36,12 L36,12", 6.5f)),
        [Icon.Help] = Ink.Join(Ink.ThickLine("M-17,-20 C-15,-44 20,-42 19,-18 C18,-2 1,-4 0,12", 14), Ink.Oval(0, 34, 9)),
        [Icon.Back] = Ink.Join(Ink.ThickLine("M-20,0 L34,0", 16), Ink.ParsePath("M-44,0 L-8,-34 L-8,34Z").Rounded(7)),
        [Icon.Next] = Ink.Join(Ink.ThickLine("M20,0 L-34,0", 16), Ink.ParsePath("M44,0 L8,-34 L8,34Z").Rounded(7)),
        [Icon.Left] = Ink.ThickLine("M13,-28 L-15,0 L13,28", 17),
        [Icon.Right] = Ink.ThickLine("M-13,-28 L15,0 L-13,28", 17),
        [Icon.Close] = Ink.ThickLine("M-25,-25 L25,25 M25,-25 L-25,25", 17),
        [Icon.Plus] = Ink.ThickLine("M-30,0 L30,0 M0,-30 L0,30", 18),
        [Icon.Tick] = Ink.ThickLine("M-28,3 L-9,23 L29,-21", 17),
        [Icon.Play] = Ink.ParsePath("M-24,-36 L36,0 L-24,36Z").Rounded(10),
        [Icon.Video] = Ink.Box(-44, -32, 88, 64, 14).Cut(Ink.ParsePath("M-13,-20 L22,0 L-13,20Z").Rounded(5)),
        [Icon.Pause] = Ink.Join(Ink.Box(-27, -32, 19, 64, 7), Ink.Box(8, -32, 19, 64, 7)),
        [Icon.Menu] = Ink.ThickLine("M-30,-22 L30,-22 M-30,0 L30,0 M-30,22 L30,22", 13),
        [Icon.Home] = Ink.Join(Ink.ParsePath("M0,-42 L44,-4 L-44,-4Z").Rounded(7),
            Ink.Box(-30, -14, 60, 50, 7)).Cut(Ink.ParsePath("M-10,40 L-10,16 C-10,4 10,4 10,16 L10,40Z")),
        [Icon.Undo] = Ink.Join(Ink.ThickLine("M-20,-14 L8,-14 C44,-14 44,32 8,32 L-18,32", 14),
            Ink.ParsePath("M-46,-14 L-17,-40 L-17,12Z").Rounded(6)),
        [Icon.Repeat] = Ink.Join(Ink.ThickLine("M26,-20 A33,33 0 1 0 33,6", 13), Ink.ParsePath("M42,-42 L38,-5 L6,-22Z").Rounded(5)),
        [Icon.Shuffle] = Ink.Join(Ink.ThickLine("M-40,-20 L-26,-20 C-6,-20 2,20 22,20 L26,20", 12),
            Ink.ThickLine("M-40,20 L-26,20 C-18,20 -13,14 -9,8 M5,-9 C9,-15 14,-20 22,-20 L26,-20", 12),
                Ink.ParsePath("M24,-38 L46,-20 L24,-2Z").Rounded(4),
            Ink.ParsePath("M24,38 L46,20 L24,2Z").Rounded(4)),
        [Icon.Pencil] = Ink.Join(Ink.Box(-10, -40, 20, 14, 5), Ink.Box(-10, -22, 20, 42, 1),
            Ink.ParsePath("M-10,24 L10,24 L0,44Z").Rounded(2)).PlacedAt(0, 0, 1, 45),
    };

    /// <summary>
    /// Worth asking before Draw when a name is uncertain, because Draw throws a
    /// KeyNotFoundException for a name in neither table. A null name throws here as well.
    /// </summary>
    public static bool Has(string name) => colouredIcons.ContainsKey(name) || whiteSymbols.ContainsKey(name);

    /// <summary>
    /// True means that Draw uses the colour behind the icon and ignores the shadow opacity; for
    /// coloured icons it is the other way round.
    /// </summary>
    public static bool IsWhiteSymbol(string name) => whiteSymbols.ContainsKey(name);

    /// <summary>The outline of a white symbol, for callers that colour it themselves.</summary>
    public static SKPath GetWhiteSymbolShape(string iconName) => whiteSymbols[iconName];

    /// <summary>
    /// An icon as a separate picture, with its small shadow. The edge of a white symbol is a darker shade of <paramref name="colourBehind"/>.
    /// </summary>
    public static Painting CreatePainting(string name, float size = 104, SKColor? colourBehind = null) =>
        new(size, size, c => Draw(c, name, size / 2, size / 2, size, colourBehind: colourBehind)) { OuterMargins = new(size * .08f, size * .08f,
            size * .08f, size * .14f) };

    /// <summary>
    /// Draws an icon centred on (x, y) and leaves the canvas transform as it was. An unknown name
    /// throws. White symbols take their edge colour from colourBehind, or from Palette.Sea when it
    /// is null.
    /// </summary>
    public static void Draw(SKCanvas c, string name, float x, float y, float size, float rotation = 0, float shadowOpacity = .28f,
        SKColor? colourBehind = null)
    {
        // The box is 100 units wide, so a size of 104 gives a scale of 1.04. All that follows, the
        // shadow included, is measured in box units.
        using var place = c.Transform(x, y, size / 100, rotation);
        if (whiteSymbols.TryGetValue(name, out var symbol))
        {
            // White symbols return before the shadow begins, as PaintWhiteSymbol paints a shadow
            // of its own.
            PaintWhiteSymbol(c, symbol, colourBehind ?? Palette.Sea);
            return;
        }
        // With an opacity of 0 or less this is null, which using accepts, and the icon is painted
        // directly. Otherwise the shadow covers what is painted until the method ends; it closes
        // before the transform is undone, since usings end in reverse order. The area is larger
        // than the box, most of all below, to leave room for the shadow.
        using var soft = shadowOpacity > 0 ? Ink.BeginShadow(c, new(-70, -70, 70, 80), 5, 3, shadowOpacity) : null;
        colouredIcons[name](c);
    }

    /// <summary>Paints a white shape. Its edge is a darker shade of the colour behind it.</summary>
    public static void PaintWhiteSymbol(SKCanvas c, SKPath shape, SKColor colourBehind)
    {
        // A half transparent copy 3 units lower serves as the shadow and has to lie under the
        // edge.
        Ink.PaintLine(c, shape.PlacedAt(0, 3), Ink.Tone(colourBehind, -.5f).A(.55f), 8);
        // The line is centred on the outline, so of its 8 units only the outer 4 stay visible once
        // the fill covers the rest. The shape itself is only read, as it may be the stored one
        // that later drawings use.
        Ink.PaintLine(c, shape, Ink.Tone(colourBehind, -.42f), 8);
        // The gradient runs over the shape's own height, not the box, so that a low symbol such as
        // Menu also gets the full tint of the colour behind it at its lower end.
        using var fill = Ink.VerticalGradient(shape.Bounds.Top, shape.Bounds.Bottom, SKColors.White, SKColors.White,
            Ink.Mix(SKColors.White, Ink.Tone(colourBehind, .5f), .45f));
        c.DrawPath(shape, fill);
    }

    /// <summary>
    /// The edge width does not follow the radius, so small balls should be given a thinner one, as
    /// the callers here do with 1.4 for a radius of 4.
    /// </summary>
    public static void PaintBall(SKCanvas c, float x, float y, float radius, SKColor colour, float edgeWidth = 2.4f)
    {
        Ink.PaintShaded(c, Ink.Oval(x, y, radius), colour, edgeWidth, .35f);
        // The gleam sits up and to the left in proportion to the radius: a radius of 10 puts it
        // 3.4 left and 5 up, 3 by 1.7 in size.
        Ink.PaintGleam(c, x - radius * .34f, y - radius * .5f, radius * .3f, radius * .17f);
    }

    static SKPath CreateGearShape()
    {
        // Eight teeth at steps of 45 degrees close the circle. Each starts at 27 from the centre,
        // inside the body's radius of 31, so that the join leaves no gap at its foot.
        var teeth = Enumerable.Range(0, 8).Select(i => Ink.ParsePath("M-10,-27 L-7,-43 L7,-43 L10,-27Z").PlacedAt(0, 0, 1, i * 45));
        // The hole is cut after the rounding, so the rounding works on the teeth alone and the
        // hole keeps its radius of 13.
        return Ink.Join([Ink.Oval(0, 0, 31), .. teeth]).Rounded(5).Cut(Ink.Oval(0, 0, 13));
    }
}
