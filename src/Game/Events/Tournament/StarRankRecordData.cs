using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Coralby.Game.Framework;

namespace Coralby.Game.Events;

/// <summary>A round of the tournament. All times are local; stamps are ticks of local time.</summary>
public sealed class StarRankRecordData
{
    /// <summary>0 = there was none yet.</summary>
    public int roundID;

    [JsonConverter(typeof(PlainTime))] public DateTime activityStartTimePoint = DateTime.MaxValue;
    [JsonConverter(typeof(PlainTime))] public DateTime activityEndTimePoint;
    [JsonConverter(typeof(PlainTime))] public DateTime lastSettlementTimePoint = DateTime.MaxValue;

    /// <summary>From then on the present opponents play.</summary>
    [JsonConverter(typeof(PlainTime))] public DateTime lastActiveStartTimePoint;

    /// <summary>The opponents who play at present, by id.</summary>
    public List<int> activeAIList = [];

    /// <summary>The best first.</summary>
    public List<AIData> allAIRankedList = [];

    public int currentSetlementTimes;

    /// <summary>Of all rounds.</summary>
    public int currentChooseActiveTimes;

    public int selfStarNum;

    /// <summary>When the player won the last stars: who had as many first ranks higher.</summary>
    public long lastStarNumUpdateTimeStamp;

    /// <summary>The round and day on which the player was called to it.</summary>
    public string startTipPopStateDes = "";

    public bool thisRoundPopedRankList, claimed;

    /// <summary>The place and the coins of the last round, until the player has heard of them; 0 = nothing to tell.</summary>
    public int wonRank, wonCoins;

    // What the player saw last.
    public int oldRankForRankList, oldStar, oldRankForEntryPoint;
}

/// <summary>Who an opponent is in this round, and how well they play.</summary>
public sealed class AIProperty
{
    public int id, upLimitSeconds = 6000, onePlayGainStarNum, onePlayTakeSeconds, headIconId;
    public string userName = "";
}

/// <summary>An opponent of the round.</summary>
public sealed class AIData : IComparable<AIData>
{
    public AIProperty config = new();
    public int id;
    [JsonConverter(typeof(PlainTime))] public DateTime activeStartTimePoint = DateTime.MaxValue;

    /// <summary>Won since they began to play.</summary>
    public int currentActiveStarNum;

    /// <summary>Seconds: how long they mean to play, and how long they have played.</summary>
    public int expectiveActiveTime, realActiveTime;

    public int currentActivityTotalStarCount;
    public long lastTotalStarNumUpdateTimeStamp;
    public bool isActive;

    public bool IsChoosedActiveAI => expectiveActiveTime > 0;

    /// <summary>More stars first, then who had them first.</summary>
    public int CompareTo(AIData? other) => other == null ? 1
        : (other.currentActivityTotalStarCount, lastTotalStarNumUpdateTimeStamp).CompareTo((currentActivityTotalStarCount,
            other.lastTotalStarNumUpdateTimeStamp));

    public void StartActive(DateTime time) => (activeStartTimePoint, isActive) = (time, true);

    public void SetInactive()
    {
        expectiveActiveTime = realActiveTime = 0;
        (activeStartTimePoint, isActive) = (DateTime.MaxValue, false);
    }

    /// <summary>Counts what they have won up to a time.</summary>
    /// <param name="offset">Ticks that set apart those who win at the same time.</param>
    public void ProcessSettlement(DateTime time, int offset)
    {
        if (!isActive || time < activeStartTimePoint) return;
        var seconds = (int)Math.Min(int.MaxValue, (time - activeStartTimePoint).TotalSeconds);
        isActive = seconds <= expectiveActiveTime;
        realActiveTime = Math.Min(seconds, expectiveActiveTime);
        var stars = (int)Math.Round((double)realActiveTime * config.onePlayGainStarNum / Math.Max(1, config.onePlayTakeSeconds),
            MidpointRounding.AwayFromZero);
        var gain = stars - currentActiveStarNum;
        currentActiveStarNum = stars;
        if (gain < 1) return;
        currentActivityTotalStarCount += gain;
        lastTotalStarNumUpdateTimeStamp = time.Ticks + offset;
    }
}

/// <summary>A place of the list.</summary>
public sealed record UserRankData(int rank, string userName, int score, bool isAI, int rewardNum, int headID);

/// <summary>"2026-12-24 18:00:00"</summary>
sealed class PlainTime : JsonConverter<DateTime>
{
    public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        DateTime.TryParseExact(reader.GetString(), "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time : throw new JsonException("This is no time.");

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(TimeUtil.GetDateTimeFullString(value));
}
