using Coralby.Game.Table;

namespace Coralby.Game.Player;

/// <summary>The player's level, name and results, as they are saved.</summary>
public sealed class PlayerInfoSaveData
{
    public int Version;
    public int PlayerCurLevel, PlayerExp;

    /// <summary>Experience that was won but not shown yet.</summary>
    public int PlayerExpCache;

    public bool JustPassLevelViewNotRefresh;

    /// <summary>Base64 of the UTF-8 text.</summary>
    public string? PlayerNickname;

    public bool hasEditNickName;
    public int PlayerProfilePictureId;

    /// <summary>The day of the last won deal, for example 20261224.</summary>
    public int lastWinDayId;

    public int newDealCountToday;

    /// <summary>Whether the last deal got stuck and no new one has begun since.</summary>
    public bool isStuckJustNow;

    public int winCountToday, winCountTodayMainLevel, winCountTodayDailyChallenge;
    public LevelPassDataForGta mainLevelDraw1 = new(), mainLevelDraw3 = new();
    public LevelPassDataForGta dailyChallengeDraw1 = new(), dailyChallengeDraw3 = new();
    public LevelPassDataForGta betLevelDraw1 = new(), betLevelDraw3 = new();
    public int mainLevelDraw1SkipTimes;
    public int longestWinStreakCountDraw1, longestWinStreakCountDraw3, longestWinStreakCount;
    public int curWinStreakCountDraw1, curWinStreakCountDraw3, curWinStreakCount;
    public LevelSummaryBaseData bestSummaryDraw1 = LevelSummaryBaseData.DefaultSummaryData(),
    bestSummaryTodayDraw1 = LevelSummaryBaseData.DefaultSummaryData();
    public LevelSummaryBaseData bestSummaryDraw3 = LevelSummaryBaseData.DefaultSummaryData(),
    bestSummaryTodayDraw3 = LevelSummaryBaseData.DefaultSummaryData();
    public Dictionary<int, int> useBoostTimeDict = [];

    /// <summary>The ten best scores, the highest first.</summary>
    public List<HighScoreRankData> HighScoreRankDraw1 = [], HighScoreRankDraw3 = [];
}

/// <summary>Statistics for one game mode and draw mode.</summary>
public sealed class LevelPassDataForGta
{
    public int levelDealStartTotalTimes, levelDealFirstStuckTimes, levelDealTotalStuckTimes;

    /// <summary>Deals that the player gave up.</summary>
    public int levelFailTimes;

    public int winTimes;
}

/// <summary>A score and when it was reached, in ticks of local time.</summary>
public sealed class HighScoreRankData
{
    public long TimeStmap;
    public int Score;
}

/// <summary>The player's progress towards the level that unlocks the next fish.</summary>
public readonly record struct NextUnlockFishInfo(int current, int totalNeed, int levelCostCount, int fishID);
