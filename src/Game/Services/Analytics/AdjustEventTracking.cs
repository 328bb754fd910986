using System.Globalization;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Reports milestones to the attribution service, which identifies each event by a token.</summary>
public sealed class AdjustEventTracking : Singleton<AdjustEventTracking>
{
    const string Service = "attribution";

    /// <summary>Reports the start of a session. <paramref name="visitorId"/> is the random id of this installation.</summary>
    /// <param name="accountId">Empty: there are no accounts.</param>
    public void InitDataAboutTA(string visitorId, string accountId)
    {
        AnalyticsFile.Instance.Write(Service, "session", new Dictionary<string,
            object> { ["ta_distinct_id"] = visitorId, ["ta_account_id"] = accountId });
        Debugger.Log(LogTag.Adjust, "InitDataAboutTA");
    }

    /// <param name="parameters">Not sent: the service gets only the event's token.</param>
    public void LogEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        var token = AdjustEventsRef.GetEventToken(eventName);
        if (token == "")
        {
            Debugger.LogError(LogTag.Adjust, $"The event {eventName} has no token in EventTokens.csv; it isn't reported.");
            return;
        }
        AnalyticsFile.Instance.Write(Service, eventName, new Dictionary<string, object> { ["token"] = token });
        Debugger.Log(LogTag.Adjust, $"eventName:{eventName}, eventToken:{token} ");
    }

    public void LogEventForAdRevenue(string eventName, Dictionary<string, string>? parameters)
    {
        if (parameters?.GetValueOrDefault("AdImpressionRevenue") is not { } revenue || parameters.GetValueOrDefault("Currency") is not { } currency)
        {
            Debugger.LogError(LogTag.Adjust, $"The event {eventName} lacks its revenue or currency; it isn't reported.");
            return;
        }
        var network = parameters.GetValueOrDefault("AdNetWork", "");
        AnalyticsFile.Instance.Write(Service, eventName, new Dictionary<string, object>
        {
            ["source"] = "applovin_max_sdk", ["revenue"] = double.Parse(revenue, CultureInfo.InvariantCulture), ["currency"] = currency, ["network"] = network,
        });
        Debugger.Log(LogTag.Adjust, $"eventName:{eventName}, money:{revenue}, currency:{currency}, networkName:{network}");
    }
}
