namespace Coralby.Game.Screens;

// Members that only previews or planned features need.
partial class BaseButtonColtroller
{
    public void IsMuteButton(bool isMute) => clickAudio = !isMute;
}
