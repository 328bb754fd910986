namespace Coralby.Game.Effects;

// Unused by the game itself.
partial class ArrowAnim
{
    public void PlayAll() => StartAnim(true);

    public void PlayNoAuto() => StartAnim(false);
}
