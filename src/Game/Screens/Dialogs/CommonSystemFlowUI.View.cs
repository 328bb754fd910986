using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;

namespace Coralby.Game.Screens;

partial class CommonSystemFlowUI
{
    const float Width = 640, RowHeight = 260;

    readonly Image[] imageItems = new Image[MAX_ITEM_COUNT];
    readonly Text[] textItems = new Text[MAX_ITEM_COUNT];
    NormalButtonController closeBtn = null!;

    public static CommonSystemFlowUI Build(Node parent)
    {
        var (window, panel) = DialogParts.Popup<CommonSystemFlowUI>(parent, Width, 300 + MAX_ITEM_COUNT * (RowHeight + 20));
        DialogParts.Title(panel).Node.Attach<StyledTextBind>().Key = "HowToPlay_Title";
        for (var i = 0; i < MAX_ITEM_COUNT; i++)
        {
            var row = panel.Add("Page").Place((0.5f, 1), (0, -120 - i * (RowHeight + 20)), (Width - 90, RowHeight), (0.5f, 1));
            row.Attach<Image>().Picture = Pictures.Of("row", Ui.Row(300, 110));
            window.imageItems[i] = row.Add("Picture").Place((0, 0.5f), (130, 0), (220, 220)).Attach<Image>();
            window.imageItems[i].KeepProportions = true;
            window.textItems[i] = DialogParts.Label(row.Add("Text").Fill(260, 16, 20, 16), 29);
            window.textItems[i].Fit(29, 18);
        }
        window.closeBtn = DialogParts.Button<NormalButtonController>(panel, "Close", Palette.Leaf, new(0, 86), 320, "Message_OK_Button");
        return window;
    }
}
