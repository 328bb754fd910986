/*
 * Changes the click sound flag, which holds until the next Init.
 */
namespace Coralby.Game.Screens;

partial class BaseButtonColtroller
{
    public void IsMuteButton(bool isMute) => clickAudio = !isMute;
}
