/*
 * Fills one dictionary from catalogue names to paintings and answers lookups from it. The static
 * constructor does the filling: first the table of icons, then numbered series from other art
 * classes, then the single pictures of AddWidgetPictures and AddClashPictures. Nothing is added
 * afterwards, so Names and Find see the finished catalogue from their first use. Paintings hold
 * drawing code that runs when they are painted, whereas a duplicate name already fails during the
 * filling.
 */
using Coralby.Engine;
using Coralby.Game.Art.Sea;
using SkiaSharp;
using static Coralby.Game.Art.Palette;

namespace Coralby.Game.Art;

/// <summary>Pictures of windows, rewards and events, and the small pictures inside texts, by their catalogue names.</summary>
public static class IconArt
{
    /// <summary>
    /// Side of the square in which the common icons are drawn; pictures with other proportions
    /// state their own size.
    /// </summary>
    const float Size = 128;

    /// <summary>
    /// Field initialisers run before the body of the static constructor, so this dictionary and the
    /// tables, even the one declared further down, are ready when the filling starts.
    /// </summary>
    static readonly Dictionary<string, Painting> paintings = [];

    /// <summary>Icons, each with the catalogue names that show it at the common size.</summary>
    static readonly (string Icon, string Names)[] icons =
    [
        (Icon.Coin, "coin ui_item_icon_coin home_coin_small ui_common_coin_1"), (Icon.SmallCoinHeap, "ui_item_icon_coin_stack ui_common_coin_2"),
        (Icon.MediumCoinHeap, "ui_item_icon_reward_coins EndlessRV_ItemUI_RewardCoins ui_common_coin_3"),
        (Icon.LargeCoinHeap, "ui_common_coin_4 ui_item_icon_gold_group4"),
        (Icon.OpenChest, "ui_common_coin_5 BigEatSmall_Chest"), (Icon.Treasure, "ui_common_coin_6 ui_item_icon_gold_group5 HomeEndlessRVItem_Icon"),
        (Icon.Diamond, "diamond ui_item_icon_shell ui_common_shell_1"), (Icon.Diamonds, "ui_item_icon_reward_shell ui_common_shell_2"),
        (Icon.Star, "star ui_item_icon_star_big"), (Icon.Experience, "ui_item_icon_exp"), (Icon.ExperienceBackground, "ui_item_icon_exp_bg"),
        (Icon.LockedExperience, "ui_exp_close"),
        (Icon.Puzzle, "puzzle ui_item_icon_puzzle ui_home_enter_puzzle_icon"), (Icon.Key, "ui_item_icon_pass"), (Icon.Scissors, "ui_item_icon_scissor"),
        (Icon.Bingo, "ui_item_icon_bingo_ball"),
        (Icon.Shell, "24001 ui_item_icon_collect_mission_24001"), (Icon.Pearl, "24002 ui_item_icon_collect_mission_24002"),
        (Icon.PlusOne, "ui_item_icon_collect_mission_add1"),
        (Icon.MagicStick, "ui_item_icon_magic ui_item_icon_magic_stick ui_item_icon_magic_stick_01"), (Icon.MagicBubble, "magic_bubble"),
        (Icon.CardBacks, "ui_item_icon_cardbacks"), (Icon.Decks, "ui_item_icon_carddecks"), (Icon.NoVideo, "ui_item_icon_remove_ads"),
        (Icon.SevenDays, "ui_item_icon_7days"),
        (Icon.Fish, "ui_item_common_fish"), (Icon.Compass, "EndlessRV_ItemUI_RewardCompass HomeEndlessRVItem_Icon2"),
        (Icon.Hourglass, "EndlessRV_ActiveEndUI_Icon"),
        (Icon.Check, "EndlessRV_MainUI_Complete"), (Icon.BigAndSmallFish, "HomeBigeatsmallItemBtn"),
        (Icon.Pointer, "ui_aquarium_sellfish_arrow ui_course_arrow"),
        (Icon.Net, "ui_aquarium_scence_fishingnet"), (Icon.FishInNet, "ui_aquarium_sellfish_fishingnet_icon"),
        (Icon.FishForCoins, "ui_aquarium_scence_fish_coin_icon_2"),
        (Icon.FishTank, "ui_aquarium_scence_fish_stored_icon_1"), (Icon.FishTankWithTick, "ui_aquarium_scence_fish_stored_icon_2"),
        (Icon.Candy, "minimerge_game_candy_icon"), (Icon.Jar, "minimerge_sugarjar_small_icon"), (Icon.FullJar, "minimerge_sugarjar_big_icon"),
        (Icon.BronzeCrown, "ui_dailychallenge_level1_icon"), (Icon.SilverCrown, "ui_dailychallenge_level2_icon"), (Icon.Crown, "ui_dailychallenge_level3_icon"),
        (Icon.GoldMedal, "ui_setting_ranking_no1_icon"), (Icon.SilverMedal, "ui_setting_ranking_no2_icon"),
        (Icon.BronzeMedal, "ui_setting_ranking_no3_icon"),
        (Icon.Gift, "ui_home_enter_gift1_icon"), (Icon.Chest, "ui_home_enter_gift2_icon"), (Icon.Wheel, "ui_home_enter_wheel_icon"),
        (Icon.WheelRim, "ui_home_enter_wheel1_icon"), (Icon.WheelDisc, "ui_home_enter_wheel2_icon"), (Icon.WheelPointer, "ui_home_enter_wheel3_icon"),
        (Icon.FishInIntactNet, "ui_home_savefishicon_1"), (Icon.FishInCutNet, "ui_home_savefishicon_2"), (Icon.FreedFish, "ui_home_savefishicon_3"),
        (Icon.Bubble, "ui_fishshop_bubble_1"), (Icon.VioletBubble, "ui_fishshop_bubble_2"), (Icon.PinkBubble, "ui_fishshop_bubble_3"),
    ];

