/*
 * Builds the card drawing page and the large card that is animated over it. The page has a header
 * with the deck, progress and price, a grid of the deck's cards, a dimming veil and, on top, a
 * single DrawCardAnimMgr that is reused for each draw. A draw calls its Init, then PlayOpenAnim,
 * then PlayDisappearAnim; the caller waits on the returned playback and tween and hides the node
 * at the end.
 */
using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Home;

partial class DrawCardUI
{
    /// <summary>
    /// Draw also divides by this to find a card's row: index 9 is in row 2, counted from 0. The
    /// grid and the scrolling therefore stay in step.
    /// </summary>
    const int CardsPerRow = 4;
    const float CardWidth = 142, SCROLLRECT_ITEM_HIGHT = 210, HeaderHeight = 330;

    FlyCoinBar flyCoinBar = null!;
    EventButtonController settingBtn = null!;
    Image cover = null!;
    BaseProgressBarUIController progress = null!;
    NormalButtonTextRedPointController priceBtn = null!;
    CircleScrollViewBase cardScrollView = null!;
    DrawCardAnimMgr drawCardAnimation = null!;
    Node overlay = null!, raysBehindDeck = null!;

    public static DrawCardUI Build(Node parent) => UiKit.BuildPage<DrawCardUI>(parent, "CardDeck_name_12001", static (ui, body) =>
    {
        var panel = body.Top(HeaderHeight, "Deck").Panel(714, HeaderHeight - 20, 0, 2, ColourRole.Theme);
        var light = panel.Rays(420, -200);
        (ui.raysBehindDeck, light.CoversWindow) = (light.Node, false);
        ui.cover = panel.Picture("ui_card_deck1_cover", 256, x: -200);
        ui.flyCoinBar = panel.CoinBar(110, 96, 220);
        ui.settingBtn = panel.Round(Icon.Gear, ColourRole.Secondary, 76, 290, 96);
        ui.progress = panel.Progress(360, 44, 140, 26);
        ui.priceBtn = panel.Button<NormalButtonTextRedPointController>("", ColourRole.Price, 320, 108, 140, -74, Icon.Coin).IgnoreAccidentalTaps();
        ui.priceBtn.redPoint = ui.priceBtn.Node.Badge();
        ui.priceBtn.Node.Name = "Draw";

        // What remains of the 210 row pitch below a card of this width. The cell height becomes
        // 210 - gap, exactly the card's height, and adding the gap as spacing brings the pitch
        // back to 210.
        const float gap = SCROLLRECT_ITEM_HIGHT - CardWidth * CardPaintings.Height / CardPaintings.Width;
        ui.cardScrollView = body.Cells(714, 100, CardsPerRow, new(CardWidth, SCROLLRECT_ITEM_HIGHT - gap), static row =>
            CommonPokerCardItemWithMask.Build(row, CardWidth), spacing: gap);
        ui.cardScrollView.Node.Fill(18, 0, 18, HeaderHeight);
        // The veil is added after the page's content and the drawn card after the veil, so the
        // veil dims the page but not the card.
        ui.overlay = ui.Node.Add("Veil").Fill();
        MaskUICtrl.AddDimmingOverlay(ui.overlay);
        // Starts transparent and inactive: Draw activates it first and then fades it up from 0.
        ui.overlay.Attach<AlphaGroup>().Alpha = 0;
        ui.overlay.Active = false;
        ui.drawCardAnimation = DrawCardAnimMgr.Build(ui.Node);
    });
}

/// <summary>The card that was drawn: it comes out of its deck, turns over and flies to its place.</summary>
public sealed class DrawCardAnimMgr : Component
{
    const float DrawnCardScale = 3.2f, TurnTime = .4f;

    Image cover = null!, face = null!;

    public static DrawCardAnimMgr Build(Node parent)
    {
        var node = parent.Add("Drawn").Place(0, 0, CardPaintings.Width * DrawnCardScale, CardPaintings.Height * DrawnCardScale);
        var back = node.Add("Back").Fill().Attach<Image>();
        var face = node.Add("Face").Fill().Attach<Image>();
        back.PictureName = face.PictureName = "ui_card_back_1";
        // Close takes no time and just resets the pair to back shown, face hidden. Open fakes a
        // turn by squeezing the width: the back shrinks to 0 by 0.2 seconds, the two swap while
        // both have no width, and the face widens until 0.4 seconds. Both grow to 1.05 in height
        // halfway.
        node.Animator.Add(new AnimationClip("Close", 0).AnimateNode("Back").SetActive((0, true)).AnimateNode("Face").SetActive((0, false)),
            new AnimationClip("Open", TurnTime)
                .AnimateNode("Back").SetActive((0, true), (TurnTime / 2, false)).ScaleXY((0, 1, 1), (TurnTime / 2, 0, 1.05f, Ease.InQuad),
                    (TurnTime, 1, 1))
                .AnimateNode("Face").SetActive((0, false), (TurnTime / 2, true)).ScaleXY((0, 0, 1), (TurnTime / 2, 0, 1.05f),
                    (TurnTime, 1, 1, Ease.OutQuad)));
        node.Animator.InitialClipName = "Close";
        node.Active = false;
        return node.Attach(new DrawCardAnimMgr { cover = back, face = face });
    }

    /// <param name="start">The deck that the card comes from.</param>
    public void Init(CardDeckConfig deck, PokerCardId card, Node start)
    {
        face.PictureName = CardPictures.GetFacePictureName(card, deck, hasBoldFont: true);
        Node.Active = true;
        // Starts on the deck at a scale of 1 / 3.2, which is the plain size of a card painting.
        // PlayOpenAnim then enlarges it to 1, the full size of the node.
        Node.WorldPosition = start.WorldPosition;
        Node.Scale = new(1 / DrawnCardScale);
        Node.Rotation = 0;
        // After an earlier draw the face is still showing, so the card must be turned back before
        // it appears again.
        Node.Animator.Play("Close");
        cover.IsOn = true;
    }

    /// <summary>Moves the card to the centre and turns it over.</summary>
    public AnimationPlayback PlayOpenAnim(float seconds)
    {
        SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_flip);
        Node.MoveTo(default(Vector2), seconds).Ease(Ease.OutCubic);
        Node.ScaleTo(1, seconds).Ease(Ease.OutCubic);
        // The caller waits for the turn, which lasts TurnTime whatever the value of seconds. With
        // a move of 1/3 second, the card arrives just before the turn ends at 0.4.
        return Node.Animator.Play("Open");
    }

    public Tween PlayDisappearAnim(Node place, float seconds)
    {
        // Shrinks the card to the width of its place. Both tweens have the same time and easing,
        // so waiting for the returned move also covers the scaling.
        Node.ScaleTo(place.Width / Node.Width, seconds).Ease(Ease.InOutCubic);
        return Node.MoveToWorldPosition(place.WorldPosition, seconds).Ease(Ease.InOutCubic);
    }
}
