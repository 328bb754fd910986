/*
 * Builds sample pages for containers: cells, reward grids, scroll views, long lists, paged views
 * and dragged items. The simpler pages create their nodes once. The lists and paged views instead
 * ask a callback for a row by index; it takes a reusable row and then fills it in, so whatever
 * depends on the index must be set again on each call. SampleListItem keeps the text and picture
 * of such a row at hand for that. The dragging page works through touch events that move nodes
 * directly.
 */
using System.Globalization;
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game;

// Lists, grids and other containers.
partial class Gallery
{
    /// <summary>
    /// Shows one cell design with different things put on it: amounts, a button, a toggle, a
    /// progress bar, a lock and a check mark. The extras are added to the cell's node, so they are
    /// placed relative to the cell.
    /// </summary>
    static void BuildListCellsPage(Node page)
    {
        var column = AddSampleColumn(page, 16);
        foreach (var (icon, title, note, amount, role) in new[]
        {
            (Icon.MediumCoinHeap, "Shop_item_1_title", "Shop_item_4_desc", "+120", ColourRole.Price),
                (Icon.Star, "OceanTour_title", "", "+3", ColourRole.Price),
            (Icon.Experience, "PlayerLevelReward_Title_LevelUp", "Common_tap_to_continue", "+45", ColourRole.Bonus),
        }) column.Cell(icon, title, note, Width, 128).Node.Amount(amount, 130, 242, size: 42, role: role);
        column.Cell(Icon.MagicStick, "Shop_item_3_title", "", Width, 110).Node.Button("Shop_take", ColourRole.Main, 170, 72, 220).Init(null);
        // Sets the starting state without telling listeners, as this is no choice by the player.
        column.Cell(Icon.Bell, "Setting_notifications", "", Width, 110).Node.Toggle(236).SetWithoutNotify(true);
        var far = column.Cell(Icon.Missions, "Shop_item_2_title", "Shop_item_2_desc", Width, 128).Node;
        var bar = far.Progress(130, 34, 240);
        bar.UpdateProgress(.4f);
        bar.UpdateDisplayContent("2 / 5");
        column.Cell(Icon.FishTank, "Aquarium_name_41002", "", Width, 128).Node.CoverWithLock("Common_coming_soon");
        var done = column.Cell(Icon.Calendar, "DailyChallenge_Week_1_full", "Shop_taken", Width, 110).Node;
        done.CheckMark(72, 236);
    }

    /// <summary>
    /// Shows reward tiles filled and in their three states, then portraits and a prize. Covers,
    /// marks and taps are added to a tile's node after Show has filled it.
    /// </summary>
    static void BuildRewardsPage(Node page)
    {
        var column = AddSampleColumn(page);
        var grid = AddSampleBox(column, "What one gets", 316).Grid(4, 16);
        foreach (var (icon, count) in new[] { (Icon.Coin, "250"), (Icon.Diamond, "12"), (Icon.MagicStick, "3"), (Icon.Gift, ""),
            (Icon.LargeCoinHeap, "1,200"), (Icon.Fish, ""), (Icon.Shell, "8"), (Icon.Star, "5") })
            grid.Reward().Show(icon, count);
        var row = AddSampleBox(column, "Not yet, next, and taken", 190).Row(22);
        var cells = Enumerable.Range(0, 3).Select(_ => row.Reward(180)).ToArray();
        cells[0].Show(Icon.Chest, "");
        cells[0].Node.CoverWithLock("PlayerLevelReward_Title_LevelUp");
        cells[1].Show(Icon.MediumCoinHeap, "500");
        cells[1].Node.MakeTappable();
        cells[2].Show(Icon.Diamonds, "20");
        cells[2].Node.CheckMark(84, 58, 58);
        row = AddSampleBox(column, "Players", 140).Row(18);
        // The step of 3 gives portraits 31000, 31003, 31006 and 31009, and i doubles as the rim's
        // role.
        for (var i = 0; i < 4; i++) row.Portrait($"headportrait_{31000 + i * 3}", 140, rimRole: (ColourRole)i);
        var prize = AddSampleBox(column, "A prize", 200);
        prize.Rays(300).CoversWindow = false;
        // The first and last keys are equal, so the two-second loop has no jump.
        prize.Icon(Icon.OpenChest, 170).Node.Animator.Add(new AnimationClip("Float", 2).Loop().Move((0, 0, 0), (1, 0, 12), (2, 0, 0)));
    }

