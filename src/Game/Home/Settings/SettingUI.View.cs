using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Home;

partial class SettingUI
{
    const float Width = 640, Row = 560, RowHeight = 70, Gap = 10;

    Toggle toggleBtnSound = null!, toggleBtnDrawOption = null!, toggleBtnHandDirection = null!, toggleBtnShowTimer = null!, toggleBtnAutoHint = null!,
        toggleBtnQuickPlayForCollect = null!, toggleBtnNotifications = null!;
    EventButtonController userHeadIconBtn = null!, touchAreaBtn = null!;
    Button btnBackDoor = null!;
    Image userHeadIcon = null!;
    Text userName = null!, versionText = null!, otaText = null!;

    public static SettingUI Build(Node parent) => Kit.Popup<SettingUI>(parent, Width, 1000, "Setting_title", static (ui, body) =>
    {
        var column = body.Column(Gap);
        ui.FitToContent(column, 24);
        ui.touchAreaBtn = ui.Node.Add("Outside").Fill(-2000, -50, -2000, -50).Attach<EventButtonController>();
        ui.touchAreaBtn.clickButton.ShrinksWhenPressed = false;
        ui.touchAreaBtn.Node.ToBack();

        var user = column.Box(Row, 100, name: "User");
        ui.userHeadIcon = user.Portrait("headportrait_31001", 92, 50 - Row / 2);
        ui.userHeadIconBtn = user.Tappable();
        user.Sign(Icon.Pencil, Role.Main, 36, 92 - Row / 2, -32);
        ui.userName = user.Heading("", Row - 120, x: 60, align: Align.Left);

        ui.toggleBtnSound = Switch("Setting_sound", "Sound");
        ui.toggleBtnDrawOption = Switch("Setting_draw3", "Draw3");
        ui.toggleBtnHandDirection = Switch("Setting_hand", "Hand");
        ui.toggleBtnShowTimer = Switch("Setting_timer", "Timer");
        ui.toggleBtnAutoHint = Switch("Setting_hint", "AutoHint");
        ui.toggleBtnQuickPlayForCollect = Switch("Setting_quickplay", "QuickPlay");
        ui.toggleBtnNotifications = Switch("Setting_notifications", "Notifications");

        var buttons = column.Grid(2);
        var grid = buttons.Get<Grid>()!;
        grid.Spacing = new(2 * Gap, 2 * Gap);
        grid.Padding = (0, Gap, 0, 4);
        Button("Setting_language", Icon.Language, static data => data.OnClickLocalization);
        Button("Setting_help", Icon.Help, static data => data.OnClickShowHelp);
        Button("Setting_statistics", Icon.Medal1, static data => data.OnClickStatistics, leaves: true);
        Button("Setting_highscore", Icon.Trophy1, static data => data.OnClickHighScore, leaves: true);
        Button("Setting_contact", Icon.Mail, static data => data.OnClickContactUs, leaves: true);
        Button("Setting_privacy", Icon.Lock, static data => data.OnClickPrivacy, leaves: true);
        buttons = column;
        Button("Setting_quit", Icon.Back, static data => data.ShowQuitGame ? data.OnClickQuit : null, role: Role.Refuse);

        var version = column.Box(Row, 44, name: "Version");
        ui.versionText = version.Note("", Row);
        ui.btnBackDoor = version.Attach<Button>();
        ui.btnBackDoor.ShrinksWhenPressed = false;
        ui.otaText = version.Note("", 160, x: Row / 2 - 80, size: 20, align: Align.Right);

        Toggle Switch(string text, string name)
        {
            const float side = 24;
            var well = column.Well(Row, RowHeight);
            well.Name = name;
            var toggle = well.Toggle(height: 50);
            // A tap anywhere on the row flips the switch.
            well.Attach<Button>().OnClick(toggle.Button.Click);
            well.Get<Button>()!.ShrinksWhenPressed = false;
            toggle.Node.X = (Row - toggle.Node.Width) / 2 - 12;
            var room = Row - toggle.Node.Width - 2 * side;
            well.Text(text, room, x: side + (room - Row) / 2, size: 29, align: Align.Left);
            return toggle;
        }

        void Button(string text, string icon, Func<SettingUIData, Action?> action, bool leaves = false, Role role = Role.Second)
        {
            var button = buttons.Button(text, role, (Row - 2 * Gap) / 2, 72, icon: icon);
            button.Node.Name = text["Setting_".Length..];
            ui.commands.Add((button, action, leaves));
        }
    });
}
