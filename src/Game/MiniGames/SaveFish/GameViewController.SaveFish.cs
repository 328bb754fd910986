/*
 * Connects the fish rescue's controller with its windows. The announcement leads on to the board,
 * whose data carries callbacks for starting a deal and for claiming. A claim returns to
 * ClaimRescuedFish, which shows the fish and closes the board only if the controller accepted it.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// Opens the windows of the fish rescue: announcement, board and freed fish.
partial class GameViewController
{
    MiniGameSaveFishCtrl FishRescue => GetGameCtrl().MiniGameSaveFishCtrl;

    public MiniGameSaveFishUIData GetFishRescueUIData() => new(
        FishRescue, () => StartMainGame(GameStartType.MiniGameSaveFish, isReplaySameLevel: false), ClaimRescuedFish);

    /// <summary>Announces the fish rescue.</summary>
    public void ShowMiniGameSaveFishEnableUI()
    {
        // Falls back to 0 when the current segment has no reward data, so the announcement still
        // opens.
        var fishId = FishRescue.GetFishRewardDataInConfig(FishRescue.GetCurSegmentIndex())?.fishReward ?? 0;
        ShowMiniGameAnnouncement(GameViewConfigEnum.MiniGameSaveFishEnableUI, OneOffEventType.MiniGameSaveFishShowEnableUI,
            FishRescue.GetActivityFinishLocalTime(), ShowMiniGameSaveFishUI, fishId);
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_savefish_enable_ui);
    }

    public void ShowMiniGameSaveFishUI()
    {
        // The controller hears of the opening before the window's data is built and shown.
        FishRescue.OnActivityUIOpen();
        showUIController.Show(GameViewConfigEnum.MiniGameSaveFishUI, GetFishRescueUIData());
        MarkGameDiscovered(GuideEventType.EnterMiniGameSaveFishUI);
    }

    void ClaimRescuedFish(int fish)
    {
        // A refused claim shows no fish and leaves the board open. The fish shown is the one the
        // board passed in, not a result of the claim.
        if (!FishRescue.ClaimCurReward()) return;
        ShowWonFish(fish, "save_the_fish_claim_page_title");
        showUIController.Close(GameViewConfigEnum.MiniGameSaveFishUI);
    }
}
