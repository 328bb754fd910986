namespace Coralby.Game.MiniGames;

// What the game itself doesn't call.
partial class MiniGamePuzzleCtrl
{
    public int GetCurRewardIndex() => Math.Min(saveData.claimedRewardCount, TOTAL_REWARD_COUNT - 1);

    // What analytics tells.
    public int GetEndedPuzzleCount() => saveData.endedPuzzleCount;

    public int GetFinishedPuzzleCount() => saveData.finishedPuzzleCount;

    public int GetLevelPassCountDuringActivity() => saveData.passLevelCount;

    public long GetActivityDurationTime() => saveData.endTime - saveData.startTime;
}
