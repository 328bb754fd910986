/*
 * Updates the saved statistics when a deal starts, gets stuck, is given up or is won, and answers
 * queries about them. Totals are kept per mode and draw type: events reach them through Count,
 * which finds the record with GetLevelPassDataForGta, and SumStatistics adds them up for the
 * getters. Streaks, best results and the score rankings ignore the mode and are split by draw
 * type, with one more streak over both. OnLevelStart clears IsLevelFinishedJustNow and OnLevelPass
 * sets it. EnterNewDay resets the values for today.
 */
using Coralby.Engine;
using Coralby.Game.Framework;
using Coralby.Game.Solitaire;
using Coralby.Game.Table;

namespace Coralby.Game.Player;

// Keeps statistics of the player's deals: overall, today's, and streaks.
partial class PlayerInfoCtrl
{
    const int HighScoreCount = 10;

    public void OnLevelStart(SolitaireMode mode, bool isDraw3)
    {
        IsLevelFinishedJustNow = false;
        // Counts the experience of earlier deals, which was shown already. Otherwise the experience bar would jump back before the next gain.
        CleanExpCache();
        Count(mode, isDraw3, static data => data.levelDealStartTotalTimes++);
    }

    /// <summary>Called when a new or replayed deal is on the card table.</summary>
    public void OnNewDealWithSeed()
    {
        saveData.isStuckJustNow = false;
        saveData.newDealCountToday++;
    }

    public void OnLevelStuck(SolitaireMode mode, bool isDraw3, bool isFirstStuck)
    {
        saveData.isStuckJustNow = true;
        Count(mode, isDraw3, data =>
        {
            data.levelDealTotalStuckTimes++;
            // A first stuck raises both counters: three stucks in one deal, only the first
            // flagged, add 3 to the total and 1 here.
            if (isFirstStuck) data.levelDealFirstStuckTimes++;
        });
    }

    /// <summary>Called when the player gives up a deal.</summary>
    public void OnLevelFail(SolitaireMode mode, bool isDraw3)
    {
        // Only the overall streak and the one of this draw type end. Giving up a draw-three deal
        // leaves the draw-one streak running, and the longest streaks stay.
        saveData.curWinStreakCount = 0;
        if (isDraw3) saveData.curWinStreakCountDraw3 = 0;
        else saveData.curWinStreakCountDraw1 = 0;
        Count(mode, isDraw3, static data => data.levelFailTimes++);
    }

    public void OnLevelPass(SolitaireMode mode, bool isDraw3)
    {
        IsLevelFinishedJustNow = true;
        var all = saveData;
        if (isDraw3) LengthenStreak(ref all.curWinStreakCountDraw3, ref all.longestWinStreakCountDraw3);
        else LengthenStreak(ref all.curWinStreakCountDraw1, ref all.longestWinStreakCountDraw1);
        LengthenStreak(ref all.curWinStreakCount, ref all.longestWinStreakCount);
        all.lastWinDayId = ToolDateTime.GetDayID(World.Current.Clock.Today);
        all.winCountToday++;
        // A won Bet deal raises only winCountToday, so that can exceed the sum of the two mode
        // counters.
        if (mode == SolitaireMode.Main) all.winCountTodayMainLevel++;
        else if (mode == SolitaireMode.DailyChallenge) all.winCountTodayDailyChallenge++;
        Count(mode, isDraw3, static data => data.winTimes++);

        // Increments first, so that this win counts: 4 and 4 become 5 and 5, while 1 and 4 become
        // 2 and 4. The ref parameters write straight into the saved fields.
        static void LengthenStreak(ref int current, ref int longestStreak) => longestStreak = Math.Max(longestStreak, ++current);
    }

    /// <summary>Updates the records for score, time and moves separately. Returns whether one of them is new.</summary>
    public bool UpdateBestLevelSummary(bool isDraw3, LevelSummaryBaseData summaryData)
    {
        UpdateHighScoreRank(isDraw3, summaryData);
        var isBest = UpdateBestResults(GetBestResults(isDraw3, onlyToday: false), summaryData);
        // The update stands left of ||, so it runs even if isBest is true. The other way round,
        // today's record would miss an all-time best.
        return UpdateBestResults(GetBestResults(isDraw3, onlyToday: true), summaryData) || isBest;
    }

    /// <summary>Returns the saved record of the best results, not a copy.</summary>
    public LevelSummaryBaseData GetBestResults(bool isDraw3, bool onlyToday)
    {
        if (isDraw3) return onlyToday ? saveData.bestSummaryTodayDraw3 : saveData.bestSummaryDraw3;
        return onlyToday ? saveData.bestSummaryTodayDraw1 : saveData.bestSummaryDraw1;
    }

    public void OnUseBoostItem(int itemId, int count)
    {
        saveData.useBoostTimeDict[itemId] = GetTotalUsedBoostItemCount(itemId) + count;
    }

    public int GetTotalUsedBoostItemCount(int itemId) => saveData.useBoostTimeDict.GetValueOrDefault(itemId);

    /// <summary>Called when the player asks for another draw-one deal in a main level.</summary>
    public void SkipMainLevel()
    {
        saveData.mainLevelDraw1SkipTimes++;
    }

    public void EnterNewDay()
    {
        saveData.bestSummaryTodayDraw1 = LevelSummaryBaseData.DefaultSummaryData();
        saveData.bestSummaryTodayDraw3 = LevelSummaryBaseData.DefaultSummaryData();
        saveData.newDealCountToday = 0;
        saveData.isStuckJustNow = false;
        ClearWinCountToday();
    }

    public void ClearWinCountToday()
    {
        saveData.winCountToday = saveData.winCountTodayMainLevel = saveData.winCountTodayDailyChallenge = 0;
    }