    static void BuildScrollingPage(Node page)
    {
        var column = AddSampleColumn(page);
        var up = AddSampleBox(column, "Upwards, and in it views that go aside", 560).ScrollView(Width, 560);
        // The column stacks the rows and makes the content as high as they are, which gives the
        // view something to scroll. The inner rows do the same with their width.
        var rows = up.Content.Attach<Column>();
        (rows.Spacing, rows.FitsHeightToContent, rows.Padding) = (18, true, (0, 10, 0, 10));
        foreach (var (icon, name) in new[] { (Icon.CardBacks, "Collection_backs"), (Icon.Fish, "Aquariums_fish"),
            (Icon.FishTank, "Aquariums_title") })
        {
            up.Content.Cell(icon, name, "", 600, 96);
            var aside = up.Content.ScrollView(600, 190, isHorizontal: true).Content.Attach<Row>();
            (aside.Spacing, aside.FitsWidthToContent, aside.Padding) = (18, true, (8, 0, 8, 0));
            for (var i = 1; i <= 9; i++)
            {
                // Decorations are numbered in tens with up to four in each: i = 1 gives 42002, i =
                // 4 gives 42011 and i = 9 gives 42022.
                var picture = icon == Icon.Fish ? $"fish_icon_{40000 + i}" : icon == Icon.CardBacks ? $"ui_card_back_{i}"
                    : $"deco_icon_{42001 + i % 4 + i / 4 * 10}";
                aside.Node.Picture(picture, icon == Icon.CardBacks ? 124 : 170).Node.MakeTappable();
            }
        }
        var report = column.Text("1.00", Width);
        // Updated only when the view moves; until then the text given above stands.
        up.Moved += () => report.PlainText = up.ScrollFraction.ToString("0.00", CultureInfo.InvariantCulture);

        var map = AddSampleBox(column, "Both ways, without a soft edge", 360).ScrollView(Width, 360);
        (map.Horizontal, map.Elastic) = (true, false);
        map.Content.Place((0, 1), (0, 0), (1200, 2134), (0, 1));
        map.Content.Picture("scene_41001_Bg", 1200, 2134);
        // Spreads twelve fish evenly from -480 to 510. The sine scatters their heights within 600
        // of the middle, the same way each time.
        for (var i = 0; i < 12; i++) Fish(map.Content, 40001 + i, -480 + i * 90, 600 * MathF.Sin(i * 2));
        map.Offset = new(280, 1150);
    }

    /// <summary>Shows a thousand rows of two kinds and heights. Only the visible ones exist.</summary>
    static void BuildListsPage(Node page)
    {
        const int count = 1000;
        var panel = page.Panel(710, 1180);
        var report = panel.Text("", Width, y: 536);
        var list = panel.List(Width, 850, 0, 84);
        // The height callback and the row callback must use the same test, or a row would get the
        // height of the other kind. Rows 0, 10, 20 and so on are headings.
        list.Show(count, static index => index % 10 == 0 ? 70 : 120, index =>
        {
            if (index % 10 == 0)
            {
                // The factory is static, so it can't capture the index: it builds an empty
                // heading, and the text is set afterwards for new and reused rows alike.
                var head = list.TakeReusableRow(static node => CreateListItem(node.SunkenPanel(600, 70), ""));
                head.Text.PlainText = $"{index} - {index + 9}";
                return head;
            }
            var cell = list.TakeReusableRow(static node => node.Cell(Icon.Fish, "", "", 600, 120));
            cell.Title.PlainText = $"Fish {index}";
            return cell;
        });
        panel.Attach<FrameCallback>().OnUpdate = () => report.PlainText = $"{list.First} - {list.Last}, {list.View.Content.Children.Count} rows";
        var row = panel.Row(14, 0, -400);
        row.Button("First", ColourRole.Secondary, 150, 76).Init(() => list.ScrollPosition = 0);
        row.Button("Last", ColourRole.Secondary, 150, 76).Init(() => list.ScrollPosition = 1);
        // A row exists only while it is near the view, so row 500 is fetched in the callback, once
        // the glide has brought it there, and not when the button is tapped.
        row.Button("Glide to 500", ColourRole.Main, 270, 76).Init(() => list.ScrollToRow(500, .5f, .5f, .6f, Ease.InOutQuad, () =>
        {
            var found = list.GetRow(500)!.Node;
            found.Sequence().Add(found.ScaleTo(1.06f, .12f)).Add(found.ScaleTo(1, .2f));
        }));
        var aside = panel.List(Width, 110, 0, -505, isHorizontal: true);
        aside.Show(60, 110, index =>
        {
            // The picture named here is replaced at once, but it can't be empty: CreateListItem
            // would then leave Image null.
            var fish = aside.TakeReusableRow(static node => CreateListItem(node.RaisedPanel(110, 106), "fish_icon_40001"));
            // Goes round 23 pictures: index 22 shows 40023 and index 23 shows 40001 again.
            fish.Image!.PictureName = $"fish_icon_{40001 + index % 23}";
            return fish;
        });
    }

