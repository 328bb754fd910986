/*
 * Starts the hint with frame and arrow, or with the frame alone; does nothing while playing is
 * true.
 */
namespace Coralby.Game.Effects;

partial class ArrowAnim
{
    public void PlayAll() => StartAnim(true);

    public void PlayNoAuto() => StartAnim(false);
}
