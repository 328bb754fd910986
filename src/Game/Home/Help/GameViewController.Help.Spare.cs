using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

// Members that only previews or planned features need.
partial class GameViewController
{
    public void ShowHelpMenuUI() => showUIController.Show(GameViewConfigEnum.HelpMenuUI, new HelpUIData(ShowHelpContentUI));
}
