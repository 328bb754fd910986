using Coralby.Game.Config;
using Coralby.Game.Framework;

namespace Coralby.Game.Services;

/// <summary>The tokens of an event for the two distribution channels.</summary>
public sealed record ChannelToken(string GoogleToken, string AppleToken);

/// <summary>The tokens of all events, from the settings.</summary>
public static class AdjustEventsRef
{
    static readonly Dictionary<string, ChannelToken> tokens =
        ConfigTables.Shipped.EventTokens.ToDictionary(static row => row.Event, static row => new ChannelToken(row.GoogleToken, row.AppleToken));

    public static string GetEventToken(string eventName)
    {
        if (tokens.TryGetValue(eventName, out var token)) return GameBuildSettings.DistChannel == DistChannel.Apple ? token.AppleToken : token.GoogleToken;
        Debugger.LogDError($"adjust eventName: {eventName} is not exist");
        return "";
    }
}
