namespace Coralby.Game.MiniGames;

// Unused by the game itself.
partial class MiniGameDiceEnableUI
{
    public void SetButtonEnable(bool isOn) => playBtn.SetButtonState(isOn);
}
