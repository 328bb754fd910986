namespace Coralby.Game.Table;

// The game doesn't use these members.
partial class GameCardItem
{
    public void PlayWinAniRotate() => displayLayer.Animator.Play("Rotate");
}
