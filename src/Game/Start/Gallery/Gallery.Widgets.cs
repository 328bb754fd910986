using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    static void Buttons(Node page)
    {
        var panel = page.Panel(710, 1180);
        var y = 500f;
        foreach (var (text, role, icon) in new[]
        {
            ("PLAY", Role.Main, null), ("Fish", Role.Second, "fish tank"), ("Double", Role.Bonus, "video"), ("50", Role.Price, "coin"), ("No", Role.Refuse, (string?)null),
        })
        {
            panel.Button(text, role, 300, 96, -170, y, icon).Init(null);
            var off = panel.Button(text, role, 300, 96, 170, y, icon);
            off.clickButton.Enabled = false;
            y -= 126;
        }
        panel.Button("A long text that must find room", Role.Main, 300, 96, -170, y).Init(null);
        panel.Button("", Role.Second, 140, 96, 90, y, "gift").Init(null);
        panel.Button("OK", Role.Main, 130, 70, 240, y).Init(null);
        y -= 130;
        var row = panel.Row(22, 0, y);
        foreach (var (icon, role) in new[] { ("close", Role.Refuse), ("gear", Role.Second), ("pause", Role.Price), ("magic stick", Role.Bonus), ("hint", Role.Second), ("plus", Role.Main) })
            row.Round(icon, role, 92).Init(null);
        row = panel.Row(22, 0, y - 120);
        foreach (var (icon, role) in new[] { ("close", Role.Refuse), ("gear", Role.Second), ("pause", Role.Price), ("magic stick", Role.Bonus), ("hint", Role.Second), ("plus", Role.Main) })
            row.Round(icon, role, 92).clickButton.Enabled = false;
    }

    static void Values(Node page)
    {
        var panel = page.Panel(710, 1180);
        panel.Tabs(["News", "Gifts", "Events"], 620, 80, 0, 500).All[1].Node.Badge().ShowRedPoint(true, 2);
        var well = panel.Well(620, 96, 0, 380);
        well.Heading("Remind me", 300, x: -130, align: Align.Left);
        well.Toggle(230).SetQuietly(true);
        well = panel.Well(620, 96, 0, 270);
        well.Heading("Music", 300, x: -130, align: Align.Left);
        well.Toggle(230);
        panel.Slider(500, 0, 160).Value = 0.6f;
        var bar = panel.Progress(500, 46, 0, 70);
        bar.UpdateProgress(0.7f);
        bar.UpdateDisplayContent("7 / 10");
        var small = panel.Progress(500, 34, 0, 0, Role.Bonus);
        small.UpdateDisplayContent("640 / 900");
        small.UpdateProgress(0.2f);
        panel.Button("Move", Role.Second, 200, 80, 0, -90).Init(() => small.UpdateProgress(panel.World.Chance.Part(), withAnim: true));
        var row = panel.Row(36, 0, -200);
        row.CountDown().Init(panel.World.Clock.Local.AddHours(52).AddMinutes(4), null);
        row.Chip("coin").Text.Value = "2,350";
        row = panel.Row(60, 0, -320);
        foreach (var (icon, news) in new[] { ("gift", null), ("mail", "7"), ("calendar", "99+"), ("missions", "12") })
            row.Icon(icon, 110).Node.Badge().ShowRedPoint(true, news);
        panel.Input("Your name", 420, 76, 0, -460).Limit = 14;
    }

    static void Panels(Node page)
    {
        page.Panel(330, 220, -180, 440).Text("Second", 280);
        page.Panel(330, 220, 180, 440, Role.Main).Text("Main", 280);
        page.Panel(330, 220, -180, 190, Role.Price).Text("Price", 280);
        page.Panel(330, 220, 180, 190, Role.Bonus).Text("Bonus", 280);
        page.Ribbon("NEW RECORD", 480, 100, 0, -30);
        page.Ribbon("Level 7", 380, 80, 0, -190, Role.Bonus);
        var notice = page.Panel(620, 150, 0, -360, Role.Main);
        notice.Icon("gift", 100, -230);
        notice.Heading("Daily gift is ready", 400, x: 40, y: 22, align: Align.Left);
        notice.Text("Tap to open it", 400, x: 40, y: -26, align: Align.Left);
    }

    static void Lists(Node page)
    {
        var panel = page.Panel(710, 1180);
        panel.Cell("coins 2", "Coins", "Deal reward", 620, 128, 0, 480).Node.Amount("+120", 170, 210);
        panel.Cell("star", "Stars", "Three of three", 620, 128, 0, 336).Node.Amount("+3", 170, 210);
        var experience = panel.Cell("experience", "Experience", "", 620, 128, 0, 192).Node;
        experience.Amount("+45", 170, 210, role: Role.Bonus);
        var row = panel.Row(18, 0, 20);
        row.Reward().Show("coin", "250");
        row.Reward().Show("magic stick", "3");
        row.Reward().Show("gift", "");
        row.Reward().Show("diamond", "12");
        var list = panel.List(640, 420, 0, -330);
        list.Show(40, 110, index =>
        {
            var cell = list.Take(node => node.Cell("fish", "", "a swimmer", 600, 110));
            cell.Title.Value = $"Fish {index + 1}";
            return cell;
        });
    }

    static void Letters(Node page)
    {
        var panel = page.Panel(710, 1180);
        panel.Ribbon("CELEBRATION", 560, 108, 0, 590);
        var y = 470f;
        panel.Title("Window title", 600, y: y);
        panel.Heading("Heading in a panel", 600, y: y -= 80);
        panel.Text("What one reads, over as many lines as it needs: win three more deals and the clown fish moves into your aquarium.", 560, 3, y: y -= 110);
        panel.Note("A small note", 600, y: y -= 90);
        panel.Amount("+1,250", 600, y: y -= 80);
        panel.Text("A coin <sprite name=\"coin\"> between words, <color=#FF6F61>a coral one</color> and a <link=id>link</link>", 600, 2, y: y -= 100);
        panel.Text("Größe · Señor · Prêt · ゲームを続ける · 게임을 계속하기", 600, 1, y: y -= 80);
    }
}
