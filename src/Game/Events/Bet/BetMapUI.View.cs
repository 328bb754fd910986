/*
 * Builds the map page and lays out the path. Build creates the fixed nodes: counters at the top,
 * the scroll area, and a footer with the buttons. Levels and boxes depend on the data, so
 * InitExternalData adds them later through AddLevelToMap and AddRewardBox. GetLevelPosition alone
 * decides where a level lies; the dots, the boxes and the scroll height are derived from it and
 * follow when it changes.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

partial class BetMapUI
{
    const float FooterHeight = 196, StartButtonX = -74, PathAmplitude = 214, LevelSpacing = 92, PathTopMargin = 130, PathBottomMargin = 110;

    /// <summary>The path begins and ends behind the waves of the page's header and footer.</summary>
    const float ScrollTopMargin = -24, ScrollBottomMargin = -40;

    /// <summary>
    /// Filled in level order, so levelItems[i] shows level i + 1.
    /// </summary>
    readonly List<BetMapLevelItem> levelItems = [];
    readonly List<BetMapRewardBoxItem> rewardBoxes = [];
    ScrollView scrollView = null!;
    FlyCoinBar flyCoinBar = null!;
    EventButtonController settingBtn = null!;
    Node contentLayer = null!, pathLayer = null!, curLevelTipItem = null!, plusSign = null!, handTipLayer = null!;
    NormalButtonTextController startBetGameBtn = null!, nextBetTimesBtn = null!, allLevelPassBtn = null!;
    Text ticketCost = null!, goldCost = null!;

    public static BetMapUI Build(Node parent) => UiKit.BuildSeaPage<BetMapUI>(parent, "BetMode_title", WaterPalette.Deep, static (ui, body) =>
    {
        var top = body.AddCounterStrip();
        ui.flyCoinBar = top.CoinBar(-260, 4, 208);
        ui.settingBtn = top.Round(Icon.Gear, ColourRole.Secondary, 76, 232, 2);
        top.Close(322, 2).Init(ui.CloseView);

        ui.scrollView = body.ScrollView(750, 100);
        ui.scrollView.Node.Fill(0, ScrollBottomMargin, 0, ScrollTopMargin);
        ui.contentLayer = ui.scrollView.Content.Add("Map").Place((.5f, 1), (0, 0), (0, 0));
        // Added before the levels so that the dots are drawn behind them.
        ui.pathLayer = ui.contentLayer.Box(0, 0, name: "Way");
        ui.curLevelTipItem = ui.contentLayer.Box(0, 0, name: "Here");
        ui.curLevelTipItem.Box(0, 0, 0, 78, "Arrow").StartFloating().Icon(Icon.Pointer, 70).Node.Rotation = -90;

        var foot = body.Parent!.Bottom(FooterHeight, "Foot");
        foot.Wave(FooterHeight);
        ui.startBetGameBtn = foot.Button("Common_play", ColourRole.Main, 400, 128, StartButtonX, -10).IgnoreAccidentalTaps();
        var cost = ui.startBetGameBtn.AddSecondLine();
        ui.ticketCost = Cost(Icon.Pearl);
        ui.plusSign = cost.Title("+", size: 36, colourBehind: Palette.Leaf).Node;
        ui.goldCost = Cost(Icon.Coin);
        ui.handTipLayer = foot.Box(0, 0, 70, -16, "Hand");
        GuideHandItem.Build(ui.handTipLayer);
        ui.handTipLayer.BlocksTouches = true;
        ui.nextBetTimesBtn = foot.Button("", ColourRole.Bonus, 150, 128, 224, -10);
        ui.allLevelPassBtn = foot.Button("DailyChallenge_solved", ColourRole.Secondary, 400, 116, 0, -10, Icon.Tick);

        // Returns the number, whose parent is the row that also holds the icon. UpdateBetTimes
        // relies on this when it hides the parent to remove both together.
        Text Cost(string icon)
        {
            var part = cost.Row(4);
            part.Icon(icon, 42);
            return part.Title("", size: 34, colourBehind: Palette.Leaf);
        }
    }, FooterHeight);

    /// <summary>Returns a level's position on the map. The path swings from side to side on its way down.</summary>
    static Vector2 GetLevelPosition(int level) =>
        new(PathAmplitude * MathF.Sin((level - 1) * MathF.PI / 4), -PathTopMargin - (level - 1) * LevelSpacing);

    void AddLevelToMap()
    {
        var level = levelItems.Count + 1;
        // The first level has no predecessor to connect to. For the others, the dots lie at 1/4,
        // 2/4 and 3/4 of the straight line from the level before.
        if (level > 1)
            for (var dot = 1; dot <= 3; dot++)
                pathLayer.Picture(PictureLibrary.GetOrAdd("dive dot", WidgetArt.Knob(16))).Node.Position = Vector2.Lerp(GetLevelPosition(level - 1),
                    GetLevelPosition(level), dot / 4f);
        levelItems.Add(World.Build(() => BetMapLevelItem.Build(contentLayer)));
        levelItems[^1].Node.Position = GetLevelPosition(level);
        // Level 3, for example, lies at x = 214 and y = -130 - 2 * 92 = -314, which makes the
        // content 110 + 314 = 424 high.
        scrollView.Content.Height = PathBottomMargin - GetLevelPosition(level).Y;
        // Each new level is added in front of the pointer, which was created earlier, so the
        // pointer has to be raised again.
        curLevelTipItem.MoveToFront();
    }

    /// <summary>Adds a reward box beside its level, on the side where the path leaves room.</summary>
    void AddRewardBox(int level)
    {
        // The box goes 140 further out on the level's own side, so level 3 at x = 214 gets its box
        // at x = 354. Near the centre line there is no side to choose, and the box goes to the
        // right and 40 lower. The test is "less than 1" because the sine for level 5 comes out as
        // a tiny number instead of exactly 0.
        var box = World.Build(() => BetMapRewardBoxItem.Build(contentLayer));
        var place = GetLevelPosition(level);
        box.Node.Position = place + (MathF.Abs(place.X) < 1 ? new Vector2(160, -40) : new(MathF.Sign(place.X) * 140, 0));
        rewardBoxes.Add(box);
    }
}
