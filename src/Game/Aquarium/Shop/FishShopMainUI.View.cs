/*
 * Creates the nodes of the shop page and stores those that the other part of the class drives. The
 * fields are null until the callback in Build has run, so InitExternalData, which uses them at
 * once, must come later. SwitchTab then decides which counter, list or notice is visible.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;

namespace Coralby.Game.Aquarium;

partial class FishShopMainUI
{
    /// <summary>
    /// RowHeight must equal the height that FishShopItemRowView.Build gives a row, as the list's
    /// layout and IsRowVisible count on it.
    /// </summary>
    const float RowHeight = 310, Width = 738;

    Tabs tabs = null!;
    RedPointItem diamondRedPoint = null!;
    EventButtonController helpBtn = null!;
    FlyCoinBar flyCoinBar = null!;
    FlyDiamondBar flyDiamondBar = null!;
    AlphaGroup content = null!;
    ListView scroller = null!;
    Node diamondFishLockedNotice = null!;
    Text diamondFishLockedText = null!;
    Image guideHand = null!;

    public static FishShopMainUI Build(Node parent) =>
        UiKit.BuildSeaPage<FishShopMainUI>(parent, "FishStore_title", WaterPalette.Lagoon, static (ui, body) =>
    {
        var top = body.AddCounterStrip();
        // Both counters take the same place, since SwitchTab shows one and hides the other.
        ui.flyCoinBar = top.CoinBar(-260, 4, 208);
        ui.flyDiamondBar = top.DiamondBar(-260, 4, 208);
        ui.helpBtn = top.Round(Icon.Help, ColourRole.Secondary, 72, 322, 2);

        var list = body.Add("Content").Fill(0, 0, 0, 96);
        ui.content = list.Attach<AlphaGroup>();
        ui.scroller = list.List(Width, 100, spacing: 0);
        ui.scroller.Node.Fill(6, -40, 6, 0);
        // SwitchTab and IsRowVisible subtract the second number, 70, from the list's height as the
        // covered end.
        ui.scroller.Padding = (10, 70);
        // Rows that scroll into view get their highlight here.
        ui.scroller.View.Moved += ui.HighlightNewFish;

        // The order matters: the handler bound in InitExternalData treats index 0 as coin fish and
        // the other as diamond fish.
        ui.tabs = body.Top(96, "Choice").Tabs(["FishStore_tab_coin", "FishStore_tab_diamond"], 500, 72, y: -6);
        ui.tabs.All[1].Node.MakeLessonTarget(GuideEventType.EnterDiamondFishTab);
        ui.diamondRedPoint = ui.tabs.All[1].Node.Badge(-8, -8, 38);

        // Shown instead of the diamond fish while they are locked.
        ui.diamondFishLockedNotice = body.Box(560, 560, 0, 40, "DiamondLock");
        ui.diamondFishLockedNotice.Bubble(430, y: 60, colour: Palette.Violet);
        ui.diamondFishLockedNotice.Icon(Icon.Diamonds, 210, y: 90);
        ui.diamondFishLockedNotice.Icon(Icon.Lock, 120, y: -40);
        ui.diamondFishLockedText = ui.diamondFishLockedNotice.Title("", 600, 2, y: -210, size: 34, colourBehind: Palette.Sea);
        ui.diamondFishLockedNotice.Active = false;
        // The hand is small, so that it doesn't cover the fish's name.
        ui.guideHand = body.PointingHand(.72f);
        ui.guideHand.Node.Name = "Hand";
    });
}
