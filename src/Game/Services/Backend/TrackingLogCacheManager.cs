using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>One event on its way to the game server.</summary>
public sealed partial class TrackingLogRecord
{
    public uint SeqNum;
    public string LogId = "", ClientTimeStr = "", EventType = "";
    public Dictionary<string, string> EventData = [];
}

public sealed class TrackingLogQueue
{
    public uint SeqNum;
    public List<TrackingLogRecord> Records = [];
}

/// <summary>Keeps the latest hundred events for each address until the service has received them.</summary>
public sealed partial class TrackingLogCacheManager : Singleton<TrackingLogCacheManager>
{
    const string TRACKING_LOG_CACHE_KEY = "tracking.log.cache.key";

    Dictionary<string, TrackingLogQueue> cacheRecords = [];

    public void InitManager()
    {
        try { cacheRecords = Json.Read<Dictionary<string, TrackingLogQueue>>(SaveLoadMgr.Instance.GetSaveContent(TRACKING_LOG_CACHE_KEY)) ?? []; }
        catch (System.Text.Json.JsonException) { Debugger.LogWarning(LogTag.BILog, "file format is not match"); }
    }
}
