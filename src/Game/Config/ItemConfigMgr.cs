using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>The names and pictures of items, by item id.</summary>
public static class ItemConfigMgr
{
    sealed class State
    {
        public Dictionary<int, ItemConfig> idConfigDic = [];
    }

    public static void Init() => LoadDictData(false);

    public static void LoadDictData(bool forceReload) => LoadConfig();

    public static void LoadConfig() =>
        World.Current.GetService<State>().idConfigDic = ConfigManager.GetItemConfigData().ToDictionary(row => row.ID);

    /// <summary>Returns the row of an item; an empty row for an unknown id.</summary>
    public static ItemConfig GetItemConfig(int id) => World.Current.GetService<State>().idConfigDic.GetValueOrDefault(id) ?? new();
}
