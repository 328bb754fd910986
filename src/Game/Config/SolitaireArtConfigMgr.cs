using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>The tunables of the card table: distances, times and switches.</summary>
public static class SolitaireArtConfigMgr
{
    sealed class State
    {
        public readonly KeyedSettings Settings = new();
    }

    static KeyedSettings Settings => World.Current.Service<State>().Settings;

    public static void LoadDictData(bool forceReload) => LoadConfig(forceReload);

    public static void LoadConfig(bool forceReload)
    {
        foreach (var row in ConfigManager.GetSolitaireArtConfigData()) Settings.Add(row.Key, row.Value, forceReload);
    }

    /// <summary>The same from a list of rows as text.</summary>
    public static void LoadConfigByContent(string? strContent, bool forceReload)
    {
        if (string.IsNullOrEmpty(strContent)) return;
        foreach (var row in SettingsText.Parse(strContent)) Settings.Add(row.Key, row.Value, forceReload);
    }

    public static T GetValueByKey<T>(SolitaireArtConfigEnum featureConfigName) => Settings.GetValue<T>(featureConfigName.ToString());

    public static List<T> GetValueListByKey<T>(SolitaireArtConfigEnum featureConfigName) => Settings.GetList<T>(featureConfigName.ToString());
}
