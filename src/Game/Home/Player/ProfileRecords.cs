using Coralby.Game.Player;

namespace Coralby.Game.Home;

public enum STATISTICS_TYPE { OVERVIEW, DRAW1, DRAW3 }

/// <summary>The player's name, portrait and statistics. Functions with a flag take true for draw 1 and false for draw 3.</summary>
public sealed partial record PersonalUIData
{
    public required Func<string> getNickName { get; init; }
    public required Func<int> getHeadID { get; init; }
    public required Func<int> getUserLevel { get; init; }
    public required Func<bool, int> getGamePlayedTimes { get; init; }
    public required Func<bool, int> getGameWinTimes { get; init; }
    public required Func<bool, int> getGameFailTimes { get; init; }
    public required Func<bool, int> getHighScore { get; init; }

    /// <summary>The best time, in seconds.</summary>
    public required Func<bool, int> getBestTime { get; init; }

    public required Func<bool, int> getFewestSteps { get; init; }
    public required Func<int> getLongestWinSteak { get; init; }
}

public sealed record EditProfileUIData(Func<string> getNickName, Func<int> getCurrentHeadID, Action<string, int> onConfirm);

/// <param name="GetHighScoreRank">The best scores: true for draw 1, false for draw 3.</param>
public sealed record HighScoreUIData(Func<bool, List<HighScoreRankData>> GetHighScoreRank);
