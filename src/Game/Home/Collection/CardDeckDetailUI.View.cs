/*
 * Builds the deck window's scrolling list and the rows that go into it. A row is one node with
 * four places side by side, each holding a card and a sleeve picture at the same scale. The
 * window's other half asks the list for rows, which come from CardDeckDetailCellItem.Build, and
 * fills their cards through pokerCardItems; nothing here knows which deck is shown.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using Coralby.Game.Table;
using SkiaSharp;

namespace Coralby.Game.Home;

partial class CardDeckDetailUI
{
    /// <summary>
    /// The list spaces its rows by this height, so it must equal the 210 with which
    /// CardDeckDetailCellItem.Build makes a row.
    /// </summary>
    const float CARDDETAILCELL_HEIGHT = 210, Width = 680;

    ListView scroller = null!;

    public static CardDeckDetailUI Build(Node parent) => UiKit.BuildPopup<CardDeckDetailUI>(parent, Width, 1130, "", static (ui, body) =>
    {
        ui.scroller = body.List(Width - 30, 100, spacing: 0);
        ui.scroller.Node.Fill(2, 6, 2, 4);
        ui.scroller.Padding = (14, 14);
    }, ColourRole.Theme);
}

/// <summary>A row of four cards, each in its sleeve.</summary>
public sealed class CardDeckDetailCellItem : Component
{
    const float ColumnWidth = 152, Scale = 1.42f;

    static readonly Picture sleeve = PictureLibrary.GetOrAdd("card sleeve", new(CardPaintings.Width + 10, CardPaintings.Height + 10, static c =>
    {
        var (width, height) = (CardPaintings.Width + 10, CardPaintings.Height + 10);
        var shape = Ink.Box(0, 0, width, height, CardPaintings.CornerRadius + 3);
        using (c.ClipTo(shape))
        {
            Ink.FillShape(c, shape, Palette.Sky.A(.07f));
            Ink.FillShape(c, Ink.ParsePath(FormattableString.Invariant($"M0,{height * .62f} V{height * .42f} L{width * .66f},0 H{width}Z")),
                SKColors.White.A(.26f));
        }
        Ink.PaintLine(c, shape, Palette.Sky.A(.55f), 2);
    }) { OuterMargins = Ink.UniformMargins(2) });

    public required CommonPokerCardItem[] pokerCardItems { get; init; }

    public static CardDeckDetailCellItem Build(Node parent)
    {
        var row = parent.Box(ColumnWidth * 4, 210, name: "Cards");
        return row.Attach(new CardDeckDetailCellItem
        {
            pokerCardItems = [.. Enumerable.Range(0, 4).Select(column =>
            {
                // Subtracting 1.5 centres the four columns on the row: x is -228, -76, 76 and 228.
                var place = row.Box(0, 0, (column - 1.5f) * ColumnWidth, name: "Place");
                place.Scale = new(Scale);
                var card = CommonPokerCardItem.Build(place);
                // Added after the card, so the translucent sleeve is drawn over it.
                place.Picture(sleeve).Node.Name = "Mask";
                return card;
            })],
        });
    }
}
