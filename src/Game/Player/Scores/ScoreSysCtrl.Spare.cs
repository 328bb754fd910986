using Coralby.Game.Solitaire;

namespace Coralby.Game.Player;

partial class ScoreSysCtrl
{
    static readonly Dictionary<ScoreCollectType, int> ScoreForCollectTypeDict = new() { [ScoreCollectType.Combo] = 1, [ScoreCollectType.KeyWord] = 1 };

    public int CurrentScoreOld => saveData.CurrentScore;

    public int CurrentStageNeedScore => GetCurrentStageValue(rewardStage);

    public int FindStageRewardNumber => GetCurrentStageValue(rewardNumber);

    public static int GetScoreFromCollectType(ScoreCollectType type) => ScoreForCollectTypeDict.GetValueOrDefault(type);

    /// <summary>Adds points. A replayed main level brings none, a replayed challenge does.</summary>
    public void AddScore(int score, SolitaireMode playMode, bool isReplay)
    {
        if (playMode != SolitaireMode.Main || !isReplay)
        {
            saveData.HistoryScore += score;
            if (GetCache(playMode) is { } cache) cache.Score += score;
        }
    }

    public int CurrentLevelScore(SolitaireMode playMode, bool isReplay) =>
        playMode == SolitaireMode.Main && isReplay ? 0 : GetCache(playMode)?.Score ?? 0;

    public int CurrentScoreIncludeLevelCache(SolitaireMode playMode, bool isReplay) =>
        GetCache(playMode) == null ? 0 : saveData.CurrentScore + CurrentLevelScore(playMode, isReplay);

    /// <summary>Whether the score is enough for the next reward.</summary>
    public bool CurrentRewardState(SolitaireMode playMode, bool isReplay) => CurrentScoreIncludeLevelCache(playMode, isReplay) >= CurrentStageNeedScore;

    public void ForceCleanScore(SolitaireMode playMode)
    {
        if (GetCache(playMode) is { } cache) cache.Score = 0;
    }

    /// <summary>Called when a reward was granted: starts counting towards the next one.</summary>
    public void UpdateDataAfterSendReward()
    {
        UpdateCacheScore();
        saveData.CurrentScore -= CurrentStageNeedScore;
        saveData.CurrentRewardStage++;
    }

    /// <summary>Returns the value of the current stage. Stages beyond the list use its last value.</summary>
    int GetCurrentStageValue(List<int> valuesByStage) => valuesByStage.Count == 0 ? 0
        : valuesByStage[Math.Min(saveData.CurrentRewardStage, valuesByStage.Count - 1)];
}
