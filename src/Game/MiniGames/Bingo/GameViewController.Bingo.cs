using Coralby.Game.Config;
using Coralby.Game.MiniGames;
using Coralby.Game.Player;

namespace Coralby.Game.Screens;

// The bingo: its card, what a full line brings, its end.
partial class GameViewController
{
    public void ShowMiniGameBingoUI()
    {
        showUIController.Show(GameViewConfigEnum.MiniGameBingoUI);
        FinishLesson(GuideEventType.EnterMiniGameBingoUI);
    }

    public void ShowMiniGameBingoRewardUI(NewBingoBallData ball) => showUIController.Show(GameViewConfigEnum.MiniGameBingo_RewardUI, ball);

    public void ShowMiniGameBingoEndUI(bool isComplete) =>
        showUIController.Show(GameViewConfigEnum.MiniGameBingoEndUI, new MiniGameBingoEndUIData(isComplete));

    public void ShowMiniGameBingoDesUI() => ShowLesson("Windeal BingoBall ui_course_8", "Bingo_Faq_1 Bingo_Faq_2 Bingo_Faq_3");
}