    /// <summary>
    /// Links paged views and their dots in both directions: turning a page sets the dot, and
    /// choosing a dot turns the page. Pages count from 1 and dots from 0, hence the - 1 one way and
    /// the + 1 the other.
    /// </summary>
    static void BuildPagedViewsPage(Node page)
    {
        var column = AddSampleColumn(page);
        var pages = AddSampleBox(column, "One page at a time", 560).Pages(Width, 560);
        var dots = column.PageDots();
        pages.Show(6, index =>
        {
            var shown = pages.List.TakeReusableRow(static node =>
            {
                var box = node.Box(Width, 560);
                var panel = box.RaisedPanel(Width - 24, 552);
                return box.Attach(new SampleListItem { Text = panel.Heading("", 560, y: -224), Image = panel.Picture("ui_card_back_1", 280, y: 36) });
            });
            shown.Text.SetText($"Fish_name_{40200 + index}");
            shown.Image!.PictureName = $"ui_card_back_{index}";
            return shown;
        }, index => dots.SetIndex(index - 1, false));
        dots.Init(6, 0, index =>
        {
            pages.GoTo(index + 1);
            return true;
        });
        var many = AddSampleBox(column, "Many pages are counted", 180).Pages(Width, 180);
        var number = column.PageDots();
        many.Show(20, index =>
        {
            var day = many.List.TakeReusableRow(static node =>
            {
                var box = node.Box(Width, 180);
                // Only the title changes from page to page. The icon belongs to the cell, so no
                // picture is kept.
                return box.Attach(new SampleListItem { Text = box.Cell(Icon.Calendar, "", "", Width - 24, 172).Title, Image = null });
            });
            day.Text.SetText("DailyReward_Day", index);
            return day;
        }, index => number.SetIndex(index - 1, false));
        number.Init(20, 0, index =>
        {
            many.GoTo(index + 1);
            return true;
        });
    }

    /// <summary>Shows items that can be dragged to a target, and a chest that gives coins when it is tapped.</summary>
    static void BuildDraggingPage(Node page)
    {
        var chip = page.Chip(Icon.Coin, 240, 64, 0, 550);
        chip.Text.Value = "0";
        var target = page.SunkenPanel(300, 300, 0, 320);
        target.Text("Drop things here", 240, 2);
        foreach (var (x, icon) in new[] { (-240f, Icon.Star), (-80, Icon.Diamond), (80, Icon.Gift), (240, Icon.Shell) })
        {
            var thing = page.Icon(icon, 130, x, 60).Node;
            thing.Name = icon;
            var area = thing.Attach<TouchArea>();
            area.DragBegan += _ =>
            {
                thing.MoveToFront();
                thing.ScaleTo(1.2f, .1f);
            };
            // Adds the pointer's movement instead of taking its position, so a thing grabbed at
            // its edge doesn't jump.
            area.Dragged += pointer => thing.Position += pointer.Delta;
            area.DragEnded += pointer =>
            {
                thing.ScaleTo(1, .15f).Ease(Ease.OutBack);
                // A cancelled drag counts as a miss wherever the pointer was, and sends the thing
                // home.
                var isTaken = !pointer.IsCancelled && target.Contains(pointer.WorldPosition);
                // The target and the things are children of the same page, so their positions can
                // be used for one another. Home is the x of this loop pass at height 60.
                thing.MoveTo(isTaken ? target.Position : new Vector2(x, 60), .25f);
            };
        }
        var (coins, chest) = (0, page.Icon(Icon.Chest, 260, 0, -250).Node);
        var stream = page.Add("Coins").Attach(new Effect(new ParticleSettings { PictureName = Icon.Coin, Size = (40, 52), Spin = (-300, 300) }));
        // The callback adds 5 per call, so twelve arriving coins raise the count by 60. Coins is
        // captured and goes on rising from tap to tap.
        chest.MakeTappable().Init(() => stream.Fly(chest.WorldPosition, chip.Icon.Node.WorldPosition, 12, _ =>
        {
            chip.Text.Value = $"{coins += 5}";
            chip.Icon.Node.Sequence().Add(chip.Icon.Node.ScaleTo(1.25f, .05f)).Add(chip.Icon.Node.ScaleTo(1, .1f));
        }));
        page.Title("Tap the chest", 500, y: -420, colourBehind: Palette.Sea);
    }

    /// <summary>
    /// Puts a heading and, unless the name is empty, a picture on a panel. Both are sized from the
    /// panel's width, so the panel must have its size already.
    /// </summary>
    static SampleListItem CreateListItem(Node panel, string picture) =>
        panel.Attach(new SampleListItem { Text = panel.Heading("", panel.Width - 40),
            Image = picture.Length == 0 ? null : panel.Picture(picture, panel.Width - 18) });
}

/// <summary>
/// Keeps references to the parts of a row, so that a reused row can be filled again without
/// searching its nodes.
/// </summary>
sealed class SampleListItem : Component
{
    public required Text Text { get; init; }
    /// <summary>
    /// Null for rows without a picture. It is required nonetheless, so whoever creates a row has to
    /// decide.
    /// </summary>
    public required Image? Image { get; init; }
}