    /// <summary>Steps in the introductions of the events: an icon, and the icon of its result, if any.</summary>
    static readonly (string IconName, string? Result)[] eventIntroductionSteps =
    [
        (Icon.Cards, null), (Icon.Coin, Icon.Fish), (Icon.Cards, Icon.Diamond), (Icon.Diamond, Icon.Fish), (Icon.Cards, Icon.Puzzle), (Icon.Puzzle, Icon.Fish),
        (Icon.Cards, Icon.Key), (Icon.Key, Icon.Chest), (Icon.Star, Icon.GoldTrophy), (Icon.Cards, Icon.Dice), (Icon.Dice, Icon.Treasure),
    ];

    /// <summary>
    /// These are the live keys of the dictionary, not a copy.
    /// </summary>
    public static IEnumerable<string> Names => paintings.Keys;

    /// <summary>
    /// Gives null for an unknown name, so the caller can look elsewhere. The comparison is exact,
    /// including upper and lower case.
    /// </summary>
    public static Painting? Find(string name) => paintings.GetValueOrDefault(name);

    /// <summary>
    /// Add throws on a name that is already taken. Here that surfaces as a failed type
    /// initialisation, after which the whole class is unusable, so a new name must be unique across
    /// the tables, the series and the single pictures.
    /// </summary>
    static IconArt()
    {
        // Names are separated by exactly one space, since a double space would register an empty
        // name. The entry for Icon.Coin yields four catalogue names, which get separate paintings
        // of the same icon.
        foreach (var (icon, names) in icons)
            foreach (var name in names.Split(' ')) paintings.Add(name, Icons.CreatePainting(icon, Size));
        // The catalogue counts from 1, the table from 0: ui_course_1 shows the cards alone and
        // ui_course_11 the dice that lead to the treasure. Reordering the table therefore changes
        // which step a name shows.
        for (var i = 0; i < eventIntroductionSteps.Length; i++) paintings.Add($"ui_course_{i + 1}",
            LessonArt.EventIntroductionStep(eventIntroductionSteps[i].IconName, eventIntroductionSteps[i].Result));
        paintings.Add("Windeal", LessonArt.EventIntroductionStep(Icon.Cards, null));
        paintings.Add("BingoBall", LessonArt.EventIntroductionStep(Icon.Cards, Icon.Bingo));
        for (var i = 0; i < LessonArt.Pages.Length; i++) paintings.Add($"ui_help_content_{i + 1}", LessonArt.Pages[i]);
        // Here the index is already 1-based and goes to Picture unchanged, unlike in the two loops
        // before.
        for (var i = 1; i <= WinAnimationPaths.Count; i++) paintings.Add($"ui_win_ani_picture_{i}", WinAnimationPaths.Picture(i));
        // One picture per character lets a score be put together from its text. The minus is
        // registered under the plain hyphen, although Letter draws a different sign for it.
        foreach (var letter in "0123456789+-x") paintings.Add($"score_{letter}", Letter(letter));
        foreach (var (name, painting) in PortraitArt.GetNamedPortraits()) paintings.Add(name, painting);
        AddWidgetPictures();
        AddClashPictures();
    }

