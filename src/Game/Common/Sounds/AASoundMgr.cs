using Coralby.Engine;

namespace Coralby.Game.Common;

/// <summary>The player of sound effects, by the names of their clips.</summary>
public static class AASoundMgr
{
    const float FadeTime = 0.5f;

    /// <summary>One voice for each long sound: it plays once at a time and can be ended.</summary>
    sealed class LongSounds : Dictionary<string, Voice>;

    static Engine.Sounds Sounds => World.Current.Sounds;

    static LongSounds Long => World.Current.Service<LongSounds>();

    /// <summary>Keeps new sounds from starting; what sounds already goes on.</summary>
    public static bool IsMute { get => Sounds.IsMuted; set => Sounds.IsMuted = value; }

    /// <param name="intermission">Nothing sounds when the same name started less than so many seconds ago.</param>
    public static void PlayAudio(string soundName, float intermission = 0)
    {
        if (soundName.Length > 0) Sounds.Play(soundName, apart: intermission);
    }

    /// <summary>Begins the sound anew, also when it sounds already.</summary>
    public static void PlayLongAudio(string soundName, bool loop)
    {
        if (soundName.Length == 0 || IsMute) return;
        if (!Long.TryGetValue(soundName, out var voice)) Long[soundName] = voice = Sounds.Get(soundName);
        voice.Loop = loop;
        voice.Play();
    }

    public static void StopLongAudio(string soundName, bool withFade)
    {
        if (!Long.TryGetValue(soundName, out var voice)) return;
        if (withFade) voice.FadeOut(FadeTime);
        else voice.Stop();
    }

    /// <summary>Holds all that sounds now, music too.</summary>
    public static void PauseAllAudio() => Sounds.PauseAll();

    public static void UnPauseAllAudio() => Sounds.GoOnAll();

    public static void StopAllAudio() => Sounds.StopAll();
}
