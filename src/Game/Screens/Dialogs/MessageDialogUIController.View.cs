using Coralby.Engine;
using Coralby.Game.Art;

namespace Coralby.Game.Screens;

partial class MessageDialogUIController
{
    const float Width = 620, TextWidth = 520, HeadAndMargin = 140, ButtonsHeight = 156, SmallestText = 120;

    Node panel = null!;
    Text titleLabel = null!, contentLabel = null!, contentTipLabel = null!;
    EventButtonController closeButtonCtrl = null!;
    NormalButtonController buttonCtrlx1 = null!, buttonCtrlx2_0 = null!, buttonCtrlx2_1 = null!;

    public static MessageDialogUIController Build(Node parent)
    {
        var (dialog, panel) = DialogParts.Popup<MessageDialogUIController>(parent, Width, 500);
        dialog.panel = panel;
        dialog.titleLabel = DialogParts.Title(panel);
        dialog.contentLabel = DialogParts.Label(panel.Add("Content").Place((0.5f, 1), (0, -HeadAndMargin), (TextWidth, 100), (0.5f, 1)), 32);
        dialog.contentTipLabel = DialogParts.Label(panel.Add("Tip").Place((0.5f, 1), (0, 0), (TextWidth, 40), (0.5f, 1)), 25);
        dialog.buttonCtrlx1 = DialogParts.Button(panel, "Only", Palette.Leaf, new(0, 98), 320);
        dialog.buttonCtrlx2_0 = DialogParts.Button(panel, "Left", Palette.Sky, new(-138, 98), 256);
        dialog.buttonCtrlx2_1 = DialogParts.Button(panel, "Right", Palette.Leaf, new(138, 98), 256);
        dialog.closeButtonCtrl = DialogParts.CloseButton(panel);
        return dialog;
    }

    /// <summary>The panel is as high as its texts and buttons need.</summary>
    void Arrange()
    {
        var text = Math.Max(SmallestText, contentLabel.HeightFor(TextWidth));
        contentLabel.Node.Height = text;
        var tip = uiData.ContentTip.Length == 0 ? 0 : contentTipLabel.HeightFor(TextWidth) + 20;
        contentTipLabel.Node.Y = -HeadAndMargin - text - 20;
        contentTipLabel.Node.Height = tip;
        panel.Height = HeadAndMargin + text + tip + 40 + (uiData.ButtonInfo.Count is 1 or 2 ? ButtonsHeight : 0);
    }
}
