namespace Coralby.Game.MiniGames;

// The game doesn't use these members.
partial class MiniGameDiceEnableUI
{
    public void SetButtonEnable(bool isEnabled) => playBtn.SetButtonState(isEnabled);
}
