using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;
using static Coralby.Game.Config.SolitaireArtConfigEnum;

namespace Coralby.Game.Table;

// Makes automatic moves, and handles the end of a deal.
partial class BaseGameUI
{
    const float SummaryDelay = 0.2f;

    Routine? quickplayRoutine;
    bool isQuickPlayInterrupted;

    /// <summary>Whether the win has been handled. Several checks may find the same win.</summary>
    bool isWinHandled;

    /// <summary>Returns whether the remaining cards can be collected automatically. Shows a button for that, unless quick play does it.</summary>
    bool CheckAutoComplete()
    {
        var canComplete = !playCtrl.IsLevelFinished() && playCtrl.CanAutoComplete();
        btnAutoCollect.Node.Active = canComplete && GameLifeState == GameLevelLifeState.InGame && !BaseUIData.isQuickPlayForCollect;
        return canComplete;
    }

    public void OnClickAutoCollect()
    {
        if (GameLifeState == GameLevelLifeState.InGame && CheckAutoComplete()) Run(StartAutoCollectAllCards());
    }

    IEnumerator<Wait> StartAutoCollectAllCards()
    {
        GameLifeState = GameLevelLifeState.AutoComplete;
        GameMain.Event.Broadcast(MessageEventName.GAME_PLAY_ENTER_STATE_AUTOCOMPLETE);
        StopIdleReminders();
        playground.StopHint();
        SetBarButtonsEnabled(false);
        BottomBarItem.ShowBottomBar(false);
        multiRvLayer.EnterNewState(MultiTimesRvInLevelState.Init);
        CheckAutoComplete();
        playground.SetAllCardsTriggerAreaEnable(false, false);
        yield return Wait.For(playground.AutoCollectAllCards(UpdateTopInfo));
        if (playCtrl.IsLevelFinished())
        {
            OnLevelPass();
            yield break;
        }
        // The automatic collection has failed, so the player continues by hand.
        GameLifeState = GameLevelLifeState.InGame;
        BottomBarItem.ShowBottomBar(true);
        SetBarButtonsEnabled(true);
        playground.SetAllCardsTriggerAreaEnable(true, true);
    }

    /// <summary>Finishes an automatic collection when the game is paused: the deal is as good as won, and the game may never be resumed.</summary>
    void FinishCollectingCardsOnPause(bool isPaused)
    {
        if (!isPaused || !IsActive || GameLifeState != GameLevelLifeState.AutoComplete) return;
        using var rest = playground.AutoCollectAllCards(UpdateTopInfo);
        while (rest.MoveNext()) { }
        CheckGameFinish();
    }

    public bool MoveCardByAutoCollect(SolitaireFreeStep freeStep)
    {
        playCtrl.ExecuteMoveCardsByStep(freeStep, SolitaireMoveType.AutoComplete);
        OnBeforeExecuteMoveStep(SolitaireMoveType.AutoComplete, freeStep);
        playground.UpdateCardsState(SolitaireMoveType.AutoComplete, freeStep);
        OnStartOperateCards(SolitaireMoveType.AutoComplete);
        return true;
    }

    /// <summary>Frees a hidden card with the magic wand, when no move is left. The parameter says how the player paid for it.</summary>
    public void UseMagicStick(ItemUsedSourceType sourceType)
    {
        Debugger.LogD($"The magic wand is asked for: {sourceType}");
        if (GameLifeState != GameLevelLifeState.InGame || playCtrl.IsLevelFinished())
        {
            Debugger.LogDError($"The magic wand isn't used: the deal is over. {sourceType}, {GameLifeState}");
            return;
        }
        if (playCtrl.MagicFreeCheatStep() is { } step && step.IsValid())
        {
            playCtrl.UseMagicStick(sourceType);
            Run(StartUseMagicStick(step));
        }
        else Debugger.LogDError("The magic wand finds no card to move.");
        OnStartOperateCards(SolitaireMoveType.Magic);
    }

    IEnumerator<Wait> StartUseMagicStick(SolitaireFreeStep step)
    {
        // Quick play could move the card before the wand strikes.
        quickplayRoutine?.Stop();
        using (Input.Lock(this))
        {
            playground.StopHint();
            StopIdleReminders();
            yield return Wait.For(playground.StartUseMagicStick(step, () =>
            {
                playCtrl.ExecuteMoveCardsByStep(step, SolitaireMoveType.Magic);
                playground.UpdateCardsState(SolitaireMoveType.Magic, step);
                OnStartOperateCards(SolitaireMoveType.Magic);
            }));
        }
        if (CheckGameFinish()) yield break;
        CheckAutoComplete();
        StartIdleReminders();
    }

