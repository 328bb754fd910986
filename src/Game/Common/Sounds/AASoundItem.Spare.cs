namespace Coralby.Game.Common;

// The game doesn't use these members.
partial class AASoundItem
{
    /// <summary>0 to 1.</summary>
    public float Volume => audioSource?.Volume ?? 0;

    public void Pause() => audioSource?.Pause();

    public void UnPause() => audioSource?.Resume();
}
