using System.Globalization;
using Coralby.Game.Framework;

namespace Coralby.Game.Config;

/// <summary>The difficulty of each main level. After the last row of the config table, it depends on the number of levels won today.</summary>
public sealed class MainLevelConfigMgr : Singleton<MainLevelConfigMgr>
{
    const int LEVELS_IN_CYCLE = 10;

    readonly Dictionary<int, MainLevelConfig> configDict = [];

    /// <summary>Returns how many levels the player has won today.</summary>
    public Func<int> WinCountToday { get; set; } = () => 0;

    public MainLevelConfig? GetMainLevelConfigData(int levelId)
    {
        if (configDict.Count == 0) LoadDictConfig();
        if (configDict.TryGetValue(levelId, out var config)) return config;

        var levels = FeatureConfigMgr.GetValueByKey<string>(FeatureConfigEnum.MainLevel_DefaultHardLevels)
            .Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (levels.Length == LEVELS_IN_CYCLE && levelId > 0)
            return new(0, int.Parse(levels[WinCountToday() % LEVELS_IN_CYCLE], CultureInfo.InvariantCulture), 0, 0);
        Debugger.LogDError($"There is no main level {levelId}.");
        return null;
    }

    public int GetMainLevelCountInConfig() => configDict.Count;

    void LoadDictConfig()
    {
        var rows = ConfigManager.GetMainLevelConfigData();
        if (rows.Count == 0) Debugger.LogDError("The table of main levels has no rows.");
        foreach (var row in rows) configDict.Add(row.Id, row);
        Debugger.LogD($"MainLevelConfigMgr LoadDictConfig success, count: {rows.Count}");
    }
}