    /// <summary>
    /// Pictures that are made to measure, with sizes and colours given one by one because they
    /// follow no common series.
    /// </summary>
    static void AddWidgetPictures()
    {
        paintings.Add("app_icon", AppIcon());
        paintings.Add("ui_item_icon_gold_group2", HomeArt.Bag());
        paintings.Add("ui_item_icon_gold_group3", HomeArt.Basket());
        paintings.Add("add_btn_green_2", WidgetArt.Round(64, Leaf, Icon.Plus));
        paintings.Add("ad_ben_green_1", WidgetArt.Button(240, 84, Leaf));
        paintings.Add("ad_icon_green", Icons.CreatePainting(Icon.Video, 72, Leaf));
        paintings.Add("ui_home_enter_ads_icon", WidgetArt.Round(Size, Violet, Icon.Video));
        paintings.Add("EndlessRV_MainUI_RvBtnIcon", Icons.CreatePainting(Icon.Video, 72, Violet));
        paintings.Add("EndlessRV_MainUI_CloseBtn", WidgetArt.Round(72, Coral, Icon.Close));
        paintings.Add("EndlessRV_MainUI_BgLight", WidgetArt.Rays(700));
        paintings.Add("EndlessRV_ActiveEndUI_BgLight", WidgetArt.Rays(500, new(0xFFFFF8E4)));
        paintings.Add("EndlessRV_ItemUI_RewardBK", RewardBackground(130));
        paintings.Add("EndlessRV_MainUI_FishBg", RewardBackground(260));
        paintings.Add("EndlessRV_ItemUI_SmallBg1", WidgetArt.Panel(220, 300, Sky, 28, 9));
        paintings.Add("EndlessRV_ItemUI_SmallBg2", WidgetArt.Panel(220, 300, Violet, 28, 9));
        paintings.Add("EndlessRV_ItemUI_SmallBg3", WidgetArt.Panel(220, 300, Gold, 28, 9));
        paintings.Add("EndlessRV_MainUI_ProgressBg", WidgetArt.ProgressTrack(400, 40));
        paintings.Add("EndlessRV_MainUI_ProgressBody", WidgetArt.ProgressFill(400, 40, Leaf));
        paintings.Add("EndlessRV_MainUI_TimeBg", WidgetArt.Chip(220, 52));
        paintings.Add("HomeEndlessRVItem_FreeTips", WidgetArt.Badge(96, 38, Leaf));
        paintings.Add("ui_help_navigation_next_page", Icons.CreatePainting(Icon.Right, 64, Sky));
        paintings.Add("ui_help_navigation_point_light", Dot(Sky));
        paintings.Add("ui_help_navigation_point_gray", Dot(DisabledGrey));
        paintings.Add("ui_item_icon_pass_mask", Silhouette(Icon.Key));
        // The glow is painted as a circle of radius 64 and the canvas is halved in height, which
        // gives an ellipse that fills 128 by 64.
        paintings.Add("effect_btn_light", new(128, 64, c =>
        {
            c.Scale(1, .5f);
            Ink.PaintGlow(c, 64, 64, 64, SKColors.White);
        }));
        // The coins reach to x = 154 and the diamonds start at 151, so they touch in the middle,
        // with the diamonds in front.
        paintings.Add("ui_htp_currency_img", new(300, 150, c =>
        {
            Icons.Draw(c, Icon.LargeCoinHeap, 84, 74, 140);
            Icons.Draw(c, Icon.Diamonds, 216, 74, 130);
        }));
        // A wooden table across the full width: five planks of 150 as its front, and the board
        // that lies on them at the top.
        paintings.Add("ui_aquarium_scence_table", new(750, 130, c =>
        {
            var wood = Ink.Tone(Wood, -.1f);
            for (var i = 0; i < 5; i++)
            {
                // The plank ends at y = 140, 10 units below the picture, so its lower edge and
                // corners are cut off and the wood seems to go on.
                var plank = Ink.Box(i * 150, 30, 150, 110, 3);
                // Planks take turns between a slightly darker and a slightly lighter tone, so that
                // neighbours can be told apart.
                Ink.PaintShaded(c, plank, Ink.Tone(wood, i % 2 == 0 ? -.05f : .04f), 1.6f, .25f, .7f);
                // The clip ends with the round of the loop and holds back the grain, which starts
                // 8 units before the plank and ends 10 units after it.
                using var inside = c.ClipTo(plank);
                // The remainder varies the bend between -8, -3 and 2, so that the grain does not
                // repeat from one line or plank to the next.
                for (var line = 0; line < 4; line++)
                    Ink.PaintLine(c, $"M{i * 150 - 8},{52 + line * 21} q46,{(i + line) % 3 * 5 - 8} 84,0 t84,2", Ink.Tone(wood, -.32f).A(.4f), 2.4f);
                foreach (var x in new[] { 12f, 138 }) Ink.PaintShaded(c, Ink.Oval(i * 150 + x, 50, 3.6f), Gold, 1.2f, .6f);
            }
            // The shadow must come between planks and board, as it falls on the former and is
            // partly covered by the latter.
            Ink.PaintShadow(c, Ink.Box(0, 30, 750, 10), 4, 5, .4f);
            // The board is 6 units wider than the picture at either end, which hides its rounded
            // corners.
            Ink.PaintShaded(c, Ink.Box(-6, 0, 762, 36, 9), Ink.Tone(Wood, .12f), 3, .9f);
            Ink.PaintLine(c, "M0,22 q90,-6 180,0 t190,1 t190,-1 t190,0", Ink.Tone(Wood, -.28f).A(.4f), 2.4f);
        }));
    }

