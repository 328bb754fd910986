namespace Coralby.Game.MiniGames;

// Members that only previews or planned features need.
partial class MiniGameDiceEnableUI
{
    public void SetButtonEnable(bool isEnabled) => playBtn.SetButtonState(isEnabled);
}
