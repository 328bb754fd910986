using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// How the game is played.
partial class GameViewController
{
    public void ShowHelpContentUI(HelpContentType type, ShowHelpContentType showType = ShowHelpContentType.Normal)
    {
        var pages = type switch { HelpContentType.HowToPlay => 6, HelpContentType.DailyChallenge => 2, _ => 0 };
        showUIController.Show(GameViewConfigEnum.HelpContentUI, new HelpContentUIData(pages, showType));
        GameLogController.LogNewbieStep(NewbieStep.guide_open_tutorial);
    }
}
