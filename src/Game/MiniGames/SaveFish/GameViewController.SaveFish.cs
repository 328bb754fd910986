using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Fish in nets: the event's window, and where it leads.
partial class GameViewController
{
    partial void TellSaveFish(HomeUI home, ref bool isTold) => isTold = home.TryProcessMiniGameSaveFish();

    public MiniGameSaveFishUIData GetSaveFishUIData() => new(
        GetGameCtrl().MiniGameSaveFishCtrl, () => PlayForMiniGame(GameViewConfigEnum.MiniGameSaveFishUI, GameStartType.MiniGameSaveFish), FreeFish);

    /// <summary>Announces the event.</summary>
    public void ShowMiniGameSaveFishEnableUI()
    {
        ShowMiniGameEnableUI(GameViewConfigEnum.MiniGameSaveFishEnableUI, OneOffEventType.MiniGameSaveFishShowEnableUI,
            GetGameCtrl().MiniGameSaveFishCtrl.GetActivityFinishLocalTime(), ShowMiniGameSaveFishUI);
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_savefish_enable_ui);
    }

    public void ShowMiniGameSaveFishUI()
    {
        GetGameCtrl().MiniGameSaveFishCtrl.OnActivityUIOpen();
        showUIController.Show(GameViewConfigEnum.MiniGameSaveFishUI, GetSaveFishUIData());
        FinishLesson(GuideEventType.EnterMiniGameSaveFishUI);
    }

    void FreeFish(int fish)
    {
        if (!GetGameCtrl().MiniGameSaveFishCtrl.ClaimCurReward()) return;
        showUIController.Close(GameViewConfigEnum.MiniGameSaveFishUI);
        ShowWonFish(fish, "save_the_fish_claim_page_title");
    }
}
