using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>Data for the pause window, with callbacks for leaving the deal.</summary>
public sealed class GamePauseUIData
{
    public SolitaireMode gameMode = SolitaireMode.Main;

    /// <summary>Whether the deal is already given up, and the player only chooses what follows.</summary>
    public bool isFromGameStuck;

    public bool isTutorialLevel;
    public bool isShowReplayInMainLevel;

    public Action? backHomeAction;
    public Action? newLevelAction;
    public Action? replayThisLevelAction;
}

/// <summary>Data for the window that asks whether to start a new deal in another draw mode.</summary>
public sealed class DrawModeConfirmUIData
{
    public bool isTargetDraw3;
    public Action? newLevelAction;
}
