using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>
/// Shows moves. Asked for by the player, ghosts of the cards glide to their target; as a reminder the cards only glow, under a
/// bobbing arrow. A draw or a turn of the waste lights up the stock.
/// </summary>
public sealed class PlaygroundCardHintLayer : Component
{
    const float ArrowSize = 64, ArrowBob = 20;

    readonly List<CommonPokerCardItemForMoveHint> hintCards = [], autoRemindhintCards = [];
    PlaygroundLayer playgroundLayer = null!;
    ArrowAnim autoHintArrowPosForReset = null!;
    Image autoHintArrow = null!;
    Routine? hintRoutine;

    /// <summary>Whether a move that the player asked for is being shown.</summary>
    public bool IsHinting => hintRoutine is { HasEnded: false } || autoHintArrowPosForReset.doingResetingHintState == 1;

    public static PlaygroundCardHintLayer Build(Node parent)
    {
        var root = parent.Add("Hints").Fill();
        var layer = root.Attach<PlaygroundCardHintLayer>();
        var stock = root.Add("StockHint").Place(0, 0, Cards.Width, Cards.Height);
        var frame = stock.Add("Frame").Fill().Attach<Image>();
        frame.Picture = Pictures.Of("card halo", Cards.Halo(Palette.Gold));
        var above = new Vector2(0, -Cards.Height / 2 - 10);
        var arrow = AddArrow(stock, above);
        layer.autoHintArrowPosForReset = stock.Attach(new ArrowAnim { target = arrow.Node, arrow = arrow, frame = frame, startAnchor = above, endAnchor = above - new Vector2(0, ArrowBob) });
        layer.autoHintArrow = AddArrow(root, default);
        frame.Touch = layer.autoHintArrow.Node.Active = false;
        return layer;
    }

    public void Init(PlaygroundLayer playground)
    {
        playgroundLayer = playground;
        StopHint();
        StopAutoRemindTapCard();
    }

    /// <summary>Shows moves one after another.</summary>
    public void ShowHintSteps(List<SolitaireStep> steps)
    {
        StopHint();
        hintRoutine = Run(Show(steps));
    }

    public void StopHint()
    {
        hintRoutine?.Stop();
        autoHintArrowPosForReset.EndAllAnim();
        RemoveAll(hintCards);
    }

    /// <summary>One showing of a reminder.</summary>
    public void ShowAutoRemindTapCard(SolitaireStep step)
    {
        if (SolitaireHelper.IsInDeal(step.end))
        {
            LightStock(isAuto: true);
            return;
        }
        RemoveAll(autoRemindhintCards);
        ShowGhosts(step, autoRemindhintCards, (ghost, _) =>
        {
            ghost.HintFadeEffect(true, isAutoHint: true, callbackOnFinish: () => ghost.HintFadeEffect(false, isAutoHint: true));
        });
        var top = playgroundLayer.PlayCtrl.GetDeskData()[step.start].Count - 1;
        var arrow = autoHintArrow.Node;
        World.Motion.Stop(arrow);
        arrow.Active = true;
        arrow.Position = PlaceOf(step.start, top) - new Vector2(0, Cards.Height / 2 + ArrowBob);
        autoHintArrow.Alpha = 0;
        autoHintArrow.FadeTo(1, 0.2f);
        arrow.MoveBy(new(0, ArrowBob), Seconds(Common_AutoHintFadeInDuration)).Repeat(2, backAndForth: true).Then(() => autoHintArrow.FadeTo(0, 0.2f));
    }

    public void StopAutoRemindTapCard()
    {
        if (autoHintArrowPosForReset.doingResetingHintState == -1) autoHintArrowPosForReset.EndAllAnim();
        World.Motion.Stop(autoHintArrow.Node);
        autoHintArrow.Node.Active = false;
        RemoveAll(autoRemindhintCards);
    }

    IEnumerator<Wait> Show(List<SolitaireStep> steps)
    {
        var pause = Seconds(Common_HintTimeInterval);
        foreach (var step in steps)
        {
            // It flashes until the player does something.
            if (step.IsOpenToCloseStep()) LightStock(isAuto: false);
            else
            {
                ShowGhosts(step, hintCards, Glide);
                yield return Wait.Seconds(Seconds(Common_HintFadeInDuration) + Seconds(Common_HintMoveDuration) + Seconds(Common_HintFadeOutDuration));
            }
            yield return Wait.Seconds(pause);
        }
        playgroundLayer.AutoRemindTapCard.StartAutoRemindCircle(true);
    }

    void Glide(CommonPokerCardItemForMoveHint ghost, Vector2 to)
    {
        ghost.HintFadeEffect(true);
        ghost.Node.MoveTo(to, Seconds(Common_HintMoveDuration)).Delay(Seconds(Common_HintFadeInDuration)).Ease(TableCurves.Hint).Then(() => ghost.HintFadeEffect(false, callbackOnFinish: () =>
        {
            if (hintCards.Remove(ghost)) World.Pool.GiveBack(ghost.Node);
        }));
    }

    void LightStock(bool isAuto)
    {
        autoHintArrowPosForReset.Node.Position = playgroundLayer.CardPosLayer.GetCardPos(SolitairePos.Close, 0, 0);
        autoHintArrowPosForReset.StartAnim(isAuto);
    }

    /// <summary>Lays a ghost over each card of a move, and tells what to do with it and where its card would go.</summary>
    void ShowGhosts(SolitaireStep step, List<CommonPokerCardItemForMoveHint> list, Action<CommonPokerCardItemForMoveHint, Vector2> then)
    {
        var places = playgroundLayer.CardPosLayer;
        var (start, end) = (playgroundLayer.PlayCtrl.GetDeskData()[step.start], playgroundLayer.PlayCtrl.GetDeskData()[step.end].Count);
        for (var i = start.Count - step.count; i < start.Count; i++, end++)
        {
            var (card, from) = (start[i], PlaceOf(step.start, i));
            var to = places.GetCardPos(step.end, end, step.end == SolitairePos.Open ? end : places.GetSpread(step.end));
            World.Pool.Take<CommonPokerCardItemForMoveHint>("GameCardItemForMovingHint", ghost =>
            {
                if (ghost == null) return;
                list.Add(ghost);
                ghost.Node.MoveTo(places.GetCardTopParentLayer(), Keep.Nothing);
                ghost.Node.Position = from;
                var data = playgroundLayer.GameUI.BaseUIData;
                ghost.Init(card, data.cardFrontConfig, data.cardBackConfig, data.isCardFontBoldFaced);
                then(ghost, to);
            });
        }
    }

    void RemoveAll(List<CommonPokerCardItemForMoveHint> ghosts)
    {
        foreach (var ghost in ghosts) World.Pool.GiveBack(ghost.Node);
        ghosts.Clear();
    }

    Vector2 PlaceOf(SolitairePos pos, int index) => playgroundLayer.CardPosLayer.GetCardPos(new(pos, index));

    static Image AddArrow(Node parent, Vector2 place)
    {
        var image = parent.Add("Arrow").Place(place.X, place.Y, ArrowSize, ArrowSize).Attach<Image>();
        (image.PictureName, image.Touch) = ("ui_course_arrow", false);
        // From below it points up at the card.
        image.Node.Rotation = 90;
        return image;
    }

    static float Seconds(SolitaireArtConfigEnum key) => SolitaireArtConfigMgr.GetValueByKey<float>(key);
}
