namespace Coralby.Game.MiniGames;

// What the game itself doesn't call.
partial class MiniGameDiceEnableUI
{
    public void SetButtonEnable(bool isOn) => playBtn.SetButtonState(isOn);
}
