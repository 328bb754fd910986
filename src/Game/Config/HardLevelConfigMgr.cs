/*
 * Sorts the seeds of deals into difficulties by pass rate and keeps them in one dictionary. The
 * first lookup fills it: the difficulties are read, then each seed is given to a difficulty whose
 * range holds its pass rate, then one difficulty gets its hand-picked seeds instead, and at last
 * the counts are checked. Later lookups only read the result.
 */
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Config;

/// <summary>A difficulty, with its pass rates and the seeds of its deals.</summary>
public sealed class HardLevelConfigEasy(HardLevelConfig config)
{
    public readonly HardLevelConfig config = config;
    public int minPassRateDraw1, maxPassRateDraw1, minPassRateDraw3, maxPassRateDraw3;
    public List<int> seedsDraw1 = [];
    public List<int> seedsDraw3 = [];
}

/// <summary>Groups the deals by their measured difficulty, for draw one and for draw three.</summary>
public sealed partial class HardLevelConfigMgr : Singleton<HardLevelConfigMgr>
{
    readonly Dictionary<SolitaireHardLevel, HardLevelConfigEasy> hardLevelConfigDict = [];

    /// <summary>
    /// Any difficulty would do here; the lookup is made for its side effect of loading the tables.
    /// </summary>
    public void Init() => GetHardLevelConfigData(SolitaireHardLevel.OldSolitaireAllWin);

    public HardLevelConfigEasy? GetHardLevelConfigData(SolitaireHardLevel hardLevel)
    {
        // An empty dictionary means "not loaded yet", so an empty table is read again at each
        // call.
        if (hardLevelConfigDict.Count == 0) LoadDictConfig();
        var config = hardLevelConfigDict.GetValueOrDefault(hardLevel);
        if (config == null) Debugger.LogDError($"There is no difficulty {hardLevel}.");
        return config;
    }

    /// <summary>Returns how many of the latest deals of a difficulty may not be dealt again.</summary>
    public int GetNoRepeatCount(SolitaireHardLevel hardLevel, bool isDraw3)
    {
        if (GetHardLevelConfigData(hardLevel)?.config is { } config) return isDraw3 ? config.NoRepeatCountDraw3 : config.NoRepeatCountDraw1;
        Debugger.LogDError($"The difficulty {hardLevel} is unknown; its deals may come again at once.");
        return 0;
    }

    /// <summary>
    /// The order matters: seeds can only be assigned once all difficulties are present, and the
    /// hand-picked ones must come after that to replace what was assigned.
    /// </summary>
    void LoadDictConfig()
    {
        var levels = ConfigManager.GetHardLevelConfigData();
        var seeds = ConfigManager.GetSeedConfigData();
        if (levels.Count == 0 || seeds.Count == 0) Debugger.LogDError("The tables of difficulties and deals need rows.");

        foreach (var row in levels)
        {
            var level = new HardLevelConfigEasy(row);
            (level.minPassRateDraw1, level.maxPassRateDraw1) = row.SeedsForDraw1;
            (level.minPassRateDraw3, level.maxPassRateDraw3) = row.SeedsForDraw3;
            // Add throws if two rows have the same id.
            hardLevelConfigDict.Add((SolitaireHardLevel)row.Id, level);
        }
        foreach (var seed in seeds) AssignToDifficulty(seed);
        LoadHandpickedSeeds();
        LogDealCounts();
        Debugger.LogD($"HardLevelConfigMgr LoadDictConfig success, count: {levels.Count}");
    }

    /// <summary>
    /// Puts a deal into the first difficulty that fits, so it's never in two. With ranges 20 to 40
    /// and 40 to 60, a pass rate of 40 goes only to the one visited first. A deal that fits none is
    /// left out without a message.
    /// </summary>
    void AssignToDifficulty(SeedConfig seed)
    {
        foreach (var (hardLevel, level) in hardLevelConfigDict)
        {
            if (hardLevel == SolitaireHardLevel.Random) continue;
            var isDraw3 = seed.IsDraw3 != 0;
            var (min, max) = isDraw3 ? (level.minPassRateDraw3, level.maxPassRateDraw3) : (level.minPassRateDraw1, level.maxPassRateDraw1);
            // Both ends belong to the range.
            if (seed.PassRate < min || seed.PassRate > max) continue;
            (isDraw3 ? level.seedsDraw3 : level.seedsDraw1).Add(seed.Id);
            return;
        }
    }

    /// <summary>Loads the hand-picked deals of the only difficulty that has them.</summary>
    void LoadHandpickedSeeds()
    {
        if (!hardLevelConfigDict.TryGetValue(SolitaireHardLevel.OldSolitaireAllWin, out var level))
        {
            Debugger.LogDError("The difficulty with deals chosen by hand is missing.");
            return;
        }
        // Drops the deals assigned by pass rate, so that only hand-picked ones remain, or none if
        // the table has no row for this difficulty.
        level.seedsDraw1 = [];
        level.seedsDraw3 = [];
        foreach (var row in ConfigManager.GetHardLevelSeedConfigData())
        {
            if (row.Id != (int)SolitaireHardLevel.OldSolitaireAllWin) continue;
            level.seedsDraw1 = [.. row.SeedsForDraw1];
            level.seedsDraw3 = [.. row.SeedsForDraw3];
        }
    }

    void LogDealCounts()
    {
        Debugger.LogD("HardConfigInfo ... ");
        foreach (var (hardLevel, level) in hardLevelConfigDict)
        {
            var counts = $"hardLevel: {hardLevel}, seedCountDraw1: {level.seedsDraw1.Count}, seedCountDraw3: {level.seedsDraw3.Count}";
            Debugger.LogD("HardConfigInfo " + counts);
            if (level.seedsDraw1.Count < GetMinAvailableDealCount(level.config.NoRepeatCountDraw1)
                || level.seedsDraw3.Count < GetMinAvailableDealCount(level.config.NoRepeatCountDraw3))
                Debugger.LogDError("There are too few deals for a difficulty: " + counts);
        }
    }

    /// <summary>
    /// Half as many again as may not repeat, rounded down: 5 gives 7, so at least 2 deals stay
    /// available.
    /// </summary>
    static int GetMinAvailableDealCount(int dealCountBeforeRepeat) => (int)(dealCountBeforeRepeat * 1.5);
}
