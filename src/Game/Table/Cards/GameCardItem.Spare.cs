namespace Coralby.Game.Table;

// Members that only previews or planned features need.
partial class GameCardItem
{
    public void PlayWinAniRotate() => displayLayer.Animator.Play("Rotate");
}
