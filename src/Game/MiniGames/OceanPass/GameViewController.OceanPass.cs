/*
 * Connects the ocean pass to the general window code: the announcement leads on to the ladder, and
 * the help is shown as a lesson.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the windows of the ocean pass: announcement, ladder and help.
partial class GameViewController
{
    MiniGameOceanPassCtrl OceanPass => GetGameCtrl().MiniGameOceanPassCtrl;

    public void ShowMiniGameOceanPassEnableUI() => ShowMiniGameAnnouncement(
        GameViewConfigEnum.MiniGameOceanPassEnableUI, OneOffEventType.MiniGameOceanPassShowEnableUI,
        OceanPass.GetActivityFinishLocalTime(), ShowMiniGameOceanPassUI);

    /// <summary>
    /// Serves as the announcement's follow-up action too, so the game is marked as discovered
    /// whichever way the player gets here.
    /// </summary>
    public void ShowMiniGameOceanPassUI()
    {
        showUIController.Show(GameViewConfigEnum.MiniGameOceanPassUI);
        MarkGameDiscovered(GuideEventType.EnterMiniGameOceanPassUI);
    }

    /// <summary>
    /// Both lists are separated by spaces and have three entries; keep them equal in length and
    /// order.
    /// </summary>
    public void ShowMiniGamePassDesUI() =>
        ShowLesson("ui_course_1 ui_course_7 ui_course_8", "ocean_pass_instructions_step1 ocean_pass_instructions_step2 ocean_pass_instructions_step3");
}
