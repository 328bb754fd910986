namespace Coralby.Game.Framework;

/// <summary>All modules in one record, as older versions saved them.</summary>
public sealed class SaveData
{
    public int Version = 2;

    /// <summary>Counts the saves: the higher one is the newer.</summary>
    public long id;

    /// <summary>The modules' texts by their keys.</summary>
    public Dictionary<string, string> data = [];
}
