using Coralby.Game.Common;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Interrupts a deal: the player goes on, deals anew, begins again or goes home.</summary>
public sealed partial class GamePauseUI : UIWindowBase<GamePauseUIData>
{
    /// <summary>Whether closing leads home: a deal that was given up can't go on. In the first level, the player stays at the table.</summary>
    bool ReturnsHomeOnClose => Data.isFromGameStuck && !Data.isTutorialLevel;

    protected override void InitExternalData(GamePauseUIData data)
    {
        title.SetText(data.isFromGameStuck ? "Pause_stuck_title" : "Pause_title");
        replayBtn.Init(() => LeaveDeal(data.replayThisLevelAction));
        newLevelBtn.Init(() => LeaveDeal(data.newLevelAction));
        backHomeBtn.Init(() => LeaveDeal(data.backHomeAction));
        closeBtn.Init(OnClickClose);
        UpdateAllButtons();
    }

    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState && closeBtn.Node.Active) OnClickClose();
    }

    void UpdateAllButtons()
    {
        var isMain = Data.gameMode == SolitaireMode.Main;
        newLevelBtn.Node.Active = isMain && !Data.isTutorialLevel;
        backHomeBtn.Node.Active = !Data.isTutorialLevel && !Data.isFromGameStuck;
        closeBtn.Node.Active = !(Data.isTutorialLevel && Data.isFromGameStuck);
        // There is always at least one way out.
        replayBtn.Node.Active = !isMain || Data.isShowReplayInMainLevel || !closeBtn.Node.Active;
    }

    void OnClickClose()
    {
        if (ReturnsHomeOnClose) LeaveDeal(Data.backHomeAction);
        else CloseView();
    }

    void LeaveDeal(Action? action)
    {
        LockAllButton();
        action?.Invoke();
    }
}
