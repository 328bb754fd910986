/*
 * Holds events back until a delayed callback marks the tracker ready, then writes them to the
 * local event file under the service name "analytics". Init starts the delay; LogEvent stores the
 * event while the tracker isn't ready, and afterwards empties the cache before it writes the new
 * event, so the order of arrival is kept. The callback doesn't empty the cache itself: stored
 * events wait for the next LogEvent.
 */
using System.Globalization;
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Reports milestones to the analytics service. Until the service is ready, they are cached.</summary>
public sealed class FirebaseEventTracking : Singleton<FirebaseEventTracking>
{
    /// <summary>Parameter names that the service defines for amounts of money.</summary>
    public const string ParameterValue = "value", ParameterCurrency = "currency";

    const int MAX_LOG_CACHE_COUNT = 100, CacheWarningThreshold = 10;

    readonly List<(string Name, Dictionary<string, string>? Parameters)> logCache = [];
    bool isDependenceOk;

    /// <param name="visitorId">The random id of this installation.</param>
    public void Init(string visitorId) => TimeUtil.WaitForSecondsRealtime(1, () =>
    {
        isDependenceOk = true;
        // Goes straight to the file, so the line with the user's id comes before the cached
        // events.
        AnalyticsFile.Instance.Write("analytics", "user", new Dictionary<string, object> { ["id"] = visitorId });
    }, 1);

    public void LogEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        if (!isDependenceOk)
        {
            PushEvent(eventName, parameters);
            return;
        }
        UploadCacheEvent();
        DoLogEvent(eventName, parameters);
    }

    void PushEvent(string eventName, Dictionary<string, string>? parameters)
    {
        // A full cache drops the new event and keeps the first 100.
        if (logCache.Count == MAX_LOG_CACHE_COUNT) return;
        logCache.Add((eventName, parameters));
        // Tested with equality, so the warning comes at the tenth event and not again for the
        // eleventh.
        if (logCache.Count == CacheWarningThreshold)
            Debugger.LogWarning(LogTag.FireBase, "Up tp 10 logs have been cached before resolve all Firebase dependencies.");
    }

    void UploadCacheEvent()
    {
        foreach (var (name, parameters) in logCache) DoLogEvent(name, parameters);
        logCache.Clear();
    }

    static void DoLogEvent(string eventName, Dictionary<string, string>? parameters)
    {
        var values = parameters?.ToDictionary(static pair => pair.Key, static pair => ParseValue(pair.Key, pair.Value));
        AnalyticsFile.Instance.Write("analytics", eventName, values);
        Debugger.Log(LogTag.FireBase, $"eventName:{eventName}, params:{(parameters == null ? "" : Json.Write(parameters))}");
    }

    /// <summary>
    /// Makes numbers of "value" and "count", so that a count of "3" is written to the JSON as 3
    /// without quotes. Text that is not a number throws.
    /// </summary>
    static object ParseValue(string parameterName, string text) => parameterName switch
    {
        ParameterValue => double.Parse(text, CultureInfo.InvariantCulture),
        "count" => int.Parse(text, CultureInfo.InvariantCulture),
        _ => text,
    };
}
