using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>The levels of the bet map. Beyond the table, the last one repeats.</summary>
public sealed class BetLevelConfigMgr : Singleton<BetLevelConfigMgr>
{
    readonly Dictionary<int, BetLevelConfig> configDict = [];

    public BetLevelConfig? GetBetLevelConfigData(int levelId)
    {
        if (configDict.Count == 0) LoadDictConfig();
        if (configDict.TryGetValue(levelId, out var config)) return config;
        Debugger.LogDError("The dive has no such level.");
        return configDict.GetValueOrDefault(FeatureConfigMgr.GetValueByKey<int>(FeatureConfigEnum.Bet_LevelCountPerEvent));
    }

    void LoadDictConfig()
    {
        var rows = ConfigManager.GetBetLevelConfigData();
        if (rows.Count == 0) Debugger.LogDError("The table of the dive's levels has no rows.");
        foreach (var row in rows) configDict.Add(row.Id, row);
        Debugger.LogD($"BetLevelConfigMgr LoadDictConfig success, count: {rows.Count}");
    }
}
