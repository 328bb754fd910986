using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The endless treasure: open for some days, and over for some.
partial class GameViewController
{
    EndlessRVCtrl EndlessTreasure => GetGameCtrl().endlessRVCtrl;

    bool AnnounceTreasure(HomeUI home)
    {
        var withLesson = home.HasRoomFor(2) && EndlessTreasure.IsOpenActive() != 2 && Guide.GetEventTypeInEndlessRV() != GuideEventType.None;
        var isAnnounced = TryShowActiveDialog(withLesson);
        if (isAnnounced && withLesson) home.AddPlayerInterruption();
        return isAnnounced;
    }

    public EndlessRV_MainUIData GetEndlessTreasureUIData(bool withLesson = true) => new()
    {
        treasureCtrl = EndlessTreasure,
        onOpened = () =>
        {
            if (withLesson) TryShowGuideUI(GameViewConfigEnum.EndlessRV_MainUI);
        },
        onNextGiftTapped = () => MarkGameDiscovered(GuideEventType.EnterEndlessRV),
        showRewardVideoAd = (source, onStatus) => ShowRewardVideoAd(source, onStatus),
        onTimeUp = () => ShowActiveEnd(),
        showFish = fish => ShowFishDetailUI(new()
        {
            fishId = fish, strTitle = TextConfigManager.GetText("Endless_Treasure_Fish_Title"), isGetNewFish = true, claimFishReward = static _ => { },
        }),
    };

    public void ShowEndlessTreasureUI() => ShowEndlessTreasureUI(withLesson: true);

    void ShowEndlessTreasureUI(bool withLesson)
    {
        EndlessTreasure.OnWindowOpened();
        showUIController.Show(GameViewConfigEnum.EndlessRV_MainUI, GetEndlessTreasureUIData(withLesson));
    }

    /// <summary>After a deal: opens the treasure from time to time, or tells once that it is over. Returns whether it opened a window.</summary>
    public bool TryShowActiveDialog(bool withLesson = true)
    {
        var state = EndlessTreasure.IsOpenActive();
        if (state == 2) return ShowActiveEnd();
        if (state == 0 || !EndlessTreasure.IsNeedShowUI) return false;
        ShowEndlessTreasureUI(withLesson);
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
