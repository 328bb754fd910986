using System.Numerics;
using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

/// <summary>
/// The view of one playing card. Other classes decide where the card flies and when it turns. Its touch area is already at the target while the
/// card is still flying there, so that no tap is lost.
/// </summary>
public sealed partial class GameCardItem : Component, IEventObserver
{
    const float ArrivalDistance = 1, ReminderGlowTime = 1.2f, SeeThroughAlpha = 0.3f;

    bool isBoldFaced;
    CardBackSourceConfig? cardBackConfig;
    CardBonusData? cardBonusDataInView;
    SolitaireCardLocation? lastLogicLocation;
    CardTurnOverState turnOverState;
    Routine? reminderGlowRoutine;
    int currentFlipNumber;

    /// <summary>The kind of move that made the card fly; None at rest.</summary>
    public SolitaireMoveType MovingTypeInView { get; private set; }

    /// <summary>The table on which the card lies. Null for a card that is only displayed.</summary>
    public PlaygroundLayer? PlaygroundLayer { get; set; }

    public PlaygroundTapDragEventHandler? TapDragEventHandler { get; set; }

    /// <summary>Suit and rank of the card, and whether it is face up in the game logic.</summary>
    public SolitaireCardData CardDataInView { get; private set; } = new();

    /// <summary>The deck that the card's face comes from. The player may change it during the deal.</summary>
    public CardDeckConfig? cardFaceConfig { get; private set; }

    /// <summary>Position of the card, or the target of its flight.</summary>
    public Vector2 TargetPosition { get; private set; }

    /// <summary>Whether the face is shown, or will be once the card has turned.</summary>
    public bool showStateInView { get; private set; }

    public bool IsTurningOver => turnOverState == CardTurnOverState.TurningOver;

    /// <summary>Whether other cards cover this one completely, so that it isn't drawn.</summary>
    public bool IsCovered
    {
        set
        {
            cardFace.IsOn = cardBack.IsOn = !value;
            if (seeThroughFace != null) seeThroughFace.IsOn = !value;
        }
    }

    /// <summary>Height of the part of the card that the next card doesn't cover.</summary>
    public float VisibleHeight
    {
        set => cardFace.VisibleHeight = cardBack.VisibleHeight = value;
    }

    /// <summary>Whether the card lies flat and still, so that it hides what is beneath it.</summary>
    public bool IsAtRest => !IsTurningOver && MovingTypeInView == SolitaireMoveType.None && Node.Scale == Vector2.One;

    /// <summary>Binds the view to a card, with its design and the item on it.</summary>
    public void SetCardData(SolitaireCardData card, bool hasBoldFont, CardBackSourceConfig? back, CardDeckConfig? face, CardBonusData? bonus)
    {
        cardFaceConfig = face;
        SetCardData(card, hasBoldFont, back, bonus);
    }

    /// <summary>Binds the view to a card, and keeps the current deck design.</summary>
    public void SetCardData(SolitaireCardData card, bool hasBoldFont, CardBackSourceConfig? back, CardBonusData? bonus = null)
    {
        CardDataInView = card;
        isBoldFaced = hasBoldFont;
        cardBackConfig = back;
        cardBonusDataInView = bonus;
        RefreshPileLocation();
        UpdateContent();
        GameMain.Event.RegisterObserver(this);
    }

    public void UpdateContent()
    {
        UpdateCardBack();
        UpdateCardNum();
        SetBonusIconState(0);
    }

    /// <summary>Shows the item on the card, or hides it once it has been collected. The delay is in seconds.</summary>
    public void SetBonusIconState(float delay)
    {
        if (delay > 0) RunAfter(delay, () => SetBonusIconState(0));
        else bonusIcon.ShowBonus(cardBonusDataInView, cardFaceConfig);
    }

    /// <summary>Returns the icon of the item on the card, from which the item flies off.</summary>
    public Node GetBonusIconTransform() => bonusIcon.Node;

    public void UpdateCardBack()
    {
        if (cardBackConfig != null) cardBack.PictureName = cardBackConfig.CardBackName;
    }

    public void UpdateCardNum()
    {
        cardFace.PictureName = CardPictures.GetFacePictureName((PokerCardId)CardDataInView.GetId(), cardFaceConfig, isBoldFaced);
        if (!SolitaireArtConfigMgr.GetValueByKey<bool>(Design_DebugLookThrough)) return;
        seeThroughFace ??= AddPicture(cardBackLayer.Add("Seen").Fill());
        (seeThroughFace.PictureName, seeThroughFace.Alpha) = (cardFace.PictureName, SeeThroughAlpha);
    }

    /// <summary>Lays the card face down, ready to be dealt.</summary>
    public void InitBeforeDeal(Vector2 place)
    {
        MovingTypeInView = SolitaireMoveType.None;
        Node.Position = TargetPosition = place;
        Node.Scale = Vector2.One;
        SetShowState(false, false, true);
    }