    static void AddClashPictures()
    {
        for (var i = 1; i <= 4; i++) paintings.Add($"BigEatSmall_bg{i}", ClashArt.Background(i));
        // Index counts from 0 and the names from 1, so the order of RegularEnemyFishNames decides
        // which fish is enemy1.
        foreach (var (i, fish) in ClashArt.RegularEnemyFishNames.Index()) paintings.Add($"BigEatSmall_enemy{i + 1}", ClashArt.Fish(fish));
        paintings.Add("BigEatSmall_hero", ClashArt.Fish("Pip"));
        paintings.Add("BigEatSmall_SharkBody", ClashArt.SharkBody());
        paintings.Add("BigEatSmall_SharkFin", ClashArt.SharkFin());
        paintings.Add("BigEatSmall_platform", ClashArt.Platform());
        paintings.Add("BigEatSmall_line", ClashArt.DragTrail());
        paintings.Add("BigEatSmall_ClashEnablePic1", ClashArt.VictoryPicture());
        paintings.Add("BigEatSmall_ClashFailPic", ClashArt.DefeatPicture());
        // The loop variable is new in each round, so every painter keeps its own row. The row is
        // handed to Tank.PaintItems when the picture is painted, so a badly written one would not
        // show up while the catalogue is filled.
        foreach (var (name, row) in fishClashPlants) paintings.Add($"BigEatSmall_{name}", new(200, 200, c => Tank.PaintItems(c, row)));
    }

    /// <summary>Plants and corals on the sea floor of the fish clash. Each stands in the middle of its picture, 20 units above the lower edge.</summary>
    static readonly (string Name, string Row)[] fishClashPlants =
    [
        ("coral1", "branch 100 180 .72 FF6F61 0 4"), ("coral2", "tubes 100 180 .82 A77BE8 0 2"), ("coral3", "fan 100 182 .86 FFB648 0 7"),
        ("plant1", "grass 100 182 .84 2FAE7C 0 3"), ("plant2", "grass 100 182 .66 8FCB4A 0 6"), ("plant4", "table 98 180 .82 FFA23A 0 2"),
        ("plant5", "anemone 100 180 .80 FF8FB8 0 4"), ("plant6", "grass 100 182 .56 3DB58A 0 9"),
    ];

    /// <summary>One character of a score, for the texts that pop up on the card table.</summary>
    static Painting Letter(char letter)
    {
        const float Height = 60;
        // The typographic minus replaces the short hyphen, to look right beside the digits and the
        // plus.
        var text = letter == '-' ? "−" : letter.ToString();
        // The width follows the character, with just 1 unit to spare on either side, so characters
        // set in a row stay close together. The text is measured again when painting, to find the
        // middle of that same width.
        return new(Ink.MeasureTextWidth(text, Height) + 2, Height,
            c => Ink.PaintText(c, text, (Ink.MeasureTextWidth(text, Height) + 2) / 2, Height / 2, Height, SKColors.White,
                outline: Ink.Tone(Amber, -.42f), outlineWidth: 9,
            letterBottomColour: Ink.Tone(Gold, .35f)))
        {
            // The outline is 9 wide and needs more room than the 1 unit left beside the character.
            OuterMargins = Ink.UniformMargins(letter == ',' ? 18 : 7),
        };
    }

