namespace Coralby.Game.Table;

// Unused by the game itself.
partial class GameCardItem
{
    public void PlayWinAniRotate() => displayLayer.Clips.Play("Rotate");
}
