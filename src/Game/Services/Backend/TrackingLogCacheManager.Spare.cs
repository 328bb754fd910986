using Coralby.Engine;
using Coralby.Game.Common;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

partial class TrackingLogRecord
{
    public Dictionary<string, string> AddData(string key, string value)
    {
        if (key != "" && value != "") EventData[key] = value;
        return EventData;
    }
}

partial class TrackingLogCacheManager
{
    const int TRACKING_LOG_NUM_LIMIT = 100, SaveInterval = 60_000;

    readonly HashSet<string> skipCacheRecords = [];
    long lastCacheLogTime = World.Current.Clock.ElapsedMilliseconds;

    /// <param name="record">The event to keep. Its SeqNum doesn't change, because events are numbered across all addresses. Only the queue's own
    /// SeqNum increases.</param>
    public void CacheRecord(string address, TrackingLogRecord record)
    {
        (record.LogId, record.ClientTimeStr) = (ToolString.GetUuid(), TimeUtil.GetUtcTimeStringISO8601());
        var logs = GetOrAddLogs(address);
        logs.SeqNum++;
        if (logs.Records.Count >= TRACKING_LOG_NUM_LIMIT) logs.Records.RemoveAt(0);
        logs.Records.Add(record);
    }

    /// <summary>Returns all cached events but those that are being sent.</summary>
    public List<TrackingLogRecord> FetchCachedRecords(string address) => GetOrAddLogs(address).Records.FindAll(record => !IsSkilRecord(record));

    public void SetRecordIsSkiped(IEnumerable<TrackingLogRecord>? records, bool isSkipped)
    {
        foreach (var record in records ?? [])
        {
            if (isSkipped) skipCacheRecords.Add(record.LogId);
            else skipCacheRecords.Remove(record.LogId);
        }
    }

    public bool IsSkilRecord(TrackingLogRecord record) => skipCacheRecords.Contains(record.LogId);

    /// <summary>Removes events that the service has received. Events that came in meanwhile stay.</summary>
    public void CleanCachedRecords(string address, IReadOnlyCollection<TrackingLogRecord> sentRecords)
    {
        SetRecordIsSkiped(sentRecords, false);
        GetOrAddLogs(address).Records.RemoveAll(sentRecords.Contains);
    }

    /// <summary>Saves the cached events, at most once a minute unless <paramref name="ignoresSaveInterval"/> is true.</summary>
    public void PersistCachedRecords(bool ignoresSaveInterval)
    {
        var now = World.Current.Clock.ElapsedMilliseconds;
        if (!ignoresSaveInterval && now - lastCacheLogTime <= SaveInterval) return;
        lastCacheLogTime = now;
        SaveLoadMgr.Instance.WriteToDiskWithFileName(TRACKING_LOG_CACHE_KEY, Json.Write(cacheRecords));
    }

    TrackingLogQueue GetOrAddLogs(string address)
    {
        if (!cacheRecords.TryGetValue(address, out var logs)) cacheRecords[address] = logs = new();
        return logs;
    }
}
