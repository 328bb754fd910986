using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class GameViewController
{
    public void ShowHelpMenuUI() => showUIController.Show(GameViewConfigEnum.HelpMenuUI, new HelpUIData(ShowHelpContentUI));
}
