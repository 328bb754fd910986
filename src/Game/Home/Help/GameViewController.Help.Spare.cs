using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class GameViewController
{
    public void ShowHelpMenuUI() => showUIController.Show(GameViewConfigEnum.HelpMenuUI, new HelpUIData(ShowHelpContentUI));
}
