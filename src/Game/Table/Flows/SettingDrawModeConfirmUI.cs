/*
 * Builds the popup that asks about a new draw mode, and fills it for the mode in question. Build
 * creates the text and buttons, and InitExternalData then sets the question and the clicks.
 * Continuing only closes the window, while a new deal is left to the callback in the data.
 */
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

/// <summary>Asks whether to start a new deal in another draw mode, or to continue the current one.</summary>
public sealed class SettingDrawModeConfirmUI : UIWindowBase<DrawModeConfirmUIData>
{
    Text questionText = null!;
    NormalButtonTextController newLevelBtn = null!, conntinueBtn = null!;

    public static SettingDrawModeConfirmUI Build(Node parent) =>
        UiKit.BuildPopup<SettingDrawModeConfirmUI>(parent, 640, 420, "DrawMode_title", static (ui, body) =>
    {
        ui.questionText = body.Text("", 520, 3, y: 62, size: 32);
        var buttons = body.Bottom(140).Row(UiKit.ButtonGap, y: 8);
        ui.conntinueBtn = buttons.Button("DrawMode_continue", ColourRole.Secondary, 264, 96);
        // This button ends the running deal, so it alone ignores accidental taps.
        ui.newLevelBtn = buttons.Button("DrawMode_newdeal", ColourRole.Main, 264, 96).IgnoreAccidentalTaps();
        (ui.conntinueBtn.Node.Name, ui.newLevelBtn.Node.Name) = ("Continue", "NewDeal");
    });

    protected override void InitExternalData(DrawModeConfirmUIData data)
    {
        questionText.SetText(data.isTargetDraw3 ? "DrawMode_three" : "DrawMode_one");
        conntinueBtn.Init(CloseView);
        newLevelBtn.Init(() =>
        {
            // Locked before the callback, so that a second tap can't start the exit again.
            LockAllButton();
            data.newLevelAction?.Invoke();
        });
    }
}
