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
    MiniGameSaveFishCtrl Nets => GetGameCtrl().MiniGameSaveFishCtrl;

    bool TellSaveFish(HomeUI home) => Announce(
        home, GameNews.SaveFish, Nets.CheckInActivity(activeRequired: false), ShowMiniGameSaveFishEnableUI, GuideEventType.EnterMiniGameSaveFishUI);

    /// <summary>The window leads on to the freed fish.</summary>
    bool TellFishToFree(HomeUI home)
    {
        if (!(home.HasRoomFor(2) && Nets.CheckCanClaim(withCache: true))) return false;
        ShowMiniGameSaveFishUI();
        return true;
    }

    /// <summary>Once a day the fish in the nets remind of themselves.</summary>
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
        Found(GameNews.SaveFish, GuideEventType.EnterMiniGameSaveFishUI);
    }

    void FreeFish(int fish)
    {
        if (!Nets.ClaimCurReward()) return;
        ShowWonFish(fish, "save_the_fish_claim_page_title");
        showUIController.Close(GameViewConfigEnum.MiniGameSaveFishUI);
    }
}
