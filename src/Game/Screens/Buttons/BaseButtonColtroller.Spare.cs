namespace Coralby.Game.Screens;

// What the game itself doesn't call.
partial class BaseButtonColtroller
{
    public void IsMuteButton(bool isMute) => clickAudio = !isMute;
}
