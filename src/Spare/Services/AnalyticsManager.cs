using Coralby.Game.Framework;

namespace Coralby.Game.Services;

public enum AnalyticsType { eAnalyticsType_ThinkingAnalytics = 1 }

/// <param name="paras">Passed to the service when it starts.</param>
public sealed record AnalyticsUserDefineData(AnalyticsType analyticsType, object? paras);

/// <summary>An analytics service.</summary>
public interface IAnalyticsInterface
{
    void Init(object? paras);

    void SetDebug(bool isDebug);

    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);

    void UpdateAllUserData(IReadOnlyDictionary<string, object> data);
}

/// <summary>Holds an analytics service. The game's own reports go to <see cref="AnalyticsFile"/>.</summary>
public sealed class AnalyticsManager
{
    public IAnalyticsInterface? analyticsSDKManager { get; private set; }

    public AnalyticsType type { get; private set; }

    /// <summary>Starts the service. A failure is only logged, and the service is kept.</summary>
    public void InitAnalytics(IAnalyticsInterface service, AnalyticsUserDefineData data)
    {
        (analyticsSDKManager, type) = (service, data.analyticsType);
        try { service.Init(data.paras); }
        catch (Exception error) { Debugger.LogError(LogTag.Ads, $"AnalyticsManager InitAnalytics error:{error.Message}"); }
    }
}
