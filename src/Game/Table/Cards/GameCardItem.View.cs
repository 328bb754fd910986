/*
 * Builds the card's node tree and the clips that the rest of the class plays by name. The root
 * holds the shadow, the glow, the display layer with back and face, and the touch area. Turns and
 * shakes animate only the display layer while flights move and scale the root, so a card can turn
 * as it flies. Build fills the node fields, so it has to run before the other methods.
 */
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameCardItem
{
    /// <summary>
    /// Seconds. A turn swaps its pictures at 45% of its length: after 0.09 for TurnTime and 0.081
    /// for DealTurnTime.
    /// </summary>
    const float TurnTime = 0.2f, DealTurnTime = 0.18f, ShakeTime = 0.2f, SpinTime = 0.6f;

    /// <summary>
    /// SetShowState joins "Deal" or "Flip" to "Open" or "Close", and SetShowStateImmediately plays
    /// "Show" or "Hide", so these names must match there.
    /// </summary>
    static readonly AnimationClip[] clips =
    [
        CreatePoseClip("Hide", isOpen: false), CreatePoseClip("Show", isOpen: true),
        CreateTurnClip("FlipOpen", TurnTime, turnsFaceUp: true), CreateTurnClip("FlipClose", TurnTime, turnsFaceUp: false),
        CreateTurnClip("DealOpen", DealTurnTime, turnsFaceUp: true), CreateTurnClip("DealClose", DealTurnTime, turnsFaceUp: false),
        new AnimationClip("Shake", ShakeTime).Move((0, 0, 0), (0.03f, -6, 0), (0.08f, 6, 0), (0.13f, -4, 0), (0.17f, 2, 0), (ShakeTime, 0, 0)),
        new AnimationClip("Rotate", SpinTime).Rotate((0, 0), (SpinTime, 360)),
    ];

    static readonly Picture liftShadowPicture = PictureLibrary.GetOrAdd("card lift shadow", CardPaintings.LiftedCardShadow());

    Node displayLayer = null!, cardFaceLayer = null!, cardBackLayer = null!, autoRemindEffect = null!;
    Image cardFace = null!, cardBack = null!, bonusIcon = null!, liftShadow = null!;
    RectUITriggerArea triggerArea = null!;

    /// <summary>A translucent face over the back, for developers.</summary>
    Image? seeThroughFace;

    /// <summary>Builds a card from two pictures, its face and its back, and a shadow that shows while it is lifted.</summary>
    public static GameCardItem Build(Node parent)
    {
        var root = parent.Add("gamecarditem").Place(0, 0, CardPaintings.Width, CardPaintings.Height);
        var card = root.Attach<GameCardItem>();
        card.liftShadow = AddPicture(root.Add("Lift").Fill());
        card.liftShadow.Picture = liftShadowPicture;
        card.autoRemindEffect = root.Add("Glow").Fill();
        AddPicture(card.autoRemindEffect).Picture = CommonPokerCardItemForMoveHint.Halo;
        card.autoRemindEffect.Active = false;
        card.displayLayer = root.Add("Layer").Fill();
        card.cardBackLayer = card.displayLayer.Add("Back").Fill();
        card.cardBack = AddPicture(card.cardBackLayer);
        card.cardFaceLayer = card.displayLayer.Add("Face").Fill();
        card.cardFace = AddPicture(card.cardFaceLayer);
        // Hangs on the face layer, so it disappears with the face when the card turns down.
        card.bonusIcon = card.cardFaceLayer.AddBonusIcon();
        card.displayLayer.Animator.Add(clips);
        // A child of the root, not of the display layer, so a turn doesn't squeeze it. It stays
        // off until SetTriggerAreaEnable switches it on.
        var area = root.Add("TriggerArea").Place(0, 0, PlaygroundCardPosLayer.CardTouchArea.Width, PlaygroundCardPosLayer.CardTouchArea.Height);
        area.Active = false;
        card.triggerArea = area.Attach<RectUITriggerArea>();
        PlaygroundTapDragEventHandler.Bind(card.triggerArea, () => card);
        return card;
    }

    static Image AddPicture(Node node)
    {
        var image = node.Attach<Image>();
        image.TakesTouch = false;
        return image;
    }

    /// <summary>
    /// Lasts no time, but also restores full width, so a card whose turn is cut short near 0.02 of
    /// its width doesn't stay thin.
    /// </summary>
    static AnimationClip CreatePoseClip(string name, bool isOpen) =>
        new AnimationClip(name, 0).ScaleXY((0, 1, 1)).AnimateNode("Back").SetActive((0, !isOpen)).AnimateNode("Face").SetActive((0, isOpen));

    // The picture changes when the card is seen edge-on.
    static AnimationClip CreateTurnClip(string name, float length, bool turnsFaceUp) => new AnimationClip(name, length)
        .ScaleXY((0, 1, 1), (length * 0.45f, 0.02f, 1.06f, Ease.InQuad), (length, 1, 1, Ease.OutQuad))
        .AnimateNode("Back").SetActive((0, turnsFaceUp), (length * 0.45f, !turnsFaceUp))
        .AnimateNode("Face").SetActive((0, !turnsFaceUp), (length * 0.45f, turnsFaceUp));
}
