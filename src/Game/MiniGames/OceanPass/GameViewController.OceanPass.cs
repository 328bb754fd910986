using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The ocean pass: its announcement, its ladder, how it works.
partial class GameViewController
{
    public void ShowMiniGameOceanPassEnableUI() => ShowMiniGameEnableUI(
        GameViewConfigEnum.MiniGameOceanPassEnableUI, OneOffEventType.MiniGameOceanPassShowEnableUI,
        GetGameCtrl().MiniGameOceanPassCtrl.GetActivityFinishLocalTime(), ShowMiniGameOceanPassUI);

    public void ShowMiniGameOceanPassUI()
    {
        showUIController.Show(GameViewConfigEnum.MiniGameOceanPassUI);
        FinishLesson(GuideEventType.EnterMiniGameOceanPassUI);
    }

    public void ShowMiniGamePassDesUI() =>
        ShowLesson("ui_course_1 ui_course_7 ui_course_8", "ocean_pass_instructions_step1 ocean_pass_instructions_step2 ocean_pass_instructions_step3");
}
