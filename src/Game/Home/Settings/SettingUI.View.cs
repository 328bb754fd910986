/*
 * Lays out the settings window: the user's portrait and name, a row for each toggle, the command
 * buttons and the version line. Build only creates controls and keeps them in fields and in
 * commands; InitExternalData later supplies their state and callbacks, so it must run before they
 * can do their work. Positions count from the centre of the parent, which is why offsets contain
 * half of RowWidth.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class SettingUI
{
    const float Width = 640, RowWidth = 560, RowHeight = 70, RowGap = 10;

    Toggle toggleBtnSound = null!, toggleBtnDrawOption = null!, toggleBtnHandDirection = null!, toggleBtnShowTimer = null!, toggleBtnAutoHint = null!,
        toggleBtnQuickPlayForCollect = null!, toggleBtnNotifications = null!;
    EventButtonController userHeadIconBtn = null!, touchAreaBtn = null!;
    Button btnBackDoor = null!;
    Image userHeadIcon = null!;
    Text userName = null!, versionText = null!, otaText = null!;

    public static SettingUI Build(Node parent) => UiKit.BuildPopup<SettingUI>(parent, Width, 1000, "Setting_title", static (ui, body) =>
    {
        var column = body.Column(RowGap);
        ui.FitToContent(column, 24);
        // A tap target behind the popup's contents; InitExternalData makes it close the window. It
        // is moved to the back so that it doesn't cover the other controls.
        ui.touchAreaBtn = ui.Node.Add("Outside").FillWindow(-50).Attach<EventButtonController>();
        ui.touchAreaBtn.clickButton.ShrinksWhenPressed = false;
        ui.touchAreaBtn.Node.MoveToBack();

        var user = column.Box(RowWidth, 100, name: "User");
        // Centres the portrait 50 from the left edge of the row: 50 - 560 / 2 = -230.
        ui.userHeadIcon = user.Portrait("headportrait_31001", 92, 50 - RowWidth / 2);
        ui.userHeadIconBtn = user.MakeTappable();
        user.RoundIcon(Icon.Pencil, ColourRole.Main, 36, 92 - RowWidth / 2, -32);
        ui.userName = user.Heading("", RowWidth - 120, x: 60, align: Alignment.Left);

        ui.toggleBtnSound = AddToggle("Setting_sound", "Sound");
        ui.toggleBtnDrawOption = AddToggle("Setting_draw3", "Draw3");
        ui.toggleBtnHandDirection = AddToggle("Setting_hand", "Hand");
        ui.toggleBtnShowTimer = AddToggle("Setting_timer", "Timer");
        ui.toggleBtnAutoHint = AddToggle("Setting_hint", "AutoHint");
        ui.toggleBtnQuickPlayForCollect = AddToggle("Setting_quickplay", "QuickPlay");
        ui.toggleBtnNotifications = AddToggle("Setting_notifications", "Notifications");

        var buttons = column.Grid(2);
        var grid = buttons.Get<Grid>()!;
        grid.Spacing = new(2 * RowGap, 2 * RowGap);
        grid.Padding = (0, RowGap, 0, 4);
        // Each lambda picks its callback from the data later, as no data exists while the window
        // is built.
        AddButton("Setting_language", Icon.Language, static data => data.OnClickLocalization);
        AddButton("Setting_help", Icon.Help, static data => data.OnClickShowHelp);
        AddButton("Setting_statistics", Icon.GoldMedal, static data => data.OnClickStatistics, leavesSettings: true);
        AddButton("Setting_highscore", Icon.GoldTrophy, static data => data.OnClickHighScore, leavesSettings: true);
        AddButton("Setting_contact", Icon.Mail, static data => data.OnClickContactUs, leavesSettings: true);
        AddButton("Setting_privacy", Icon.Lock, static data => data.OnClickPrivacy, leavesSettings: true);
        // AddButton reads this variable at each call, so the quit button goes below the grid
        // instead of into it.
        buttons = column;
        AddButton("Setting_quit", Icon.Back, static data => data.ShowQuitGame ? data.OnClickQuit : null, role: ColourRole.Refuse);

        var version = column.Box(RowWidth, 44, name: "Version");
        ui.versionText = version.SmallText("", RowWidth);
        ui.btnBackDoor = version.Attach<Button>();
        ui.btnBackDoor.ShrinksWhenPressed = false;
        ui.otaText = version.SmallText("", 160, x: RowWidth / 2 - 80, size: 20, align: Alignment.Right);

        Toggle AddToggle(string text, string name)
        {
            const float side = 24;
            var panel = column.SunkenPanel(RowWidth, RowHeight);
            panel.Name = name;
            var toggle = panel.Toggle(height: 50);
            // A tap anywhere on the row flips the toggle.
            panel.Attach<Button>().OnClick(toggle.Button.Click);
            panel.Get<Button>()!.ShrinksWhenPressed = false;
            toggle.Node.X = (RowWidth - toggle.Node.Width) / 2 - 12;
            // The label gets what the toggle and a margin of 24 on both sides leave. With a toggle
            // 100 wide, room is 412 and x is -50, so the text starts at -256, which is 24 from the
            // left edge.
            var room = RowWidth - toggle.Node.Width - 2 * side;
            panel.Text(text, room, x: side + (room - RowWidth) / 2, size: 29, align: Alignment.Left);
            return toggle;
        }

        void AddButton(string text, string icon, Func<SettingUIData, Action?> action, bool leavesSettings = false,
            ColourRole role = ColourRole.Secondary)
        {
            // Two buttons of (560 - 20) / 2 = 270 and the gap of 20 fill a row exactly.
            var button = buttons.Button(text, role, (RowWidth - 2 * RowGap) / 2, 72, icon: icon);
            button.Node.Name = text["Setting_".Length..];
            ui.commands.Add((button, action, leavesSettings));
        }
    });
}
