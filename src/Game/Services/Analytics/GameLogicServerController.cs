namespace Coralby.Game.Services;

/// <summary>The game's own service. None is set up, so nothing is sent and nothing is kept.</summary>
public static class GameLogicServerController
{
    public static void SetLogEventCommonSeg(ILogEventCommonSegment segment) { }

    public static void LogEvent(string name, Dictionary<string, string> parameters) { }
}
