using System.Security.Cryptography;
using System.Text;

namespace Coralby.Game.Framework;

// The cipher of the shipped settings. It only keeps them from being read at a glance and protects no secret. Keys have 16, 24 or 32 characters.
public static partial class EncryptUtility
{
    /// <summary>Throws if the data wasn't encrypted with this key.</summary>
    public static byte[] DecryptDataByAES(byte[] data, string privateKey)
    {
        using var aes = CreateAes(privateKey);
        return aes.DecryptEcb(data, PaddingMode.PKCS7);
    }

    internal static Aes CreateAes(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
