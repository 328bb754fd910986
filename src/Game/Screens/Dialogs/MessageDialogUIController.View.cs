/*
 * Builds a message dialog with a main text, a smaller tip and two alternative rows of buttons, all
 * still empty. InitExternalData fills the texts, shows the row that suits the number of buttons
 * and then calls Arrange. Arrange measures the texts, so it has to run after they are set; the
 * height of 500 given to Build lasts only until then.
 */
using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

partial class MessageDialogUIController
{
    const float Width = 620, TextWidth = 520, Margin = 40, ButtonsHeight = 156, MinTextHeight = 104;
    const float ButtonWidth = 256, SingleButtonWidth = 320;

    Text contentLabel = null!, contentTipLabel = null!;

    // One button in the middle, or two side by side.
    Node singleButtonParent = null!, doubleButtonParent = null!;
    NormalButtonController buttonCtrlx1 = null!, buttonCtrlx2_0 = null!, buttonCtrlx2_1 = null!;

    public static MessageDialogUIController Build(Node parent) => UiKit.BuildPopup<MessageDialogUIController>(parent, Width, 500, "", (ui, body) =>
    {
        (ui.contentLabel, ui.contentTipLabel) = (body.Text("", TextWidth), body.SmallText("", TextWidth));
        (ui.contentLabel.FontSize, ui.contentTipLabel.FontSize) = (32, 25);
        var foot = body.Bottom(ButtonsHeight);
        (ui.singleButtonParent, ui.doubleButtonParent) = (foot.Row(), foot.Row(UiKit.ButtonGap));
        ui.buttonCtrlx1 = ui.singleButtonParent.Button("", ColourRole.Main, SingleButtonWidth, 96);
        ui.buttonCtrlx2_0 = ui.doubleButtonParent.Button("", ColourRole.Secondary, ButtonWidth, 96);
        ui.buttonCtrlx2_1 = ui.doubleButtonParent.Button("", ColourRole.Main, ButtonWidth, 96);
        ui.buttonCtrlx1.Node.Name = "Single";
        ui.buttonCtrlx2_0.Node.Name = "Left";
        ui.buttonCtrlx2_1.Node.Name = "Right";
    });

    /// <summary>Fits the height of the panel to its texts and buttons.</summary>
    void Arrange()
    {
        var text = Math.Max(MinTextHeight, contentLabel.MeasureHeight(TextWidth));
        // An empty tip takes no space; otherwise its row includes a gap of 20.
        var tip = Data.ContentTip.Length == 0 ? 0 : contentTipLabel.MeasureHeight(TextWidth) + Margin / 2;
        // With any other number of buttons both rows are hidden, so only a margin is left below
        // the texts.
        var buttons = Data.ButtonInfo.Count is 1 or 2 ? ButtonsHeight : Margin;
        // A short text, no tip and two buttons give 40 + 104 + 0 + 156 = 300. The text then starts
        // at 150 - 40 = 110 above the centre and its row is centred at 58.
        var height = Margin + text + tip + buttons;
        Node.Find("Panel")!.Height = height + WidgetArt.HeaderHeight + 13;
        PlaceRow(contentLabel.Node, height / 2 - Margin, text);
        PlaceRow(contentTipLabel.Node, height / 2 - Margin - text, tip);

        // Turns the upper edge of a row into the centre that Place gets. Its height is that of the
        // row, not of the whole content.
        static void PlaceRow(Node node, float top, float height) => node.Place(0, top - height / 2, TextWidth, height);
    }
}
