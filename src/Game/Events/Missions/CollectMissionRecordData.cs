using Coralby.Game.Config;
using Coralby.Game.Player;

namespace Coralby.Game.Events;

/// <summary>Why a mission begins.</summary>
public enum EnterNewCollectMissionType { Unknown, UnlockForFirstTime, TimeOverOnInit, TimeOverFromLevel, TimeOverOnCountDown, FinishAllSegment, UpgradeApp }

/// <summary>Times are Unix seconds.</summary>
public sealed class CollectMissionRecordData
{
    /// <summary>Of the program that restored it last.</summary>
    public int version;

    /// <summary>The item that is collected; 0 = there was no mission yet.</summary>
    public int missionId;

    public int segmentIndex, finishedSegmentCountInCurMission;
    public bool hasFinishedAllSegment;
    public long startTime, endTime;

    /// <summary>Collected towards the present reward.</summary>
    public int unClaimedCount;

    /// <summary>From the last deal, and not counted yet.</summary>
    public int unClaimedCountCache;

    /// <summary>Of all time; the first mission does not count.</summary>
    public int finishedMissionCount, finishedSegmentCount;

    /// <summary>The mission before this one. A clock that was wrong may have ended it, or may have begun this one too early.</summary>
    public CollectMissionRecordData? other;

    public CollectMissionRecordData Clone() => (CollectMissionRecordData)MemberwiseClone();
}

/// <summary>A mission with the rewards of its segments.</summary>
public sealed class CollectMissionConfigEasy(CollectMissionConfig row)
{
    public CollectMissionConfig config { get; } = row;
    public List<List<CommonRewardItemData>> segmentRewardList { get; } = [.. row.SegmentRewardInfo.Select(ItemHelper.ToItems)];

    /// <summary>After the last segment it comes again until the mission ends.</summary>
    public int GetSegment(int index) => Math.Clamp(index, 0, config.SegmentCostInfo.Count - 1);
}
