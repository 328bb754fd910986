using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

/// <summary>Data of the newest main level, and the last seeds used for each difficulty, the oldest first.</summary>
public sealed class MainPlaySaveData
{
    public int Version = MainLevelPlayCtrl.CURRENT_VERSION;
    public LevelSaveData topLevelData = new();
    public List<int> usedSeedsFirstLevelDraw1 = [], usedSeedsFirstLevelDraw3 = [];
    public List<int> usedSeedsEasyDraw1 = [], usedSeedsEasyDraw3 = [];
    public List<int> usedSeedsMediumDraw1 = [], usedSeedsMediumDraw3 = [];
    public List<int> usedSeedsHardDraw1 = [], usedSeedsHardDraw3 = [];
    public List<int> usedSeedsExportDraw1 = [], usedSeedsExportDraw3 = [];
    public List<int> usedSeedsMasterDraw1 = [], usedSeedsMasterDraw3 = [];
    public List<int> usedSeedsOldSolitaireDraw1 = [], usedSeedsOldSolitaireDraw3 = [];
    public List<int> useSeedsRandomDraw1 = [], useSeedsRandomDraw3 = [];

    public List<int> GetUsedSeeds(SolitaireHardLevel hardLevel, bool isDraw3) => hardLevel switch
    {
        SolitaireHardLevel.FirstLevel => isDraw3 ? usedSeedsFirstLevelDraw3 : usedSeedsFirstLevelDraw1,
        SolitaireHardLevel.Easy => isDraw3 ? usedSeedsEasyDraw3 : usedSeedsEasyDraw1,
        SolitaireHardLevel.Medium => isDraw3 ? usedSeedsMediumDraw3 : usedSeedsMediumDraw1,
        SolitaireHardLevel.Hard => isDraw3 ? usedSeedsHardDraw3 : usedSeedsHardDraw1,
        SolitaireHardLevel.Expert => isDraw3 ? usedSeedsExportDraw3 : usedSeedsExportDraw1,
        SolitaireHardLevel.Master => isDraw3 ? usedSeedsMasterDraw3 : usedSeedsMasterDraw1,
        SolitaireHardLevel.OldSolitaireAllWin => isDraw3 ? usedSeedsOldSolitaireDraw3 : usedSeedsOldSolitaireDraw1,
        SolitaireHardLevel.Random => isDraw3 ? useSeedsRandomDraw3 : useSeedsRandomDraw1,
        _ => [],
    };
}

/// <summary>Saved data about the deals of the newest main level.</summary>
public sealed partial class LevelSaveData
{
    /// <summary>Seed of the current deal; 0 from a win until the next deal.</summary>
    public int curSeed;

    public int levelDealStartTimes;
    public List<LevelSeedStuckData> seedStuckDatas = [];
    public LevelDealGameLogData dealGameLogData = new();

    /// <summary>Called when the first deal of a level begins.</summary>
    public void CleanOnFirstEnterLevel(int seed)
    {
        curSeed = seed;
        levelDealStartTimes = 0;
        seedStuckDatas.Clear();
    }

    /// <summary>Called when any deal of a level begins.</summary>
    public void CleanOnEnterLevel(int seed)
    {
        curSeed = seed;
        levelDealStartTimes++;
        seedStuckDatas.Add(new() { seed = seed });
    }

    public void CleanOnPassLevel() => curSeed = 0;

    public void OnLevelStuck()
    {
        if (curSeed > 0 && seedStuckDatas.Count > 0) seedStuckDatas[^1].stuckTimes++;
        else Debugger.LogDError("A stuck deal isn't counted: no seed was saved for it.");
    }
}

public sealed class LevelSeedStuckData
{
    public int seed, stuckTimes;
}
