using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Art;
using Coralby.Game.Config;
using Coralby.Game.Effects;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>
/// Shows possible moves. For a hint that the player asked for, ghosts of the cards glide to their target. For a reminder, the cards only glow, with a
/// bobbing arrow below them. If the move is to turn the waste over, the stock lights up instead. It also lights up as a reminder to draw cards.
/// </summary>
public sealed class PlaygroundCardHintLayer : Component
{
    const float ArrowSize = 64, ArrowBobDistance = 20, ArrowFadeTime = 0.2f;

    readonly List<CommonPokerCardItemForMoveHint> hintCards = [], autoRemindhintCards = [];
    PlaygroundLayer playgroundLayer = null!;
    PlaygroundCardPosLayer posLayer = null!;
    ArrowAnim autoHintArrowPosForReset = null!;
    Image autoHintArrow = null!;
    Routine? hintRoutine;
    Tween? arrowTween;

    /// <summary>Whether a hint that the player asked for is being shown.</summary>
    public bool IsHinting => hintRoutine is { HasEnded: false };

    /// <summary>Whether the stock flashes because the player asked for a hint. The next touch of a card ends it.</summary>
    public bool IsDoingNormalResetingHint => ResetingHintState == 1;

    /// <inheritdoc cref="ArrowAnim.doingResetingHintState"/>
    public int ResetingHintState => autoHintArrowPosForReset.doingResetingHintState;

    public static PlaygroundCardHintLayer Build(Node parent)
    {
        var root = parent.Add("Hints").Fill();
        var layer = root.Attach<PlaygroundCardHintLayer>();
        var stock = root.Add("StockHint").Place(0, 0, CardPaintings.Width, CardPaintings.Height);
        var frame = stock.Add("Frame").Fill().Attach<Image>();
        frame.Picture = CommonPokerCardItemForMoveHint.Halo;
        var below = new Vector2(0, -CardPaintings.Height / 2 - 10);
        var arrow = AddArrow(stock, below);
        layer.autoHintArrowPosForReset =
            stock.Attach(new ArrowAnim { target = arrow.Node, arrow = arrow, frame = frame, startAnchor = below,
                endAnchor = below - new Vector2(0, ArrowBobDistance) });
        layer.autoHintArrow = AddArrow(root, default);
        frame.TakesTouch = layer.autoHintArrow.Node.Active = false;
        return layer;
    }

    public void Init(PlaygroundLayer playground, PlaygroundCardPosLayer positionLayer)
    {
        (playgroundLayer, posLayer) = (playground, positionLayer);
        StopHint();
        StopAutoRemindTapCard(endResetAnim: true);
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
        StopDealCloseHint(isAuto: false);
        RemoveAll(hintCards);
    }

    /// <summary>Lights up the stock. Does nothing if it is lit already.</summary>
    public void StartDealCloseHint(bool isAuto)
    {
        autoHintArrowPosForReset.Node.Position = posLayer.GetCardPos(SolitairePos.Close, 0, 0);
        autoHintArrowPosForReset.StartAnim(isAuto);
    }

    /// <summary>Stops lighting up the stock. The end of a reminder doesn't stop a hint that the player asked for.</summary>
    public void StopDealCloseHint(bool isAuto)
    {
        if (!isAuto || ResetingHintState == -1) autoHintArrowPosForReset.EndAllAnim();
    }

    /// <summary>Shows a possible move once, as a reminder.</summary>
    public void ShowAutoRemindTapCard(SolitaireStep step)
    {
        var isOnStock = SolitaireHelper.IsInDeal(step.start) && SolitaireHelper.IsInDeal(step.end);
        StopAutoRemindTapCard(endResetAnim: !isOnStock);
        if (isOnStock) StartDealCloseHint(isAuto: true);
        else ShowGhostCards(step, autoRemindhintCards, FlashGhostCard);
    }

    public void StopAutoRemindTapCard(bool endResetAnim)
    {
        DoHideArrow();
        if (endResetAnim) StopDealCloseHint(isAuto: true);
        RemoveAll(autoRemindhintCards);
    }

    public void DoFadeInArrow()
    {
        autoHintArrow.Alpha = 0;
        autoHintArrow.FadeTo(1, ArrowFadeTime);
    }

    public void DoFadeOutArrow() => autoHintArrow.FadeTo(0, ArrowFadeTime);

