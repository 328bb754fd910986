/*
 * Finds bet levels by id in a dictionary that the first lookup fills from the config tables, so
 * these must be loaded before.
 */
using Coralby.Engine;

namespace Coralby.Game.Config;

/// <summary>The levels of the bet map. Past the table the last one repeats.</summary>
public sealed class BetLevelConfigMgr
{
    readonly Dictionary<int, BetLevelConfig> configDict = [];

    public static BetLevelConfigMgr Instance => World.Current.Service<BetLevelConfigMgr>();

    public BetLevelConfig? GetBetLevelConfigData(int levelId)
    {
        if (configDict.Count == 0) LoadDictConfig();
        if (configDict.TryGetValue(levelId, out var config)) return config;
        World.Current.Log.Error("error in BetLevelConfigMgr GetBetLevelConfigData");
        // Any id without a row ends here, also one below the first level. The setting names the
        // row to use instead; without that row the result is null.
        return configDict.GetValueOrDefault(FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Bet_LevelCountPerEvent));
    }

    void LoadDictConfig()
    {
        var rows = ConfigManager.GetBetLevelConfigData();
        if (rows.Count == 0) World.Current.Log.Error("error in BetLevelConfigMgr LoadDictConfig1");
        // Add throws if two rows have the same id.
        foreach (var row in rows) configDict.Add(row.Id, row);
        World.Current.Log.Info($"BetLevelConfigMgr LoadDictConfig success, count: {rows.Count}");
    }
}
