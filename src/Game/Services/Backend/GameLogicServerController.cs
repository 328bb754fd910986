namespace Coralby.Game.Services;

/// <summary>What is said between the game and its own service. The game asks nothing today; the answers are understood all the same.</summary>
public static partial class GameLogicServerController
{
    public static void SetLogEventCommonSeg(ILogEventCommonSegment segment) => KvNetwork.SetCommonSegment(segment);

    public static void LogEvent(string name, Dictionary<string, string> parameters) { }
}
