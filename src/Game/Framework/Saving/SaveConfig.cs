namespace Coralby.Game.Framework;

/// <summary>How records are written. Another instance can be set as a service before the first save module registers.</summary>
public sealed class SaveConfig
{
    /// <summary>16 letters that hide a record from a casual look. They protect nothing, and records can be read only with those they were written with.</summary>
    public string EncodeKey { get; init; } = "pbtmaxcrvhgfsunj";

    /// <summary>Seconds after which changes are saved that alone are not worth a save.</summary>
    public float SAVE_DATA_INTERVAL_CD { get; init; } = 30;
}
