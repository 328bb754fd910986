/*
 * Connects the puzzle's controller with its windows. The announcement leads on to the board, and
 * the board gets its data and callbacks from GetMiniGamePuzzleUIData. Claiming the fish comes back
 * through ClaimPuzzleFish, which pays first, then ends the puzzle, shows the fish and closes the
 * board.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens the windows of the puzzle: announcement, board and won fish.
partial class GameViewController
{
    MiniGamePuzzleCtrl Puzzle => GetGameCtrl().MiniGamePuzzleCtrl;

    public void ShowMiniGamePuzzleEnableUI() => ShowMiniGameAnnouncement(
        GameViewConfigEnum.MiniGamePuzzleEnableUI, OneOffEventType.MiniGamePuzzleShowEnableUI, Puzzle.GetActivityFinishLocalTime(), ShowMiniGamePuzzleUI,
        (int)Puzzle.SaveData.currentPuzzleId);

    public void ShowMiniGamePuzzleUI()
    {
        showUIController.Show(GameViewConfigEnum.MiniGamePuzzleUI, GetMiniGamePuzzleUIData());
        MarkGameDiscovered(GuideEventType.EnterMiniGamePuzzleUI);
    }

    /// <summary>
    /// showClaimUI only displays rewards and pays nothing, while claimFishAction also pays. The
    /// board therefore has to claim the earlier boxes through puzzleCtrl itself.
    /// </summary>
    MiniGamePuzzleUIData GetMiniGamePuzzleUIData() => new()
    {
        puzzleCtrl = Puzzle,
        aquariumCtrl = GetGameCtrl().AquariumController,
        playAction = () => StartMainGame(GameStartType.MiniGamePuzzle, isReplaySameLevel: false),
        showClaimUI = rewards => ShowClaimUI(ItemGotSourceType.minigame_puzzle, rewards),
        claimFishAction = ClaimPuzzleFish,
        ShowMiniGamePuzzleDesUI = ShowMiniGamePuzzleDesUI,
        oneOffCheckTriggered = GetGameCtrl().OneOffEventCtrl.CheckEventTriggered,
        oneOffTriggerEvent = GetGameCtrl().OneOffEventCtrl.TriggerEvent,
    };

    public void ShowMiniGamePuzzleDesUI() =>
        ShowLesson("ui_course_1 ui_course_5 ui_course_6",
            "Puzzle_PuzzleUI_instructions_step1 Puzzle_PuzzleUI_instructions_step2 Puzzle_PuzzleUI_instructions_step3");

    void ClaimPuzzleFish(int fishId)
    {
        // Pays the box that is next in order, whatever fishId says; the id only chooses the fish
        // to show. With 36 pieces and two boxes opened, this opens the third. If nothing can be
        // claimed, the board stays open.
        if (!Puzzle.ClaimCurReward()) return;
        // Ends the puzzle now, so that the home screen doesn't show a button for a finished picture.
        Puzzle.TryFinishedCurPuzzle();
        ShowWonFish(fishId, "Puzzle_PuzzleUI_claim_page_title");
        showUIController.Close(GameViewConfigEnum.MiniGamePuzzleUI);
    }
}
