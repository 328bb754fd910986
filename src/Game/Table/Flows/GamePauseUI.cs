using Coralby.Game.Common;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>The pause window. The player can resume the deal, replay it, start a new one or go home.</summary>
public sealed partial class GamePauseUI : UIWindowBase<GamePauseUIData>
{
    /// <summary>Whether closing returns to the home screen, since the deal was given up. In the first level, the player stays at the table.</summary>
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
        // At least one of the buttons must be available.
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
