using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

partial class PlaygroundCardPosLayer
{
    static readonly Picture emptySlot = Pictures.Of("card slot", Cards.Slot()), emptyStock = Pictures.Of("card slot again", Cards.Slot(sign: "again"));

    readonly Node[] finalTargetImages = new Node[4], deskTargetImages = new Node[7], cardPosParents = new Node[(int)SolitairePos.Count];
    Node resetDealImage = null!;

    /// <summary>The touch areas of the stock and of the waste.</summary>
    public RectUITriggerArea CloseResetTriggerArea { get; private set; } = null!;
    public RectUITriggerArea OpenTopTriggerArea { get; private set; } = null!;

    Node movingLayer = null!, dragLayer = null!, topLayer = null!;

    /// <summary>The empty places, then the piles in their order, then what flies, what is in the hand, and what lies above all.</summary>
    public static PlaygroundCardPosLayer Build(Node parent)
    {
        var root = parent.Add("CardLayer").Fill();
        var layer = root.Attach<PlaygroundCardPosLayer>();
        layer.resetDealImage = AddSlot(root, "Stock", emptyStock);
        for (var i = 0; i < 4; i++) layer.finalTargetImages[i] = AddSlot(root, $"Foundation {i}", emptySlot);
        for (var i = 0; i < 7; i++) layer.deskTargetImages[i] = AddSlot(root, $"Column {i}", emptySlot);
        for (var pos = SolitairePos.Close; pos < SolitairePos.Count; pos++) layer.cardPosParents[(int)pos] = root.Add(pos.ToString()).Fill();
        layer.movingLayer = root.Add("Moving").Fill();
        layer.dragLayer = root.Add("Drag").Fill();
        layer.topLayer = root.Add("Top").Fill();
        layer.CloseResetTriggerArea = AddArea(root, "StockArea", 0);
        layer.OpenTopTriggerArea = AddArea(root, "WasteArea", 2);
        return layer;
    }

    public Node GetCardParentLayer(SolitairePos pos) => cardPosParents[(int)pos];

    public Node GetCardMovingParentLayer() => movingLayer;

    public Node GetCardDragParentLayer() => dragLayer;

    public Node GetCardTopParentLayer() => topLayer;

    void PlaceSlots()
    {
        resetDealImage.Position = CloseResetTriggerArea.Node.Position = closePos;
        OpenTopTriggerArea.Node.Size = new(Cards.Width + 2 * cardIntervalInOpenH, Cards.Height);
        OpenTopTriggerArea.Node.Position = openPos - new Vector2(cardIntervalInOpenH, 0);
        for (var i = 0; i < finalTargetImages.Length; i++) finalTargetImages[i].Position = finalPos + new Vector2(CARD_INTERVAL_H_FINAL * i, 0);
        for (var i = 0; i < deskTargetImages.Length; i++) deskTargetImages[i].Position = desk0 + new Vector2(CARD_INTERVAL_H_DESK * i, 0);
    }

    static Node AddSlot(Node parent, string name, Picture picture)
    {
        var node = parent.Add(name).Place(0, 0, Cards.Width, Cards.Height);
        var image = node.Attach<Image>();
        (image.Picture, image.Touch) = (picture, false);
        return node;
    }

    static RectUITriggerArea AddArea(Node parent, string name, float extra) =>
        parent.Add(name).Place(0, 0, Cards.Width + extra, Cards.Height).Attach<RectUITriggerArea>();
}
