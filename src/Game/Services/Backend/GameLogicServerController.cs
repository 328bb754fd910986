namespace Coralby.Game.Services;

/// <summary>Connects the game with its server. So far, the game sends nothing, but can handle responses.</summary>
public static partial class GameLogicServerController
{
    public static void SetLogEventCommonSeg(ILogEventCommonSegment segment) => KvNetwork.SetCommonSegment(segment);

    public static void LogEvent(string name, Dictionary<string, string> parameters) { }
}
