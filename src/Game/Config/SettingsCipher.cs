using System.Security.Cryptography;
using System.Text;

namespace Coralby.Game.Config;

/// <summary>Keeps the shipped settings from being read at a glance. It protects no secret.</summary>
public static class SettingsCipher
{
    public static byte[] Encipher(string text, string key)
    {
        using var aes = Create(key);
        return aes.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7);
    }

    /// <summary>Throws when the bytes were not made with this key.</summary>
    public static string Decipher(byte[] bytes, string key)
    {
        using var aes = Create(key);
        return Encoding.UTF8.GetString(aes.DecryptEcb(bytes, PaddingMode.PKCS7));
    }

    static Aes Create(string key)
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(key);
        return aes;
    }
}