    /// <summary>Turns the card. Returns true if the turn is animated; the callback is only called then.</summary>
    public bool SetShowState(bool newShowState, bool withAni, bool isInDealArea, Action? callbackOnComplete = null, bool withSound = false)
    {
        if (!withAni || newShowState == showStateInView)
        {
            SetShowStateImmediately(newShowState, ShowStateRefreshType.Normal);
            return false;
        }
        showStateInView = newShowState;
        turnOverState = CardTurnOverState.TurningOver;
        SetTriggerAreaEnable(false);
        if (withSound) SoundConfigManager.PlayAudio(SoundConfigEnum.au_common_click);
        var flipNumber = ++currentFlipNumber;
        displayLayer.Animator.Play((isInDealArea ? "Deal" : "Flip") + (newShowState ? "Open" : "Close"), end =>
        {
            if (flipNumber != currentFlipNumber || end == AnimationEndReason.NodeGone) return;
            SetShowStateImmediately(CardDataInView.visible, ShowStateRefreshType.TurnOverFinish);
            if (PlaygroundLayer?.GameUI.GameLifeState == GameLevelLifeState.InGame) SetTriggerAreaEnable(true);
            callbackOnComplete?.Invoke();
        });
        return true;
    }

    public void SetShowStateImmediately(bool showState, ShowStateRefreshType refreshType)
    {
        if (refreshType == ShowStateRefreshType.Normal && showState == showStateInView) return;
        currentFlipNumber++;
        turnOverState = CardTurnOverState.End;
        showStateInView = showState;
        displayLayer.Animator.Play(showState ? "Show" : "Hide");
    }

    /// <summary>Moves the card to its place. Returns whether it has to fly. The callback runs on arrival, with the same value.</summary>
    public bool MoveToTargetPos(Vector2 newLocalPos, SolitaireCardLocation targetLocation, SolitaireMoveType moveType, Action<bool>? callbackOnMoveComplete)
    {
        var before = lastLogicLocation;
        if (Vector2.Distance(Node.Position, newLocalPos) <= ArrivalDistance && targetLocation.IsEquals(before))
        {
            // A flight to this place may be about to end.
            World.Animations.Finish(Node);
            SettleAt(newLocalPos);
            RefreshPileLocation();
            callbackOnMoveComplete?.Invoke(false);
            return false;
        }

        EndFlight(staysInWaste: before?.position == SolitairePos.Open && targetLocation.position == SolitairePos.Open);
        MovingTypeInView = moveType;
        TargetPosition = newLocalPos;
        var (seconds, ease) = GetFlight(moveType, targetLocation.position);
        var isLifted = moveType is SolitaireMoveType.Tap or SolitaireMoveType.Drag or SolitaireMoveType.Undo or SolitaireMoveType.QuickPlayForCollect;
        var isDrawn = before != null && SolitaireHelper.IsInDeal(before.position) && SolitaireHelper.IsInDeal(targetLocation.position);
        if (isLifted && !isDrawn)
        {
            Node.Scale = Vector2.One;
            Node.ScaleTo(SolitaireArtConfigMgr.GetValueByKey<float>(Common_CardMoveScale), seconds).Ease(CardMotionCurves.Lift);
        }
        Node.MoveTo(newLocalPos, seconds).Ease(ease).Then(() =>
        {
            SettleAt(newLocalPos);
            callbackOnMoveComplete?.Invoke(true);
        });
        RefreshPileLocation();
        return true;
    }

    /// <summary>
    /// Stops a flight where the card is, because the player drags it away. The callback for the landing runs now, unless quick play has moved the card.
    /// </summary>
    public void StopFlight()
    {
        var place = Node.Position;
        EndFlight(staysInWaste: false);
        Node.Position = place;
        Node.Scale = Vector2.One;
        MovingTypeInView = SolitaireMoveType.None;
    }

    // Before its next flight, a card jumps to the end of the last one. Only those that quick play moves, or that shift within the waste, don't jump.
    void EndFlight(bool staysInWaste)
    {
        if (staysInWaste || MovingTypeInView is SolitaireMoveType.None or SolitaireMoveType.QuickPlayForCollect) World.Animations.Stop(Node);
        else World.Animations.Finish(Node);
    }

    public void OnInCorrectMove() => displayLayer.Animator.Play("Shake");

    /// <summary>Lights the card up for a moment.</summary>
    public void SetAutoRemind(bool isShow)
    {
        reminderGlowRoutine?.Stop();
        autoRemindEffect.Active = isShow;
        if (isShow) reminderGlowRoutine = RunAfter(ReminderGlowTime, () => SetAutoRemind(false));
    }

