/*
 * Builds the popup with one row per picture and a closing button below. InitExternalData later
 * fills both arrays by index, so the same index must mean the same row in each.
 */
using Coralby.Engine;

namespace Coralby.Game.Screens;

partial class CommonSystemFlowUI
{
    const float Width = 640, RowWidth = 550, RowHeight = 250, RowGap = 20;

    readonly Image[] imageItems = new Image[MAX_ITEM_COUNT];
    readonly Text[] textItems = new Text[MAX_ITEM_COUNT];
    NormalButtonController closeBtn = null!;

    public static CommonSystemFlowUI Build(Node parent) =>
        UiKit.BuildPopup<CommonSystemFlowUI>(parent, Width, 290 + MAX_ITEM_COUNT * (RowHeight + RowGap), "HowToPlay_Title", (ui, body) =>
    {
        var rows = body.Column(RowGap, y: 64);
        for (var i = 0; i < MAX_ITEM_COUNT; i++)
        {
            var row = rows.RaisedPanel(RowWidth, RowHeight);
            // Centred in a square at the row's left end: 125 - 275 = -150. This icon stays if the
            // data doesn't hold exactly three pictures and texts.
            ui.imageItems[i] = row.Icon(Icon.Cards, 214, x: RowHeight / 2 - RowWidth / 2);
            ui.textItems[i] = row.Text("", RowWidth - RowHeight - 40, maxLines: 6, x: RowHeight / 2 - 10, size: 32);
        }
        ui.closeBtn = body.Bottom(130).Button("Message_OK_Button", width: 320, height: 96, y: 20);
    });
}
