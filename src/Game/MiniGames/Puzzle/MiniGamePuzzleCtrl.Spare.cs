/*
 * Read-only figures about the puzzle's progress, taken straight from the saved data.
 */
namespace Coralby.Game.MiniGames;

partial class MiniGamePuzzleCtrl
{
    /// <summary>
    /// Stays at the last box once all are claimed: 3 claimed gives index 2, which still has
    /// rewards.
    /// </summary>
    public int GetCurRewardIndex() => Math.Min(saveData.claimedRewardCount, TOTAL_REWARD_COUNT - 1);

    // Figures for analytics.
    public int GetEndedPuzzleCount() => saveData.endedPuzzleCount;

    public int GetFinishedPuzzleCount() => saveData.finishedPuzzleCount;

    public int GetLevelPassCountDuringActivity() => saveData.passLevelCount;

    /// <summary>
    /// In seconds. Completing the picture early moves endTime to that moment, which shortens the
    /// result.
    /// </summary>
    public long GetActivityDurationTime() => saveData.endTime - saveData.startTime;
}
