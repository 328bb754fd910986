/*
 * Opens the help menu and gives it ShowHelpContentUI as the action for a chosen topic.
 */
using Coralby.Game.Config;
using Coralby.Game.Home;

namespace Coralby.Game.Screens;

partial class GameViewController
{
    public void ShowHelpMenuUI() => showUIController.Show(GameViewConfigEnum.HelpMenuUI, new HelpUIData(ShowHelpContentUI));
}
