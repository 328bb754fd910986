namespace Coralby.Game.Screens;

// Unused by the game itself.
partial class BaseButtonColtroller
{
    public void IsMuteButton(bool isMute) => clickAudio = !isMute;
}