    public int GetMainLevelDraw1SkipTimes() => saveData.mainLevelDraw1SkipTimes;
    public int GetNewDealCountToday() => saveData.newDealCountToday;
    public bool IsGameStuckJustNow() => saveData.isStuckJustNow;
    public int GetWinCountToday() => saveData.winCountToday;
    public int GetCurWinStreak() => saveData.curWinStreakCount;
    public int GetLongestWinSteak() => saveData.longestWinStreakCount;

    public int GetWinTotalCount(SolitaireMode mode, bool isDraw3)
    {
        if (GetLevelPassDataForGta(mode, isDraw3) is { } data) return data.winTimes;
        Debugger.LogDError($"Nothing is counted for deals of the mode {mode}.");
        return 0;
    }
    public int GetGameWinTimesByMode(SolitaireMode mode) => SumStatistics(mode, static data => data.winTimes, nameof(GetGameWinTimesByMode));

    public int GetGamePlayedTimes(bool isDraw1) => SumStatistics(isDraw1, static data => data.levelDealStartTotalTimes);
    public int GetGameWinTimes(bool isDraw1) => SumStatistics(isDraw1, static data => data.winTimes);
    public int GetGameFailTimes(bool isDraw1) => SumStatistics(isDraw1, static data => data.levelFailTimes);

    public List<HighScoreRankData> GetHighScoreRank(bool isDraw1) => isDraw1 ? saveData.HighScoreRankDraw1 : saveData.HighScoreRankDraw3;
    public int GetHighScore(bool isDraw1) => GetBestResults(!isDraw1, onlyToday: false).score;
    public int GetBestTime(bool isDraw1) => GetBestResults(!isDraw1, onlyToday: false).timeInSecond;
    public int GetFewestSteps(bool isDraw1) => GetBestResults(!isDraw1, onlyToday: false).moves;

    /// <summary>
    /// Returns the saved record itself, which is how the lambdas given to Count can change it.
    /// Modes other than these three log an error and give null.
    /// </summary>
    public LevelPassDataForGta? GetLevelPassDataForGta(SolitaireMode mode, bool isDraw3)
    {
        switch (mode)
        {
            case SolitaireMode.Main: return isDraw3 ? saveData.mainLevelDraw3 : saveData.mainLevelDraw1;
            case SolitaireMode.DailyChallenge: return isDraw3 ? saveData.dailyChallengeDraw3 : saveData.dailyChallengeDraw1;
            case SolitaireMode.Bet: return isDraw3 ? saveData.betLevelDraw3 : saveData.betLevelDraw1;
            default:
                Debugger.LogDError($"Nothing is counted for deals of the mode {mode}.");
                return null;
        }
    }

    void UpdateHighScoreRank(bool isDraw3, LevelSummaryBaseData result)
    {
        var rank = GetHighScoreRank(!isDraw3);
        // The list runs from the highest score to the lowest. Once full, it turns away a result
        // that only equals its last score.
        if (rank.Count >= HighScoreCount && rank[^1].Score >= result.score) return;
        // Finds the first strictly lower score, so a tie lands behind the older entry: 700 goes to
        // index 2 of 900, 700, 500. Without a lower score, the result is -1 and the entry goes to
        // the end.
        var place = rank.FindIndex(other => other.Score < result.score);
        rank.Insert(place < 0 ? rank.Count : place, new() { TimeStmap = result.timeStamp, Score = result.score });
        if (rank.Count > HighScoreCount) rank.RemoveRange(HighScoreCount, rank.Count - HighScoreCount);
    }

    static bool UpdateBestResults(LevelSummaryBaseData best, LevelSummaryBaseData result)
    {
        // Must compare before the lines below overwrite the old values. Ties aren't records. Each
        // value is judged alone: a best of 500 points, 120 seconds and 90 moves against 450, 100
        // and 95 gives true and becomes 500, 100 and 90, a mix of two deals.
        var isBetter = result.score > best.score || result.timeInSecond < best.timeInSecond || result.moves < best.moves;
        best.score = Math.Max(best.score, result.score);
        best.timeInSecond = Math.Min(best.timeInSecond, result.timeInSecond);
        best.moves = Math.Min(best.moves, result.moves);
        return isBetter;
    }

    void Count(SolitaireMode mode, bool isDraw3, Action<LevelPassDataForGta> count)
    {
        // For a mode without a record, only this count is dropped. What the caller has changed
        // before, such as a streak, stays.
        if (GetLevelPassDataForGta(mode, isDraw3) is { } data) count(data);
    }

    int SumStatistics(SolitaireMode mode, Func<LevelPassDataForGta, int> value, string callerName)
    {
        // Checking the mode first keeps both lookups from returning null, which the ! operators
        // rely on, and lets the error name the caller.
        if (mode is SolitaireMode.Main or SolitaireMode.DailyChallenge or SolitaireMode.Bet)
            return value(GetLevelPassDataForGta(mode, isDraw3: false)!) + value(GetLevelPassDataForGta(mode, isDraw3: true)!);
        Debugger.LogDError($"{callerName}: nothing is counted for deals of the mode {mode}.");
        return 0;
    }

    /// <summary>
    /// Lists the records of the three counted modes by hand, so a further mode would have to be
    /// added here too.
    /// </summary>
    int SumStatistics(bool isDraw1, Func<LevelPassDataForGta, int> value) => isDraw1
        ? value(saveData.mainLevelDraw1) + value(saveData.dailyChallengeDraw1) + value(saveData.betLevelDraw1)
        : value(saveData.mainLevelDraw3) + value(saveData.dailyChallengeDraw3) + value(saveData.betLevelDraw3);
}
