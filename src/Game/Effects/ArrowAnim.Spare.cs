namespace Coralby.Game.Effects;

// What the game itself doesn't call.
partial class ArrowAnim
{
    public void PlayAll() => StartAnim(true);

    public void PlayNoAuto() => StartAnim(false);
}
