/*
 * Lays out the common widgets with sample values: buttons, value controls, panels, lists, composed
 * parts and text. A method places its widgets by fixed coordinates on the page that it gets, often
 * inside one panel of 710 by 1180, so changed sizes have to be checked against their neighbours by
 * hand. No fields are kept. Where something goes on living, as with the moving bar, the list, the
 * pages and the running score, a callback captures the widget.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game;

partial class Gallery
{
    static void Buttons(Node page)
    {
        var panel = page.Panel(710, 1180);
        // Runs down the page as rows are added. Five rows of 126 take it from 500 to -130, and
        // everything below is placed relative to that.
        var y = 500f;
        foreach (var (text, role, icon) in new[]
        {
            ("PLAY", Role.Main, null), ("Fish", Role.Second, "fish tank"), ("Double", Role.Bonus, "video"), ("50", Role.Price, "coin"), ("No", Role.Refuse, (string?)null),
        })
        {
            panel.Button(text, role, 300, 96, -170, y, icon).Init(null);
            // The same button once more in the right column, turned off to show its disabled look.
            var off = panel.Button(text, role, 300, 96, 170, y, icon);
            off.clickButton.Enabled = false;
            y -= 126;
        }
        // A text too long for the width at full size, to see how the button copes.
        panel.Button("A long text that must find room", Role.Main, 300, 96, -170, y).Init(null);
        panel.Button("", Role.Second, 140, 96, 90, y, "gift").Init(null);
        panel.Button("OK", Role.Main, 130, 70, 240, y).Init(null);
        y -= 130;
        var row = panel.Row(22, 0, y);
        foreach (var (icon, role) in new[] { ("close", Role.Refuse), ("gear", Role.Second), ("pause", Role.Price), ("magic stick", Role.Bonus), ("hint", Role.Second), ("plus", Role.Main) })
            row.Round(icon, role, 92).Init(null);
        // The same six icons as above, 120 further down and turned off.
        row = panel.Row(22, 0, y - 120);
        foreach (var (icon, role) in new[] { ("close", Role.Refuse), ("gear", Role.Second), ("pause", Role.Price), ("magic stick", Role.Bonus), ("hint", Role.Second), ("plus", Role.Main) })
            row.Round(icon, role, 92).clickButton.Enabled = false;
    }

    static void Values(Node page)
    {
        var panel = page.Panel(710, 1180);
        // The badge goes on the second tab, Gifts, as All counts from 0.
        panel.Tabs(["News", "Gifts", "Events"], 620, 80, 0, 500).All[1].Node.Badge().ShowRedPoint(true, 2);
        var well = panel.Well(620, 96, 0, 380);
        well.Heading("Remind me", 300, x: -130, align: Align.Left);
        // Switched on before anyone touches it, while the toggle for music below stays as it is
        // created, so both positions can be seen.
        well.Toggle(230).SetQuietly(true);
        well = panel.Well(620, 96, 0, 270);
        well.Heading("Music", 300, x: -130, align: Align.Left);
        well.Toggle(230);
        panel.Slider(500, 0, 160).Value = 0.6f;
        var bar = panel.Progress(500, 46, 0, 70);
        bar.UpdateProgress(0.7f);
        // The words and the filled part are set separately, and neither follows from the other.
        bar.UpdateDisplayContent("7 / 10");
        var small = panel.Progress(500, 34, 0, 0, Role.Bonus);
        small.UpdateDisplayContent("640 / 900");
        small.UpdateProgress(0.2f);
        // Picks a new random part at each tap, so the bar can be seen moving both up and down.
        panel.Button("Move", Role.Second, 200, 80, 0, -90).Init(() => small.UpdateProgress(panel.World.Chance.Part(), withAnim: true));
        var row = panel.Row(36, 0, -200);
        // 52 hours and 4 minutes are 2 days, 4 hours and 4 minutes, so the countdown is tried with
        // more than a day left.
        row.CountDown().Init(panel.World.Clock.Local.AddHours(52).AddMinutes(4), null);
        row.Chip("coin").Text.Value = "2,350";
        row = panel.Row(60, 0, -320);
        // The badge gets null or a text here and not a number, which allows 99+ and shows widths
        // from nothing to three characters.
        foreach (var (icon, news) in new[] { ("gift", null), ("mail", "7"), ("calendar", "99+"), ("missions", "12") })
            row.Icon(icon, 110).Node.Badge().ShowRedPoint(true, news);
        panel.Input("Your name", 420, 76, 0, -460).Limit = 14;
    }

    /// <summary>
    /// The words on each panel name its role; the first leaves the role to the default.
    /// </summary>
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
        // At 400 wide and moved by 40, the heading begins at -160. The icon ends at -180, so 20
        // remain between them.
        notice.Heading("Daily gift is ready", 400, x: 40, y: 22, align: Align.Left);
        notice.Text("Tap to open it", 400, x: 40, y: -26, align: Align.Left);
    }

    static void Lists(Node page)
    {
        var panel = page.Panel(710, 1180);
        // The three cells are 128 high and 144 apart, which leaves gaps of 16.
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
        // Forty rows of 110 are far more than the 420 of the list can show, so it has to scroll.
        // The title is set after Take and not in the builder, since a cell that is used again must
        // get the number of its new row.
        list.Show(40, 110, index =>
        {
            var cell = list.Take(node => node.Cell("fish", "", "a swimmer", 600, 110));
            cell.Title.Value = $"Fish {index + 1}";
            return cell;
        });
    }

    static void Parts(Node page)
    {
        var row = page.Row(50, 0, 540);
        row.Event("gift", "Gift").ShowRedPoint(true, null);
        row.Event("puzzle").StartCountDown(page.World.Clock.Local.AddHours(3), null);
        row.Event("piggy bank", "Piggy bank").ShowRedPoint(true, 3);
        row.Round("brush", Role.Theme, 110).Named("Themes").Init(null);

        var panel = page.Panel(710, 960, 0, -90);
        row = panel.Row(24, 0, 370);
        // Gives the portraits 31000, 31003, 31006 and 31009, each with a rim of one of the roles
        // numbered 0 to 3.
        for (var i = 0; i < 4; i++) row.Portrait($"headportrait_{31000 + i * 3}", 130, rim: (Role)i);
        row = panel.Row(24, 0, 190);
        var lockedCell = row.Reward(180);
        lockedCell.Show("fish", "");
        lockedCell.Node.Locked("Level 12");
        var gotCell = row.Reward(180);
        gotCell.Show("coins 2", "500");
        gotCell.Node.Tick(80, 60, 60);
        row.Chip("star", 200, 66, caption: "Score").Text.Value = "1,240";

        var dots = panel.Dots(0, -390);
        var pages = panel.Pages(620, 380, 0, -130);
        // Pages count from 1 and dots from 0, so one is subtracted here and added in the callback
        // below: page 3 belongs to dot 2. Both places have to change together.
        pages.Show(5, index => pages.List.Take(static node => node.Cell("fish tank", "", "drag me aside", 600, 300)).Titled($"Page {index}"), index => dots.SetIndex(index - 1, false));
        dots.Init(5, 0, index =>
        {
            pages.GoTo(index + 1);
            return true;
        });
    }

    static void Letters(Node page)
    {
        var panel = page.Panel(710, 1180);
        panel.Ribbon("CELEBRATION", 560, 108, 0, 540);
        panel.Title("Window title", 600, y: 440);
        panel.Heading("Heading in a panel", 600, y: 372);
        // Long enough to need several lines, with three as the limit.
        panel.Text("What one reads, over as many lines as it needs: win three more deals and the clown fish moves into your aquarium.", 560, 3, y: 290);
        panel.Note("A small note", 600, y: 222);
        panel.Amount("+1,250", 300, -150, 160);
        panel.Text("<sprite name=\"score_+\"><sprite name=\"score_1\"><sprite name=\"score_0\">", 300, x: 150, y: 160, size: 50);
        panel.Text("A coin <sprite name=\"coin\"> between words, <color=#FF6F61>a coral one</color> and a <link=id>link</link>", 640, 1, y: 94);
        panel.Text("Underlined", 300, x: -170, y: 40).Underline = true;
        panel.Text("At the right", 300, x: 170, y: 40, align: Align.Right);
        // Accented Latin letters, Japanese and Korean, to see whether the fonts have them all.
        panel.Text("Größe · Señor · Prêt · 続ける · 계속하기", 640, y: -14);

        // The same words find room in boxes of any size.
        foreach (var (width, height, x) in new[] { (330f, 130f, -170f), (190, 130, 110), (90, 130, 268) })
        {
            var box = panel.Well(width, height, x, -120).Add("Text").Fill(10, 8, 10, 8).Attach<Text>();
            (box.Tint, box.Value) = (Palette.Text, "Tap a card and it goes where it belongs");
            // Called last, when the box has its size and its words, as the fit depends on both.
            box.Fit(40, 8);
        }
        var wave = panel.Title("Bent like a wave", 600, y: -250, on: Palette.Violet, size: 54);
        // One full sine wave over the text: for a part of 0, 0.5 or 1 the shift is 0, at 0.25 it
        // is 16 and at 0.75 it is -16.
        wave.Bend = static part => 16 * MathF.Sin(part * MathF.Tau);
        var sunny = panel.Title("From white to gold", 600, y: -350, on: Palette.Amber, size: 60);
        // Copies the look that the title already has and replaces only Foot, so the rest of the
        // style is kept.
        sunny.Look = sunny.Look with { Foot = Ink.Tone(Palette.Gold, .2f) };
        var score = panel.Title("0", 600, y: -460, on: Palette.Leaf, size: 70);
        // Counts up to 9,999 and back down without end. The invariant culture keeps the comma
        // between thousands, whatever the device is set to.
        score.Node.Count(0, 9999, 4, value => score.PlainText = value.ToString("N0", System.Globalization.CultureInfo.InvariantCulture)).Repeat(backAndForth: true);
    }
}
