using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Screens;

namespace Coralby.Game.Table;

partial class GameCardItem
{
    const float TurnTime = 0.3f, DealTurnTime = 0.18f, ShakeTime = 0.2f, RotateTime = 0.6f;

    static readonly Clip[] clips =
    [
        CreatePose("Hide", isOpen: false), CreatePose("Show", isOpen: true),
        Turn("FlipOpen", TurnTime, turnsFaceUp: true), Turn("FlipClose", TurnTime, turnsFaceUp: false),
        Turn("DealOpen", DealTurnTime, turnsFaceUp: true), Turn("DealClose", DealTurnTime, turnsFaceUp: false),
        new Clip("Shake", ShakeTime).Move((0, 0, 0), (0.03f, -6, 0), (0.08f, 6, 0), (0.13f, -4, 0), (0.17f, 2, 0), (ShakeTime, 0, 0)),
        new Clip("Rotate", RotateTime).Rotate((0, 0), (RotateTime, 360)),
    ];

    static readonly Picture liftShadowPicture = Pictures.Of("card lift shadow", Cards.LiftedCardShadow());

    Node displayLayer = null!, cardFaceLayer = null!, cardBackLayer = null!, autoRemindEffect = null!;
    Image cardFace = null!, cardBack = null!, bonusIcon = null!, liftShadow = null!;
    RectUITriggerArea triggerArea = null!;

    /// <summary>The face, as it shimmers through the back for developers.</summary>
    Image? seeThroughFace;

    /// <summary>A card is two pictures, its face and its back, and a shadow while it is lifted.</summary>
    public static GameCardItem Build(Node parent)
    {
        var root = parent.Add("gamecarditem").Place(0, 0, Cards.Width, Cards.Height);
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
        card.bonusIcon = card.cardFaceLayer.AddBonusIcon();
        card.displayLayer.Clips.Add(clips);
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

    static Clip CreatePose(string name, bool isOpen) =>
        new Clip(name, 0).ScaleXY((0, 1, 1)).On("Back").Active((0, !isOpen)).On("Face").Active((0, isOpen));

    // The picture changes when the card is seen edge-on.
    static Clip Turn(string name, float length, bool turnsFaceUp) => new Clip(name, length)
        .ScaleXY((0, 1, 1), (length * 0.45f, 0.02f, 1.06f, Ease.InQuad), (length, 1, 1, Ease.OutQuad))
        .On("Back").Active((0, turnsFaceUp), (length * 0.45f, !turnsFaceUp)).On("Face").Active((0, !turnsFaceUp), (length * 0.45f, turnsFaceUp));
}
