using Coralby.Game.Framework;
using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

/// <summary>What brings points.</summary>
public enum ScoreCollectType
{
    None = 0, BonusWord = 10, Combo = 20, MainGameLevelComplete = 30, DailyPuzzleComplete = 40, KeyWord = 50, BackDoor = 100,
}

/// <summary>The points of a deal that do not count yet.</summary>
public sealed class ScoreLevelCache
{
    public int Score;

    /// <summary>They count with the next update.</summary>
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
public sealed class ScoreSysCtrl : BaseRecordCtrl<ScoreSysSaveData>
{
    static readonly Dictionary<ScoreCollectType, int> ScoreForCollectTypeDict = new() { [ScoreCollectType.Combo] = 1, [ScoreCollectType.KeyWord] = 1 };

    /// <summary>The points that each reward takes, and how much it is. There are no rewards at present.</summary>
    readonly List<int> rewardStage = [], rewardNumber = [];

    public override string SaveContentKey => SaveModleName.SCORE_SYS;

    public int CurrentScoreOld => saveData.CurrentScore;

    public int CurrentStageNeedScore => OfStage(rewardStage);

    public int FindStageRewardNumber => OfStage(rewardNumber);

    public static int GetScoreFromCollectType(ScoreCollectType type) => ScoreForCollectTypeDict.GetValueOrDefault(type);

    /// <summary>A deal that is played once more brings nothing.</summary>
    public void AddScore(int score, SolitaireMode playMode, bool isReplay)
    {
        if (playMode != SolitaireMode.Main || !isReplay)
        {
            saveData.HistoryScore += score;
            if (CacheOf(playMode) is { } cache) cache.Score += score;
        }
        IsNeedSave = true;
    }

    public int CurrentLevelScore(SolitaireMode playMode, bool isReplay) =>
        playMode == SolitaireMode.Main && isReplay ? 0 : CacheOf(playMode)?.Score ?? 0;

    public int CurrentScoreIncludeLevelCache(SolitaireMode playMode, bool isReplay) =>
        CacheOf(playMode) == null ? 0 : saveData.CurrentScore + CurrentLevelScore(playMode, isReplay);

    /// <summary>Whether the next reward is reached.</summary>
    public bool CurrentRewardState(SolitaireMode playMode, bool isReplay) => CurrentScoreIncludeLevelCache(playMode, isReplay) >= CurrentStageNeedScore;

    /// <summary>The deal is won: its points count with the next update.</summary>
    public void SetCacheCleanTag(SolitaireMode playMode, bool isReplay)
    {
        if (CacheOf(playMode) is { } cache && !(playMode == SolitaireMode.Main && isReplay)) cache.CleanCache = true;
        IsNeedSave = true;
    }

    public void ForceCleanScore(SolitaireMode playMode)
    {
        if (CacheOf(playMode) is { } cache) cache.Score = 0;
        IsNeedSave = true;
    }

    public void UpdateCacheScore()
    {
        foreach (var cache in new[] { saveData.mainLevelCache, saveData.dailyPuzzleCache })
        {
            if (!cache.CleanCache) continue;
            saveData.CurrentScore += cache.Score;
            (cache.Score, cache.CleanCache) = (0, false);
        }
        IsNeedSave = true;
    }

    /// <summary>The reward was given: the next one is counted from here.</summary>
    public void UpdateDataAfterSendReward()
    {
        UpdateCacheScore();
        saveData.CurrentScore -= CurrentStageNeedScore;
        saveData.CurrentRewardStage++;
    }

    /// <summary>Beyond the last stage that one goes on.</summary>
    int OfStage(List<int> stages) => stages.Count == 0 ? 0 : stages[Math.Min(saveData.CurrentRewardStage, stages.Count - 1)];

    ScoreLevelCache? CacheOf(SolitaireMode playMode) => playMode switch
    {
        SolitaireMode.Main => saveData.mainLevelCache,
        SolitaireMode.DailyChallenge => saveData.dailyPuzzleCache,
        _ => null,
    };
}
