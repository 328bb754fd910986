using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>Reason for starting a mission.</summary>
public enum EnterNewCollectMissionType { Unknown, UnlockForFirstTime, TimeOverOnInit, TimeOverFromLevel, TimeOverOnCountDown, FinishAllSegment, UpgradeApp }

/// <summary>Saved data of the treasure hunt. Times are Unix seconds.</summary>
public sealed class CollectMissionRecordData
{
    /// <summary>Version of the program that last loaded this record.</summary>
    public int version;

    /// <summary>Id of the item to collect; 0 before the first mission.</summary>
    public int missionId;

    public int segmentIndex, finishedSegmentCountInCurMission;
    public bool hasFinishedAllSegment;
    public long startTime, endTime;

    /// <summary>Items collected towards the current reward.</summary>
    public int unClaimedCount;

    /// <summary>Items of the last deal that are not counted yet.</summary>
    public int unClaimedCountCache;

    /// <summary>All-time numbers of ended missions and of segments whose rewards were paid.</summary>
    public int finishedMissionCount, finishedSegmentCount;

    public CollectMissionRecordData Clone() => (CollectMissionRecordData)MemberwiseClone();
}

/// <summary>A mission with the rewards of its segments.</summary>
public sealed class CollectMissionConfigEasy(CollectMissionConfig missionConfig)
{
    public CollectMissionConfig config { get; } = missionConfig;
    public List<List<CommonRewardItemData>> segmentRewardList { get; } = [.. missionConfig.SegmentRewardInfo.Select(ItemHelper.ToItems)];

    /// <summary>Limits an index to the existing segments: the last one repeats until the mission ends.</summary>
    public int ClampSegmentIndex(int index) => Math.Clamp(index, 0, config.SegmentCostInfo.Count - 1);
}
