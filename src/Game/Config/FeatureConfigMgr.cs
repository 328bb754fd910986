using System.Text.Json;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>The game's settings by name: when features open, what things cost, how long events last.</summary>
public static class FeatureConfigMgr
{
    sealed class State
    {
        public readonly KeyedSettings featureDict = new();
    }

    static KeyedSettings featureDict => World.Current.Service<State>().featureDict;

    public static void LoadDictData(bool forceReload) => LoadConfig(forceReload);

    public static void LoadConfig(bool forceReload)
    {
        foreach (var row in ConfigManager.GetFeatureData()) featureDict.Add(row.Key, row.Value, forceReload);
    }

    public static T GetValueByKey<T>(FeatureConfigEnum featureConfigName) => featureDict.GetValue<T>(featureConfigName.ToString());

    /// <summary>The value's parts between commas.</summary>
    public static List<T> GetValueListByKey<T>(FeatureConfigEnum featureConfigName) => featureDict.GetList<T>(featureConfigName.ToString());

    /// <summary>Lists within a list: parted by the first text, then by commas.</summary>
    public static List<List<T>> GetListValueListByKey<T>(FeatureConfigEnum featureConfigName, string layer0SplitChar, string layer1SplitChar) =>
        featureDict.GetLists<T>(featureConfigName.ToString(), layer0SplitChar, layer1SplitChar);

    /// <summary>Appends the parts of a text; true when there are no lists of this type.</summary>
    public static bool SetValueListDataByString<T>(string strContent, ref List<T> targetList) =>
        KeyedSettings.AddParts(strContent, nameof(SetValueListDataByString), targetList);

    public static bool IsNewUserForFeature_ShuffleByRvAds() => false;

    public static bool IsAllowClueSwitchTeach() => true;

    /// <summary>Lays newer settings over the shipped ones. Names that the game doesn't ship are ignored.</summary>
    public static bool RewriteValueByOtaConfig(IReadOnlyDictionary<string, FeatureConfig> otaFeatureConfigs)
    {
        foreach (var (name, row) in otaFeatureConfigs)
            if (featureDict.All.ContainsKey(name)) featureDict.Add(name, row.Value, replace: true);
        Debugger.LogD($"success in RewriteValueByOtaConfig count: {otaFeatureConfigs.Count}");
        return true;
    }

    /// <summary>Lays a server's answer over the settings: names with texts, numbers or flags. Like a newer file it is taken whole or not at all.</summary>
    public static void RewriteValueByNetTinyConfig(string strContentNet)
    {
        if (string.IsNullOrEmpty(strContentNet)) return;
        var newer = new Dictionary<string, FeatureConfig>();
        try
        {
            using var document = JsonDocument.Parse(strContentNet);
            foreach (var setting in document.RootElement.EnumerateObject())
                if (featureDict.All.ContainsKey(setting.Name)) newer[setting.Name] = new(setting.Name, TextOf(setting.Value));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Debugger.LogDError("parse tiny net abconfig failed , strJson: " + strContentNet[..Math.Min(strContentNet.Length, 100)]);
            return;
        }
        if (CheckWith(newer) is [var mistake, ..]) Debugger.LogDError($"The server's settings are refused. {mistake.Key}: {mistake.Text}");
        else RewriteValueByOtaConfig(newer);

        // Settings write a flag as a number.
        static string TextOf(JsonElement value) => value.ValueKind switch
        {
            JsonValueKind.True => "1",
            JsonValueKind.False => "0",
            _ => value.ToString(),
        };
    }

    /// <summary>What would be wrong if these settings lay over the present ones.</summary>
    public static List<(string Key, string Text)> CheckWith(IReadOnlyDictionary<string, FeatureConfig> newer)
    {
        var all = new Dictionary<string, string>(featureDict.All);
        foreach (var (name, row) in newer) all[name] = row.Value;
        return SettingRules.Check(all);
    }
}
