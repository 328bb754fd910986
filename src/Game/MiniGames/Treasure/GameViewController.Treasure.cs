using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Announces and opens the endless treasure, an event that is open for some days and then pauses.
partial class GameViewController
{
    EndlessRVCtrl EndlessTreasure => GetGameCtrl().endlessRVCtrl;

    public EndlessRV_MainUIData GetEndlessTreasureUIData() => new()
    {
        treasureCtrl = EndlessTreasure,
        onOpened = () => TryShowGuideUI(GameViewConfigEnum.EndlessRV_MainUI),
        onGiftTapped = () => MarkGameDiscovered(GuideEventType.EnterEndlessRV),
        showRewardVideoAd = (source, onStatus) => ShowRewardVideoAd(source, onStatus),
        onTimeUp = () => ShowActiveEnd(),
        showFish = fish => ShowFishDetailUI(new()
        {
            fishId = fish, strTitle = TextConfigManager.GetText("Endless_Treasure_Fish_Title"), isGetNewFish = true, claimFishReward = static _ => { },
        }),
    };

    public void ShowEndlessTreasureUI()
    {
        EndlessTreasure.OnWindowOpened();
        showUIController.Show(GameViewConfigEnum.EndlessRV_MainUI, GetEndlessTreasureUIData());
    }

    /// <summary>
    /// Opens the window of the endless treasure every few deals, or tells the player once that the event is over. Returns whether it did either.
    /// </summary>
    public bool TryShowActiveDialog()
    {
        var state = EndlessTreasure.IsOpenActive();
        if (state == 2) return ShowActiveEnd();
        if (state == 0 || !EndlessTreasure.IsNeedShowUI) return false;
        ShowEndlessTreasureUI();
        return true;
    }

    /// <summary>Tells the player once that the period is over. Returns whether it did.</summary>
    public bool ShowActiveEnd()
    {
        if (!EndlessTreasure.TryMarkEndAnnounced()) return false;
        showUIController.Show(GameViewConfigEnum.EndlessRV_ActiveEndUI);
        return true;
    }
}
