/*
 * Builds three of the gallery's pages, which open a sample window through Kit: a popup, a
 * celebration and a full screen. The gallery's table of chapters holds these methods as builders,
 * and they are called with the node of the page. The callback given to Kit fills the window's
 * body, and buttons that get ui.CloseView close the window by destroying its node.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    /// <summary>A window that is only looked at.</summary>
    sealed class Sample : UIWindowBase
    {
        public override void CloseView() => Node.Destroy();
    }

    static void Popup(Node page) => Kit.Popup<Sample>(page, 640, 800, "Reef News", (ui, body) =>
    {
        body.Tabs(["News", "Gifts", "Events"], 560, 76, y: 286);
        body.Heading("A new fish is on its way!", 540, y: 200);
        body.Text("Win three more deals and the clown fish moves into your aquarium.", 500, 2, y: 136);
        body.Icon("fish tank", 120, -210, 20);
        var bar = body.Progress(380, 44, 70, 46);
        // The fill and the words are set apart and must be changed together: .7 goes with 7 / 10.
        bar.UpdateProgress(.7f);
        bar.UpdateDisplayContent("7 / 10");
        body.CountDown(220, 50, -10, -22).Init(ui.World.Clock.Local.AddDays(2), null);
        var row = body.Well(560, 90, 0, -122);
        row.Heading("Remind me", 300, size: 32, x: -100, align: Align.Left);
        row.Toggle(210).SetQuietly(true);
        body.Button("Later", Role.Second, 256, 98, -144, -258).Init(ui.CloseView);
        body.Button("Play", Role.Main, 256, 98, 144, -258).Init(ui.CloseView);
    });

    static void Celebration(Node page) => Kit.Celebration<Sample>(page, 620, 760, "LEVEL COMPLETE!", (ui, body) =>
    {
        body.Text("Deal 128 solved in 03:27", 540, y: 270, size: 30);
        body.Cell("coins 2", "Coins", "Deal reward", 550, 122, y: 174).Node.Amount("+120", 160, 180);
        body.Cell("star", "Stars", "Three of three", 550, 122, y: 38).Node.Amount("+3", 160, 180);
        body.Cell("experience", "Experience", "Level 7", 550, 122, y: -98).Node.Amount("+45", 160, 180, role: Role.Bonus);
        body.Button("CONTINUE", Role.Main, 420, 118, 0, -258).Init(ui.CloseView);
    });

    /// <summary>
    /// Built on the page's parent, which is the gallery's own node, and so not bound to the room
    /// above the foot.
    /// </summary>
    static void FullScreen(Node page) => Kit.Page<Sample>(page.Parent!, "Themes", (ui, body) =>
    {
        body.Top(100).Tabs(["Decks", "Backs", "Tables"], 680, 80);
        var backs = body.Cells(700, 1094, 3, new(192, 268), static cell => cell.Picture("ui_card_back_1", 192).Node.Tappable(), y: -60, spacing: 24);
        // Ten backs repeat: number 10 gives 1 + 9 % 10 = 10, and number 11 gives 1 + 10 % 10 = 1.
        backs.Init(static (cell, number) => cell.Node.Get<Image>()!.PictureName = $"ui_card_back_{1 + (number - 1) % 10}");
        backs.ShowList(50);
    });
}
