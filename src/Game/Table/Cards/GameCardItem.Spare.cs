/*
 * Plays the 360-degree "Rotate" clip on the card's display layer.
 */
namespace Coralby.Game.Table;

partial class GameCardItem
{
    public void PlayWinAniRotate() => displayLayer.Animator.Play("Rotate");
}
