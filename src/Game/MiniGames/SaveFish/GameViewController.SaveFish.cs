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

    bool AnnounceFishRescue(HomeUI home) => AnnounceMiniGame(
        home, GameNews.SaveFish, FishRescue.CheckInActivity(activeRequired: false), ShowMiniGameSaveFishEnableUI, GuideEventType.EnterMiniGameSaveFishUI);

    /// <summary>Opens the rescue if a fish can be freed and two more windows may be shown: the rescue and the freed fish.</summary>
    bool AnnounceRescuableFish(HomeUI home)
    {
        if (!(home.HasRoomFor(2) && FishRescue.CheckCanClaim(withCache: true))) return false;
        ShowMiniGameSaveFishUI();
        return true;
    }

    /// <summary>Opens the rescue once a day, as a reminder.</summary>
    bool AnnounceCaughtFish(HomeUI home)
    {
        if (!(FishRescue.CheckNeedPopUpToday() && !FishRescue.CheckCanClaim(withCache: true))) return false;
        ShowMiniGameSaveFishUI();
        return true;
    }

    public MiniGameSaveFishUIData GetFishRescueUIData() => new(
        FishRescue, () => StartMainGame(GameStartType.MiniGameSaveFish, isReplaySameLevel: false), ClaimRescuedFish);

    /// <summary>Announces the fish rescue.</summary>
    public void ShowMiniGameSaveFishEnableUI()
    {
        var fishId = FishRescue.GetFishRewardDataInConfig(FishRescue.GetCurSegmentIndex())?.fishReward ?? 0;
        ShowMiniGameAnnouncement(GameViewConfigEnum.MiniGameSaveFishEnableUI, OneOffEventType.MiniGameSaveFishShowEnableUI,
            FishRescue.GetActivityFinishLocalTime(), ShowMiniGameSaveFishUI, fishId);
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_savefish_enable_ui);
    }

    public void ShowMiniGameSaveFishUI()
    {
        FishRescue.OnActivityUIOpen();
        showUIController.Show(GameViewConfigEnum.MiniGameSaveFishUI, GetFishRescueUIData());
        MarkGameDiscovered(GameNews.SaveFish, GuideEventType.EnterMiniGameSaveFishUI);
    }

    void ClaimRescuedFish(int fish)
    {
        if (!FishRescue.ClaimCurReward()) return;
        ShowWonFish(fish, "save_the_fish_claim_page_title");
        showUIController.Close(GameViewConfigEnum.MiniGameSaveFishUI);
    }
}