    /// <summary>Shows the arrow at a world position, from which it moves up.</summary>
    public void DoArrowAnim(Vector2 worldPosition, float time, bool loop)
    {
        var arrow = autoHintArrow.Node;
        arrowTween?.Stop();
        arrow.MoveToFront();
        arrow.Active = true;
        arrow.WorldPosition = worldPosition;
        arrowTween = arrow.MoveBy(new(0, ArrowBobDistance), time);
        if (loop) arrowTween.Repeat();
    }

    public void DoArrowDown(float time)
    {
        arrowTween?.Stop();
        arrowTween = autoHintArrow.Node.MoveBy(new(0, -ArrowBobDistance), time);
    }

    public void DoHideArrow() => autoHintArrow.Node.Active = false;

    IEnumerator<Wait> Show(List<SolitaireStep> steps)
    {
        var pause = GetSeconds(Common_HintTimeInterval);
        foreach (var step in steps)
        {
            // The stock flashes until the player does something.
            if (step.IsOpenToCloseStep()) StartDealCloseHint(isAuto: false);
            else
            {
                ShowGhostCards(step, hintCards, GlideGhostCard);
                yield return Wait.Seconds(GetSeconds(Common_HintFadeInDuration) + GetSeconds(Common_HintMoveDuration) + GetSeconds(Common_HintFadeOutDuration));
            }
            yield return Wait.Seconds(pause);
        }
        playgroundLayer.AutoRemindTapCard.StartAutoRemindCircle(true);
    }

    void GlideGhostCard(CommonPokerCardItemForMoveHint ghost, Vector2 to)
    {
        ghost.HintFadeEffect(true);
        ghost.Node.MoveTo(to, GetSeconds(Common_HintMoveDuration)).Delay(GetSeconds(Common_HintFadeInDuration)).Ease(CardMotionCurves.Hint)
            .Then(() => ghost.HintFadeEffect(false, () => Remove(ghost, hintCards)));
    }

    void FlashGhostCard(CommonPokerCardItemForMoveHint ghost, Vector2 to)
    {
        // All cards share one arrow. If several cards move, it ends up at the last one, which lies lowest.
        DoArrowAnim(ghost.arrowPoint.PointToWorld(new(0, -ArrowBobDistance)), GetSeconds(Common_AutoHintFadeInDuration), loop: false);
        ghost.HintFadeEffect(true, () =>
        {
            DoArrowDown(GetSeconds(Common_AutoHintFadeOutDuration));
            ghost.HintFadeEffect(false, () => Remove(ghost, autoRemindhintCards), isAutoHint: true);
        }, isAutoHint: true);
    }

    /// <summary>Places a ghost over each card of a move. The callback gets the ghost and the card's target position.</summary>
    void ShowGhostCards(SolitaireStep step, List<CommonPokerCardItemForMoveHint> list, Action<CommonPokerCardItemForMoveHint, Vector2> then)
    {
        var desk = playgroundLayer.PlayCtrl.GetDeskData();
        var start = desk[step.start];
        var end = desk[step.end].Count;
        for (var i = start.Count - step.count; i < start.Count; i++, end++)
        {
            var from = posLayer.GetCardPos(new(step.start, i));
            var to = posLayer.GetCardPos(step.end, end, step.end == SolitairePos.Open ? end : posLayer.GetReferenceCardIndex(step.end));
            playgroundLayer.CreateOneMoveHintCard(start[i], ghost =>
            {
                list.Add(ghost);
                ghost.Node.Position = from;
                then(ghost, to);
            });
        }
    }

    static void Remove(CommonPokerCardItemForMoveHint ghost, List<CommonPokerCardItemForMoveHint> list)
    {
        if (list.Remove(ghost)) ghost.RemoveSelfFromPlayGround();
    }

    static void RemoveAll(List<CommonPokerCardItemForMoveHint> ghostCards)
    {
        foreach (var ghost in ghostCards) ghost.RemoveSelfFromPlayGround();
        ghostCards.Clear();
    }

    static Image AddArrow(Node parent, Vector2 place)
    {
        var image = parent.Add("Arrow").Place(place.X, place.Y, ArrowSize, ArrowSize).Attach<Image>();
        (image.PictureName, image.TakesTouch) = ("ui_course_arrow", false);
        // The arrow stands below the card and points up at it.
        image.Node.Rotation = 90;
        return image;
    }

    static float GetSeconds(SolitaireArtConfigEnum key) => SolitaireArtConfigMgr.GetValueByKey<float>(key);
}
