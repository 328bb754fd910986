namespace Coralby.Game.Effects;

// Members that only previews or planned features need.
partial class ArrowAnim
{
    public void PlayAll() => StartAnim(true);

    public void PlayNoAuto() => StartAnim(false);
}
