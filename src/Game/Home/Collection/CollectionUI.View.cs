/*
 * Builds the themes page: a counter strip, three tabs and one scrolling grid per tab, along with
 * the entries for decks and table backgrounds. Entries keep no theme data: their Show methods copy
 * a theme's state into pictures, marks and locks and bind the tap callback. The window's other
 * half creates entries with the Build methods and calls Show again whenever a choice changes, so
 * Show must set each state in both directions.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Art.Sea;
using Coralby.Game.Common;
using Coralby.Game.Effects;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

partial class CollectionUI
{
    /// <summary>
    /// The index is the tab's page number: 0 for faces, 1 for backs, 2 for backgrounds.
    /// InitExternalData relies on this order.
    /// </summary>
    readonly ScrollView[] grids = new ScrollView[3];
    FlyCoinBar flyCoinBar = null!;
    EventButtonController settingBtn = null!;
    Tabs tabs = null!;
    Node helpTipPoint = null!;

    public static CollectionUI Build(Node parent) =>
        UiKit.BuildSeaPage<CollectionUI>(parent, "Collection_title", WaterPalette.Lagoon, static (ui, body) =>
    {
        const float head = 106;
        var counters = body.AddCounterStrip();
        ui.flyCoinBar = counters.CoinBar(-260, 4, 208);
        ui.settingBtn = counters.Round(Icon.Gear, ColourRole.Secondary, 76, 318, 4);
        ui.tabs = body.Top(head, "Pages").Tabs(["Collection_faces", "Collection_backs", "Collection_backgrounds"], 700, 78, y: -2);
        ui.helpTipPoint = body.Add("Guide").Place((.5f, 1), (0, -head - 60), (0, 0));
        for (var i = 0; i < ui.grids.Length; i++)
        {
            var view = ui.grids[i] = body.ScrollView(730, 100);
            view.Node.Fill(0, -40, 0, head);
            var grid = view.Content.Attach<Grid>();
            // The columns follow from the entry widths, with gaps of 18 in a view 730 wide: one
            // deck of 700, four backs of 158 (686 in all) or two backgrounds of 340 (698).
            grid.Columns = i switch { 0 => 1, 1 => 4, _ => 2 };
            grid.Spacing = new(18);
            grid.Padding = (0, 70, 0, 24);
            grid.FitsHeightToContent = true;
        }
    });
}

/// <summary>List entry for a deck, with some of its cards.</summary>
public sealed class CollectionCardFaceItem : Component
{
    const float Width = 700, Height = 200, CardWidth = 112;

    /// <summary>
    /// The position here is also the index into the cards array, so Build and Show stay in step
    /// when an entry is added, provided that the row still has room for it.
    /// </summary>
    static readonly PokerCardId[] previewCards = [PokerCardId.Heart_J, PokerCardId.Spade_Q, PokerCardId.Diamond_K, PokerCardId.Club_A];

    ThemeCell cell = null!;
    Text title = null!;
    Image[] cards = null!;

    public static CollectionCardFaceItem Build(Node parent)
    {
        var cell = ThemeCell.Build(parent, Width, "ui_card_deck1_cover", 150);
        cell.Picture.Node.Position = new(96 - Width / 2, 14);
        var title = cell.Node.Heading("", 168, size: 24, x: 96 - Width / 2, y: 26 - Height / 2);
        // The x values are relative to the cell's centre: -100, 20, 140 and 260. The last card
        // ends at 316, inside the half width of 350.
        var cards = previewCards.Select((_, i) => cell.Node.Picture("ui_card_back_1", CardWidth, x: 250 + i * (CardWidth + 8) - Width / 2)).ToArray();
        // The check mark and the lock must lie above the cards.
        cell.CheckMark.MoveToFront();
        cell.Node.Find("Lock")!.MoveToFront();
        return cell.Node.Attach(new CollectionCardFaceItem { cell = cell, title = title, cards = cards });
    }

    public void Show(OwnCardDeckData deck, Action onClick)
    {
        // Must come before the loop, which reads the cover's alpha after this call. The deck needs
        // its configData; a null one throws here.
        cell.Show(deck.configData!.ResCover, deck.IsUsing, !deck.IsOwn, onClick);
        title.SetText(deck.configData.NameKey);
        for (var i = 0; i < cards.Length; i++)
        {
            cards[i].PictureName = CardPictures.GetFacePictureName(previewCards[i], deck.configData, hasBoldFont: true);
            // Gives the sample cards the same alpha as the cover, so the whole entry looks alike.
            cards[i].Alpha = cell.Picture.Alpha;
        }
    }
}

/// <summary>A background for the card table, or the level that unlocks it.</summary>
public sealed partial class CollectionBackgroundItem : Component
{
    const float Width = 340, Height = 640, Rim = 12;

    Image background = null!;
    Text title = null!, unlockLevel = null!;
    Node selectionFrame = null!, checkMark = null!, lockCover = null!;
    /// <summary>
    /// Stays null until StartLoading first creates the spinner, so code that touches it must allow
    /// for null.
    /// </summary>
    Node? loadingRing;
    EventButtonController chooseBtn = null!;

    public static CollectionBackgroundItem Build(Node parent)
    {
        var node = parent.Box(Width, Height, name: "Background");
        node.RaisedPanel(Width, Height);
        var frame = node.Picture(PictureLibrary.GetOrAdd("gold row", HomeArt.GoldRimmedRow(120, 100)), Width, Height).Node;
        var window = node.Add("Window").Fill(Rim, Rim, Rim, Rim);
        window.Attach<Mask>().Radius = 22;
        // About 742 high at this width, which is more than the window, so the mask cuts off the
        // excess and rounds the corners.
        var picture = window.Picture("ui_background_01", Width, Width * 1680 / 770);
        var title = node.Title("", Width - 50, size: 32, colourBehind: Palette.Sea, y: Height / 2 - 50);
        var mark = node.CheckMark(70, Width / 2 - 40, 44 - Height / 2).Node;
        // A child of the masked window, so the dark cover gets the same rounded corners and leaves
        // the rim free.
        var cover = window.Add("Locked").Fill().Attach<SolidRectangle>();
        (cover.Tint, cover.TakesTouch) = (Palette.DeepBlue.WithAlpha(120), false);
        cover.Node.Icon(Icon.Lock, 130, 0, 20);
        var level = cover.Node.Title("", Width - 60, size: 34, colourBehind: Palette.DeepBlue, y: -90);
        return node.Attach(new CollectionBackgroundItem
        {
            background = picture, title = title, unlockLevel = level, selectionFrame = frame, checkMark = mark, lockCover = cover.Node,
                chooseBtn = node.MakeTappable(),
        });
    }

    public void Show(BackgroundData data, bool isChosen, Action onClick)
    {
        background.PictureName = data.configData!.BgSmallName;
        title.SetText(data.configData.BgTitle);
        // Set for owned backgrounds too; they don't show it, because the text lies under
        // lockCover, which is inactive for them.
        unlockLevel.SetText("bg_unlock_key", data.configData.UnlockLv);
        selectionFrame.Active = isChosen;
        checkMark.Active = isChosen;
        lockCover.Active = !data.IsOwn;
        chooseBtn.Init(onClick);
        // Only an owned background can be chosen; the state is set on every call because the same
        // entry may be shown again after its state changes.
        chooseBtn.SetButtonState(data.IsOwn);
        StopLoading();
    }

    /// <summary>
    /// Does nothing if no spinner was ever created.
    /// </summary>
    public void StopLoading() => loadingRing?.Active = false;
}
