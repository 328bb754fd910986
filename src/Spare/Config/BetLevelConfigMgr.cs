using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>Config rows of the dive's levels.</summary>
public sealed class BetLevelConfigMgr : Singleton<BetLevelConfigMgr>
{
    readonly Dictionary<int, BetLevelConfig> configDict = [];

    /// <summary>Returns the row of a level. If there is none, returns the row of the event's last level, or null if that is missing, too.</summary>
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
