using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;
using Coralby.Game.Services;
using Coralby.Game.Table;

namespace Coralby.Game.Screens;

// The fish rescue: its announcement, its board, the freed fish.
partial class GameViewController
{
    MiniGameSaveFishCtrl Nets => GetGameCtrl().MiniGameSaveFishCtrl;

    bool TellSaveFish(HomeUI home) => Announce(
        home, GameNews.SaveFish, Nets.CheckInActivity(activeRequired: false), ShowMiniGameSaveFishEnableUI, GuideEventType.EnterMiniGameSaveFishUI);

    /// <summary>Opens the rescue if a fish can be freed. Needs room for two windows, because the fish follows in another one.</summary>
    bool TellFishToFree(HomeUI home)
    {
        if (!(home.HasRoomFor(2) && Nets.CheckCanClaim(withCache: true))) return false;
        ShowMiniGameSaveFishUI();
        return true;
    }

    /// <summary>Opens the rescue once a day, as a reminder.</summary>
    bool TellCaughtFish(HomeUI home)
    {
        if (!(Nets.CheckNeedPopUpToday() && !Nets.CheckCanClaim(withCache: true))) return false;
        ShowMiniGameSaveFishUI();
        return true;
    }

    public MiniGameSaveFishUIData GetSaveFishUIData() => new(
        Nets, () => StartMainGame(GameStartType.MiniGameSaveFish, isReplaySameLevel: false), FreeFish);

    /// <summary>Announces the event.</summary>
    public void ShowMiniGameSaveFishEnableUI()
    {
        ShowMiniGameEnableUI(GameViewConfigEnum.MiniGameSaveFishEnableUI, OneOffEventType.MiniGameSaveFishShowEnableUI,
            Nets.GetActivityFinishLocalTime(), ShowMiniGameSaveFishUI, Nets.GetFishRewardDataInConfig(Nets.GetCurSegmentIndex())?.fishReward ?? 0);
        GameLogController.LogNewbieStep(NewbieStep.guide_enter_savefish_enable_ui);
    }

    public void ShowMiniGameSaveFishUI()
    {
        Nets.OnActivityUIOpen();
        showUIController.Show(GameViewConfigEnum.MiniGameSaveFishUI, GetSaveFishUIData());
        MarkDiscovered(GameNews.SaveFish, GuideEventType.EnterMiniGameSaveFishUI);
    }

    void FreeFish(int fish)
    {
        if (!Nets.ClaimCurReward()) return;
        ShowWonFish(fish, "save_the_fish_claim_page_title");
        showUIController.Close(GameViewConfigEnum.MiniGameSaveFishUI);
    }
}
