/*
 * Leads from the announcement to the board by passing ShowMiniGameDiceUI on as a callback,
 * together with the event's end in local time.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the windows of the dice game: announcement, board and help.
partial class GameViewController
{
    public void ShowMiniGameDiceEnableUI() => ShowMiniGameAnnouncement(
        GameViewConfigEnum.MiniGameDiceEnableUI, OneOffEventType.MiniGameDiceShowEnableUI,
        GetGameCtrl().MiniGameDiceCtrl.GetActivityFinishLocalTime(), ShowMiniGameDiceUI);

    public void ShowMiniGameDiceUI()
    {
        showUIController.Show(GameViewConfigEnum.MiniGameDiceUI);
        // Runs on every opening of the board, even if the announcement was skipped.
        MarkGameDiscovered(GuideEventType.EnterMiniGameDiceUI);
    }

    /// <summary>
    /// Both strings hold three keys separated by spaces, so change their number together.
    /// </summary>
    public void ShowMiniGameDiceCycleDesUI() =>
        ShowLesson("ui_course_1 ui_course_10 ui_course_11",
            "ocean_adventure_instructions_step1 ocean_adventure_instructions_step2 ocean_adventure_instructions_step3");
}
