namespace Coralby.Game.Framework;

/// <summary>The MD5 digest of a file as 32 hex digits.</summary>
public static class MD5
{
    public static string GetMD5HashFromFile(string filePath)
    {
        try
        {
            return ComputeHash(filePath);
        }
        catch (Exception error)
        {
            throw new IOException("GetMD5HashFromFile() fail,error:" + error.Message, error);
        }
    }

    /// <summary>Returns null if there is no such file.</summary>
    public static string? GetMD5ByMD5CryptoService(string filePath) => File.Exists(filePath) ? ComputeHash(filePath) : null;

    static string ComputeHash(string filePath)
    {
        using var file = File.OpenRead(filePath);
        return Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(file));
    }
}
