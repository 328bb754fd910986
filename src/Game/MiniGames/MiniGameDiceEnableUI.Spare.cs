/*
 * Lets other code switch the state of the pop-up's play button.
 */
namespace Coralby.Game.MiniGames;

partial class MiniGameDiceEnableUI
{
    public void SetButtonEnable(bool isEnabled) => playBtn.SetButtonState(isEnabled);
}
