namespace Coralby.Game.Services;

/// <summary>Messages to the game's own service and its answers. The game sends none so far, but can handle the answers.</summary>
public static partial class GameLogicServerController
{
    public static void SetLogEventCommonSeg(ILogEventCommonSegment segment) => KvNetwork.SetCommonSegment(segment);

    public static void LogEvent(string name, Dictionary<string, string> parameters) { }
}
