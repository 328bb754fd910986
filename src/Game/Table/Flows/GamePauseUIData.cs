using Coralby.Game.Solitaire;

namespace Coralby.Game.Table;

/// <summary>The ways out of a deal.</summary>
public sealed class GamePauseUIData
{
    public SolitaireMode gameMode = SolitaireMode.Main;

    /// <summary>The deal is given up already: the player only chooses what follows.</summary>
    public bool isFromGameStuck;

    public bool isTutorialLevel;
    public bool isShowReplayInMainLevel;

    public Action? backHomeAction;
    public Action? newLevelAction;
    public Action? replayThisLevelAction;
}

/// <summary>Asks whether another way to draw is worth a new deal.</summary>
public sealed class DrawModeConfirmUIData
{
    public bool isTargetDraw3;
    public Action? newLevelAction;
}
