using Coralby.Game.Common;
using Coralby.Game.Framework;
using Coralby.Game.Screens;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Interrupts a deal: the player goes on, deals anew, begins again or goes home.</summary>
public sealed partial class GamePauseUI : UIWindowBase
{
    GamePauseUIData data = new();

    /// <summary>A deal that was given up can't go on. In his first level the player stays at the table all the same.</summary>
    bool LeadsHome => data.isFromGameStuck && !data.isTutorialLevel;

    public override void InitExternalData(object? record)
    {
        base.InitExternalData(record);
        if (record is GamePauseUIData own) data = own;
        else Debugger.LogDError("error in InitExternalData");
        title.Say(data.isFromGameStuck ? "Pause_stuck_title" : "Pause_title");
        replayBtn.Init(() => Leave(data.replayThisLevelAction));
        newLevelBtn.Init(() => Leave(data.newLevelAction));
        backHomeBtn.Init(() => Leave(data.backHomeAction));
        closeBtn.Init(OnClickClose);
        UpdateAllButtons();
    }

    protected override void DoAndroidBack()
    {
        if (!CurrentButtonLockState && closeBtn.Node.Active) OnClickClose();
    }

    void UpdateAllButtons()
    {
        var isMain = data.gameMode == SolitaireMode.Main;
        newLevelBtn.Node.Active = isMain && !data.isTutorialLevel;
        backHomeBtn.Node.Active = !data.isTutorialLevel && !data.isFromGameStuck;
        closeBtn.Node.Active = !(data.isTutorialLevel && data.isFromGameStuck);
        // One way out there always is.
        replayBtn.Node.Active = !isMain || data.isShowReplayInMainLevel || !closeBtn.Node.Active;
    }

    void OnClickClose()
    {
        if (LeadsHome) Leave(data.backHomeAction);
        else CloseView();
    }

    void Leave(Action? way)
    {
        LockAllButton();
        way?.Invoke();
    }
}
