/*
 * Fills the gallery pages for controls that show or accept a value: toggles, sliders, tabs, bars,
 * badges, chips with countdowns, and input fields. A page method builds its controls on the node
 * it is given and links them by handlers; counts and labels that change later are locals captured
 * by those handlers. Where a handler must also show the starting state, it is attached before the
 * value is set, or a local function such as Set or Start is called once during building. Texts
 * beside a bar or badge are set separately from the value, so the page has to keep the two in
 * agreement.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game;

// Pages about controls that show or accept a value.
partial class Gallery
{
    /// <summary>
    /// Shows toggles in their states and sizes, and two ways to react to them: a component that
    /// colours a text, and a bound function.
    /// </summary>
    static void BuildTogglesPage(Node page)
    {
        var column = AddSampleColumn(page, 20);
        foreach (var (text, isOn) in new[] { ("Setting_sound", true), ("Setting_hint", false) })
        {
            var panel = column.SunkenPanel(Width, 96);
            panel.Heading(text, 380, x: -100, align: Alignment.Left);
            // Sets the state without telling handlers, as this is a starting value and not a
            // player's choice.
            panel.Toggle(240).SetWithoutNotify(isOn);
        }
        var both = AddSampleBox(column, "Off and on, alive and disabled", 60).Row(30);
        // Gives four toggles in this order: off and on while alive, then off and on while
        // disabled.
        foreach (var isAlive in new[] { true, false })
            foreach (var isOn in new[] { false, true })
            {
                var toggle = both.Toggle();
                toggle.SetWithoutNotify(isOn);
                toggle.Button.Enabled = isAlive;
            }
        var sizes = AddSampleBox(column, "Any size", 90).Row(30);
        foreach (var size in new[] { 36f, 50, 70, 90 }) sizes.Toggle(height: size).SetWithoutNotify(true);

        var coloured = AddSampleBox(column, "Colours a text", 60);
        var marked = coloured.Toggle(-100);
        var words = coloured.Heading("Common_free", 250, x: 110, align: Alignment.Left);
        // The same colour as normalColor below, so the words already look right before the toggle
        // is first used.
        words.Tint = Palette.Slate;
        marked.Node.Attach(new SingleMarkTextToggle { title = words, normalColor = Palette.Slate, highColor = Palette.Leaf });

        var told = AddSampleBox(column, "Reports its value once when it is bound, then each change", 60);
        // The handler below captures both variables, so the count lives as long as the toggle. A
        // toggle that starts off reports "1: False" when bound and "2: True" after a tap.
        var (count, report) = (0, told.Text("", 360, x: 90, align: Alignment.Left));
        told.Toggle(-200).Bind(value => report.PlainText = $"{++count}: {value}");
    }

    /// <summary>
    /// Shows sliders that drive a label or a picture, and one that is itself driven by buttons.
    /// </summary>
    static void BuildSlidersPage(Node page)
    {
        var column = AddSampleColumn(page);
        foreach (var (icon, text, role, value) in new[] { (Icon.Sound, "Setting_sound", ColourRole.Main, .8f),
            (Icon.Clock, "Game_Time", ColourRole.Secondary, .3f) })
        {
            var panel = column.SunkenPanel(Width, 150);
            panel.Icon(icon, 64, -260);
            panel.Heading(text, 260, x: -80, y: 36, size: 28, align: Alignment.Left);
            var percent = panel.Heading("", 120, x: 240, y: 36, size: 28, align: Alignment.Right);
            var slider = panel.Slider(500, 46, -26, role);
            // Attached before the value is set, so the label, empty until then, gets its first
            // text from the starting value: .8 is shown as 80 %.
            slider.Changed += fraction => percent.PlainText = fraction.ToString("P0", CultureInfo.InvariantCulture);
            slider.Value = value;
        }
        var tank = AddSampleBox(column, "What it moves follows at once", 190);
        var fish = tank.Icon(Icon.Fish, 120, y: 30).Node;
        var size = tank.Slider(500, 0, -66, ColourRole.Bonus);
        // The scale runs from .4 to 1.4, and the starting value of .6 gives the natural size of 1.
        size.Changed += fraction => fish.Scale = new(.4f + fraction);
        size.Value = .6f;
        var moved = AddSampleBox(column, "Code moves it too, and it reports that", 150);
        var other = moved.Slider(500, 0, 36);
        var row = moved.Row(16, 0, -40);
        // The tween starts from the value the slider has when the button is pressed, so the knob
        // glides on from where it stands. Each step sets Value, which reports the change as a drag
        // does.
        foreach (var fraction in new[] { 0f, .25f, .5f, 1 })
            row.Button(fraction.ToString("P0", CultureInfo.InvariantCulture), ColourRole.Secondary, 130, 66).Init(() =>
                moved.TweenValue(other.Value, fraction, .3f, value => other.Value = value));
    }

    /// <summary>
    /// Shows rows of tabs, the first of which changes the panel beneath it.
    /// </summary>
    static void BuildTabsPage(Node page)
    {
        var column = AddSampleColumn(page);
        var fish = column.Box(Width, 400, name: "Fish");
        var (panel, icon) = (fish.RaisedPanel(Width, 290, 0, -55), fish.Icon(Icon.Coin, 170, 0, -30));
        var name = panel.Heading("", 500, y: -106);
        // The chosen tab arrives as an index from 0. It picks from two arrays that follow the
        // order of the captions, so a new tab needs an entry in both, or the index runs past their
        // end.
        fish.Tabs(["FishStore_tab_coin", "FishStore_tab_diamond", "Aquariums_fish"], Width, 80, 0, 150).Bind(chosenTab =>
        {
            icon.Picture = UiKit.GetIconPicture(new[] { Icon.LargeCoinHeap, Icon.Diamonds, Icon.FishTank }[chosenTab], Palette.Sky);
            name.SetText(new[] { "FishStore_tab_coin", "FishStore_tab_diamond", "Aquariums_fish" }[chosenTab]);
        });
        var two = AddSampleBox(column, "With news", 80).Tabs(["Collection_faces", "Collection_backs"], 460, 76);
        // All holds the tabs in the order of their captions, so index 1 is the second one.
        two.All[1].Node.Badge(-16).ShowRedPoint(true, 2);
        // The captions are text keys put together from the day, DailyChallenge_Week_1 to
        // DailyChallenge_Week_7.
        AddSampleBox(column, "Many", 76).Tabs([.. Enumerable.Range(1, 7).Select(static day => $"DailyChallenge_Week_{day}")], Width, 70);
        var closed = AddSampleBox(column, "One that is closed", 76).Tabs(["Common_play", "Common_free", "Common_coming_soon"], Width, 76);
        closed.All[2].Button.Enabled = false;
    }

    /// <summary>
    /// Shows progress bars in different colours and sizes, at rest and moving.
    /// </summary>
    static void BuildBarsPage(Node page)
    {
        var column = AddSampleColumn(page, 24);
        var colours = AddSampleBox(column, "The colour says what is counted", 250).Column(20);
        // The fraction and the words are given separately and have to agree: 315 / 900 is .35. The
        // last two rows show a full bar and one that is almost empty.
        foreach (var (role, fraction, text) in new[] { (ColourRole.Main, .7f, "7 / 10"), (ColourRole.Bonus, .35f, "315 / 900"),
            (ColourRole.Price, 1, "10 / 10"), (ColourRole.Secondary, .02f, "2 %") })
        {
            var bar = colours.Progress(560, 46, role: role);
            bar.UpdateProgress(fraction);
            bar.UpdateDisplayContent(text);
        }
        var sizes = AddSampleBox(column, "Any size", 120).Column(16);
        foreach (var height in new[] { 20f, 30, 46 }) sizes.Progress(400, height).UpdateProgress(.5f);

        var moving = AddSampleBox(column, "It takes 0.2 seconds, and a glow rides on its end", 190);
        // The buttons change have, and Set reads both, so a change must be followed by a call of
        // Set to be seen.
        var (have, all) = (3, 10);
        var moved = moving.Progress(560, 50, 0, 56);
        // The glow is a child of the bar's own node and is handed to the bar as its
        // progressEffect. It starts inactive.
        moved.progressEffect = moved.Node.Picture(PictureLibrary.GetOrAdd("bar glow", WidgetArt.Glow(110, SkiaSharp.SKColors.White))).Node;
        moved.progressEffect.Active = false;
        // Shows 3 / 10 before a button is pressed.
        Set();
        var row = moving.Row(16, 0, -46);
        // The format writes a plus sign before positive numbers too, as in +3.
        foreach (var by in new[] { -3, -1, 1, 3 }) row.Button($"{by:+0;-0}", by < 0 ? ColourRole.Secondary : ColourRole.Main, 130, 76).Init(() =>
        {
            // Stays within 0 and 10: from 3, one press of -3 gives 0 and the next leaves it there.
            have = Math.Clamp(have + by, 0, all);
            Set();
        });

        var chest = AddSampleBox(column, "Something waits at its end", 130);
        var way = chest.Progress(460, 40, -40, role: ColourRole.Price);
        way.UpdateProgress(.8f);
        way.UpdateDisplayContent("8 / 10");
        chest.Icon(Icon.Chest, 120, 230);

        void Set()
        {
            // Without the cast this would be a division of whole numbers, and 3 / 10 would give 0.
            moved.UpdateProgress(have / (float)all, withAnim: true);
            moved.UpdateDisplayContent($"{have} / {all}");
        }
    }

    /// <summary>
    /// Shows badges with and without a number on icons, buttons and tabs, and one that follows a
    /// count.
    /// </summary>
    static void BuildBadgesPage(Node page)
    {
        var column = AddSampleColumn(page, 40);
        var row = AddSampleBox(column, "A mark, or a number", 130).Row(44);
        // Null gives the mark without a number. The others are ready-made texts, so "99+" is
        // written here and not worked out from a count.
        foreach (var (icon, news) in new[] { (Icon.Gift, null), (Icon.Mail, "7"), (Icon.Missions, "12"), (Icon.Calendar, "99+") })
            row.Icon(icon, 120).Node.Badge().ShowRedPoint(true, news);
        row = AddSampleBox(column, "Any size", 90).Row(50);
        // The badge is as large as its box and is moved by half its size both ways, -21 for a size
        // of 42, so it lies on the box and does not stick out at the corner.
        foreach (var size in new[] { 26f, 34, 42, 56, 72 }) row.Box(size, size).Badge(-size / 2, -size / 2, size).ShowRedPoint(true, "8");
        var counting = AddSampleBox(column, "It comes with the first and goes with the last", 150);
        // The count starts at 1 and is captured by the three buttons below.
        var (count, badge) = (1, counting.Icon(Icon.Bell, 130, -180).Node.Badge(size: 48));
        badge.ShowRedPoint(true, count);
        var buttons = counting.Row(16, 90);
        foreach (var by in new[] { -1, 1, 10 })
            buttons.Button($"{by:+0;-0}", by < 0 ? ColourRole.Secondary : ColourRole.Main, 110, 80).Init(() =>
            {
                // Limited to 0 to 999. At 0 the condition in the next line is false and the badge
                // goes; from there +10 brings it back with 10.
                count = Math.Clamp(count + by, 0, 999);
                badge.ShowRedPoint(count > 0, count);
            });
        row = AddSampleBox(column, "On buttons and tabs", 96).Row(30);
        foreach (var role in new[] { ColourRole.Main, ColourRole.Secondary })
        {
            var button = row.Button("Common_play", role, 240);
            // Null, as this button is only there to carry a badge.
            button.Init(null);
            button.Node.Badge().ShowRedPoint(true, role == ColourRole.Main ? null : "3");
        }
    }

    /// <summary>
    /// Shows chips with amounts, and countdowns of different lengths, one of which can be started
    /// again.
    /// </summary>
    static void BuildChipsPage(Node page)
    {
        var column = AddSampleColumn(page);
        var grid = AddSampleBox(column, "What one has", 140).Grid(3, 20);
        foreach (var (icon, text) in new[] { (Icon.Coin, "2,350"), (Icon.Diamond, "40"), (Icon.Star, "1,240"), (Icon.MagicStick, "3"), (Icon.Fish, "27"), (Icon.Shell, "118") })
            grid.Chip(icon).Text.PlainText = text;
        var row = AddSampleBox(column, "With a caption, as on the table", 70).Row(20);
        foreach (var (icon, caption, text) in new[] { (Icon.Star, "Game_Score", "1,240"), (Icon.Clock, "Game_Time", "03:27"),
            (Icon.Repeat, "Game_Moves", "86") })
            row.Chip(icon, 200, 66, caption: caption).Text.PlainText = text;

        // Read once, so the four countdowns are measured from the same moment, and taken from the
        // world's clock as in Start below.
        var now = page.World.Clock.Local;
        grid = AddSampleBox(column, "How long something lasts", 120).Grid(2, 20);
        grid.CountDown(270).Init(now.AddDays(12), null);
        // 52 hours are 2 days and 4 hours, a case between the 12 days above and the 3 hours below.
        grid.CountDown(270).Init(now.AddHours(52), null);
        grid.CountDown(270).Init(now.AddHours(3), null);
        grid.CountDown(270).Init(now.AddSeconds(90), null);
        var last = AddSampleBox(column, "It tells when it is over", 150);
        var (countDown, report) = (last.CountDown(270, 56, -150, 30), last.Text("", 300, x: 160, y: 30));
        var again = last.Button("Common_play", ColourRole.Main, 240, 72, 0, -46);
        again.Init(Start);
        // Runs the first countdown at once; later ones begin with the button.
        Start();

        // Clears the report and sets the same countdown to a new end, 10 seconds from the moment
        // of the call. It reads the clock afresh, as the time stored in now is out of date by the
        // time of a later press.
        void Start()
        {
            report.PlainText = "...";
            countDown.Init(page.World.Clock.Local.AddSeconds(10), () => report.SetText("countdown_finished"),
                finishedText: TextConfigManager.GetText("countdown_finished"));
        }
    }

    /// <summary>
    /// Shows input fields with different limits, and the events the first of them raises.
    /// </summary>
    static void BuildTypingPage(Node page)
    {
        var column = AddSampleColumn(page);
        var first = AddSampleBox(column, "Any letters, also composed ones", 130);
        var free = first.Input("Tap and type", 520, y: 24);
        free.MaxLength = 60;
        // All four handlers below write to this one text, so it shows only the latest event.
        var report = first.Text("It tells what happens", Width, y: -42);
        free.Selected += () => report.PlainText = "selected";
        free.Deselected += () => report.PlainText = "deselected";
        // Length counts UTF-16 units, so a character outside the basic plane, such as most emoji,
        // adds 2.
        free.Changed += text => report.PlainText = $"{text.Length} of {free.MaxLength}";
        free.Submitted += () => report.PlainText = $"sent: {free.Value}";
        AddSampleBox(column, "A name of 8 letters", 80).Input("Coral", 400).MaxLength = 8;
        // The filter looks at one rune at a time and is true only for 0 to 9, not for the digits
        // of other scripts.
        var digits = AddSampleBox(column, "Only digits", 80).Input("123", 260);
        (digits.MaxLength, digits.CharacterFilter) = (6, static rune => rune.Value is >= '0' and <= '9');
        // The limit of 24 is assigned before the value, whose 13 characters fit within it.
        var composed = AddSampleBox(column, "Any alphabet", 80).Input("", 520);
        (composed.MaxLength, composed.Value) = (24, "サンゴ 산호초 Größe");
        AddSampleBox(column, "Small", 56).Input("Coral", 300, 52).MaxLength = 12;
    }
}
