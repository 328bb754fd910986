using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Plays one sound at a time, and then another one.</summary>
public sealed class AASoundItem : Component
{
    Voice? audioSource;

    public static AASoundItem Build(Node parent) => parent.Add("SoundItem").Attach<AASoundItem>();

    public bool IsPlaying => audioSource is { IsPlaying: true };

    /// <summary>0 to 1.</summary>
    public float Volume => audioSource?.Volume ?? 0;

    /// <summary>Takes a sound, at full volume. One that is still being made does not hold anybody up: it is heard as soon as it is ready.</summary>
    public void LoadSound(string soundPath, Action loadFinishAction)
    {
        Stop();
        audioSource = World.Sounds.Get(soundPath);
        loadFinishAction();
    }

    /// <summary>From the beginning.</summary>
    public void Play() => audioSource?.Play();

    public void Stop() => audioSource?.Stop();

    public void Pause() => audioSource?.Pause();

    public void UnPause() => audioSource?.GoOn();

    public void LoopState(bool loop) => audioSource?.Loop = loop;

    public void SetVolume(float volume) => audioSource?.Volume = volume;

    public void FadeOut(float duration) => audioSource?.FadeOut(duration);

    /// <summary>Forgets its sound and goes back to where it came from.</summary>
    public void MyDestroy() => AASoundMgr.RecycleItem(this);

    public override void Reset()
    {
        Stop();
        audioSource = null;
    }
}
