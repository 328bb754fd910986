/*
 * Pauses or resumes the loaded sound; without one, Volume is 0.
 */
namespace Coralby.Game.Common;

partial class AASoundItem
{
    /// <summary>0 to 1.</summary>
    public float Volume => audioSource?.Volume ?? 0;

    public void Pause() => audioSource?.Pause();

    public void UnPause() => audioSource?.Resume();
}
