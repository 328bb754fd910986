using Coralby.Engine;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>Milestones for the social service, as they are.</summary>
public sealed class FacebookEventTracking : Singleton<FacebookEventTracking>
{
    public void LogEvent(string eventName, Dictionary<string, string>? parameters = null)
    {
        EventFile.Instance.Write("social", eventName, parameters?.ToDictionary(static pair => pair.Key, static pair => (object)pair.Value));
        Debugger.Log(LogTag.Facebook, $"eventName:{eventName}, parames:{(parameters == null ? "" : Json.Write(parameters))}");
    }
}