    /// <summary>
    /// Starts quick play if all remaining cards can be collected, or if the last move went to a foundation and another card can safely follow.
    /// </summary>
    void CheckQuickPlayForCollect(SolitaireStep lastStep, bool canAutoComplete)
    {
        if (!BaseUIData.isQuickPlayForCollect) return;
        if (!canAutoComplete && !(SolitaireHelper.IsInFinal(lastStep.end) && FindSafeFoundationStep().IsValid())) return;
        quickplayRoutine?.Stop();
        quickplayRoutine = Run(StartQuickPlayForCollect(canAutoComplete));
    }

    IEnumerator<Wait> StartQuickPlayForCollect(bool canAutoComplete)
    {
        var between = SolitaireArtConfigMgr.GetValueByKey<float>(Common_QuickPlayMoveInterval);
        isQuickPlayInterrupted = false;
        while (true)
        {
            yield return Wait.Seconds(between);
            while (!IsTop) yield return Wait.Frame;
            if (GameLifeState != GameLevelLifeState.InGame || !BaseUIData.isQuickPlayForCollect) yield break;
            if (canAutoComplete)
            {
                OnClickAutoCollect();
                yield break;
            }
            if (isQuickPlayInterrupted || FindSafeFoundationStep() is not { } step || !step.IsValid()) yield break;
            playCtrl.ExecuteMoveCardsByStep(step, SolitaireMoveType.QuickPlayForCollect);
            playground.UpdateCardsState(SolitaireMoveType.QuickPlayForCollect, step);
            DoubleClickFilter.Instance.OnCardMovedByGame(step);
            CheckUndoAvailable();
            UpdateTopInfo();
            if (CheckGameFinish()) yield break;
            canAutoComplete = CheckAutoComplete();
        }
    }

    SolitaireStep FindSafeFoundationStep() => playCtrl.GetQuickPlayForCollectStep(playground.TapDragEventHandler.GetDragCardIds());

    bool CheckGameFinish()
    {
        if (!playCtrl.IsLevelFinished()) return false;
        OnLevelPass();
        return true;
    }

    void OnLevelPass()
    {
        if (isWinHandled) return;
        isWinHandled = true;
        quickplayRoutine?.Stop();
        playground.OnLevelPass();
        BottomBarItem.RemindUseItem.StopAutoRemindCircle();
        TopInfoItem.OnLevelPass();
        BaseUIData.SetTopBarClickEnable?.Invoke(false);
        SetBarButtonsEnabled(false);
        BottomBarItem.ShowBottomBar(false);
        multiRvLayer.EnterNewState(MultiTimesRvInLevelState.Init);
        CheckAutoComplete();
        playground.SetAllCardsTriggerAreaEnable(false, false);
        // Must come before PassLevel: counting the win may select another animation for the next win.
        playground.WinAniLayer.SetWinAniIdBeforePlayWinAni(BaseUIData.GetNextWinAniPathId?.Invoke() ?? 0);
        Run(StartWinAnimation(playCtrl.PassLevel(BaseUIData)));
    }

    IEnumerator<Wait> StartWinAnimation(BaseCompleteData completeData)
    {
        SoundConfigManager.StopLongAudio(SoundConfigEnum.au_game_autoCollect, withFade: true);
        yield return Wait.Seconds(SolitaireArtConfigMgr.GetValueByKey<float>(Common_CardMoveDuration));
        GameLogController.LogNewbieStep(NewbieStep.guide_win_anim);
        playground.ShowConfetti();
        var ring = playground.WinAniLayer;
        if (ring.IsNeedWinAni())
        {
            GameLifeState = GameLevelLifeState.WinAnimation;
            TapToSkipItem.ShowTipItem(true, false);
            // While the cards dance, the pictures of the summary are painted.
            if (World.Renderer.PaintsOnWorkerThreads)
                RunAfterFrames(2, () => KvUIMgr.Instance?.PaintPicturesAhead(GameViewConfigEnum.LevelSummaryUI, completeData));
            yield return Wait.For(ring.StartWinAnimation());
        }
        else Debugger.LogDWarning("StartWinAnimation skip by setting");
        GameLifeState = GameLevelLifeState.LevelSummary;
        Debugger.LogD("The deal is won, its summary follows.");
        ShowGameUIItemsOnPassLevel(false, true);
        tableBackground.Disappear();
        TapToSkipItem.ShowTipItem(false, true);
        yield return Wait.Seconds(SummaryDelay);
        ShowLevelComplete(completeData);
    }

    /// <summary>Called when the win animation has ended. Subclasses open the summary.</summary>
    public virtual void ShowLevelComplete(BaseCompleteData completeData) => BaseUIData.SetTopBarClickEnable?.Invoke(true);
}
