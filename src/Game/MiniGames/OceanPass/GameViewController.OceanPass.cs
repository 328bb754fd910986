using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The ocean pass: its announcement, its ladder, how it works.
partial class GameViewController
{
    MiniGameOceanPassCtrl Pass => GetGameCtrl().MiniGameOceanPassCtrl;

    bool AnnounceOceanPass(HomeUI home) => Announce(
        home, GameNews.OceanPass, Pass.CheckInActivity(), ShowMiniGameOceanPassEnableUI, GuideEventType.EnterMiniGameOceanPassUI);

    /// <summary>Opens the pass to show how new keys unlock a tier. The first time, this counts as two windows, because the help follows.</summary>
    bool AnnouncePassTier(HomeUI home)
    {
        var windows = Pass.IsFirstOceanPass && Pass.NeedPlayNewPassAnim ? 2 : 1;
        if (!home.HasRoomFor(windows) || !Pass.CanEnterNextReward() || !Pass.ShowOceanPassBtn()) return false;
        ShowMiniGameOceanPassUI();
        return true;
    }

    public void ShowMiniGameOceanPassEnableUI() => ShowMiniGameEnableUI(
        GameViewConfigEnum.MiniGameOceanPassEnableUI, OneOffEventType.MiniGameOceanPassShowEnableUI,
        Pass.GetActivityFinishLocalTime(), ShowMiniGameOceanPassUI);

    public void ShowMiniGameOceanPassUI()
    {
        showUIController.Show(GameViewConfigEnum.MiniGameOceanPassUI);
        MarkDiscovered(GameNews.OceanPass, GuideEventType.EnterMiniGameOceanPassUI);
    }

    public void ShowMiniGamePassDesUI() =>
        ShowLesson("ui_course_1 ui_course_7 ui_course_8", "ocean_pass_instructions_step1 ocean_pass_instructions_step2 ocean_pass_instructions_step3");
}
