namespace Coralby.Game.Framework;

/// <summary>The saved data of all modules in one file, the format of older versions.</summary>
public sealed class SaveData
{
    public int Version = 2;

    /// <summary>The number of this save. It increases with each save.</summary>
    public long id;

    /// <summary>The saved text of each module, by its key.</summary>
    public Dictionary<string, string> data = [];
}
