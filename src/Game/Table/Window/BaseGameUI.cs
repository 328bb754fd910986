/*
 * Runs a deal from its start to its end and passes events, frames and window changes on to the
 * parts of the table. A subclass calls Init, which makes the card table if needed and calls
 * StartLevel; that prepares rules and views, then starts the routine that deals the cards. The
 * rules live in playCtrl, the cards in playground, and GameLifeState decides which input and
 * timers count. A deal ends in OnLevelPass when it is won, or in ExitFromLevel when it is given
 * up, and Init can then begin another in the same window.
 */
using Coralby.Engine;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using static Coralby.Game.Framework.MessageEventName;

namespace Coralby.Game.Table;

/// <summary>The window in which deals are played, one after another. It runs each one from the deal of the cards to its end.</summary>
public abstract partial class BaseGameUI : UIWindowBase, IUpdate
{
    const int MOST_LAYER_ORDER = GamePlayConst.GAMEPLAY_OWN_ORDER;
    const float AppearTime = 0.26f;

    /// <summary>Longest frame that counts as playing time, in seconds. A longer one means that the program was suspended.</summary>
    const float MaxFrameTime = 1;

    IPlayableLevel playCtrl = null!;
    PlaygroundLayer playground = null!;
    /// <summary>
    /// Seconds since the last update of the top bar. It is set to 0 rather than lowered by 1, so
    /// 1.02 s loses the extra 0.02; don't use it to measure time.
    /// </summary>
    float timeForPerSecond;

    /// <summary>Whether the player has done anything since they began the deal or came back to it. Until then the clock stands still.</summary>
    bool isOperationStart;

    public BaseGameUIData BaseUIData { get; private set; } = new();

    /// <summary>
    /// Goes from Empty through DealCardsToDesk to InGame. A win leads on to LevelSummary, through
    /// WinAnimation if one is played; AutoComplete returns to InGame if the collection fails.
    /// Giving up sets ExitFromGame.
    /// </summary>
    public GameLevelLifeState GameLifeState { get; private set; }

    public override int GetOwnLayer() => MOST_LAYER_ORDER;

    public override void InitExternalData(object? data)
    {
        base.InitExternalData(data);
        // Null or data of another type keeps the default object, so BaseUIData is never null,
        // though its callbacks may be.
        if (data is BaseGameUIData own) BaseUIData = own;
    }

    protected override void Created() => this.ListenToPause(FinishCollectingCardsOnPause);

    /// <summary>Begins a deal. The window stays open from one to the next.</summary>
    protected void Init(IPlayableLevel tempPlayCtrl, int levelID)
    {
        // Comes before playCtrl is replaced, because routines left from the last deal read that
        // field and would act on the new deal.
        StopRoutines();
        playCtrl = tempPlayCtrl;
        GameLifeState = GameLevelLifeState.Empty;
        // Without this reset, OnLevelPass would ignore the next win, as it returns at once when
        // isWinHandled is set.
        isOperationStart = isWinHandled = false;
        GameMain.Event.RegisterObserver(this);
        GameMain.Event.Broadcast(AQUARIUM_SCENE_STATE_CHANGED, false);
        if (!playground.Exists()) CreatePlayGround();
        StartLevel(levelID);
    }

    /// <summary>Creates the card table, which stays in the window for all deals.</summary>
    void CreatePlayGround()
    {
        // This exception leaves through Init. LeaveIfStartFails doesn't see it, since it watches
        // only the routine of StartLevelAnimation.
        playground = World.Pool.Take(GamePlayConst.TEMPLATE_PLAY_GROUND)?.Get<PlaygroundLayer>()
            ?? throw new InvalidOperationException("The card table could not be made.");
        playground.Node.SetParent(gameLayer, PlacementToKeep.None);
    }

    void StartLevel(int levelID)
    {
        tableBackground.Show(BaseUIData.backgroundSourceConfig);
        // The rules start first, because the views below are initialised with playCtrl or this
        // window and may read the new deal from them.
        playCtrl.StartLevel(levelID, BaseUIData);
        playground.Init(playCtrl, this);
        BottomBarItem.Init(this, playground);
        TopInfoItem.Init(playCtrl, this);
        TapToSkipItem.InitOnLevelStart(this);
        InitButtonState();
        multiRvLayer.Init(this);
        submarineLayer.Init(this);
        BonusRewardItem.Init(this);
        SetBarButtonsEnabled(false);
        // The inner Run starts the deal, the outer one waits for it and looks at its error. The
        // buttons disabled above are enabled again in OnCardFlipOver.
        Run(LeaveIfStartFails(Run(StartLevelAnimation())));
    }

