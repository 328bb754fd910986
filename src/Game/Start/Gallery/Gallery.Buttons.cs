/*
 * Shows tappable widgets in their roles, states and sizes, and then the variants with behaviour of
 * their own. The first two pages build a button for each entry of the shared states array and pass
 * it to Fixed, which puts it into that state. The third page lays its widgets out in named cells,
 * and two of them work on one counter. Most buttons get a null action, as they are there to be
 * looked at and pressed.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game;

// Things that answer to a tap.
partial class Gallery
{
    /// <summary>
    /// The order of the columns. The captions and the buttons below them both run through this
    /// array, so they stay in line when it changes.
    /// </summary>
    static readonly WidgetState[] states = [WidgetState.Normal, WidgetState.Pressed, WidgetState.Disabled];

    /// <summary>Each role in each state. Only the first column is alive.</summary>
    static void Buttons(Node page)
    {
        var sheet = Sheet(page, 28);
        var heads = sheet.Row(14);
        foreach (var state in states) heads.Text(state.ToString(), 204, size: 25);
        foreach (var (text, role, icon) in new[]
        {
            ("Common_play", Role.Main, null), ("Navigation_shop", Role.Second, "fish tank"), ("Message_QuitGame_Quit_Button", Role.Refuse, null), ("50", Role.Price, "coin"),
            ("Common_free", Role.Bonus, "video"), ("Common_later", Role.Undo, null), ("Game_Theme", Role.Theme, (string?)"brush"),
        })
        {
            // One button for each state, made in the order of the captions above.
            var row = sheet.Row(14);
            foreach (var state in states) Fixed(row.Button(text, role, 204, 82, icon: icon), state);
        }
        var sizes = sheet.Row(14);
        sizes.Button("Common_tap_to_continue", Role.Main, 300, 96).Init(null);
        sizes.Button("", Role.Second, 120, 96, icon: "gift").Init(null);
        sizes.Button("Message_OK_Button", Role.Main, 112, 60).Init(null);
        sheet.Button("Common_continue", Role.Main, 440, 118).Init(null);
    }

    static void RoundButtons(Node page)
    {
        var sheet = Sheet(page);
        foreach (var state in states)
        {
            // Here a state is a row with six icons, whereas the page above gives it a column.
            var row = Sample(sheet, state.ToString(), 92).Row(16);
            foreach (var (icon, role) in new[] { ("close", Role.Refuse), ("gear", Role.Second), ("pause", Role.Price), ("magic stick", Role.Bonus), ("undo", Role.Undo), ("plus", Role.Main) })
                Fixed(row.Round(icon, role, 92), state);
        }
        var sizes = Sample(sheet, "Any size", 132).Row(24);
        // The first number is a float, which makes the whole array float, as the size needs.
        foreach (var size in new[] { 52f, 72, 92, 112, 132 }) sizes.Round("hint", Role.Second, size).Init(null);
        var counted = Sample(sheet, "With a count, and with a name", 140).Row(40);
        foreach (var (icon, role, count, name) in new[] { ("magic stick", Role.Bonus, 3, "Game_Magic"), ("hint", Role.Second, 0, "Game_Hint"), ("brush", Role.Theme, 12, "Game_Theme") })
        {
            var button = counted.Round(icon, role, 100);
            // The counts are 3, 0 and 12, so the badge is also seen with zero and with two digits.
            button.Node.Badge(-4, -4, 38).ShowRedPoint(true, count);
            button.Named(name).Init(null);
        }
        var events = Sample(sheet, "Events of the home screen", 140).Row(70);
        events.Event("gift", "DailyReward_icon_title").ShowRedPoint(true, null);
        // The end is counted from the moment the page is built, so the countdown starts at three
        // hours whenever that happens.
        events.Event("puzzle").StartCountDown(page.World.Clock.Local.AddHours(3), null);
        events.Event("wheel", "Home_wheel").ShowRedPoint(true, 3);
    }

    /// <summary>Buttons that know more than to be tapped.</summary>
    static void CleverButtons(Node page)
    {
        var grid = Sheet(page).Grid(2, 28);

        var fading = Cell("Fades while it does nothing").Button<NormalButtonCanDisableController>("Common_play");
        fading.Init(null);
        fading.SetButtonDisable();

        var calling = Cell("Calls").CallingButton("Common_play");
        calling.Init(null);
        calling.ShowRedPoint();

        Cell("Offers a video").VideoButton("Common_free").Init(null);
        var paying = Cell("Offers coins for a video").VideoButton("Common_free");
        paying.Init(null);
        paying.SetTextIsCoinsNumber(true);
        paying.RefreshText("100");

        var marked = Cell("Is new, and costs something").PricedButton("Common_play");
        marked.Init(null);
        marked.RefreshDailyIcon(true);
        marked.RefreshPriceIcon(true, "50");

        Cell("Only words").Link("Common_later").Init(null);

        var collected = Cell("Tells how far one is").Collected("gift");
        collected.Init(null);
        collected.SetProgress(7, 10, withAnim: true);
        collected.SetDisplayCount(7, showWhenZero: false);

        var joined = Cell("Takes something along").Round<EventButtonOfSyncController>("fish tank", size: 110);
        // Assigned before Init, so the button has its second layer by the time it is initialised.
        // The bubble is a child of the button's own node.
        joined.syncAnimLayer = joined.Node.Icon("bubble", 60, 60, 50).Node;
        joined.Init(null);

        // Captured by this cell and the next one, which both write to the same number.
        var count = 0;
        var held = Cell("Goes on while it is held").Row(14);
        var number = held.Chip("coin", 180);
        number.Text.Value = "0";
        // Raises the count before showing it, so the first call shows 1.
        held.Round("plus", Role.Main).Node.Attach<LongPressButtonController>().Init(() => number.Text.Value = $"{++count}");

        // The assignment inside the string resets the count and also yields the 0 that is shown.
        // The next step of the plus button then gives 1 again. Quick double taps can be tried
        // here, because the reset shows in the cell before.
        Cell("Takes two quick taps for one").Button("Common_close", Role.Refuse).Node.Attach<BackItem>().Init(() => number.Text.Value = $"{count = 0}");

        // Adds a named cell to the grid and returns the box inside it, not the cell itself. That
        // box is 130 high and shifted by -16, so it ends at 49 and leaves the name at 72
        // uncovered.
        Node Cell(string name)
        {
            var cell = grid.Box(310, 172, name: name);
            cell.Note(name, 300, y: 72, size: 22);
            return cell.Box(300, 130, y: -16);
        }
    }

    /// <summary>
    /// Brings a button into one state for show. Disabled only turns clickButton off, and Normal is
    /// left as Init made it. Pressed goes on to the last two lines, as nobody is holding the button
    /// down.
    /// </summary>
    static void Fixed(BaseButtonColtroller button, WidgetState state)
    {
        button.Init(null);
        button.clickButton.Enabled = state != WidgetState.Disabled;
        if (state != WidgetState.Pressed) return;
        // Pins the look to the pressed state. The button's own node must carry a ButtonLook, or
        // this throws.
        button.Node.Get<ButtonLook>()!.Always = state;
        button.SetButtonState(false);
    }
}