    /// <summary>
    /// A radius of 9.4 in a square of 24 leaves 2.6 units around the dot for its outline.
    /// </summary>
    static Painting Dot(SKColor colour) => new(24, 24, c => Ink.PaintShaded(c, Ink.Oval(12, 12, 9.4f), colour, 1.6f, .7f));

    /// <summary>A round light background for a reward.</summary>
    static Painting RewardBackground(float size) => new(size, size, c =>
    {
        var middle = size / 2;
        // The translucent disc fills the picture, and the one above it takes 92 % of the radius.
        // At size 130 a soft rim of 5.2 units remains.
        Ink.FillShape(c, Ink.Oval(middle, middle, middle), SKColors.White.A(.5f));
        using var fill = Ink.RadialGradient(middle, middle, middle, SKColors.White, new(0xFFD2F3FD), new(0xFF9BDDF3));
        c.DrawPath(Ink.Oval(middle, middle, middle * .92f), fill);
    });

    static Painting Silhouette(string icon) => new(Size, Size, c =>
    {
        // SrcIn keeps the opacity of what was drawn and replaces its colour with white, which
        // turns the icon into a plain white shape.
        using var white = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn) };
        // The filter has to act on the finished icon, so the icon is collected in a layer and
        // coloured when Restore merges it.
        c.SaveLayer(white);
        // Without the zero opacity the shadow would turn white as well and blur the shape.
        Icons.Draw(c, icon, Size / 2, Size / 2, Size, shadowOpacity: 0);
        c.Restore();
    });

    /// <summary>The program's icon: an ace in the sea and the fish that is won with it.</summary>
    static Painting AppIcon() => new(512, 512, c =>
    {
        // The frame stays 10 units inside the picture, which leaves room for its outline.
        var frame = Ink.Box(10, 10, 492, 492, 112);
        Ink.PaintShaded(c, frame, new(0xFF1E9AD6), 6, .7f);
        // Water, light, sand and bubbles are cut at the frame. The card and the fish come after
        // this block and are not held back by it.
        using (c.ClipTo(frame))
        {
            using (var water = Ink.VerticalGradient(10, 502, new(0xFF7FE9F2), new(0xFF2AA6DC), new(0xFF1565B0))) c.DrawPath(frame, water);
            Ink.PaintGlow(c, 200, 20, 330, SKColors.White.A(.6f));
            // The shafts widen from 50 to 150 and end at y = 550, beyond the frame, where the clip
            // removes them.
            foreach (var x in new[] { 60f, 210, 380 }) Ink.FillShape(c, Ink.ParsePath($"M{x},-10 l50,0 l50,560 l-150,0Z"), SKColors.White.A(.13f));
            Ink.FillShape(c, Ink.ParsePath("M0,440 C140,400 260,460 512,420 V520 H0Z"), Palette.Sand);
            foreach (var (x, y, radius) in new[] { (420f, 92f, 20f), (452, 150, 12), (404, 168, 9), (62, 300, 13) })
                SeaGardenArt.PaintBubble(c, x, y, radius);
        }
        // Three times the usual size and tilted by 10 degrees; the letter and the heart are placed
        // in the card's own units and tilt along with it.
        using (c.Transform(104, 64, 3, -10))
        {
            // Only the details that can still be seen when the icon is small.
            CardPaintings.BlankFace(1).Paint(c);
            Ink.PaintText(c, "A", 25, 30, 50, Red);
            Ink.PaintShaded(c, Suits.GetPath(Solitaire.PokerSuit.Heart).PlacedAt(67, 31, .42f), Red, 0, .4f);
        }
        // Painted after the card, so the fish swims in front of it; the lines are made 15 %
        // thicker to stay visible at small sizes.
        Icons.PaintFish(c, FishCatalogue.GetByName("Pip"), 288, 340, 380, lineScale: 1.15f);
        Ink.PaintLine(c, Ink.Box(16, 16, 480, 480, 106), SKColors.White.A(.55f), 6);
    });
}
