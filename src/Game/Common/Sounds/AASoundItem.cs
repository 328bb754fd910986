using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>Plays one sound at a time, and can be reused for others.</summary>
public partial class AASoundItem : Component
{
    PlayableSound? audioSource;

    public static AASoundItem Build(Node parent) => parent.Add("SoundItem").Attach<AASoundItem>();

    public bool IsPlaying => audioSource is { IsPlaying: true };

    /// <summary>Loads a sound at full volume. Calls back at once: a sound that is still being generated plays as soon as it is ready.</summary>
    public void LoadSound(string soundPath, Action loadFinishAction)
    {
        Stop();
        audioSource = Find(soundPath);
        loadFinishAction();
    }

    /// <summary>Plays the sound from its beginning.</summary>
    public void Play() => PlayWithAutoRelease(true);

    /// <param name="withAutoRelease">Whether the sound is released at its end. Otherwise it can be played again.</param>
    public void PlayWithAutoRelease(bool withAutoRelease)
    {
        audioSource?.Play();
        if (withAutoRelease && audioSource is { IsLooping: false } source) Run(Release());

        IEnumerator<Wait> Release()
        {
            yield return Wait.Until(() => !source.IsPlaying);
            if (audioSource == source) ReleaseAudioClip();
        }
    }

    /// <summary>Stops and releases the sound, unless it loops.</summary>
    public void ReleaseAudioClip()
    {
        if (audioSource is { IsLooping: false }) Reset();
    }

    public void Stop() => audioSource?.Stop();

    public void LoopState(bool loop) => audioSource?.IsLooping = loop;

    public void SetVolume(float volume) => audioSource?.Volume = volume;

    /// <summary>Fades the sound to another volume, then calls back. Does nothing if no sound is playing.</summary>
    public void FadeTo(float volume, float duration, Action then) => audioSource?.FadeTo(volume, duration, then);

    /// <summary>Releases the sound, and returns this item to its manager.</summary>
    public virtual void MyDestroy() => AASoundMgr.Instance.RecycleItem(this);

    public override void Reset()
    {
        Stop();
        audioSource = null;
    }

    protected virtual PlayableSound? Find(string soundPath) => World.Sounds.CreateSound(soundPath);
}
