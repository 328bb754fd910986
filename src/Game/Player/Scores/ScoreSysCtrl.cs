using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

/// <summary>Actions that earn points.</summary>
public enum ScoreCollectType
{
    None = 0, BonusWord = 10, Combo = 20, MainGameLevelComplete = 30, DailyPuzzleComplete = 40, KeyWord = 50, BackDoor = 100,
}

/// <summary>The points of a deal that do not count yet.</summary>
public sealed class ScoreLevelCache
{
    public int Score;

    /// <summary>Whether the points count with the next update.</summary>
    public bool CleanCache;
}

public sealed class ScoreSysSaveData
{
    public int Version = 1;
    public int HistoryScore, CurrentScore;
    public ScoreLevelCache mainLevelCache = new(), dailyPuzzleCache = new();
    public int CurrentRewardStage;
}

/// <summary>Points that add up over many deals towards a reward. The points of a deal count when it is won.</summary>
public sealed partial class ScoreSysCtrl : BaseRecordCtrl<ScoreSysSaveData>
{
    /// <summary>Points needed for each reward, and the size of the reward. The game has no such rewards so far.</summary>
    readonly List<int> rewardStage = [], rewardNumber = [];

    public override string SaveContentKey => SaveModleName.SCORE_SYS;

    /// <summary>Called when a deal is won, so that its points count with the next update.</summary>
    public void SetCacheCleanTag(SolitaireMode playMode, bool isReplay)
    {
        if (GetCache(playMode) is { } cache && !(playMode == SolitaireMode.Main && isReplay)) cache.CleanCache = true;
    }

    public void UpdateCacheScore()
    {
        foreach (var cache in new[] { saveData.mainLevelCache, saveData.dailyPuzzleCache })
        {
            if (!cache.CleanCache) continue;
            saveData.CurrentScore += cache.Score;
            (cache.Score, cache.CleanCache) = (0, false);
        }
    }

    ScoreLevelCache? GetCache(SolitaireMode playMode) => playMode switch
    {
        SolitaireMode.Main => saveData.mainLevelCache,
        SolitaireMode.DailyChallenge => saveData.dailyPuzzleCache,
        _ => null,
    };
}
