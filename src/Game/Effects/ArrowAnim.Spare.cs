namespace Coralby.Game.Effects;

// The game doesn't use these members.
partial class ArrowAnim
{
    public void PlayAll() => StartAnim(true);

    public void PlayNoAuto() => StartAnim(false);
}