    /// <summary>Shows a soft shadow far below the card and the cards that it carries. Alpha 0 hides the shadow.</summary>
    public void ShowLiftShadow(float alpha, float carriedCardsHeight = 0)
    {
        liftShadow.IsOn = alpha > 0;
        liftShadow.Alpha = alpha;
        liftShadow.Node.OffsetMin = new(0, -carriedCardsHeight);
    }

    /// <summary>Places the touch area where the card belongs, and shows a shadow below a card that is in the air.</summary>
    public void UpdateTouchAreaAndShadow()
    {
        triggerArea.Node.Position = (TargetPosition - Node.Position + PlaygroundCardPosLayer.CardTouchArea.Offset) / Node.Scale;
        // A lifted card is larger, but its touch area isn't, so that it doesn't cover the neighbouring cards.
        triggerArea.Node.Scale = Vector2.One / Node.Scale;
        if (MovingTypeInView != SolitaireMoveType.None || liftShadow.IsOn) ShowLiftShadow(Math.Clamp((Node.Scale.X - 1) * 10, 0, 1));
    }

    public void SetTriggerAreaEnable(bool isEnabled) => triggerArea.Node.Active = isEnabled;

    /// <summary>Returns whether the card accepts taps.</summary>
    public bool GetTriggerAreaEnable() => triggerArea.Node.Active && !IsTurningOver;

    public void ResetState()
    {
        currentFlipNumber++;
        turnOverState = CardTurnOverState.Begin;
        showStateInView = IsCovered = false;
        MovingTypeInView = SolitaireMoveType.None;
        lastLogicLocation = null;
        Node.Scale = Vector2.One;
        Node.Rotation = 0;
        ShowLiftShadow(0);
        SetAutoRemind(false);
        SetTriggerAreaEnable(false);
    }

    public void RemoveSelfFromPlayGround()
    {
        World.Animations.Stop(Node);
        ResetState();
        GameMain.Event.RemoveObserver(this);
        (PlaygroundLayer, TapDragEventHandler) = (null, null);
        AAStageObjectPool.RecycleStageObject(Node);
    }

    public IReadOnlyList<string> ListEventInterests() =>
        [MessageEventName.UI_GAME_PLAY_REFRESH_CARD_FONT, MessageEventName.UI_GAME_PLAY_REFRESH_CARD_FACE, MessageEventName.UI_GAME_PLAY_REFRESH_CARD_BACK];

    public void HandleEvent(EventData e)
    {
        switch (e.Name)
        {
            case MessageEventName.UI_GAME_PLAY_REFRESH_CARD_FONT when e.TryGet(out bool hasBoldFont):
                isBoldFaced = hasBoldFont;
                UpdateCardNum();
                break;
            case MessageEventName.UI_GAME_PLAY_REFRESH_CARD_FACE:
                cardFaceConfig = e.Body as CardDeckConfig ?? cardFaceConfig;
                UpdateContent();
                break;
            case MessageEventName.UI_GAME_PLAY_REFRESH_CARD_BACK when e.TryGet(out CardBackSourceConfig? back):
                cardBackConfig = back;
                UpdateCardBack();
                break;
        }
    }

    protected override void Destroyed() => GameMain.Event.RemoveObserver(this);

    void SettleAt(Vector2 place)
    {
        MovingTypeInView = SolitaireMoveType.None;
        Node.Position = TargetPosition = place;
        Node.Scale = Vector2.One;
    }

    void RefreshPileLocation() =>
        lastLogicLocation = PlaygroundLayer?.PlayCtrl.GetCardLocationByCardId(CardDataInView.GetId()) ?? lastLogicLocation;

    static (float Seconds, Ease Ease) GetFlight(SolitaireMoveType moveType, SolitairePos target) => moveType switch
    {
        SolitaireMoveType.DealOnInit => (GetSeconds(Init_CardMoveDuration), Ease.Linear),
        SolitaireMoveType.Undo => (GetSeconds(Common_UndoCardMoveDuration), CardMotionCurves.Move),
        SolitaireMoveType.QuickPlayForCollect => (GetSeconds(Common_QuickPlayMoveDuration), CardMotionCurves.AutoCompleteMove),
        SolitaireMoveType.AutoComplete => (GetSeconds(Common_AutoCompleteMoveDuration), CardMotionCurves.AutoCompleteMove),
        SolitaireMoveType.HandDirection => (0, Ease.Linear),
        _ => target switch
        {
            SolitairePos.Close => (GetSeconds(Deal_CardMoveBackDuration), Ease.Linear),
            SolitairePos.Open => (GetSeconds(Deal_CardMoveDuration), Ease.Linear),
            _ => (GetSeconds(Common_CardMoveDuration), CardMotionCurves.Move),
        },
    };

    static float GetSeconds(SolitaireArtConfigEnum key) => SolitaireArtConfigMgr.GetValueByKey<float>(key);
}
