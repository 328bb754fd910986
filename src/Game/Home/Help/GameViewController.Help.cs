using Coralby.Game.Config;
using Coralby.Game.Home;
using Coralby.Game.Services;

namespace Coralby.Game.Screens;

// Opens the window that explains how the game is played.
partial class GameViewController
{
    public void ShowHelpContentUI(HelpContentType type, ShowHelpContentType showType = ShowHelpContentType.Normal)
    {
        showUIController.Show(GameViewConfigEnum.HelpContentUI, new HelpContentUIData(type, showType));
        GameLogController.LogNewbieStep(NewbieStep.guide_open_tutorial);
    }
}
