namespace Coralby.Game.Config;

partial class GameBuildSettings
{
    static readonly char[] separators = ['/', '\\'];

    /// <summary>A web address for developers to test requests with, for example on their own machine.</summary>
    public static string NetworkTestAddress => Instance.testAddress;

    /// <summary>Host names or addresses of the time servers, in the order in which they are asked.</summary>
    public static List<string> TimeServers => Instance.timeServers;

    /// <summary>Key and initialisation vector for the game server, 8 letters each. Without a key, only a debug build uses the server.</summary>
    public static string ServiceEncryptionKey => Instance.serviceKey;

    /// <inheritdoc cref="ServiceEncryptionKey"/>
    public static string ServiceInitVector => Instance.serviceVector;

    public static List<string> GetFilesToEncrypt() => Instance.fileToEncrypt;

    /// <summary>Returns the folder of a path, without a separator at its end.</summary>
    public static string SplitFilePath(string fullPath) => fullPath[..Math.Max(0, fullPath.LastIndexOfAny(separators))];

    public static string SplitFileName(string fullPath) => fullPath[(fullPath.LastIndexOfAny(separators) + 1)..];
}
