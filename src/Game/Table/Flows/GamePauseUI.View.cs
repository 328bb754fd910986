/*
 * Builds the pause popup: a column with buttons for a new deal, a replay and the way home, under a
 * header with title and close button. Build stores these controls in the fields that the rest of
 * the class relies on, so the window must be created through it.
 */
using Coralby.Engine;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GamePauseUI
{
    /// <summary>
    /// The column's gap is the difference: 118 - 90 leaves 28 between buttons.
    /// </summary>
    const float ButtonHeight = 90, ButtonRowHeight = 118;

    Text title = null!;
    NormalButtonTextController replayBtn = null!, newLevelBtn = null!, backHomeBtn = null!;
    EventButtonController closeBtn = null!;

    public static GamePauseUI Build(Node parent)
    {
        var window = UiKit.BuildPopup<GamePauseUI>(parent, 540, 500, "Pause_title", static (ui, body) =>
        {
            var buttons = body.Column(ButtonRowHeight - ButtonHeight, y: 3);
            ui.FitToContent(buttons, 42);
            ui.newLevelBtn = Add("Pause_newdeal", ColourRole.Main, Icon.Cards, "NewDeal");
            ui.replayBtn = Add("Pause_replay", ColourRole.Secondary, Icon.Repeat, "Replay");
            ui.backHomeBtn = Add("Pause_home", ColourRole.Price, Icon.Home, "Home");

            NormalButtonTextController Add(string text, ColourRole role, string icon, string name)
            {
                var button = buttons.Button(text, role, 400, ButtonHeight, icon: icon).IgnoreAccidentalTaps();
                button.Node.Name = name;
                return button;
            }
        });
        // The popup brings its own header, so title and close button are fetched from it instead
        // of being built here.
        var head = window.GetHeader();
        window.title = head.titleLabel;
        window.closeBtn = head.closeButtonCtrl;
        return window;
    }
}
