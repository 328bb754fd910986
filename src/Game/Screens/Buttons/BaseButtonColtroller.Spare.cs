namespace Coralby.Game.Screens;

// The game doesn't use these members.
partial class BaseButtonColtroller
{
    public void IsMuteButton(bool isMute) => clickAudio = !isMute;
}
