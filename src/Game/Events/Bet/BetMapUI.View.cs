using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using Coralby.Game.Screens;

namespace Coralby.Game.Events;

partial class BetMapUI
{
    const float FootHeight = 196, StartX = -74, Swing = 214, Step = 92, MarginTop = 130, MarginFoot = 110;

    /// <summary>The path begins and ends behind the waves of the page's header and footer.</summary>
    const float BehindHead = -24, BehindFoot = -40;

    readonly List<BetMapLevelItem> levels = [];
    readonly List<BetMapRewardBoxItem> boxes = [];
    ScrollView scrollView = null!;
    FlyCoinBar flyCoinBar = null!;
    EventButtonController settingBtn = null!;
    Node contentLayer = null!, wayLayer = null!, curLevelTipItem = null!, plusSign = null!, handTipLayer = null!;
    NormalButtonTextController startBetGameBtn = null!, nextBetTimesBtn = null!, allLevelPassBtn = null!;
    Text ticketCost = null!, goldCost = null!;

    public static BetMapUI Build(Node parent) => Kit.SeaPage<BetMapUI>(parent, "BetMode_title", Water.Deep, static (ui, body) =>
    {
        var top = body.PageTop();
        ui.flyCoinBar = top.CoinBar(-260, 4, 208);
        ui.settingBtn = top.Round(Icon.Gear, Role.Second, 76, 232, 2);
        top.Close(322, 2).Init(ui.CloseView);

        ui.scrollView = body.Scroll(750, 100);
        ui.scrollView.Node.Fill(0, BehindFoot, 0, BehindHead);
        ui.contentLayer = ui.scrollView.Content.Add("Map").Place((.5f, 1), (0, 0), (0, 0));
        ui.wayLayer = ui.contentLayer.Box(0, 0, name: "Way");
        ui.curLevelTipItem = ui.contentLayer.Box(0, 0, name: "Here");
        ui.curLevelTipItem.Box(0, 0, 0, 78, "Arrow").Floating().Icon(Icon.Pointer, 70).Node.Rotation = -90;

        var foot = body.Parent!.Bottom(FootHeight, "Foot");
        foot.Wave(FootHeight);
        ui.startBetGameBtn = foot.Button("Common_play", Role.Main, 400, 128, StartX, -10).Guarded();
        var cost = ui.startBetGameBtn.SecondLine();
        ui.ticketCost = Cost(Icon.Pearl);
        ui.plusSign = cost.Title("+", size: 36, on: Palette.Leaf).Node;
        ui.goldCost = Cost(Icon.Coin);
        ui.handTipLayer = foot.Box(0, 0, 70, -16, "Hand");
        GuideHandItem.Build(ui.handTipLayer);
        ui.handTipLayer.BlocksTouches = true;
        ui.nextBetTimesBtn = foot.Button("", Role.Bonus, 150, 128, 224, -10);
        ui.allLevelPassBtn = foot.Button("DailyChallenge_solved", Role.Second, 400, 116, 0, -10, Icon.Tick);

        Text Cost(string icon)
        {
            var part = cost.Row(4);
            part.Icon(icon, 42);
            return part.Title("", size: 34, on: Palette.Leaf);
        }
    }, FootHeight);

    /// <summary>Returns a level's position on the map. The path swings from side to side on its way down.</summary>
    static Vector2 PlaceOf(int level) => new(Swing * MathF.Sin((level - 1) * MathF.PI / 4), -MarginTop - (level - 1) * Step);

    void AddLevel()
    {
        var level = levels.Count + 1;
        if (level > 1)
            for (var dot = 1; dot <= 3; dot++)
                wayLayer.Picture(Pictures.Of("dive dot", Ui.Knob(16))).Node.Position = Vector2.Lerp(PlaceOf(level - 1), PlaceOf(level), dot / 4f);
        levels.Add(World.Build(() => BetMapLevelItem.Build(contentLayer)));
        levels[^1].Node.Position = PlaceOf(level);
        scrollView.Content.Height = MarginFoot - PlaceOf(level).Y;
        curLevelTipItem.ToFront();
    }

    /// <summary>Adds a reward box beside its level, on the side where the path leaves room.</summary>
    void AddBox(int level)
    {
        var box = World.Build(() => BetMapRewardBoxItem.Build(contentLayer));
        var place = PlaceOf(level);
        box.Node.Position = place + (MathF.Abs(place.X) < 1 ? new Vector2(160, -40) : new(MathF.Sign(place.X) * 140, 0));
        boxes.Add(box);
    }
}
