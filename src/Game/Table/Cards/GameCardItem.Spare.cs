namespace Coralby.Game.Table;

// What the game itself doesn't call.
partial class GameCardItem
{
    public void PlayWinAniRotate() => displayLayer.Clips.Play("Rotate");
}
