using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;
using Coralby.Game.Framework;

namespace Coralby.Game.Events;

/// <summary>A round of the tournament. All times are local; stamps are ticks of local time.</summary>
public sealed class StarRankRecordData
{
    /// <summary>Number of the round; 0 = no round has started yet.</summary>
    public int roundID;

    [JsonConverter(typeof(ZonelessDateTimeConverter))] public DateTime activityStartTimePoint = DateTime.MaxValue;
    [JsonConverter(typeof(ZonelessDateTimeConverter))] public DateTime activityEndTimePoint;
    [JsonConverter(typeof(ZonelessDateTimeConverter))] public DateTime lastSettlementTimePoint = DateTime.MaxValue;

    /// <summary>When the opponents who are playing now began to play.</summary>
    [JsonConverter(typeof(ZonelessDateTimeConverter))] public DateTime lastActiveStartTimePoint;

    /// <summary>Ids of the opponents who are playing now.</summary>
    public List<int> activeAIList = [];

    /// <summary>All opponents, the best first.</summary>
    public List<AIData> allAIRankedList = [];

    public int currentSetlementTimes;

    /// <summary>How many times new opponents were chosen to play, over all rounds.</summary>
    public int currentChooseActiveTimes;

    public int selfStarNum;

    /// <summary>When the player last won stars. With equal stars, whoever had them first ranks higher.</summary>
    public long lastStarNumUpdateTimeStamp;

    /// <summary>Round and day of the last invitation that the player saw.</summary>
    public string startTipPopStateDes = "";

    public bool thisRoundPopedRankList, claimed;

    // Values that were last shown to the player.
    public int oldRankForRankList, oldStar, oldRankForEntryPoint;
}

/// <summary>Identity and skill of an opponent in this round.</summary>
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
    [JsonConverter(typeof(ZonelessDateTimeConverter))] public DateTime activeStartTimePoint = DateTime.MaxValue;

    /// <summary>Stars won since the opponent began to play.</summary>
    public int currentActiveStarNum;

    /// <summary>Seconds that the opponent is going to play, and seconds played so far.</summary>
    public int expectiveActiveTime, realActiveTime;

    public int currentActivityTotalStarCount;
    public long lastTotalStarNumUpdateTimeStamp;
    public bool isActive;

    public bool IsChoosedActiveAI => expectiveActiveTime > 0;

    /// <summary>Orders opponents by stars, most first. With equal stars, whoever had them first ranks higher.</summary>
    public int CompareTo(AIData? other) => other == null ? 1
        : (other.currentActivityTotalStarCount, lastTotalStarNumUpdateTimeStamp).CompareTo((currentActivityTotalStarCount,
            other.lastTotalStarNumUpdateTimeStamp));

    public void StartActive(DateTime time) => (activeStartTimePoint, isActive) = (time, true);

    public void SetInactive()
    {
        expectiveActiveTime = realActiveTime = 0;
        (activeStartTimePoint, isActive) = (DateTime.MaxValue, false);
    }

    /// <summary>Computes what the opponent has won up to a time.</summary>
    /// <param name="offset">Ticks added to the time of a win, to order opponents who win at the same time.</param>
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

/// <summary>A row of the ranking.</summary>
public sealed record UserRankData(int rank, string userName, int score, bool isAI, int rewardNum, int headID);

/// <summary>Stores a time as text without a time zone, for example "2026-12-24 18:00:00".</summary>
sealed class ZonelessDateTimeConverter : JsonConverter<DateTime>
{
    public override DateTime Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        DateTime.TryParseExact(reader.GetString(), "yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time : throw new JsonException("The text is not a time like \"2026-12-24 18:00:00\".");

    public override void Write(Utf8JsonWriter writer, DateTime value, JsonSerializerOptions options) =>
        writer.WriteStringValue(TimeUtil.GetDateTimeFullString(value));
}