    /// <summary>Returns to the home screen if the deal couldn't start: a table on which nothing can be played offers no way out.</summary>
    IEnumerator<Wait> LeaveIfStartFails(Routine start)
    {
        yield return Wait.For(start);
        // An error counts only before InGame is reached. Afterwards, for example in the help
        // callback, it doesn't send the player home.
        if (start.Error == null || GameLifeState == GameLevelLifeState.InGame) yield break;
        // No wait may come between this call and ShowHomeUI: ExitFromLevel stops the window's
        // routines, so this one might not be resumed.
        ExitFromLevel(isBackHome: true);
        GameViewController.Instance.ShowHomeUI();
    }

    IEnumerator<Wait> StartLevelAnimation()
    {
        GameLifeState = GameLevelLifeState.DealCardsToDesk;
        multiRvLayer.UpdateRewardIcon();
        // Locks input only while the cards are made, and releases it before the wait for IsTop
        // below.
        using (Input.Lock(this)) yield return Wait.For(playground.ReCreateCards(playCtrl.GetDeskData()));
        // Ends the routine with an error, which makes LeaveIfStartFails go back to the home
        // screen.
        if (!playground.HasAllCards) throw new InvalidOperationException("The cards could not be made.");
        // Input isn't locked while waiting: the player must be able to close a window that lies above.
        while (!IsTop) yield return Wait.Frame;
        // Holds until the routine ends, OnCardFlipOver included, and is also released if a step
        // throws. The cards become touchable just before that.
        using var hold = Input.Lock(this);
        yield return Wait.For(playground.DealCardsToDesk());
        yield return Wait.Seconds(SolitaireArtConfigMgr.GetValueByKey<float>(SolitaireArtConfigEnum.Init_MoveEndToFlipCD));
        yield return Wait.For(playground.FlipTopDeskCardOneByOne());
        yield return Wait.For(OnCardFlipOver());
        playground.SetAllCardsTriggerAreaEnable(true, true);
    }

