namespace Coralby.Game.MiniGames;

/// <summary>Values of the merge game for analytics reports.</summary>
public static class MiniGameMergeCtrlExtensions
{
    extension(MiniGameMergeCtrl merge)
    {
        /// <summary>Returns the time in Unix seconds.</summary>
        public long GetActivityStartTimes() => merge.SaveData.startTime;

        /// <inheritdoc cref="GetActivityStartTimes"/>
        public long GetActivityEndTimes() => merge.SaveData.endTime;

        public int GetLevelPassCountDuringActivity() => merge.SaveData.passLevelCount;

        public int GetMergeTimes() => merge.SaveData.mergeTimes;

        public int GetMergeTimeClaimedTimes() => merge.SaveData.mergeTimesClaimedRewardCount;

        /// <summary>Returns the highest level of all sweets so far; 0 before the first one.</summary>
        public int GetMaxLevelOfUnlockCellItem() => merge.SaveData.unlockCellRewards.Select(static content => content.level).DefaultIfEmpty().Max();

        public int JarCountFromLevel => merge.SaveData.jarCountFromLevel;

        public int JarCountFromCoin => merge.SaveData.jarCountFromCoin;

        public int JarCountFromDollar => merge.SaveData.jarCountFromDollar;

        public int GetMergeBoxCount() => merge.GetJarCount(isSuper: false);
    }
}
