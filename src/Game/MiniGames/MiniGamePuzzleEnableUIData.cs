using Coralby.Game.Player;

namespace Coralby.Game.MiniGames;

/// <summary>What the pop-up is opened with that announces a mini-game.</summary>
public sealed class MiniGamePuzzleEnableUIData
{
    public required GameCtrl gameCtrl { get; init; }
    public bool isShowCloseBtn { get; init; } = true;

    /// <summary>The first time the button only closes the pop-up: the tutorial then shows where the game is found.</summary>
    public bool isFirstEnable { get; init; }
    public required Action OkBtnAction { get; init; }
    public required Action CloseBtnAction { get; init; }
}
