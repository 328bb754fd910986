using Coralby.Game.Framework;

namespace Coralby.Game.Services;

public enum AnalyticsType { eAnalyticsType_ThinkingAnalytics = 1 }

/// <param name="paras">Whatever the service wants to know at its start.</param>
public sealed record AnalyticsUserDefineData(AnalyticsType analyticsType, object? paras);

/// <summary>Any service that takes reports.</summary>
public interface IAnalyticsInterface
{
    void Init(object? paras);

    void SetDebug(bool isDebug);

    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);

    void UpdateAllUserData(IReadOnlyDictionary<string, object> data);
}

/// <summary>Holds the service that takes reports. The game's own reports go to <see cref="EventFile"/>.</summary>
public sealed class AnalyticsManager
{
    public IAnalyticsInterface? analyticsSDKManager { get; private set; }

    public AnalyticsType type { get; private set; }

    /// <summary>A service that can't start is logged and stays in its place.</summary>
    public void InitAnalytics(IAnalyticsInterface service, AnalyticsUserDefineData data)
    {
        (analyticsSDKManager, type) = (service, data.analyticsType);
        try { service.Init(data.paras); }
        catch (Exception error) { Debugger.LogError(LogTag.Ads, $"AnalyticsManager InitAnalytics error:{error.Message}"); }
    }
}
