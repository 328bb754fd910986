/*
 * Plays short sounds directly by name, but keeps the voice of each long one in a dictionary so
 * that StopLong can reach it later.
 */
using Coralby.Engine;
using Coralby.Game.Config;

namespace Coralby.Game.Table;

/// <summary>The sounds of the table. Long ones play once at a time and can be ended.</summary>
sealed class TableSounds
{
    const float FadeTime = 0.5f;

    readonly Dictionary<SoundConfigEnum, Voice> longOnes = [];

    static TableSounds Here => World.Current.Service<TableSounds>();

    public static void Play(SoundConfigEnum sound) => World.Current.Sounds.Play(sound.ToString());

    public static void PlayLong(SoundConfigEnum sound)
    {
        // A repeated call reuses the voice rather than fetching another.
        if (!Here.longOnes.TryGetValue(sound, out var voice)) Here.longOnes[sound] = voice = World.Current.Sounds.Get(sound.ToString());
        voice.Play();
    }

    public static void StopLong(SoundConfigEnum sound, bool withFade)
    {
        // A sound never played through PlayLong has nothing to stop.
        if (!Here.longOnes.TryGetValue(sound, out var voice)) return;
        if (withFade) voice.FadeOut(FadeTime);
        else voice.Stop();
    }
}
