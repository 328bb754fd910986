namespace Coralby.Game.Config;

// What the game itself doesn't call.
partial class GameBuildSettings
{
    static readonly char[] separators = ['/', '\\'];

    /// <summary>A web address that developers try requests with, of their own machine for example.</summary>
    public static string TestAddress => Instance.testAddress;

    /// <summary>Names or addresses of servers that tell the day and time, in the order in which they are asked.</summary>
    public static List<string> TimeServers => Instance.timeServers;

    /// <summary>8 letters each, shared with the game's own service. Without a key it is off.</summary>
    public static string ServiceKey => Instance.serviceKey;

    /// <inheritdoc cref="ServiceKey"/>
    public static string ServiceVector => Instance.serviceVector;

    public static List<string> GetFilesToEncrypt() => Instance.fileToEncrypt;

    /// <summary>The folders of a path, without the last separator.</summary>
    public static string SplitFilePath(string fullPath) => fullPath[..Math.Max(0, fullPath.LastIndexOfAny(separators))];

    public static string SplitFileName(string fullPath) => fullPath[(fullPath.LastIndexOfAny(separators) + 1)..];
}
