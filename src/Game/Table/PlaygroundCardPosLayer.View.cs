/*
 * Builds the node tree of the card table and keeps the layers in which cards rest, fly, are
 * dragged or are shown on top. Build only creates the nodes, with slots and touch areas at the
 * origin; the order of its calls is the drawing order. PlaceSlots moves the slots and touch areas
 * once Init has computed the positions, and again when the hand direction changes. The layers fill
 * one root, so a position from GetCardPos holds in each of them.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

partial class PlaygroundCardPosLayer
{
    /// <summary>The touch area of a card. It includes half the gap on each side and a little room below, to be easier to hit.</summary>
    internal static class CardTouchArea
    {
        const float ExtraHeightBelow = 20;

        /// <summary>
        /// As wide as the step between columns, so for a right-handed player the areas of the stock
        /// at X 318 and the waste at 212 meet without overlapping.
        /// </summary>
        public const float Width = CARD_INTERVAL_H_DESK, Height = CardPaintings.Height + ExtraHeightBelow;

        /// <summary>
        /// Positions are centres: growing by 20 and moving down by 10 leaves the top edge at the
        /// top of the card and puts the whole gain below it.
        /// </summary>
        public static readonly Vector2 Offset = new(0, -ExtraHeightBelow / 2);
    }

    readonly Node[] finalTargetImages = new Node[4], deskTargetImages = new Node[7], cardPosParents = new Node[(int)SolitairePos.Count];
    Node resetDealImage = null!, cardMovingLayer = null!, cardDragLayer = null!, cardTopLayer = null!;

    /// <summary>The touch areas of the stock and of the waste.</summary>
    public RectUITriggerArea closeResetTriggerArea { get; private set; } = null!;
    public RectUITriggerArea openTopTriggerArea { get; private set; } = null!;

    public PlaygroundResItem SlotPictures { get; private set; } = null!;

    /// <summary>Builds, from back to front: empty slots, piles, flying cards, dragged cards, and a layer for hints and the win animation.</summary>
    public static PlaygroundCardPosLayer Build(Node parent)
    {
        var root = parent.Add("CardLayer").Fill();
        var layer = root.Attach<PlaygroundCardPosLayer>();
        layer.resetDealImage = AddSlot(root, "Stock");
        for (var i = 0; i < 4; i++) layer.finalTargetImages[i] = AddSlot(root, $"Foundation {i}");
        for (var i = 0; i < 7; i++) layer.deskTargetImages[i] = AddSlot(root, $"Column {i}");
        layer.SlotPictures = root.Attach(new PlaygroundResItem
        {
            finalResImages = Array.ConvertAll(layer.finalTargetImages, static node => node.Get<Image>()!),
            resetResImage = layer.resetDealImage.Get<Image>()!,
        });
        // A later position in the enum is drawn over an earlier one. GetCardParentLayer relies on
        // the index being the enum's number.
        for (var pos = SolitairePos.Close; pos < SolitairePos.Count; pos++) layer.cardPosParents[(int)pos] = root.Add(pos.ToString()).Fill();
        layer.cardMovingLayer = root.Add("Moving").Fill();
        layer.cardDragLayer = root.Add("Drag").Fill();
        layer.cardTopLayer = root.Add("Top").Fill();
        layer.closeResetTriggerArea = AddTouchArea(root, "StockArea");
        layer.openTopTriggerArea = AddTouchArea(root, "WasteArea");
        return layer;
    }

    public Node GetCardParentLayer(SolitairePos pos) => cardPosParents[(int)pos];

    public Node GetCardMovingParentLayer() => cardMovingLayer;

    public Node GetCardDragParentLayer() => cardDragLayer;

    public Node GetCardTopParentLayer() => cardTopLayer;

    /// <summary>Fades the empty slots in for a deal.</summary>
    public void FadeInSlots()
    {
        foreach (var slot in (ReadOnlySpan<Node>)[resetDealImage, .. finalTargetImages, .. deskTargetImages])
        {
            var image = slot.Get<Image>()!;
            // Starts from invisible at each call, or a second deal would have nothing to fade.
            image.Alpha = 0;
            image.FadeTo(1, .3f);
        }
    }

    void PlaceSlots()
    {
        resetDealImage.Position = posStock;
        closeResetTriggerArea.Node.Position = posStock + CardTouchArea.Offset;
        openTopTriggerArea.Node.Position = posOpen + CardTouchArea.Offset;
        // For the right hand these lie at X -318, -212, -106 and 0, for the left at 0, 106, 212
        // and 318.
        for (var i = 0; i < finalTargetImages.Length; i++)
            finalTargetImages[i].Position = posFirstFoundation + new Vector2(CARD_INTERVAL_H_FINAL * i, 0);
        for (var i = 0; i < deskTargetImages.Length; i++) deskTargetImages[i].Position = posDesk0 + new Vector2(CARD_INTERVAL_H_DESK * i, 0);
    }

    /// <summary>
    /// The image ignores touches; taps on the stock go to its separate touch area.
    /// </summary>
    static Node AddSlot(Node parent, string name)
    {
        var node = parent.Add(name).Place(0, 0, CardPaintings.Width, CardPaintings.Height);
        var image = node.Attach<Image>();
        (image.Picture, image.TakesTouch) = (PlaygroundResItem.EmptySlot, false);
        return node;
    }

    static RectUITriggerArea AddTouchArea(Node parent, string name) =>
        parent.Add(name).Place(0, 0, CardTouchArea.Width, CardTouchArea.Height).Attach<RectUITriggerArea>();
}
