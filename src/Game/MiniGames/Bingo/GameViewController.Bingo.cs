using Coralby.Game.Common;
using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// Opens the windows of the bingo: card, rewards and end.
partial class GameViewController
{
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
