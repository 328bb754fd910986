using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Framework;
using Coralby.Game.Player;
using Coralby.Game.Screens;
using Coralby.Game.Services;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

// Carries out the player's moves: applies the rules, then shows the result on the table.
partial class BaseGameUI
{
    /// <summary>Moves the tapped cards to a pile that accepts them, or shakes them if there is none.</summary>
    public void MoveCardsByTap(SolitairePos startPos, int cardCount, SolitaireMoveType moveType)
    {
        var step = playCtrl.GenerateTapStep(startPos, cardCount);
        if (DoubleClickFilter.Instance.ShouldIgnoreClick(startPos, cardCount, step)) return;
        if (!step.IsValid() || !playCtrl.ExecuteMoveCardsByStep(step, moveType))
        {
            playground.ShowInCorrectTip(playground.GetTopCardsByPosAndCount(startPos, cardCount));
            OnStartOperateCards(moveType);
            CheckQuickPlayForCollect(step, CheckAutoComplete());
            return;
        }
        if (SolitaireHelper.IsInDesk(step.end)) SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_link);
        OnBeforeExecuteMoveStep(moveType, step);
        if (startPos == SolitairePos.Close) playground.UpdateCardsStateByTapInDeal(moveType, step);
        else playground.UpdateCardsState(moveType, step);
        OnStartOperateCards(moveType);
        if (CheckGameFinish()) return;
        var canAutoComplete = CheckAutoComplete();
        if (startPos == SolitairePos.Close && !canAutoComplete)
        {
            CheckGameStuck(GameStuckCheckType.DealCard);
            multiRvLayer.AddDealCardStep();
        }
        CheckQuickPlayForCollect(step, canAutoComplete);
    }

    /// <summary>Drops dragged cards on a pile. Returns false if there is no pile below them or it doesn't accept them; they then go back.</summary>
    public bool TryMoveCardsByDrag(SolitairePos startPos, SolitairePos endPos, int cardCount)
    {
        var step = new SolitaireStep(startPos, endPos, cardCount);
        if (endPos == SolitairePos.None || !playCtrl.ExecuteMoveCardsByStep(step, SolitaireMoveType.Drag))
        {
            playground.UpdateCardsState(SolitaireMoveType.Drag, new(startPos, startPos, cardCount));
            OnStartOperateCards(SolitaireMoveType.Drag);
            if (endPos != SolitairePos.None) Debugger.LogDError("The dragged cards can't lie there; they go back.");
            return false;
        }
        if (SolitaireHelper.IsInDesk(endPos)) SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_link);
        OnBeforeExecuteMoveStep(SolitaireMoveType.Drag, step);
        playground.UpdateCardsState(SolitaireMoveType.Drag, step);
        OnStartOperateCards(SolitaireMoveType.Drag);
        if (!CheckGameFinish()) CheckQuickPlayForCollect(step, CheckAutoComplete());
        return true;
    }

    /// <summary>Turns the waste over.</summary>
    public void OnClickDealReset(SolitaireStep step)
    {
        if (step.IsValid() && playCtrl.ExecuteMoveCardsByStep(step, SolitaireMoveType.DealReset))
        {
            OnBeforeExecuteMoveStep(SolitaireMoveType.DealReset, step);
            playground.UpdateCardsStateByTapInDeal(SolitaireMoveType.DealReset, step);
        }
        CheckAutoComplete();
        OnStartOperateCards(SolitaireMoveType.DealReset);
    }

    public void OnClickUndo()
    {
        playground.StopHint();
        if (playCtrl.CanUndo())
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_undo);
            var step = playCtrl.Undo();
            playCtrl.AddUpItemForGameLog(GameLogPropDataEnum.Undo, 1);
            OnBeforeExecuteMoveStep(SolitaireMoveType.Undo, step);
            playground.UpdateCardsState(SolitaireMoveType.Undo, step);
            CheckAutoComplete();
            GameCtrl.Instance?.OneOffEventCtrl.TriggerOnce(OneOffEventType.FirstUndo);
        }
        else Debugger.LogDWarning("There is no move to undo.");
        OnStartOperateCards(SolitaireMoveType.Undo);
        BottomBarItem.RemindUseItem.StartAutoRemindCircle(true);
    }

    public void OnClickHintItem()
    {
        if (playCtrl.IsLevelFinished()) return;
        StopIdleReminders();
        if (playCtrl.GetHintStepsWithHint() is { Count: > 0 } steps)
        {
            SoundConfigManager.PlayAudio(SoundConfigEnum.au_game_hint);
            playground.ShowHintSteps(steps);
            playCtrl.AddUpItemForGameLog(GameLogPropDataEnum.Hint, 1);
        }
        else CheckGameStuck(GameStuckCheckType.UseHint);
        OnStartOperateCards(SolitaireMoveType.UseHint);
    }

    /// <summary>
    /// Opens the window for a lost deal if no useful move is left, and returns whether it did. After a draw, it only opens once the stock is empty;
    /// after a request for a hint, once the waste is empty, too.
    /// </summary>
    bool CheckGameStuck(GameStuckCheckType checkType)
    {
        if (CheckGameFinish() || !playCtrl.IsGameOverForGameStuck()) return false;
        playCtrl.OnLevelStuck();
        var desk = playCtrl.GetDeskData();
        var isStockEmpty = desk.GetCloseList().Count == 0;
        var opensWindow = checkType == GameStuckCheckType.DealCard
            ? isStockEmpty || playCtrl.solitaireParam.debugRapidStuck
            : isStockEmpty && desk[SolitairePos.Open].Count == 0;
        if (!opensWindow) return false;
        playCtrl.AddUpItemForGameLog(GameLogPropDataEnum.GameStuck, 1);
        BaseUIData.ShowGameStuck?.Invoke(BaseUIData, playCtrl.levelDealLogDataInBase, UseMagicStick);
        return true;
    }

    // Called after the rules have moved the cards, but before the table shows it. Quick play stops if the player moves cards that are still in
    // flight.
    void OnBeforeExecuteMoveStep(SolitaireMoveType moveType, SolitaireStep step)
    {
        foreach (var card in playground.GetCardItemsByStep(moveType, step))
            if (card.MovingTypeInView != SolitaireMoveType.None) isQuickPlayInterrupted = true;
    }

    /// <summary>Called after each operation of the player, whether it has moved anything or not.</summary>
    void OnStartOperateCards(SolitaireMoveType moveType)
    {
        isOperationStart = true;
        // The move that the hint shows may not exist any more.
        if (moveType != SolitaireMoveType.UseHint) playground.StopHint();
        playground.AutoRemindTapCard.StopAutoTip();
        GameLogController.LogNewbieStep(NewbieStep.guide_start);
        CheckUndoAvailable();
        UpdateTopInfo();
        if (moveType is SolitaireMoveType.Drag or SolitaireMoveType.Undo or SolitaireMoveType.Magic or SolitaireMoveType.AutoComplete
            or SolitaireMoveType.HandDirection or SolitaireMoveType.Shuffle or SolitaireMoveType.UseHint) isQuickPlayInterrupted = true;
        CommonTipMgr.Instance?.HideTip(CommonTipHideType.InterruptByOperation);
    }
}
