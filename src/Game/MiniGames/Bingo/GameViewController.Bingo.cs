using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the windows of the bingo: card, rewards and end.
partial class GameViewController
{
    MiniGameBingoCtrl Bingo => GetGameCtrl().MiniGameBingoCtrl;

    /// <summary>Whether the bingo is still new to the player. Instead of an announcement, a lesson then shows where to find it.</summary>
    bool IsBingoNewToPlayer => Bingo.CheckInActivity() && !Guide.CheckFinishedByEventType(GuideEventType.EnterMiniGameBingoUI);

    bool AnnounceEndOfBingo(HomeUI home)
    {
        if (!Bingo.NeedShowEndUI()) return false;
        Bingo.AfterShowEndUI();
        ShowMiniGameBingoEndUI(Bingo.isBingo());
        return true;
    }

    /// <summary>Shows where to find the bingo, or opens it if many balls are waiting. Returns whether it did either.</summary>
    bool AnnounceBingo(HomeUI home)
    {
        var bingo = Bingo;
        if (IsBingoNewToPlayer && GetFirstStep(GuideEventType.EnterMiniGameBingoUI) != null)
        {
            followUpLesson = GuideEventType.EnterMiniGameBingoUI;
            home.ContinueWithOneByOne();
            return true;
        }
        var hasLesson = Guide.GetEventTypeInMinigameBingo() != GuideEventType.None;
        if (!home.HasRoomFor(hasLesson ? 2 : 1)) return false;
        var isAnnounced = ShowNewsOnce(GameNews.ManyBalls, bingo.CheckInActivity() && bingo.HasManyBalls, ShowMiniGameBingoUI);
        if (isAnnounced && hasLesson) home.AddPlayerInterruption();
        return isAnnounced;
    }

    public void ShowMiniGameBingoUI()
    {
        showUIController.Show(GameViewConfigEnum.MiniGameBingoUI);
        MarkGameDiscovered(GuideEventType.EnterMiniGameBingoUI);
    }

    public void ShowMiniGameBingoRewardUI(NewBingoBallData ball) => showUIController.Show(GameViewConfigEnum.MiniGameBingo_RewardUI, ball);

    /// <summary>Shows the fish of the last card. From there the player goes to the home screen, because no further card follows.</summary>
    public void ShowBingoFish(int fish) => ShowFishDetailUI(new()
    {
        fishId = fish, strTitle = TextConfigManager.GetText("Bingo_Fish_Title"), isGetNewFish = true,
        claimFishReward = fishId =>
        {
            showUIController.Close(GameViewConfigEnum.MiniGameBingoUI);
            ClaimFishByDailyReward(fishId);
        },
    });

    public void ShowMiniGameBingoEndUI(bool isComplete) =>
        showUIController.Show(GameViewConfigEnum.MiniGameBingoEndUI, new MiniGameBingoEndUIData(isComplete));

    public void ShowBingoLesson() => ShowLesson("Windeal BingoBall ui_course_8", "Bingo_Faq_1 Bingo_Faq_2 Bingo_Faq_3");
}
