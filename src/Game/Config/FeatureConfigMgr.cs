using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>The game's settings by name: when features open, what things cost, how long events last.</summary>
public static partial class FeatureConfigMgr
{
    sealed class State
    {
        public readonly KeyedSettings featureDict = new();
    }

    static KeyedSettings featureDict => World.Current.GetService<State>().featureDict;

    public static void LoadDictData(bool forceReload) => LoadConfig(forceReload);

    public static void LoadConfig(bool forceReload)
    {
        foreach (var row in ConfigManager.GetFeatureData()) featureDict.Add(row.Key, row.Value, forceReload);
    }

    public static T GetValueByKey<T>(FeatureConfigEnum featureConfigName) => featureDict.GetValue<T>(featureConfigName.ToString());

    /// <summary>Returns the comma-separated parts of the value.</summary>
    public static List<T> GetValueListByKey<T>(FeatureConfigEnum featureConfigName) => featureDict.GetList<T>(featureConfigName.ToString());

    /// <summary>Splits the value into lists at the first separator, and each list into items at the second.</summary>
    public static List<List<T>> GetListValueListByKey<T>(FeatureConfigEnum featureConfigName, string layer0SplitChar, string layer1SplitChar) =>
        featureDict.GetLists<T>(featureConfigName.ToString(), layer0SplitChar, layer1SplitChar);

    /// <summary>Replaces shipped settings with newer ones. Ignores names that the game doesn't ship.</summary>
    public static bool RewriteValueByOtaConfig(IReadOnlyDictionary<string, FeatureConfig> otaFeatureConfigs)
    {
        foreach (var (name, row) in otaFeatureConfigs)
            if (featureDict.All.ContainsKey(name)) featureDict.Add(name, row.Value, canOverwrite: true);
        Debugger.LogD($"success in RewriteValueByOtaConfig count: {otaFeatureConfigs.Count}");
        return true;
    }

    /// <summary>Returns the errors that the settings would have with these newer ones applied.</summary>
    public static List<(string Key, string Text)> ValidateMergedSettings(IReadOnlyDictionary<string, FeatureConfig> newerSettings)
    {
        var all = new Dictionary<string, string>(featureDict.All);
        foreach (var (name, row) in newerSettings) all[name] = row.Value;
        return SettingRules.Check(all);
    }
}