    /// <summary>Shows the deal's reward of diamonds, if it has one.</summary>
    public void PlayDiamondRewardAppearAni()
    {
        if (BaseUIData.withDiamondReward)
            diamondRewardTopTipItem.PlayAppearAni(FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.CommonLevel_RewardDiamond));
    }

    /// <summary>Shows the bars and lets the player begin.</summary>
    IEnumerator<Wait> OnCardFlipOver()
    {
        CheckUndoAvailable();
        UpdateTopInfo();
        ShowItemButtons(true);
        diamondRewardTopTipItem.SlideOut();
        TopInfoItem.ShowTopBar(true, true);
        // The bars look enabled from the start, though touches are still locked.
        SetBarButtonsEnabled(true);
        yield return Wait.Seconds(AppearTime);
        // Set only after the bars have had their 0.26 s to appear. The hint key, the back key and
        // the clock ignore the deal until then.
        GameLifeState = GameLevelLifeState.InGame;
        StartIdleReminders();
        if (BaseUIData.isTutorialLevel) BaseUIData.OnClickShowHelpContent?.Invoke();
        GameViewController.Instance.PreloadByType(PreloadType.InGame);
    }

    void IUpdate.Update()
    {
        timeForPerSecond += World.FrameTime;
        // This part runs in every state, even when the window is covered. Only the submarine needs
        // InGame, and it gets the playing time, which can stand still.
        if (timeForPerSecond >= 1)
        {
            timeForPerSecond = 0;
            TopInfoItem.UpdatePerSecond();
            if (GameLifeState == GameLevelLifeState.InGame) submarineLayer.UpdateSubmarine(playCtrl.GetLevelDuration());
        }
        // The real frame time is tested, but FrameTime is added below. A frame of 0.016 s counts;
        // one of exactly 1 s is already dropped.
        if (!IsTop || !isOperationStart || !World.Lifecycle.HasFocus || World.RealFrameTime >= MaxFrameTime) return;
        if (GameLifeState is GameLevelLifeState.InGame or GameLevelLifeState.AutoComplete)
        {
            playCtrl.AddLevelDuration(World.FrameTime, GameLifeState);
            TopInfoItem.SetTimeOnUpdate(playCtrl.GetLevelDuration());
            TopInfoItem.SetScore(playCtrl.GetLevelScore());
        }
    }

    public override void OnCover()
    {
        base.OnCover();
        isOperationStart = false;
        // Makes StartQuickPlayForCollect stop once the window is on top again, unless all
        // remaining cards can be collected: that case is checked first and goes ahead.
        isQuickPlayInterrupted = true;
        // Before the first deal there is no playground to call.
        if (GameLifeState == GameLevelLifeState.Empty) return;
        playground.StopHint();
        StopIdleReminders();
    }

    public override void OnReveal()
    {
        base.OnReveal();
        AnimationSpeedCtrl.Instance.ReActiveTryToReady();
        // The clock isn't restarted here; it waits for the player's next action. A deal that was
        // covered before its cards were dealt goes on by itself in StartLevelAnimation.
        if (GameLifeState == GameLevelLifeState.InGame)
        {
            UpdateButtonState();
            StartIdleReminders();
            multiRvLayer.OnReveal();
        }
        GameMain.Event.Broadcast(AQUARIUM_SCENE_STATE_CHANGED, false);
    }

    /// <summary>Returns the cards to the pool, from which the next table takes them.</summary>
    public override void AfterClose()
    {
        base.AfterClose();
        if (playground.Exists()) playground.RemoveAllCards();
    }

    protected override void DoAndroidBack()
    {
        // While the wand is at work, input is locked: the buttons of the pause window wouldn't react.
        if (CurrentButtonLockState || Input.IsLocked || isWinHandled || GameLifeState != GameLevelLifeState.InGame) return;
        BaseUIData.AndroidBackAction?.Invoke(BaseUIData, false);
    }

    /// <summary>
    /// Each name here has a case in HandleEvent. A new event needs both.
    /// </summary>
    public override IReadOnlyList<string> ListEventInterests() =>
    [
        KEYBOARD_KEY_DOWN, UI_GAME_PLAY_REFRESH_BOTTOM_TOOLBAR_STAY_IN_GAME, UI_PAUSE_REPLAY, UI_PAUSE_NEW_DEAL, UI_PAUSE_BACK_HOME,
        UI_QUIT_FROM_BET_BACK_HOME,
        UI_GAME_STUCK_NEW_DEAL, UI_GAME_STUCK_REPLAY, UI_GAME_DRAW_MODE_CONFIRM_NEW_DEAL, BD_RAPID_PASS, BD_RAPID_GAME_STUCK, BD_SHOW_MAGIC_STICK,
        UI_GAME_PLAY_REFRESH_CARD_FONT, APP_PAUSE, UI_GAME_PLAY_AUTO_HINT_ENABLE_IN_GAME, UI_GAME_PLAY_QUICK_PLAY_ENABLE_IN_GAME,
        UI_GAME_PLAY_REFRESH_CARD_BACK, APP_FAKE_REBOOT,
        THEME_BG_CHANGE,
    ];

    /// <summary>
    /// Cases with TryGet apply only if the body has the expected type; otherwise the event is
    /// ignored without an error.
    /// </summary>
    public override void HandleEvent(EventData e)
    {
        switch (e.Name)
        {
            case KEYBOARD_KEY_DOWN when e.Body is (int)Key.H:
                if (IsTop && GameLifeState == GameLevelLifeState.InGame && !Input.IsLocked) OnClickHintItem();
                break;
            case UI_GAME_PLAY_REFRESH_BOTTOM_TOOLBAR_STAY_IN_GAME when e.TryGet(out bool stays):
                BaseUIData.isBottomToolBarStayInGame = stays;
                // Switching the setting off doesn't hide the bar at once; the next tap on the
                // lower table does.
                if (stays && GameLifeState == GameLevelLifeState.InGame) BottomBarItem.ShowBottomBar(true);
                break;
            case UI_PAUSE_REPLAY or UI_PAUSE_NEW_DEAL or UI_GAME_STUCK_NEW_DEAL or UI_GAME_STUCK_REPLAY or UI_GAME_DRAW_MODE_CONFIRM_NEW_DEAL:
                ExitFromLevel(isBackHome: false);
                break;
            case UI_PAUSE_BACK_HOME or UI_QUIT_FROM_BET_BACK_HOME or APP_FAKE_REBOOT:
                ExitFromLevel(isBackHome: true);
                break;
            case BD_RAPID_PASS when e.TryGet(out bool isRapid):
                playCtrl.solitaireParam.debugRapidPass = isRapid;
                // The changed flag can affect whether the cards can be collected, so the button is
                // brought up to date at once.
                CheckAutoComplete();
                break;
            case BD_RAPID_GAME_STUCK when e.TryGet(out bool isStuck):
                playCtrl.solitaireParam.debugRapidStuck = isStuck;
                break;
            case BD_SHOW_MAGIC_STICK when e.TryGet(out bool isShown):
                boosters.Active = isShown;
                UpdateButtonState();
                break;
            case UI_GAME_PLAY_REFRESH_CARD_FONT when e.TryGet(out bool isBold):
                BaseUIData.isCardFontBoldFaced = isBold;
                break;
            case APP_PAUSE:
                isOperationStart = false;
                break;
            case UI_GAME_PLAY_QUICK_PLAY_ENABLE_IN_GAME when e.TryGet(out bool isQuick):
                // Switching off ends a running quick play after its current wait, where the flag
                // is read again. Switching on takes effect at the next CheckQuickPlayForCollect.
                BaseUIData.isQuickPlayForCollect = isQuick;
                break;
            case UI_GAME_PLAY_AUTO_HINT_ENABLE_IN_GAME when e.TryGet(out bool isHelped):
                BaseUIData.isAutoHintEnabled = isHelped;
                playground.AutoRemindTapCard.StopAutoRemindCircle();
                break;
            case UI_GAME_PLAY_REFRESH_CARD_BACK when e.TryGet(out CardBackSourceConfig? back):
                BaseUIData.cardBackConfig = back;
                break;
            case THEME_BG_CHANGE when e.TryGet(out BackgroundSourceConfig? background):
                // Stored as well as shown, because StartLevel shows the background from BaseUIData
                // for the next deal.
                BaseUIData.backgroundSourceConfig = background;
                tableBackground.Show(background);
                playground.CardPosLayer.SlotPictures.InitRes(background);
                break;
        }
    }

    /// <summary>Gives up the deal. GameViewController decides what follows.</summary>
    public virtual void ExitFromLevel(bool isBackHome)
    {
        // The state is set and the routines are stopped first, so that a running collection or win
        // animation can't set GameLifeState again or open the summary.
        GameLifeState = GameLevelLifeState.ExitFromGame;
        StopRoutines();
        playground.StopHint();
        playground.OnLevelPass();
        BottomBarItem.OnExitFromLevel();
        playground.SetAllCardsTriggerAreaEnable(false, true);
        playCtrl.ExitFromLevel();
        SetBarButtonsEnabled(false);
        TapToSkipItem.ShowTipItem(false, true);
        ShowGameUIItemsOnPassLevel(false, true);
    }

    public void StartIdleReminders()
    {
        playground.AutoRemindTapCard.StartAutoRemindCircle(true);
        BottomBarItem.RemindUseItem.StartAutoRemindCircle(true);
    }

    void StopIdleReminders()
    {
        playground.AutoRemindTapCard.StopAutoRemindCircle();
        BottomBarItem.RemindUseItem.StopAutoRemindCircle();
    }

    void CheckUndoAvailable() => BottomBarItem.UpdateUndoBtnAvailable(playCtrl.CanUndo());

    /// <summary>
    /// Has to run after a move: Update refreshes the score while the clock runs, but not the number
    /// of moves. AutoCollectAllCards gets this method as its callback.
    /// </summary>
    void UpdateTopInfo()
    {
        TopInfoItem.SetScore(playCtrl.GetLevelScore());
        TopInfoItem.SetMoveStepCount(playCtrl.gameDataSnapshot.move);
        var deal = playCtrl.solitaireParam;
        TopInfoItem.SetSolitaireDebugInfo(playCtrl.currentLevelID, deal.hareLevel, deal.isDraw3, deal.curSeed);
    }

    /// <summary>Shows or hides the lower bar. Called for a tap on the free lower part of the table.</summary>
    void OnClickFullScreenBottom()
    {
        // If the bar is set to stay, a tap can only show it. Otherwise each tap switches it:
        // visible becomes hidden, hidden becomes visible.
        if (GameLifeState == GameLevelLifeState.InGame) BottomBarItem.ShowBottomBar(BaseUIData.isBottomToolBarStayInGame || !BottomBarItem.IsBarShowInView);
    }
}
