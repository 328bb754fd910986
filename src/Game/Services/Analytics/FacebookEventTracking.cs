/*
 * Copies an event with its text parameters to the local event file under the service name "social"
 * and repeats it in the debug log; without parameters null is passed on, and the line gets no
 * "parameters" entry.
 */
using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Reports milestones to the social service, with all their parameters.</summary>
public sealed class FacebookEventTracking : Singleton<FacebookEventTracking>
{
    public void LogEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        AnalyticsFile.Instance.Write("social", eventName, parameters?.ToDictionary(static pair => pair.Key, static pair => (object)pair.Value));
        Debugger.Log(LogTag.Facebook, $"eventName:{eventName}, parames:{(parameters == null ? "" : Json.Write(parameters))}");
    }
}
