using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Common;

/// <summary>Plays the sounds of the sound table. A sound without a row there stays silent.</summary>
public static partial class SoundConfigManager
{
    public const string SOUND_TEMPLATE_PATH = "Templates/SoundTemplates/SoundItem";
    public const string SOUND_ASSETS_ROOT_PATH = "Sound/";

    // Shared by all worlds, like the config table.
    static readonly Lazy<Dictionary<SoundConfigEnum, SoundConfig>> library = new(static () =>
        ConfigTables.Shipped.GetRows<SoundConfig>().DistinctBy(static row => row.AudioName).ToDictionary(static row => row.AudioName));

    /// <summary>Prepares the sound table before the first sound is needed.</summary>
    public static void Init() => _ = library.Value;

    public static SoundConfig? GetSoundConfig(SoundConfigEnum soundType)
    {
        if (library.Value.TryGetValue(soundType, out var row)) return row;
        Debugger.LogDError($"The table of sounds has no {soundType}.");
        return null;
    }

    /// <summary>Returns the name of the sound's clip, or an empty string if the sound table has no row for it.</summary>
    public static string GetSoundName(SoundConfigEnum soundType) => GetSoundConfig(soundType)?.AudioName.ToString() ?? "";

    public static void PlayAudio(SoundConfigEnum soundType) => AASoundMgr.Instance.PlayAudio(GetSoundName(soundType));

    public static void PlayLongAudio(SoundConfigEnum soundType, bool loop = false) => AASoundMgr.Instance.PlayLongAudio(GetSoundName(soundType), loop);

    public static void StopLongAudio(SoundConfigEnum soundType, bool withFade) => AASoundMgr.Instance.StopLongAudio(GetSoundName(soundType), withFade);
}
