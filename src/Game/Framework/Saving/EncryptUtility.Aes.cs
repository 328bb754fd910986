using System.Security.Cryptography;
using System.Text;

namespace Coralby.Game.Framework;

// The form of shipped settings. It keeps them from being read at a glance and protects no secret. The key has 16, 24 or 32 letters.
public static partial class EncryptUtility
{
    public static byte[] EncryptDataByAES(byte[] data, string privateKey)
    {
        using var aes = CreateAes(privateKey);
        return aes.EncryptEcb(data, PaddingMode.PKCS7);
    }

    /// <summary>Throws when the data was not made with this key.</summary>
    public static byte[] DecryptDataByAES(byte[] data, string privateKey)
    {
        using var aes = CreateAes(privateKey);
        return aes.DecryptEcb(data, PaddingMode.PKCS7);
    }

    /// <summary>The result is Base64.</summary>
    public static string EncryptStringByAES(string text, string privateKey) =>
        Convert.ToBase64String(EncryptDataByAES(Encoding.UTF8.GetBytes(text), privateKey));

    public static string DecryptStringByAES(string text, string privateKey) =>
        Encoding.UTF8.GetString(DecryptDataByAES(Convert.FromBase64String(text), privateKey));

    static Aes CreateAes(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
